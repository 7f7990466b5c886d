/*
 * Turns a laid-out screen into one HTML string with inline styles. `paint` walks the views from
 * the roots; each becomes an absolutely placed box around its children, its drawing or its text,
 * which is drawn as SVG with the lines and widths of the text measurer, so that the browser
 * doesn't wrap anything itself. Windows are collected aside during the walk and put after the
 * pages, and the system bars and keyboard come last, on top.
 */
import type { ScreenState } from '../native/renderer.ts';
import { type Frame, transformsOf } from './layout.ts';
import { colourOf, escaped, svgOf } from './svg.ts';
import { isDrawing, isField, isScrolled, isText, isWindow, type Props, shownChildren, type View } from './view.ts';

/** A text as SVG, with each part where the phone puts it. */
const textImage = (view: View, { width, height, padding }: Frame, { screen, device }: ScreenState) => {
  const { props } = view;
  const isLine = isField(view) && !props.multiline;
  const room = width - padding.left - padding.right;
  // The same slack as in the check for room, so the picture breaks lines where the check does.
  const text = screen.texts.linesOf(view, isLine ? Number.POSITIVE_INFINITY : room + 0.7);
  // An empty field shows its placeholder, whose colour goes before that of the text style.
  const hint = isField(view) && !props.text ? props.placeholderTextColor : undefined;
  // A field of one line centres its text. With a height of 48, paddings of 10 and 11 and a text of
  // 20, it starts at 13.5; other texts start at the padding.
  let top = isLine ? padding.top + (height - padding.top - padding.bottom - text.height) / 2 : padding.top;
  const parts = text.lines.flatMap((line, index) => {
    // The share of the free room that goes to the left of the line. A line of 120 in a room of 200
    // is moved by 40 if centred and by 80 if right-aligned.
    const free = { center: 0.5, right: 1 }[props.textAlign as string] ?? 0;
    let x = padding.left + (room - line.width) * free;
    const y = top + line.base;
    top += line.height;
    const isEnd = text.isCut && index === text.lines.length - 1;
    return line.parts.map((part, partIndex) => {
      const { style } = part;
      const { name } = screen.texts.face(style);
      // Android makes a regular font bolder, an iPhone does not
      const weight =
        device.system === 'android' && Number(style.fontWeight) >= 600 && /Regular/.test(name) ? 'bold' : '';
      const styles = [
        `font:${weight} ${style.fontSize}px ${name}`,
        `fill:${colourOf(hint ?? style.color) ?? '#000'}`,
        `letter-spacing:${style.letterSpacing ?? 0}px`,
        `text-decoration:${style.textDecorationLine ?? 'none'}`,
      ];
      // Only typed text is hidden behind dots. The placeholder of a password field stays readable.
      const shown = props.secureTextEntry && props.text ? '•'.repeat(part.text.length) : part.text;
      const more = isEnd && partIndex === line.parts.length - 1 ? '…' : '';
      const drawn = `<text x="${x}" y="${y}" style="${styles.join(';')}">${escaped(shown + more)}</text>`;
      // Each part begins where the measured width of the one before ends.
      x += part.width;
      return drawn;
    });
  });
  return `<svg width="${width}" height="${height}">${parts.join('')}</svg>`;
};

const kebab = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

const borderOf = (props: Props) => {
  const style: Record<string, unknown> = {};
  for (const corner of ['', 'TopLeft', 'TopRight', 'BottomLeft', 'BottomRight']) {
    const name = `border${corner}Radius`;
    if (typeof props[name] === 'number') style[kebab(name)] = `${props[name]}px`;
  }
  const sides = ['', 'Top', 'Bottom', 'Left', 'Right'];
  // The general border comes first, because in CSS a later declaration wins and a single side has
  // to override it.
  for (const side of sides)
    if (props[`border${side}Width`])
      style[kebab(`border${side}`)] = `${props[`border${side}Width`]}px ${props.borderStyle ?? 'solid'}`;
  // Colours need a second pass after the widths, since the `border` shorthand resets the colour.
  for (const side of sides)
    if (props[`border${side}Color`] !== undefined)
      style[kebab(`border${side}Color`)] = colourOf(props[`border${side}Color`]);
  return style;
};

/** CSS places content from inside the border, phones from its outer edge. */
const borderAt = ({ props }: View, side: 'Left' | 'Top') =>
  Number(props[`border${side}Width`] ?? props.borderWidth ?? 0);

interface Shadow {
  offsetX?: number;
  offsetY?: number;
  blurRadius?: number;
  spreadDistance?: number;
  color?: number;
  inset?: boolean;
}
const shadowOf = ({ offsetX = 0, offsetY = 0, blurRadius = 0, spreadDistance = 0, color, inset }: Shadow) =>
  `${inset ? 'inset' : ''} ${offsetX}px ${offsetY}px ${blurRadius}px ${spreadDistance}px ${colourOf(color) ?? '#000'}`;

const gradientOf = (props: Props) => {
  const [colors, locations] = [props.colors as number[], props.locations as number[] | undefined];
  const [start, end] = [props.startPoint as number[] | undefined, props.endPoint as number[] | undefined];
  // CSS wants percentages: a location of 0.25 becomes 25%. Without locations the browser spreads
  // the colours evenly.
  const stops = colors.map(
    (value, index) => `${colourOf(value)} ${locations ? `${(locations[index] ?? 0) * 100}%` : ''}`,
  );
  // Only two directions are drawn. A gradient from [0, 0] to [1, 1] runs to the right, as its end
  // lies further right than its start, and one from [0, 0] to [0, 1] runs down.
  return `linear-gradient(to ${(end?.[0] ?? 0.5) > (start?.[0] ?? 0.5) ? 'right' : 'bottom'},${stops.join()})`;
};

const backgroundOf = ({ kind, props }: View) => {
  if (kind.includes('LinearGradient') && props.colors) return gradientOf(props);
  // Maps and cameras have no content to draw here, so a flat colour marks their place.
  if (kind.includes('MapView')) return '#cde';
  return kind.includes('Camera') ? '#555' : colourOf(props.backgroundColor);
};

/**
 * Places the box by `positionInParent`, because nested boxes add up in the browser. The frame's
 * own x and y already contain the parents' places and the shift that `transform` applies here.
 */
const styleOf = (view: View, { positionInParent: [x, y], width, height }: Frame, { device }: ScreenState) => {
  const { kind, props } = view;
  // Keeps the order of the steps, which matters in CSS too: a `translateY` of 4 and a `scale` of 2
  // become `translateY(4px) scale(2)`. Only shifts get a unit.
  const moves = transformsOf(view).flatMap((move) => Object.entries(move));
  const isClipped = props.overflow === 'hidden' || isScrolled(view) || isText(view) || isField(view);
  return {
    left: `${x}px`,
    top: `${y}px`,
    width: `${width}px`,
    height: `${height}px`,
    background: backgroundOf(view),
    ...borderOf(props),
    opacity: props.opacity,
    transform: moves
      .map(
        ([name, value]) =>
          `${name}(${typeof value === 'number' && name.startsWith('translate') ? `${value}px` : value})`,
      )
      .join(' '),
    'z-index': props.zIndex,
    'box-shadow': [props.boxShadow ?? []]
      .flat()
      .map((shadow) => shadowOf(shadow as Shadow))
      .join(),
    overflow: isClipped ? 'hidden' : undefined,
    // Android draws only the tint
    'backdrop-filter': kind.includes('Blur') && device.system === 'ios' ? 'blur(10px)' : undefined,
    ...(/ProgressBar|ActivityIndicator/.test(kind) && { border: '3px dotted #888', 'border-radius': '50%' }),
  };
};

/** The screen as HTML: each box at the place that the layout engine calculated, below the system bars. */
export const paint = (state: ScreenState) => {
  const { screen, device, keyboard } = state;
  const windows: string[] = [];
  const draw = (view: View): string => {
    const frame = screen.frameOf(view);
    // A view without a frame is left out together with all that is in it.
    if (!frame) return '';
    const content = () => {
      if (isDrawing(view)) return svgOf(view, frame.width, frame.height);
      if (isText(view) || isField(view)) return textImage(view, frame, state);
      return shownChildren(view).map(draw).join('');
    };
    const [picture] = (view.props.source as { uri?: string }[] | undefined) ?? [];
    const fit = view.props.contentFit ?? 'cover';
    const image =
      view.kind.includes('ExpoImage') && picture?.uri
        ? `<img src="${escaped(picture.uri)}" style="object-fit:${fit}">`
        : '';
    const { x, y } = screen.offset(view);
    // A list scrolled by 30 with a border of 1 needs its content 31 points higher. The extra box
    // that does this is only made if there is something to move.
    const [left, top] = [x + borderAt(view, 'Left'), y + borderAt(view, 'Top')];
    const inner =
      left || top ? `<div style="left:${-left}px;top:${-top}px;width:100%;height:100%">${content()}</div>` : content();
    const style = Object.entries(styleOf(view, frame, state)).filter(
      ([, value]) => value !== undefined && value !== '',
    );
    const drawn = `<div style="${style.map(([name, value]) => `${name}:${value}`).join(';')}">${image}${inner}</div>`;
    if (!isWindow(view)) return drawn;
    // A window leaves nothing at its place in the tree, so a parent that clips or is shifted
    // doesn't affect it.
    windows.push(drawn);
    return '';
  };
  // Has to run before `windows` is joined below, since drawing the pages fills it.
  const pages = screen.roots().map(draw).join('');
  const { width, height, insets } = device;
  const bars = [
    `top:0;height:${insets.top}px;background:#00f2`,
    `bottom:0;height:${insets.bottom}px;background:#00f2`,
    `bottom:0;height:${keyboard}px;background:#345c`,
  ].map((bar) => `<div style="left:0;width:100%;${bar}"></div>`);
  return `<div style="width:${width}px;height:${height}px;overflow:hidden;background:#fff">${pages}${windows.join('')}${bars.join('')}</div>`;
};
