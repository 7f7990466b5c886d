/** Drawings of all other foods and of bags, about 32 wide, with their centre at 0, 0. */
import { circle, darker, ellipse, lighter, line, path, rect, scatter, shine } from './svg.ts';

/**
 * Ten places as x, y and angle, in rows of 4, 3, 2 and 1 from the bottom up, so upper grains
 * overlap lower ones. A grain has to be drawn around 0, 0 to turn in place.
 */
const HEAP: [number, number, number][] = [
  [-11, 7, 20],
  [-4, 9, -30],
  [4, 9, 15],
  [11, 7, -20],
  [-8, 1, 60],
  [0, 3, 0],
  [8, 1, 40],
  [-4, -5, 10],
  [4, -5, -40],
  [0, -10, 80],
];

/** A small pile. */
const heap = (grain: string, ground: string) =>
  path('M-17 10C-14-4-7-14 0-14S14-4 17 10c-8 5-26 5-34 0z', ground) + scatter(grain, HEAP);

/**
 * The highlight scales with the grain: radii of 4.4 and 3 put it at -1.1, -1.05. The darker ground
 * shows between the grains as shade.
 */
const grains = (colour: string, rx: number, ry: number) =>
  heap(
    ellipse(0, 0, rx, ry, colour) + ellipse(-rx * 0.25, -ry * 0.35, rx * 0.4, ry * 0.3, '#FFFFFF', 0.35),
    darker(colour, 0.22),
  );

/**
 * Each shred is a pair of arcs, the second thinner and lighter, so that a strand stands out from
 * its neighbours.
 */
const shreds = (colour: string) =>
  heap(
    line('M-5 1c3-4 7-4 10 0', colour, 2.6) + line('M-4 4c3-3 5-3 8 0', lighter(colour, 0.4), 2),
    darker(colour, 0.15),
  );

/** Overlapping slices with a grilled edge. */
const slices = (inside: string, edge: string) =>
  scatter(
    path('M-6-12c6-2 11 2 12 9s-2 14-7 15-9-2-9-8 0-15 4-16z', edge) +
      path('M-4-9c4-2 7 2 8 7s-1 10-4 11-7-2-7-7 0-10 3-11z', inside) +
      line('M-2-5c1 4 1 8 0 11', lighter(inside, 0.35), 1.3, 0.7),
    [
      [-10, 1, 14],
      [0, 0, 14],
      [10, -1, 14],
    ],
  );

/** A small dish of sauce or cream. */
const ramekin = (colour: string) =>
  ellipse(0, -3, 16, 7.5, '#BFD3DA') +
  ellipse(0, -2.6, 13.6, 5.6, darker(colour, 0.15)) +
  ellipse(0, -2, 12.8, 4.9, colour) +
  line('M-7-2c2-3 6-3 8 0s5 2 6-1', lighter(colour, 0.5), 1.7, 0.8) +
  path('M-16-3c0 11 5 18 16 18S16 8 16-3C14 2 8 5 0 5S-14 2-16-3z', '#9DBAC4') +
  path('M16-3c0 11-5 18-16 18 7-3 10-7 11-14 3-1 4-2 5-4z', '#83A3AE');

/**
 * From x 6 rightwards, body and label are repeated in darker colours, which makes that part the
 * carton's side. `mark` only colours the dot on the label.
 */
const carton = (colour: string, mark: string) =>
  path('M-11-7l5-8H8l5 8v22a2 2 0 0 1-2 2H-9a2 2 0 0 1-2-2z', '#E8EFF2') +
  path('M6-7l2-8 5 8v22a2 2 0 0 1-2 2H6z', '#CBD6DB') +
  path('M-11-1h17v12h-17z', colour) +
  path('M6-1h7v12H6z', darker(colour, 0.18)) +
  rect(-6, -18, 14, 4, 1.5, colour) +
  circle(-2.5, 5, 3.8, mark);

/**
 * Painted from back to front: the cup comes after the powder and starts at its lower edge, y -2,
 * so the powder seems to rise out of it.
 */
const scoop = (powder: string) =>
  line('M6 6l11 9', '#8FA3AD', 4.5) +
  path('M-14-2C-12-14 10-14 12-2z', powder) +
  path('M3-10.600c5 1 8 4 9 8.600H4c1-3 1-6-1-8.600z', darker(powder, 0.14)) +
  path('M-16-2h30c0 9-6 14-15 14S-16 7-16-2z', '#C3D0D6') +
  path('M5-2h9c0 9-6 14-15 14 5-3 7-8 6-14z', '#A3B4BC');

/**
 * The content is 2 narrower than the glass on each side, which leaves a visible rim. The lid
 * reaches 1 below the top of the glass and hides that edge.
 */
const jar = (content: string, lid: string) =>
  rect(-12, -9, 24, 25, 5, '#D3E2E8') +
  rect(-10, -5, 20, 19, 4, content) +
  path('M5-5h1a4 4 0 0 1 4 4v11a4 4 0 0 1-4 4H2c3-5 4-12 3-19z', darker(content, 0.18)) +
  rect(-13, -15, 26, 7, 2.5, lid) +
  shine('M-6-1v8', 2.4, 0.6);

/**
 * The handle comes first; its ends at y -8 disappear behind the bag, which starts at -9.
 */
const bag = (colour: string, handle: string) =>
  line('M-6-8c0-9 12-9 12 0', handle, 2.6) +
  path('M-13-9h26l2 23a3 3 0 0 1-3 3h-24a3 3 0 0 1-3-3z', colour) +
  path('M5-9h8l2 23a3 3 0 0 1-3 3H6z', darker(colour, 0.14));

/**
 * The rings are full discs of shrinking radius in alternating colours. From the largest to the
 * smallest is the only order in which all of them stay visible.
 */
const onionRings = scatter(
  circle(0, 0, 7.4, '#D66A9C') +
    circle(0, 0, 5.2, '#F8D9E6') +
    circle(0, 0, 3.4, '#D66A9C') +
    circle(0, 0, 1.8, '#F8D9E6'),
  [
    [-7, 4],
    [8, 5],
    [0, -7],
  ],
);

/**
 * Three holes lie on the front face, below y 4, and one on the top face.
 */
const cheese =
  path('M-16 4L6-11c5 0 9 4 10 9v14h-32z', '#F9CF5B') +
  path('M-16 4h32v8a2 2 0 0 1-2 2h-28a2 2 0 0 1-2-2z', '#F0B53A') +
  scatter(circle(0, 0, 2.4, '#D9982A'), [
    [-7, 9],
    [4, 8],
    [11, 11],
    [4, -3],
  ]);

/**
 * The second path darkens the belly, and the two short strokes are grill marks. The eye at x -10
 * makes the left end the head.
 */
const fish =
  path('M-16 2c5-9 17-11 25-3l7-6c1 5 1 11 0 16l-7-5c-8 8-20 7-25-2z', '#E8B27E') +
  path('M-16 2c5 7 17 8 25 2l7 5c0-2 .500-4 .500-6L9 0c-8 5-18 6-25 2z', '#C98A55') +
  line('M-5-4l4 9M1-5l4 9', '#8A5327', 2, 0.85) +
  circle(-10, 0, 1.3, '#5B3420');

/**
 * The first disc has the same size but sits 1.5 lower, so only a dark crescent remains of it at
 * the bottom.
 */
const plantain =
  circle(0, 1.5, 11, '#9C5A1E') +
  circle(0, 0, 11, '#E39A34') +
  circle(0, 0, 8, '#F5BE55') +
  scatter(ellipse(0, 0, 1, 2, '#A9652B'), [
    [-2.5, -1, 20],
    [2.5, -1, -20],
    [0, 3, 90],
  ]) +
  shine('M-7-4c1-2 3-4 5-4', 1.8);

/**
 * Each stick is a wide dark line with a narrower, lighter one on top, moved by 1 up and to the
 * right to suggest a rounded side.
 */
const cinnamon =
  line('M-9 13L7-15', '#8A4B25', 6) +
  line('M-8 12L8-16', '#B56A38', 3) +
  line('M-1 15L14-11', '#7A3F1E', 6) +
  line('M0 14L15-12', '#A55E30', 3);

/**
 * These keys become part of the `Food` type, so bowls, signs and glasses refer to them by name. A
 * key that also exists in `produce` would replace the drawing there, as groceries are spread last.
 * The drawings are built while the module loads, so the helpers and `HEAP` have to be defined
 * above.
 */
export const groceries = {
  plantain,
  cinnamon,
  granola: grains('#D9A05B', 4.2, 3),
  oats: grains('#F0D9A8', 4.4, 2.6),
  rice: grains('#FFFDF5', 4.2, 2),
  limeRice: grains('#DDEBB0', 4.2, 2),
  beans: grains('#4A2B2E', 4.4, 3),
  cornKernels: grains('#F8C93F', 3.4, 3.2),
  flax: grains('#9A6534', 3.2, 1.9),
  chia: grains('#55505A', 2.3, 2),
  sesame: grains('#F3DFB0', 3, 1.8),
  flakes: shreds('#FFFFFF'),
  cabbage: shreds('#9B5FA8'),
  herbs: shreds('#5FA04A'),
  pork: shreds('#A8502E'),
  chicken: slices('#F0C693', '#B5682F'),
  steak: slices('#C5524A', '#4A2A22'),
  fish,
  onionRings,
  cheese,
  cream: ramekin('#FFFDF7'),
  yogurt: ramekin('#FFF3F6'),
  salsa: ramekin('#DE4A30'),
  hotSalsa: ramekin('#A81F1F'),
  berryBlend: ramekin('#8A3E86'),
  mangoBlend: ramekin('#F8A92F'),
  greenBlend: ramekin('#7DB650'),
  oatMilk: carton('#D9B77A', '#FFF3D6'),
  soyMilk: carton('#8DB75A', '#F3F8DC'),
  almondMilk: carton('#B97A45', '#F7DDBF'),
  coconutMilk: carton('#5BB5C2', '#FFFFFF'),
  whey: scoop('#F6EBD2'),
  pea: scoop('#B9CF7A'),
  cocoa: scoop('#6B4226'),
  matcha: scoop('#8DB34A'),
  honey: jar('#F2A52B', '#B5651D'),
  peanutButter: jar('#C98A4A', '#B52725'),
  sugar: jar('#FFFFFF', '#3C8DBC'),
  paperBag: bag('#D9A86C', '#B98448'),
  coolBag: bag('#4FA9C7', '#2E7F9C'),
};
