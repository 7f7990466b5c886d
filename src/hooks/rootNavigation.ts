import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import type {
  Destination,
  ReturnTarget,
  RouteArguments,
  RouteName,
  RouteParams,
  TabName,
  TabParams,
} from '@/types/routes';

/** The navigation container, for code outside components. */
export const rootNavigation = createNavigationContainerRef<RouteParams>();

const rootRoutes = () => (rootNavigation.isReady() ? (rootNavigation.getRootState()?.routes ?? []) : []);

/** Whether a screen is open, in front or below others. */
export const isScreenOpen = (name: RouteName) => rootRoutes().some((route) => route.name === name);

const frontRouteName = () => rootRoutes().at(-1)?.name;

/** Whether the app waits for an update or for the end of a maintenance. An answer that comes meanwhile opens no page. */
export const isAppStopped = () => ['QELMaintenance', 'QELUpdateApp'].includes(frontRouteName() ?? '');

/** Runs this as soon as the offline page is not in front. */
const afterOfflinePage = (run: () => void) => {
  if (frontRouteName() !== 'QELNetworkOffline') return run();
  const stop = rootNavigation.addListener('state', () => {
    stop();
    afterOfflinePage(run);
  });
};

/** Resolves when a page has opened or closed. */
export const nextPageChange = () =>
  new Promise<void>((resolve) => {
    const stop = rootNavigation.addListener('state', () => {
      stop();
      resolve();
    });
  });

/**
 * Opens or closes pages, but never gets past one that stops the app: waits while the offline page is in front, and does
 * nothing while the app is stopped, because it starts again afterwards.
 */
export const changePages = (change: () => void) =>
  afterOfflinePage(() => {
    if (!isAppStopped()) change();
  });

/** Goes to a screen, or back to it if it is already open. Does nothing while there is no navigator. */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
  changePages(() => go(name, params));

/** `navigate` for a computed destination. */
export const goTo = ({ route, params }: Destination) => changePages(() => go(route, params));

/** Opens a page above all others: one that stops the app, or the testers' menu. Closes none. */
export const coverWith = (name: 'QELNetworkOffline' | 'QELMaintenance' | 'QELUpdateApp' | 'QELDevMenu') => {
  if (rootNavigation.isReady()) rootNavigation.dispatch(CommonActions.navigate(name));
};

const go = (name: RouteName, params?: object) => {
  if (!rootNavigation.isReady()) return;
  // going back to a sign-in that lies below would close the page to which the user wants to return
  const isSignInBelow = isSignInPage({ name, params }) && currentReturnTarget() !== undefined;
  rootNavigation.dispatch(CommonActions.navigate(name, params, { pop: !isSignInBelow }));
};

const splash: Destination = { route: 'QELSplash' };

/**
 * Replaces all open screens by these, the last one in front. If the first one is a cart or a confirmation, the tabs are
 * placed below it, for when it closes. Without arguments the app starts again with the splash screen, also if it was
 * stopped.
 */
export const replaceOpenScreens = (...screens: Destination[]) => {
  if (screens.length === 0) resetTo([splash]);
  else changePages(() => resetTo(closesToTabs(screens[0]) ? [{ route: 'QELMenu' }, ...screens] : screens));
};

const closesToTabs = (first?: Destination) => first?.route === 'QELCart' || first?.route === 'QELConfirmation';

const resetTo = (screens: Destination[]) => {
  const routes = screens.map(({ route, params }) => ({ name: route, params }));
  if (rootNavigation.isReady()) rootNavigation.resetRoot({ index: routes.length - 1, routes });
};

/** The pages for signing in and up. A signed-in member never returns to them. */
const signInPages: ReadonlySet<string> = new Set<RouteName>([
  'QELWelcome',
  'InitialScreen',
  'QELSignIn',
  'QELResetPassword',
  'QELSignUp',
  'QELLetsGetStarted',
  'QELScoreExclusivePerks',
  'QELOneLastThing',
  'QELPrefilledSignup',
  'QELConfirmPersonal',
  'QELPersonalInfo',
  'QELOnboarding',
  'QELEnableNotification',
  'QELGroupOrderWelcome',
]);

/** A signed-in member opens the page for personal info from their account, too, where it is no part of a sign-in. */
const isSignInPage = ({ name, params }: { name: string; params?: object }) =>
  signInPages.has(name) && (name !== 'QELPersonalInfo' || (params !== undefined && 'isPatchRequired' in params));

/** Whether one of these pages is in front. Waits while the offline page covers them. */
export const isSignInPageInFront = async () => {
  await new Promise<void>(afterOfflinePage);
  return isSignInPage(rootNavigation.getCurrentRoute() ?? { name: '' });
};

/** The page in front, to return to later; undefined if it is a sign-in page itself. */
export const currentReturnTarget = (): ReturnTarget | undefined => {
  const state = rootNavigation.isReady() ? rootNavigation.getRootState() : undefined;
  const front = state?.routes[state.index];
  return front && !isSignInPage(front) ? { route: front.name as RouteName, wasOpen: true } : undefined;
};

/** Replaces the open sign-in pages by the next one. */
export const goToSignInStep = ({ route, params }: Destination) =>
  changePages(() => replaceSignInPages({ name: route, params }));

/**
 * Closes the sign-in pages, if any are open, and returns to the page where the sign-in began, or to a tab. If no other
 * page is open, the tabs are placed below it.
 */
export const closeSignInPages = (to: ReturnTarget, tabParams?: TabParams) =>
  changePages(() => {
    const name = findReturnPage(to);
    // otherwise the current page may first ask before it loses changes
    if (rootRoutes().some(isSignInPage)) replaceSignInPages({ name }, { needsTabs: name !== 'QELMenu' });
    if ('tab' in to) navigateToTab(to.tab, tabParams);
  });

const findReturnPage = (to: ReturnTarget): RouteName => {
  if ('tab' in to) return 'QELMenu';
  if (!('wasOpen' in to) || isScreenOpen(to.route)) return to.route;
  // it has closed, and cannot open again without its parameters
  const below = rootRoutes().findLast((page) => !isSignInPage(page));
  return (below?.name as RouteName | undefined) ?? 'QELMenu';
};

const replaceSignInPages = (next: { name: RouteName; params?: object }, { needsTabs = false } = {}) => {
  const state = rootNavigation.isReady() ? rootNavigation.getRootState() : undefined;
  if (!state) return;
  const open = state.routes.filter((route) => !isSignInPage(route));
  // of several dishes, the sign-in began over the upper one
  const openIndex = open.findLastIndex((route) => route.name === next.name);
  const remainingPages = openIndex < 0 ? [...open, next] : open.slice(0, openIndex + 1);
  const routes = needsTabs && remainingPages.length === 1 ? [{ name: 'QELMenu' }, ...remainingPages] : remainingPages;
  // without a target, the tab in front would handle this action itself
  rootNavigation.dispatch({
    ...CommonActions.reset({ ...state, index: routes.length - 1, routes }),
    target: state.key,
  });
};

/**
 * Goes to a tab from anywhere. The action targets the root stack, because the menu's own stack also has a route named
 * `QELMenu`.
 */
export const navigateToTab = (tab: TabName, params?: TabParams) =>
  changePages(() => {
    if (!rootNavigation.isReady()) return;
    const action = CommonActions.navigate('QELMenu', { screen: tab, params }, { pop: true });
    rootNavigation.dispatch({ ...action, target: rootNavigation.getRootState()?.key });
  });
