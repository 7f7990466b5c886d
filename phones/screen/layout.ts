import Yoga, {
  type Align,
  type Edge,
  type FlexDirection,
  type Justify,
  type Node,
  type Overflow,
  type PositionType,
  type Wrap,
} from 'yoga-layout';
import type { Device } from '../native/device.ts';
import type { Texts } from './text.ts';
import { isDrawing, isField, isScrolled, isText, isWindow, type Props, type View } from './view.ts';

export interface Place {
  /** In the window. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** In its parent. */
  within: [x: number, y: number];
  /** The size of padding and border on each side. */
  padding: { left: number; top: number; right: number; bottom: number };
  /** The size of a list's content. */
  content: { width: number; height: number };
}

type Length = number | `${number}%`;
type Setter<Value> = (box: Node, value: Value) => void;

const constant = <Value>(kind: string, value: string) =>
  Yoga[`${kind}_${value.replace(/-/g, '_').toUpperCase()}` as keyof typeof Yoga] as Value;

const lengths: Record<string, Setter<Length>> = {
  flex: (box, value) => box.setFlex(Number(value)),
  flexGrow: (box, value) => box.setFlexGrow(Number(value)),
  flexShrink: (box, value) => box.setFlexShrink(Number(value)),
  flexBasis: (box, value) => box.setFlexBasis(value),
  width: (box, value) => box.setWidth(value),
  height: (box, value) => box.setHeight(value),
  minWidth: (box, value) => box.setMinWidth(value),
  minHeight: (box, value) => box.setMinHeight(value),
  maxWidth: (box, value) => box.setMaxWidth(value),
  maxHeight: (box, value) => box.setMaxHeight(value),
  gap: (box, value) => box.setGap(Yoga.GUTTER_ALL, value),
  rowGap: (box, value) => box.setGap(Yoga.GUTTER_ROW, value),
  columnGap: (box, value) => box.setGap(Yoga.GUTTER_COLUMN, value),
  inset: (box, value) => box.setPosition(Yoga.EDGE_ALL, value),
};
for (const side of ['top', 'left', 'right', 'bottom', 'start', 'end'])
  lengths[side] = (box, value) => box.setPosition(constant<Edge>('EDGE', side), value);
for (const side of ['', 'Left', 'Right', 'Top', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical']) {
  const edge = constant<Edge>('EDGE', side || 'all');
  lengths[`margin${side}`] = (box, value) => box.setMargin(edge, value);
  lengths[`padding${side}`] = (box, value) => box.setPadding(edge, value);
  lengths[`border${side}Width`] = (box, value) => box.setBorder(edge, Number(value));
}

const words: Record<string, Setter<string>> = {
  aspectRatio: (box, value) => {
    const [width = 1, height = 1] = String(value).split('/').map(Number);
    box.setAspectRatio(width / height);
  },
  flexDirection: (box, value) => box.setFlexDirection(constant<FlexDirection>('FLEX_DIRECTION', value)),
  flexWrap: (box, value) => box.setFlexWrap(constant<Wrap>('WRAP', value === 'nowrap' ? 'no-wrap' : value)),
  alignItems: (box, value) => box.setAlignItems(constant<Align>('ALIGN', value)),
  alignSelf: (box, value) => box.setAlignSelf(constant<Align>('ALIGN', value)),
  alignContent: (box, value) => box.setAlignContent(constant<Align>('ALIGN', value)),
  justifyContent: (box, value) => box.setJustifyContent(constant<Justify>('JUSTIFY', value)),
  position: (box, value) => box.setPositionType(constant<PositionType>('POSITION_TYPE', value)),
  display: (box, value) => box.setDisplay(value === 'none' ? Yoga.DISPLAY_NONE : Yoga.DISPLAY_FLEX),
  overflow: (box, value) => box.setOverflow(constant<Overflow>('OVERFLOW', value)),
};

const setters = new Map(Object.entries({ ...lengths, ...words } as Record<string, Setter<unknown>>));
const dress = (box: Node, props: Props) => {
  for (const name in props) {
    const value = props[name];
    if (value !== undefined && value !== null) setters.get(name)?.(box, value);
  }
};

/** Android's text field has this padding if the app sets none. */
const androidField = ({ padding, paddingHorizontal = padding, paddingVertical = padding, ...props }: Props): Props => ({
  paddingLeft: props.paddingLeft ?? props.paddingStart ?? paddingHorizontal ?? 4,
  paddingRight: props.paddingRight ?? props.paddingEnd ?? paddingHorizontal ?? 4,
  paddingTop: props.paddingTop ?? paddingVertical ?? 10,
  paddingBottom: props.paddingBottom ?? paddingVertical ?? 11,
});

/** The steps of a transform, which can also be a string. */
export const movesOf = ({ props }: View) => (Array.isArray(props.transform) ? props.transform : []);

interface Box {
  view: View;
  box: Node;
  inner: Box[];
}
type Scrolled = Map<number, { x: number; y: number }>;

/** Calculates the place of each view, by its tag, with the phones' layout engine. */
export const createLayout = ({ system, width, height, insets }: Device, { linesOf }: Texts) => {
  const config = Yoga.Config.create();
  // as React Native sets them
  config.setErrata(Yoga.ERRATA_ALL);
  config.setPointScaleFactor(3);

  const measure = (view: View, box: Node) =>
    box.setMeasureFunc((given, mode) => {
      const room = mode === Yoga.MEASURE_MODE_UNDEFINED ? Number.POSITIVE_INFINITY : given;
      const text = linesOf(view, isField(view) && !view.props.multiline ? Number.POSITIVE_INFINITY : room);
      const needed = Math.min(room, Math.ceil(text.width * 3) / 3);
      return { width: mode === Yoga.MEASURE_MODE_EXACTLY ? room : needed, height: text.height };
    });

  /** The boxes of the last layout. React makes a new view for each change, so an old one still has the same box. */
  let last = new Map<View, Box>();
  const keep = (built: Box, boxes: Map<View, Box>) => {
    boxes.set(built.view, built);
    for (const child of built.inner) keep(child, boxes);
  };

  const build = (view: View): Box => {
    const known = last.get(view);
    if (known) {
      known.box.getParent()?.removeChild(known.box);
      return known;
    }
    const { kind, props } = view;
    const box = Yoga.Node.create(config);
    dress(box, props);
    if (isWindow(view)) {
      const top = kind === 'RNSModalScreen' ? insets.top + 10 : 0;
      dress(box, { position: 'absolute', left: 0, top, width, height: height - top });
    }
    if (isScrolled(view)) box.setOverflow(Yoga.OVERFLOW_SCROLL);
    if (isField(view) && system === 'android') dress(box, androidField(props));
    if (/ProgressBar|ActivityIndicator/.test(kind) && props.width === undefined) dress(box, { width: 36, height: 36 });
    const hasText = isText(view) || isField(view);
    if (hasText) measure(view, box);
    const inner = hasText || isDrawing(view) ? [] : view.children.map(build);
    for (const [index, child] of inner.entries()) box.insertChild(child.box, index);
    return { view, box, inner };
  };

  /** `scrolled` contains how far each list is scrolled. */
  return (roots: View[], scrolled: Scrolled) => {
    const places = new Map<number, Place>();
    const settle = ({ view, box, inner }: Box, left: number, top: number): Place => {
      const { left: x, top: y, width, height } = box.getComputedLayout();
      const taken = (side: Edge) => box.getComputedPadding(side) + box.getComputedBorder(side);
      const place: Place = {
        x: isWindow(view) ? x : left + x,
        y: isWindow(view) ? y : top + y,
        width,
        height,
        within: [x, y],
        padding: {
          left: taken(Yoga.EDGE_LEFT),
          top: taken(Yoga.EDGE_TOP),
          right: taken(Yoga.EDGE_RIGHT),
          bottom: taken(Yoga.EDGE_BOTTOM),
        },
        content: { width: 0, height: 0 },
      };
      for (const { translateX = 0, translateY = 0 } of movesOf(view)) {
        place.x += Number(translateX) || 0;
        place.y += Number(translateY) || 0;
      }
      places.set(view.tag, place);
      const moved = scrolled.get(view.tag) ?? { x: 0, y: 0 };
      for (const child of inner) {
        const { width, height } = settle(child, place.x - moved.x, place.y - moved.y);
        place.content.width = Math.max(place.content.width, width);
        place.content.height = Math.max(place.content.height, height);
      }
      return place;
    };

    const window = Yoga.Node.create(config);
    dress(window, { width, height });
    const boxes = roots.map(build);
    for (const [index, { box }] of boxes.entries()) window.insertChild(box, index);
    window.calculateLayout(width, height, Yoga.DIRECTION_LTR);
    for (const box of boxes) settle(box, 0, 0);
    for (const { box } of boxes) window.removeChild(box);
    window.free();
    const kept = new Map<View, Box>();
    for (const box of boxes) keep(box, kept);
    for (const [view, { box }] of last) if (!kept.has(view)) box.free();
    last = kept;
    return places;
  };
};
