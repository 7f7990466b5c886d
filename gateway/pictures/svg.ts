/** Helpers for drawing SVG pictures, by default 120 × 120. */

const alpha = (opacity: number) => (opacity === 1 ? '' : ` fill-opacity="${opacity}"`);

/**
 * `body` is inserted as it is, so it must already be SVG markup. What lies outside the width and
 * height is cut off.
 */
export const svg = (body: string, width = 120, height = 120) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

export const path = (d: string, fill: string, opacity = 1) => `<path d="${d}" fill="${fill}"${alpha(opacity)}/>`;

export const circle = (x: number, y: number, r: number, fill: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${alpha(opacity)}/>`;

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, opacity = 1) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${alpha(opacity)}/>`;

/**
 * Unlike in `circle`, x and y are the top left corner; `r` rounds the corners, and 0 leaves them
 * square.
 */
export const rect = (x: number, y: number, width: number, height: number, r: number, fill: string, opacity = 1) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${fill}"${alpha(opacity)}/>`;

/**
 * Round ends reach half of `width` beyond the path's own ends.
 */
export const line = (d: string, colour: string, width: number, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${
    opacity === 1 ? '' : ` stroke-opacity="${opacity}"`
  }/>`;

/** Places a drawing with its centre at 0, 0 at another position. */
export const put = (body: string, x: number, y: number, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${body}</g>`;

/** Repeats a drawing at several positions. */
export const scatter = (body: string, places: [x: number, y: number, turn?: number][]) =>
  places.map(([x, y, turn]) => put(body, x, y, 1, turn)).join('');

/** Positions on a circle around 0, 0, for `scatter`. */
export const ring = (count: number, radius: number): [x: number, y: number, turn: number][] =>
  Array.from({ length: count }, (_, index) => {
    // Starts at the top and goes clockwise: `ring(4, 6)` gives 0, -6, then 6, 0, then 0, 6, then
    // -6, 0, with turns of 0, 90, 180 and 270. The turn makes a drawing's top point outwards.
    const angle = (index / count) * 2 * Math.PI;
    return [round(Math.sin(angle) * radius), round(-Math.cos(angle) * radius), round((index / count) * 360)];
  });

/**
 * One decimal is enough for a picture, and it removes the tiny remainders of sine and cosine.
 */
const round = (number: number) => Math.round(number * 10) / 10;

/**
 * Drawings put it first so that the rest covers it. Its height is a seventh of its width.
 */
export const shadow = (width = 34, x = 60, y = 109) => ellipse(x, y, width, width / 7, '#000000', 0.13);

/** A highlight. */
export const shine = (d: string, width = 5, opacity = 0.5) => line(d, '#FFFFFF', width, opacity);

/**
 * Reads only `#RRGGBB`: '#F5592C' gives 245, 89 and 44.
 */
const channels = (colour: string) => [1, 3, 5].map((start) => Number.parseInt(colour.slice(start, start + 2), 16));

/** Mixes two colours. `share` is the part of the second one, from 0 to 1. */
export const mix = (colour: string, other: string, share: number) => {
  // Each channel moves towards the second colour by `share`: '#F5592C' with 0.35 of white becomes
  // 249, 147, 118, so '#f99376'. Padding keeps two digits for channels below 16.
  const second = channels(other);
  const mixed = channels(colour).map((value, index) => Math.round(value + ((second[index] ?? 0) - value) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
};

export const lighter = (colour: string, share = 0.35) => mix(colour, '#FFFFFF', share);
/**
 * Mixes in a dark purple instead of black, so a share of 1 gives that purple.
 */
export const darker = (colour: string, share = 0.18) => mix(colour, '#2A0F1E', share);
