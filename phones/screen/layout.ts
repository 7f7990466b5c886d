/*
 * Computes where each view lies on the phone by mirroring the view tree as a tree of Yoga nodes.
 * `build` turns views into boxes and hands their styles to the setters, texts and fields are sized
 * by a measuring function, and `addFrame` then walks the result and adds up positions in the
 * window. Boxes are kept between layouts for views that are still the same objects, so a view must
 * not be changed in place. The returned function moves boxes from the old tree to the new one and
 * frees those left over, in that order.
 */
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

export interface Frame {
  /** In the window. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** In its parent. */
  positionInParent: [x: number, y: number];
  /** The size of padding and border on each side. */
  padding: { left: number; top: number; right: number; bottom: number };
  /** The size of a list's content. */
  content: { width: number; height: number };
}

type Length = number | `${number}%`;
type Setter<Value> = (box: Node, value: Value) => void;

/**
 * Builds the name of a Yoga constant: `FLEX_DIRECTION` with `row-reverse` becomes
 * `FLEX_DIRECTION_ROW_REVERSE`. The value isn't checked, so an unknown keyword gives undefined.
 */
const constant = <Value>(kind: string, value: string) =>
  Yoga[`${kind}_${value.replace(/-/g, '_').toUpperCase()}` as keyof typeof Yoga] as Value;

const lengthSetters: Record<string, Setter<Length>> = {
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
  lengthSetters[side] = (box, value) => box.setPosition(constant<Edge>('EDGE', side), value);
// The empty side makes the general names `margin`, `padding` and `borderWidth`, which set all
// edges. In Yoga a single edge takes precedence over the general one, whichever is set first.
for (const side of ['', 'Left', 'Right', 'Top', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical']) {
  const edge = constant<Edge>('EDGE', side || 'all');
  lengthSetters[`margin${side}`] = (box, value) => box.setMargin(edge, value);
  lengthSetters[`padding${side}`] = (box, value) => box.setPadding(edge, value);
  lengthSetters[`border${side}Width`] = (box, value) => box.setBorder(edge, Number(value));
}

const keywordSetters: Record<string, Setter<string>> = {
  aspectRatio: (box, value) => {
    // Takes `16/9` as well as a plain number: 1.5 is read as a width of 1.5, and the height falls
    // back to 1.
    const [width = 1, height = 1] = String(value).split('/').map(Number);
    box.setAspectRatio(width / height);
  },
  flexDirection: (box, value) => box.setFlexDirection(constant<FlexDirection>('FLEX_DIRECTION', value)),
  // Styles write `nowrap` as one word, while the constant is `WRAP_NO_WRAP`.
  flexWrap: (box, value) => box.setFlexWrap(constant<Wrap>('WRAP', value === 'nowrap' ? 'no-wrap' : value)),
  alignItems: (box, value) => box.setAlignItems(constant<Align>('ALIGN', value)),
  alignSelf: (box, value) => box.setAlignSelf(constant<Align>('ALIGN', value)),
  alignContent: (box, value) => box.setAlignContent(constant<Align>('ALIGN', value)),
  justifyContent: (box, value) => box.setJustifyContent(constant<Justify>('JUSTIFY', value)),
  position: (box, value) => box.setPositionType(constant<PositionType>('POSITION_TYPE', value)),
  display: (box, value) => box.setDisplay(value === 'none' ? Yoga.DISPLAY_NONE : Yoga.DISPLAY_FLEX),
  overflow: (box, value) => box.setOverflow(constant<Overflow>('OVERFLOW', value)),
};

/**
 * Props without an entry here, such as colours, are skipped by `applyStyles`, so a view's props
 * can be passed whole.
 */
const setters = new Map(Object.entries({ ...lengthSetters, ...keywordSetters } as Record<string, Setter<unknown>>));
const applyStyles = (box: Node, props: Props) => {
  for (const name in props) {
    const value = props[name];
    // An absent value leaves Yoga's default alone. 0 is a real value and is set.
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
export const transformsOf = ({ props }: View) => (Array.isArray(props.transform) ? props.transform : []);

interface LayoutItem {
  view: View;
  box: Node;
  children: LayoutItem[];
}
type ScrollOffsets = Map<number, { x: number; y: number }>;

/** Calculates the frame of each view, by its tag, with the phones' layout engine. */
export const createLayout = ({ system, width, height, insets }: Device, { linesOf }: Texts) => {
  // Shared by all boxes and by the window around them, so that they follow the same rounding and
  // quirks.
  const config = Yoga.Config.create();
  // as React Native sets them
  config.setErrata(Yoga.ERRATA_ALL);
  // Rounds positions and sizes to thirds of a point.
  config.setPointScaleFactor(3);

  const measure = (view: View, box: Node) =>
    box.setMeasureFunc((given, mode) => {
      // Without a limit Yoga's given width means nothing, so the text may grow as wide as it
      // likes.
      const room = mode === Yoga.MEASURE_MODE_UNDEFINED ? Number.POSITIVE_INFINITY : given;
      // A field of one line never wraps, whatever its room.
      const text = linesOf(view, isField(view) && !view.props.multiline ? Number.POSITIVE_INFINITY : room);
      // Rounded up to the next third, so that the box isn't narrower than its text: 50.1 becomes
      // 50.33.
      const needed = Math.min(room, Math.ceil(text.width * 3) / 3);
      return { width: mode === Yoga.MEASURE_MODE_EXACTLY ? room : needed, height: text.height };
    });

  /** The boxes of the last layout. React makes a new view for each change, so an old one still has the same box. */
  let lastItems = new Map<View, LayoutItem>();
  const collectItems = (item: LayoutItem, items: Map<View, LayoutItem>) => {
    items.set(item.view, item);
    for (const child of item.children) collectItems(child, items);
  };

  const build = (view: View): LayoutItem => {
    const lastItem = lastItems.get(view);
    if (lastItem) {
      // A Yoga node can have only one parent, so a kept box must leave its old one before it is
      // inserted again. Its own children stay attached, and the whole branch is reused without a
      // visit.
      lastItem.box.getParent()?.removeChild(lastItem.box);
      return lastItem;
    }
    const { kind, props } = view;
    const box = Yoga.Node.create(config);
    applyStyles(box, props);
    // These styles come after the view's own and replace them, since a window covers the screen
    // wherever it stands in the tree. With an inset of 47, an `RNSModalScreen` on a screen 844
    // high starts at 57 and is 787 high.
    if (isWindow(view)) {
      const top = kind === 'RNSModalScreen' ? insets.top + 10 : 0;
      applyStyles(box, { position: 'absolute', left: 0, top, width, height: height - top });
    }
    if (isScrolled(view)) box.setOverflow(Yoga.OVERFLOW_SCROLL);
    // Has to follow the view's own styles, because it sets the four sides from them and fills in
    // what they leave open.
    if (isField(view) && system === 'android') applyStyles(box, androidField(props));
    // A spinner has no content that could give it a size, so it would collapse without this one.
    if (/ProgressBar|ActivityIndicator/.test(kind) && props.width === undefined)
      applyStyles(box, { width: 36, height: 36 });
    const hasText = isText(view) || isField(view);
    if (hasText) measure(view, box);
    // Yoga allows no children in a node with a measuring function. The parts of texts and drawings
    // are handled elsewhere and get no frames.
    const children = hasText || isDrawing(view) ? [] : view.children.map(build);
    for (const [index, child] of children.entries()) box.insertChild(child.box, index);
    return { view, box, children };
  };

  /** `scrollOffsets` says how far each list is scrolled. */
  return (roots: View[], scrollOffsets: ScrollOffsets) => {
    const frames = new Map<number, Frame>();
    // `left` and `top` are where the parent's content begins in the window. A list at 100 that is
    // scrolled by 40 passes on 60, so a child 30 points down lies at 90.
    const addFrame = ({ view, box, children }: LayoutItem, left: number, top: number): Frame => {
      const { left: x, top: y, width, height } = box.getComputedLayout();
      const paddingAt = (side: Edge) => box.getComputedPadding(side) + box.getComputedBorder(side);
      const frame: Frame = {
        x: isWindow(view) ? x : left + x,
        y: isWindow(view) ? y : top + y,
        width,
        height,
        positionInParent: [x, y],
        padding: {
          left: paddingAt(Yoga.EDGE_LEFT),
          top: paddingAt(Yoga.EDGE_TOP),
          right: paddingAt(Yoga.EDGE_RIGHT),
          bottom: paddingAt(Yoga.EDGE_BOTTOM),
        },
        content: { width: 0, height: 0 },
      };
      // A shift moves the view and, through `frame`, all that is in it, but not its neighbours.
      // `positionInParent` stays unshifted. A value that isn't a number, such as a percentage,
      // counts as 0.
      for (const { translateX = 0, translateY = 0 } of transformsOf(view)) {
        frame.x += Number(translateX) || 0;
        frame.y += Number(translateY) || 0;
      }
      frames.set(view.tag, frame);
      const scrollOffset = scrollOffsets.get(view.tag) ?? { x: 0, y: 0 };
      for (const child of children) {
        const { width, height } = addFrame(child, frame.x - scrollOffset.x, frame.y - scrollOffset.y);
        // The content is as large as the widest and the highest child, so children aren't added
        // up.
        frame.content.width = Math.max(frame.content.width, width);
        frame.content.height = Math.max(frame.content.height, height);
      }
      return frame;
    };

    const window = Yoga.Node.create(config);
    applyStyles(window, { width, height });
    const items = roots.map(build);
    for (const [index, { box }] of items.entries()) window.insertChild(box, index);
    window.calculateLayout(width, height, Yoga.DIRECTION_LTR);
    for (const item of items) addFrame(item, 0, 0);
    // The boxes are kept for the next layout, so they are taken out before the window around them
    // is freed. Their frames must have been read by then.
    for (const { box } of items) window.removeChild(box);
    window.free();
    const newItems = new Map<View, LayoutItem>();
    for (const item of items) collectItems(item, newItems);
    // Yoga's nodes live outside the reach of the garbage collector, so boxes of views that are
    // gone have to be freed by hand. This waits until the new items are known, or a box still in
    // use could be freed.
    for (const [view, { box }] of lastItems) if (!newItems.has(view)) box.free();
    lastItems = newItems;
    return frames;
  };
};
