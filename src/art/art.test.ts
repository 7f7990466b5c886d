/*
 * Loads the modules of this folder and checks the drawings they export: one without shapes counts
 * as a fault, and so does one without `cover` whose paths pass the edge of its box.
 */
import { readdirSync } from 'node:fs';
import type { Drawing } from '@/icons/drawing';
import { shapesBeyondEdge } from '@/testing/pathPoints';

const modules = readdirSync(__dirname).filter((file) => /^[^.]+\.ts$/.test(file));

const isDrawing = (value: unknown): value is Drawing => !!value && typeof value === 'object' && 'shapes' in value;

test('every drawing has valid paths that are not cut off', () => {
  const drawings = modules.flatMap((file) => Object.entries<unknown>(require(`./${file}`)));
  const faults = drawings.filter(
    ([, value]) => isDrawing(value) && (!value.shapes.length || (!value.cover && shapesBeyondEdge(value).length)),
  );
  expect(faults.map(([name]) => name)).toEqual([]);
  // A floor on the count, because the check above would also pass if no drawing were found.
  expect(drawings.filter(([, value]) => isDrawing(value)).length).toBeGreaterThan(100);
});
