/*
 * Keeps the tree of views that React commits and answers questions about it. React builds nodes
 * with `renderFunctions`, and `completeRoot` replaces the roots, discards the frames and schedules
 * one round of events. Frames are computed on demand from the roots and the scroll offsets, so a
 * change of either has to discard them. Events leave through the handler that React registers, and
 * what it throws goes to the device's `report`.
 */
import { createLayout, type Frame } from '../screen/layout.ts';
import { createTexts } from '../screen/text.ts';
import { allViews, isPage, isSheet, type Props, type View } from '../screen/view.ts';
import type { Device } from './device.ts';

type EventHandler = (instance: unknown, event: string, payload: object) => void;
type MeasureCallback = (...sizes: number[]) => void;

/**
 * Stands in for the native side of React Native's renderer. It keeps the views that the app renders, and sends them the
 * events that a phone sends by itself: their layout, that a page has appeared, that a sheet has closed.
 */
export const createRenderer = (device: Device) => {
  const { width, height, insets, clock, report } = device;
  const texts = createTexts(device);
  const layout = createLayout(device, texts);
  // Kept by tag and not by view, because a clone keeps its tag: a list stays scrolled when it is
  // rendered again.
  const scrollOffsets = new Map<number, { x: number; y: number }>();
  const parents = new Map<number, View>();
  let roots: View[] = [];
  // Undefined means out of date. The next `frameOf` then lays out all roots at once, and later
  // calls read the result.
  let frames: Map<number, Frame> | undefined;
  // Events that are sent before React registers its handler go nowhere.
  let emit: EventHandler = () => {};

  const frameOf = ({ tag }: View) => {
    frames ??= layout(roots, scrollOffsets);
    return frames.get(tag);
  };
  const send = (view: View, event: string, payload: object = {}) => {
    try {
      emit(view.instance, event, payload);
    } catch (error) {
      report(error);
    }
  };

  /** The last payload of each event by view, so that it is not sent twice. */
  const sent = new Map<string, string>();
  // A layout with a height of 40 is sent once, however often the view is rendered, and again when
  // the height becomes 60.
  const sendOnce = (view: View, event: string, payload: object) => {
    const [key, value] = [view.tag + event, JSON.stringify(payload)];
    if (sent.get(key) !== value) send(view, event, payload);
    sent.set(key, value);
  };
  const sendOwnEvents = (view: View) => {
    const { kind, props, tag } = view;
    if (kind === 'RNCSafeAreaProvider')
      sendOnce(view, 'topInsetsChange', { insets, frame: { x: 0, y: 0, width, height } });
    // `delete` returns true only if `topShow` was sent before. A sheet that was never visible thus
    // gets no `topDismiss`, and one that opens again gets a new `topShow`.
    if (isSheet(view)) {
      // an iPhone keeps a sheet until it has slid away
      if (props.visible !== false) sendOnce(view, 'topShow', {});
      else if (sent.delete(`${tag}topShow`)) send(view, 'topDismiss');
    }
    if (kind.includes('ExpoImage')) sendOnce(view, 'topLoad', { source: { url: '', width: 10, height: 10 } });
    if (isPage(view)) for (const event of ['topWillAppear', 'topAppear']) sendOnce(view, event, {});
    const frame = props.onLayout ? frameOf(view) : undefined;
    if (!frame) return;
    const [x, y] = frame.positionInParent;
    sendOnce(view, 'topLayout', { layout: { x, y, width: frame.width, height: frame.height }, target: tag });
  };
  let isScheduled = false;
  const render = (views: View[]) => {
    roots = views;
    frames = undefined;
    parents.clear();
    for (const view of allViews(views)) for (const child of view.children) parents.set(child.tag, view);
    // Further commits within the 16 milliseconds share the round that is already planned. It reads
    // `roots` when it runs, so it sees the latest tree.
    if (isScheduled) return;
    isScheduled = true;
    clock.later(() => {
      // Reset before the events are sent, since a handler may commit a new tree, which needs a
      // round of its own.
      isScheduled = false;
      for (const view of allViews(roots)) sendOwnEvents(view);
    }, 16);
  };

  const scrollTo = (view: View, x: number, y: number) => {
    const frame = frameOf(view);
    if (!frame) return;
    // A content height of 1000 in a frame of 800 allows offsets from 0 to 200, and infinity gives
    // 200. Content shorter than its frame has a negative maximum, which ends as 0.
    const limit = (value: number, max: number) => Math.max(0, Math.min(value, max));
    const contentOffset = {
      x: limit(x, frame.content.width - frame.width),
      y: limit(y, frame.content.height - frame.height),
    };
    scrollOffsets.set(view.tag, contentOffset);
    // The layout depends on the scroll offsets, so the old frames no longer hold.
    frames = undefined;
    const layoutMeasurement = { width: frame.width, height: frame.height };
    const payload = {
      contentOffset,
      contentSize: frame.content,
      layoutMeasurement,
      contentInset: insets,
      zoomScale: 1,
    };
    clock.later(() => {
      for (const event of ['topScroll', 'topMomentumScrollEnd']) send(view, event, payload);
    });
  };

  // A view without a frame counts as an empty rectangle at 0, 0.
  const rectOf = (view: View) => {
    const { x = 0, y = 0, width = 0, height = 0 } = frameOf(view) ?? {};
    return { x, y, width, height };
  };

  // The clone keeps the tag and the instance but gets its own array of children, so appending to
  // it leaves the committed tree unchanged. Props that are not passed keep their former values.
  const copy = (view: View, props: Props = {}, children = view.children): View => ({
    ...view,
    props: { ...view.props, ...props },
    children: [...children],
  });
  return {
    /** The functions that React renders with. */
    renderFunctions: {
      createNode: (tag: number, kind: string, _root: number, props: Props | null, instance: unknown): View => ({
        tag,
        kind,
        props: props ?? {},
        instance,
        children: [],
      }),
      cloneNode: (view: View) => copy(view),
      cloneNodeWithNewProps: (view: View, props: Props) => copy(view, props),
      cloneNodeWithNewChildren: (view: View, children: View[] = []) => copy(view, {}, children),
      // The second argument can be the children or, without them, the props. In the latter case
      // the copy starts empty, and children are added by `appendChild`.
      cloneNodeWithNewChildrenAndProps: (view: View, children: View[] | Props, props?: Props) =>
        Array.isArray(children) ? copy(view, props, children) : copy(view, children, []),
      appendChild: (parent: View, child: View) => void parent.children.push(child),
      createChildSet: (): View[] => [],
      appendChildToSet: (set: View[], child: View) => void set.push(child),
      completeRoot: (_root: number, set: View[]) => render(set),
      registerEventHandler: (handler: EventHandler) => {
        emit = handler;
      },
      dispatchCommand: (view: View, name: string, [x, y]: [number, number]) => {
        if (name === 'scrollTo') scrollTo(view, x, y);
        if (name === 'scrollToEnd') scrollTo(view, 0, Number.POSITIVE_INFINITY);
      },
      unstable_DiscreteEventPriority: 2,
      unstable_ContinuousEventPriority: 8,
      unstable_IdleEventPriority: 268435456,
      unstable_getCurrentEventPriority: () => 32,
    },
    /** The functions that React's elements call. */
    elementFunctions: {
      getParentNode: ({ tag }: View) => parents.get(tag)?.instance,
      // The callback receives the position in the parent, then the size, then the position from
      // the frame itself.
      measure: (view: View, done: MeasureCallback) => {
        const { x, y, width, height } = rectOf(view);
        done(...(frameOf(view)?.positionInParent ?? [0, 0]), width, height, x, y);
      },
      // A view at x 120 measured against one at 100 gives 20. The callback for failure is never
      // used.
      measureLayout: (view: View, other: View, _failed: unknown, done: MeasureCallback) => {
        const [own, around] = [rectOf(view), rectOf(other)];
        done(own.x - around.x, own.y - around.y, own.width, own.height);
      },
    },
    screen: {
      texts,
      frameOf,
      send,
      scrollTo,
      roots: () => roots,
      /** How far a list is scrolled. */
      offset: ({ tag }: View) => scrollOffsets.get(tag) ?? { x: 0, y: 0 },
    },
  };
};

export type Screen = ReturnType<typeof createRenderer>['screen'];

export interface ScreenState {
  screen: Screen;
  device: Device;
  /** The height of the keyboard on the screen. */
  keyboard: number;
}
