interface Sides {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
}

/** The props that React Native passes to a native view. Colours are numbers here. */
export interface Props extends Record<string, unknown> {
  text?: string;
  placeholder?: string;
  accessibilityLabel?: string;
  accessibilityState?: { disabled?: boolean; busy?: boolean; selected?: boolean };
  testID?: string;
  editable?: boolean;
  multiline?: boolean;
  numberOfLines?: number;
  pointerEvents?: string;
  hitSlop?: number | Sides;
  opacity?: number;
  display?: string;
  position?: string;
  overflow?: string;
  zIndex?: number;
  transform?: string | Record<string, string | number>[];
  /** Of a sheet. */
  visible?: boolean;
  /** Of a page: 0 when another tab is selected. */
  activityState?: number;
}

/** A native view. */
export interface View {
  tag: number;
  kind: string;
  props: Props;
  /** React's own record of the view, which receives its events. */
  instance: unknown;
  children: View[];
}

export const isText = ({ kind }: View) => kind === 'RCTText';
export const isField = ({ kind }: View) => /TextInput/.test(kind);
export const isScrolled = ({ kind }: View) => /ScrollView$/.test(kind);
export const isDrawing = ({ kind }: View) => /RNSVG/.test(kind);
export const isPage = ({ kind }: View) => /^RNS(Modal)?Screen$/.test(kind);
export const isSheet = ({ kind }: View) => kind === 'ModalHostView';
/** Covers everything else. */
export const isWindow = (view: View) => isSheet(view) || view.kind === 'RNSModalScreen';

/** The children that are on the screen: the last page of a stack, the selected tab. */
export const shownChildren = ({ kind, children }: View) => {
  const pages = kind === 'RNSScreenStack' ? children.filter(isPage) : [];
  // a page that slides in from below leaves the previous one visible
  const first = pages.findLastIndex((page) => page.kind === 'RNSScreen');
  return children.filter(
    (child) =>
      child.props.display !== 'none' &&
      !(isPage(child) && child.props.activityState === 0) &&
      !(isSheet(child) && child.props.visible === false) &&
      child.kind !== 'RNSScreenStackHeaderConfig' &&
      (!pages.includes(child) || pages.indexOf(child) >= first),
  );
};

/** Every view of these trees, parents first. */
export const allViews = (roots: View[], views: View[] = []): View[] => {
  for (const view of roots) {
    views.push(view);
    allViews(view.children, views);
  }
  return views;
};
