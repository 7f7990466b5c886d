/*
 * Writes a tree of native drawing views as SVG markup. `svgOf` makes the outer element with its
 * size, view box and tint, and `shape` calls itself for the views below it, so the markup nests as
 * the views do. On the way, `attributesOf` maps native props to SVG attributes, while `paintOf`
 * and `colourOf` turn brushes and packed colour numbers into CSS values.
 */
import type { Props, View } from './view.ts';

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '"': '&quot;' };
export const escaped = (text: unknown) => String(text).replace(/[&<"]/g, (sign) => escapes[sign] ?? sign);

export const colourOf = (value: unknown) => {
  // A string passes unchanged. Other values that are not numbers give undefined, which lets
  // `svgOf` fall back to black.
  if (typeof value !== 'number') return typeof value === 'string' ? value : undefined;
  // The highest byte is alpha, then red, green and blue: 0x80ff0000 becomes rgba(255,0,0,0.502).
  // The unsigned shift and the mask also read negative numbers correctly.
  const [alpha = 0, ...rest] = [24, 16, 8, 0].map((shift) => (value >>> shift) & 255);
  return `rgba(${rest.join()},${(alpha / 255).toFixed(3)})`;
};

interface Brush {
  type: number;
  payload?: number;
  brushRef?: string;
}
const paintOf = (brush?: Brush | null) => {
  if (!brush) return 'none';
  if (brush.type === 1) return `url(#${brush.brushRef})`;
  return brush.type === 0 ? colourOf(brush.payload) : 'currentColor';
};

const tags: Record<string, string> = {
  ...{ Path: 'path', Circle: 'circle', Rect: 'rect', Ellipse: 'ellipse', Line: 'line' },
  ...{ ClipPath: 'clipPath', LinearGradient: 'linearGradient' },
};
const copiedProps = ['d', 'x', 'y', 'cx', 'cy', 'r', 'rx', 'ry', 'x1', 'y1', 'x2', 'y2', 'width', 'height', 'opacity'];

/** `propList` names the attributes that were set on the shape itself; it inherits the others. */
const attributesOf = (tag: string, props: Props) => {
  const given = (props.propList as string[] | undefined) ?? [];
  const matrix = props.matrix as number[] | undefined;
  return {
    ...Object.fromEntries(copiedProps.map((name) => [name, props[name]])),
    fill: given.includes('fill') ? paintOf(props.fill as Brush) : undefined,
    stroke: given.includes('stroke') ? paintOf(props.stroke as Brush) : undefined,
    'fill-rule': given.includes('fillRule') && props.fillRule === 0 ? 'evenodd' : undefined,
    'fill-opacity': props.fillOpacity,
    'stroke-width': props.strokeWidth,
    'stroke-linecap': ['butt', 'round', 'square'][props.strokeLinecap as number],
    'stroke-linejoin': ['miter', 'round', 'bevel'][props.strokeLinejoin as number],
    'stroke-dasharray': (props.strokeDasharray as string[] | undefined)?.join(' '),
    transform: matrix && `matrix(${matrix.join(' ')})`,
    'clip-path': props.clipPath && `url(#${props.clipPath})`,
    id: /^[cl]/.test(tag) && tag !== 'circle' && tag !== 'line' ? props.name : undefined,
  };
};

const shape = ({ kind, props, children }: View): string => {
  // RNSVGPath becomes `path`; a kind without an entry becomes `g`, so its children are still
  // drawn.
  const tag = tags[kind.replace('RNSVG', '')] ?? 'g';
  const attributes = Object.entries(attributesOf(tag, props))
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => ` ${name}="${escaped(value)}"`);
  // positions and colours alternate
  const gradient = (props.gradient as number[] | undefined) ?? [];
  // [0, red, 1, blue] gives two stops: an even index takes the colour after it, an odd one adds
  // nothing.
  const stops = gradient.map((offset, index) =>
    index % 2 ? '' : `<stop offset="${offset}" stop-color="${colourOf(gradient[index + 1])}"/>`,
  );
  return `<${tag}${attributes.join('')}>${stops.join('')}${children.map(shape).join('')}</${tag}>`;
};

/** A drawing of this size, as SVG. */
export const svgOf = ({ props, children }: View, width: number, height: number) => {
  const { minX = 0, minY = 0, vbWidth, vbHeight, align } = props;
  const fit = align === 'none' ? 'none' : `${align || 'xMidYMid'} ${props.meetOrSlice === 1 ? 'slice' : 'meet'}`;
  // `||` makes a view box size of 0 count as missing, so the size of the drawing replaces it.
  const box = `viewBox="${minX} ${minY} ${vbWidth || width} ${vbHeight || height}" preserveAspectRatio="${fit}"`;
  // Brushes that `paintOf` turns into `currentColor` take this colour.
  const tint = colourOf(props.color ?? props.tintColor) ?? '#000';
  return `<svg width="${width}" height="${height}" ${box} style="color:${tint}">${children.map(shape).join('')}</svg>`;
};
