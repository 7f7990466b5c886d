/*
 * Checks the drawings of both icon tables, including the variants for single screens. Entries
 * without `shapes` are skipped.
 */
import { shapesBeyondEdge } from '@/testing/pathPoints';
import { IconConfig as doviks } from './doviks';
import type { Drawing, IconTable } from './drawing';
import { IconConfig as pomelin } from './pomelin';

/** All drawings of a table, also those for single screens. */
const drawingsOf = (table: IconTable) =>
  Object.entries(table).flatMap(([name, icon]): [string, Drawing][] =>
    'shapes' in icon
      ? [
          [name, icon],
          ...Object.entries(icon.screens ?? {}).map(([screen, other]): [string, Drawing] => [
            `${name} on ${screen}`,
            other,
          ]),
        ]
      : [],
  );

test.each([
  ['doviks', doviks],
  ['pomelin', pomelin],
])('%s: every icon has valid paths that are not cut off', (_, table) => {
  // Collects names instead of stopping at the first fault, so a failure lists every faulty icon.
  const faults = drawingsOf(table).flatMap(([name, drawing]) => {
    // Drawings with `cover` may reach beyond the edge, but they still need at least one shape.
    const isCut = !drawing.cover && shapesBeyondEdge(drawing).length > 0;
    return drawing.shapes.length === 0 || isCut ? [name] : [];
  });
  expect(faults).toEqual([]);
});
