import { shapePoints } from '@/testing/pathPoints';
import { IconConfig as doviks } from './doviks';
import type { Drawing, IconTable } from './drawing';
import { IconConfig as pomelin } from './pomelin';

/** Every drawing of a table with what single screens have in its place. */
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

/** Food that falls in from the edges. */
const cutOnPurpose = ['qelwelcometop', 'qelwelcomebottom'];

test.each([
  ['doviks', doviks],
  ['pomelin', pomelin],
])('every icon of %s has sound paths, none of which is cut off', (_, table) => {
  const faults = drawingsOf(table).flatMap(([name, { box = '0 0 24 24', shapes, size }]) => {
    const [left = 0, top = 0, width = 0, height = 0] = box.split(' ').map(Number);
    const margin = Math.max(width, height) / 48;
    const outside = shapes.filter((shape) => {
      const { points, reach: around } = shapePoints(shape);
      const reach = around - margin;
      return points.some(
        ([x, y]) => x - reach < left || y - reach < top || x + reach > left + width || y + reach > top + height,
      );
    });
    const isNothing = !shapes.length && size?.[0] !== 0;
    return isNothing || (outside.length && !cutOnPurpose.includes(name)) ? [name] : [];
  });
  expect(faults).toEqual([]);
});
