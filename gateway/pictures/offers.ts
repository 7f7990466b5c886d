/*
 * Builds the deal pictures as strings of SVG while the module loads. A small motif, drawn around
 * 0, 0, goes with a ticket colour into `ticket`, which paints it over the ticket, left of the tear
 * line. The results are bare drawings, which `findExactPicture` wraps in `svg`.
 */
import { foodDrawings } from './foods.ts';
import { circle, darker, line, path, put, rect, scatter, shadow, shine } from './svg.ts';

/**
 * The ticket is drawn around 0, 0 so that the outer `put` tilts it about its own centre; the
 * shadow stays outside and lies level.
 */
const ticket = (colour: string, inside: string) =>
  shadow(44) +
  put(
    path(
      'M-48-30h96a4 4 0 0 1 4 4v16a10 10 0 0 0 0 20v16a4 4 0 0 1-4 4h-96a4 4 0 0 1-4-4V10a10 10 0 0 0 0-20v-16a4 4 0 0 1 4-4z',
      colour,
    ) +
      path('M24-30h24a4 4 0 0 1 4 4v16a10 10 0 0 0 0 20v16a4 4 0 0 1-4 4H24z', darker(colour, 0.14)) +
      line('M24-24v52', '#FFFFFF', 2.5, 0.7) +
      scatter(circle(0, 0, 2.6, '#FFFFFF', 0.9), [
        [36, -12],
        [36, 0],
        [36, 12],
      ]) +
      shine('M-42-14v-6a4 4 0 0 1 4-4h8', 3.5, 0.5) +
      put(inside, -12, 0),
    60,
    60,
    1,
    -8,
  );

const coin =
  circle(0, 1.5, 18, '#C98A1E') +
  circle(0, 0, 18, '#F8C93F') +
  circle(0, 0, 13.5, '#FBE08A') +
  line('M5-6c-3-3-11-2-10 3 1 4 10 2 10 7 0 5-8 5-11 2M0-10v3M0 7v4', '#B5761A', 3);

const calendar =
  rect(-18, -17, 36, 35, 4, '#FFFFFF') +
  path('M-18-7v-6a4 4 0 0 1 4-4h28a4 4 0 0 1 4 4v6z', '#522142') +
  put(foodDrawings.redChile, 0, 6, 0.62);

/** The pictures of the home pages' deals. */
export const offers = {
  'pomelin-deal': ticket('#F5592C', coin),
  'doviks-deal': ticket('#D54107', calendar),
};
