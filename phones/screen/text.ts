/*
 * Breaks the text of a view into lines for a given width and measures them with the app's fonts.
 * `linesOf` answers from a cache or calls `breakText`, which flattens nested texts into runs of
 * one style, fills rows part by part and lets `lineOf` turn each row into a width, a height and a
 * base line. `overhang` then works on such a result. The fonts and the system come from the device
 * and hold for all calls.
 */
import type { Device } from '../native/device.ts';
import { faceOf } from './fontFaces.ts';
import { isField, type Props, type View } from './view.ts';

interface TextStyle {
  fontSize: number;
  fontFamily?: string;
  fontWeight?: string;
  lineHeight?: number;
  letterSpacing?: number;
  textTransform?: string;
  textDecorationLine?: string;
  color?: unknown;
}
interface TextRun {
  text: string;
  style: TextStyle;
}
/**
 * `parts` keeps the blanks at the end of a line even where `width` leaves them out.
 */
interface Line {
  parts: (TextRun & { width: number })[];
  width: number;
  height: number;
  /** The base line, measured from the top. */
  base: number;
}
export interface BrokenText {
  lines: Line[];
  width: number;
  height: number;
  /** A word was too long for a line. */
  splitWord?: string;
  /** The text has more lines than allowed. */
  isCut: boolean;
}

/** Allows for rounding. */
const SLACK = 0.5;

const inherited = [
  ...(['fontFamily', 'fontSize', 'fontWeight', 'lineHeight', 'letterSpacing'] as const),
  ...(['textTransform', 'textDecorationLine', 'color'] as const),
];
const styleOf = (props: Props, outer: TextStyle = { fontSize: 14 }): TextStyle => {
  // A prop that is null or undefined counts as not set, so a nested text keeps the outer value.
  const own = inherited.filter((name) => (props[name] ?? null) !== null);
  return { ...outer, ...Object.fromEntries(own.map((name) => [name, props[name]])) };
};
const transformed = (text: string, how?: string) => {
  if (how === 'uppercase') return text.toUpperCase();
  if (how === 'lowercase') return text.toLowerCase();
  // Only a letter at the start or after a blank changes: "don't stop" becomes "Don't Stop".
  return how === 'capitalize' ? text.replace(/(?<!\S)\S/g, (letter) => letter.toUpperCase()) : text;
};
const runsOf = ({ props, children }: View, outer?: TextStyle): TextRun[] => {
  const style = styleOf(props, outer);
  return children.flatMap((child) =>
    child.kind === 'RCTRawText'
      ? [{ text: transformed(String(child.props.text), style.textTransform), style }]
      : runsOf(child, style),
  );
};

/** Breaks texts into lines as a phone does, using the widths of the app's fonts. */
export const createTexts = ({ system, fonts }: Pick<Device, 'system' | 'fonts'>) => {
  const face = ({ fontFamily = '' }: TextStyle) => faceOf(fonts.get(fontFamily));
  // The font measures for a size of 1, hence the factor. Letter spacing is added after every
  // character, the last one included.
  const widthOf = (text: string, style: TextStyle) =>
    face(style).measure(text).width * style.fontSize + text.length * (style.letterSpacing ?? 0);
  const naturalHeight = (style: TextStyle) => (face(style).ascent + face(style).descent) * style.fontSize;

  const lineOf = (parts: Line['parts'], fallback: TextStyle, isLast: boolean): Line => {
    // An empty line has no parts, so the fallback style gives it a height.
    const styles = parts.length ? parts.map(({ style }) => style) : [fallback];
    const natural = Math.max(...styles.map(naturalHeight));
    // Without any line height the maximum is 0, and the natural height applies.
    const height = Math.max(...styles.map(({ lineHeight = 0 }) => lineHeight)) || natural;
    const down = Math.max(...styles.map((style) => face(style).descent * style.fontSize));
    // an iPhone centres a text only in a line that is higher than the text
    const above = system === 'ios' && height < natural ? 0 : (height - natural) / 2;
    // blanks at the end of a line take no room
    const end = isLast ? parts.length : parts.findLastIndex(({ text }) => text.trim()) + 1;
    const width = parts.slice(0, end).reduce((sum, part) => sum + part.width, 0);
    // With a natural height of 20, a descent of 4 and a line height of 26, 3 are left above and
    // the base is 19. With a line height of 16, the base is 12 on an iPhone and 14 elsewhere,
    // where `above` becomes -2.
    return { parts, width, height, base: height - down - above };
  };

  const breakText = (view: View, room: number): BrokenText => {
    const { props } = view;
    const runs = isField(view)
      ? [{ text: props.text || props.placeholder || '', style: styleOf(props) }]
      : runsOf(view);
    const rows: Line['parts'][] = [[]];
    let usedWidth = 0;
    let splitWord: string | undefined;
    const startLine = () => {
      rows.push([]);
      usedWidth = 0;
    };
    const add = (text: string, style: TextStyle) => {
      const width = widthOf(text, style);
      // Blanks never start a line, and neither does a part that is too wide for a line that is
      // still empty, which would only leave a blank line behind.
      if (usedWidth && text.trim() && usedWidth + width > room + SLACK) startLine();
      rows.at(-1)?.push({ text, style, width });
      usedWidth += width;
    };
    // The group in the pattern keeps the separators, and a hyphen between word characters also
    // allows a break: "well-known fact" gives "well-", "known", " " and "fact". Empty parts are
    // dropped below.
    for (const { text, style } of runs) {
      // a no-break space belongs to its words
      for (const part of text.split(/(\n|[^\S\n\u00a0]+|(?<=\w-)(?=\w))/)) {
        if (part === '\n') startLine();
        else if (part.trim() && widthOf(part, style) > room + SLACK) {
          splitWord ??= part;
          // Going through `add` letter by letter fills the rest of the current line first, then
          // breaks wherever the room ends.
          for (const letter of part) add(letter, style);
        } else if (part) add(part, style);
      }
    }
    const all = rows.map((parts, index) => lineOf(parts, runs[0]?.style ?? styleOf(props), index === rows.length - 1));
    // A limit of 0 or none becomes undefined, which keeps all lines.
    const lines = all.slice(0, props.numberOfLines || undefined);
    const isCut = lines.length < all.length;
    return {
      lines,
      width: isCut ? room : Math.max(...lines.map(({ width }) => width)),
      height: lines.reduce((sum, { height }) => sum + height, 0),
      splitWord,
      isCut,
    };
  };

  // Keyed by the view object, then by the room. A view whose props or children change in place
  // would still get its old lines, so a changed view needs a new object.
  const cache = new WeakMap<View, Map<number, BrokenText>>();
  const linesOf = (view: View, room: number) => {
    const widths = cache.get(view) ?? new Map<number, BrokenText>();
    cache.set(view, widths);
    const text = widths.get(room) ?? breakText(view, room);
    widths.set(room, text);
    return text;
  };

  /** How far letters reach beyond the first and the last line: phones cut that off, browsers don't. */
  const overhang = ({ lines }: BrokenText) => {
    // Letters that reach 14 above a base of 12 give 2. A negative result means that there is room
    // to spare.
    const [first, last] = [lines[0], lines.at(-1)];
    if (!first || !last) return { above: 0, below: 0 };
    const reach = ({ parts }: Line, side: 'above' | 'below') =>
      Math.max(0, ...parts.map(({ text, style }) => face(style).measure(text)[side] * style.fontSize));
    return {
      above: reach(first, 'above') - first.base,
      below: reach(last, 'below') - last.height + last.base,
    };
  };
  return { linesOf, overhang, face };
};

export type Texts = ReturnType<typeof createTexts>;
