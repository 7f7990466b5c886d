/*
 * Turns short texts into drawings when the module loads. `row` does the work: it scales the
 * outline of a text, stacks shifted copies in the accent colour under the dark letters and runs a
 * thin line along the middle of each letter. `rank` sets two rows under each other, `digit` fits a
 * box to a single row, and the other drawings add cards or strokes. A new character in a title
 * also needs an entry in `middles`, or it gets no inner line.
 */
import type { Drawing, Shape } from '@/icons/drawing';
import { outline } from '@/icons/lettering';
import { box, moved } from '@/icons/shapes';
import { star } from './pantry';
import { area, darker, line, put } from './strokes';

/** The grill brand's large titles: dark letters with a bright line inside and a shadow. */

const ink = '#242021';
const teal = '#20CBD4';
const gold = '#F5C65D';
const olive = '#9CA023';
const paper = '#F4F1EC';

/** The middle line of each letter of `outline`. */
const middles: Readonly<Record<string, string>> = {
  A: 'M21 88L42 13h8L71 88M30 70h31',
  C: 'M68 17C60 11 40 8 28 24C16 40 18 64 29 77C40 90 58 88 67 83',
  D: 'M21 13v73h17C58 86 68 74 68 50S58 13 38 13z',
  E: 'M54 13h-34v74h36M20 50h28',
  G: 'M72 18C58 8 38 10 28 24C16 40 18 64 29 77C42 90 60 88 71 84v-23',
  H: 'M21 12v76M71 12v76M21 51h50',
  I: 'M15 13h31M15 87h31M30.5 13v74',
  K: 'M21 12v76M72 13L52 50M27 50h22L72 87',
  L: 'M20 12v75h29',
  M: 'M20 88L25 13h6L64 82L97 13h6L108 88',
  N: 'M20 88v-75h6L65 87h7v-75',
  O: 'M49.5 13C28 13 18 28 18 50S28 88 49.5 88S81 72 81 50S71 13 49.5 13z',
  P: 'M20 88v-75h18C56 13 64 20 64 36S55 61 40 61h-18',
  R: 'M20 88v-75h16C56 13 62 20 62 33S55 56 42 56h-22M46 57L64 87',
  S: 'M61 15C46 8 20 12 20 30C20 46 60 46 60 69C60 88 36 92 18 80',
  T: 'M12 13h48M36 13v74',
  U: 'M20 12v54C20 80 28 87 45 87S69 80 69 66v-54',
  W: 'M20 12L36 86h6L68 22L94 86h6L116 12',
  Y: 'M16 12L43 56L70 12M43 56v32',
  0: 'M45.5 13C26 13 19 28 19 50S26 88 45.5 88S72 72 72 50S65 13 45.5 13z',
  1: 'M12 13h24v75',
  2: 'M14 17C30 10 54 10 54 29C54 50 36 70 18 87h46',
  3: 'M14 16C32 9 54 10 54 27C54 42 42 48 24 49C46 48 57 56 57 69C57 90 30 92 12 82',
  4: 'M57 88L57 12L17 68h54',
  5: 'M58 13h-36v36h18C54 49 60 56 60 67C60 88 32 92 14 83',
  6: 'M64 16C36 8 18 26 18 56C18 78 26 88 42 88C58 88 65 78 65 66S57 47 44 47S20 54 18 62',
  7: 'M12 13h46L34 87',
  8: 'M41 48C24 40 21 34 21 27C21 16 30 11 41 11S61 16 61 27S52 42 41 48C24 56 17 62 17 71C17 84 28 90 41 90S65 84 65 71S58 56 41 48z',
  9: 'M18 85C46 92 64 74 64 44C64 22 56 12 40 12C24 12 17 22 17 34S25 53 38 53S62 46 64 38',
};

/** One line of a title, centred at `middle`. */
const row = (text: string, middle: number, top: number, height: number, accent: string): Shape[] => {
  const { width, d } = outline(text);
  // 101 units of the outline fill `height`, so a row 36.5 high is scaled by about 0.36.
  const scale = height / 101;
  const left = middle - (width * scale) / 2;
  // The shift is added after scaling, so the shadow is equally deep in large and small rows.
  const layer = (shift: number, colour: string) => put([area(d, colour)], left + shift, top + shift, scale);
  // Each middle line moves right by the width of the text before it: in GOLD, the L moves by the
  // width of GO. A space has no entry and only adds to that width.
  const inside = Array.from(text, (letter, index) =>
    moved(middles[letter] ?? '', outline(text.slice(0, index)).width, 0),
  ).join('');
  // The order matters: the farthest copy comes first, so that the nearer ones and the dark letters
  // cover it and only an edge to the lower right remains.
  return [
    ...layer(3.2, accent),
    ...layer(2.1, accent),
    ...layer(1.1, accent),
    ...layer(0, ink),
    ...put([line(inside, 3.6, accent)], left, top, scale),
  ];
};

/** The names of the ranks. */
const rank = (first: string, second: string, accent: string): Drawing => ({
  box: '0 0 295 82',
  size: [295, 82],
  shapes: [...row(first, 146, 0.5, 36.5, accent), ...row(second, 146, 42, 36.5, accent)],
});

/**
 * The second row ends at 42 + 36.5 = 78.5, and its shadow at 81.7, just inside the height of 82.
 */
export const EarnEpicRewards = rank('EARN EPIC', 'REWARDS', teal);
export const SuperAwesome = rank('SUPER', 'AWESOME', teal);
export const TheGold = rank('THE', 'GOLD', gold);
export const StayGolden = rank('STAY', 'GOLDEN', gold);

/**
 * Drawn around 0, 0, so a card turns about its own middle. The coloured field is 1.2 smaller on
 * each side, which leaves a border of paper.
 */
const card = (colour: string): Shape[] => [
  area(box(-9.5, -15, 19, 30, 3), paper),
  area(box(-8.3, -13.8, 16.6, 27.6, 2), colour),
  area(star(5.5), paper),
];

/** Three playing cards. */
const cards: readonly Shape[] = [
  ...put(card(darker(olive, 0.3)), -15, 2, 1, -20),
  ...put(card(darker(olive, 0.3)), 15, 2, 1, 20),
  ...put(card(olive), 0, -2, 1),
];

/**
 * The fan of cards is placed twice, on either side of the shorter second row.
 */
export const DealsOnDeck: Drawing = {
  box: '0 0 336 96',
  size: [336, 96],
  shapes: [
    ...row('DEALS ON', 166.5, 0.5, 43, olive),
    ...row('DECK', 166.5, 48.5, 43, olive),
    ...put(cards, 53.5, 74),
    ...put(cards, 282.5, 74),
  ],
};

/** One digit of a member's points. */
const digit = (text: string): Drawing => {
  // The box takes 0.8 of the outline's width, slightly more than the digit's scale of 78 / 101 =
  // 0.77, and `row` is centred 2 to the left to make room for the shadow. With an outline 100
  // wide, the box is 80 and the shadow ends at 38 + 38.6 + 3.2 = 79.8.
  const width = Math.round(outline(text).width * 0.8);
  return { box: `0 0 ${width} 84`, size: [width, 84], shapes: row(text, width / 2 - 2, 1, 78, teal) };
};

export const Number0 = digit('0');
export const Number1 = digit('1');
export const Number2 = digit('2');
export const Number3 = digit('3');
export const Number4 = digit('4');
export const Number5 = digit('5');
export const Number6 = digit('6');
export const Number7 = digit('7');
export const Number8 = digit('8');
export const Number9 = digit('9');

/** The dollar sign before an amount. */
export const Dollar: Drawing = {
  box: '0 0 60 84',
  size: [60, 84],
  shapes: [line('M31 7v72', 10, teal), line('M28 5v72', 10, ink), ...row('S', 28, 11, 60, teal)],
};
