import { cutOff } from '@/testing/pathPoints';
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
  const faults = drawingsOf(table).flatMap(([name, drawing]) => {
    const { cover, shapes, size } = drawing;
    const isNothing = !shapes.length && size?.[0] !== 0;
    const isCut = cutOff(drawing).length && !cover && !cutOnPurpose.includes(name);
    return isNothing || isCut ? [name] : [];
  });
  expect(faults).toEqual([]);
});
