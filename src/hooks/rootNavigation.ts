import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { t } from '@/i18n/translate';
import type { Destination, Place, RouteArguments, RouteName, RouteParams, TabName } from '@/types/routes';

/** The app's one navigation container, for code outside screens. */
export const rootNavigation = createNavigationContainerRef<RouteParams>();

/** A tab's route bears its title, which is the brand's. */
export const tabRoute = (tab: TabName) => t(`bottomNavigationMenus.${tab}`);

const rootRoutes = () => (rootNavigation.isReady() ? (rootNavigation.getRootState()?.routes ?? []) : []);

/** Whether a screen is there, in front or below others. */
export const isOpen = (name: RouteName) => rootRoutes().some((route) => route.name === name);

/** Goes to a screen, back to it when it is open already. Does nothing while there is no navigator. */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) => go(name, params);

/** The same for a destination that was worked out. */
export const goTo = ({ route, params }: Destination) => go(route, params);

const go = (name: RouteName, params?: object) => {
  if (!rootNavigation.isReady()) return;
  // going back to a sign-in that lies below would close the page to which the user wants to return
  const isSignInBelow = entrance.has(name) && placeInFront() !== undefined;
  rootNavigation.dispatch(CommonActions.navigate(name, params, { pop: !isSignInBelow }));
};

const splash: Destination = { route: 'QELSplash' };

/** Begins anew, as after a launch, or with these screens, the last in front: nothing of those so far remains. */
export const startOver = (...screens: Destination[]) => {
  const routes = (screens.length ? screens : [splash]).map(({ route, params }) => ({ name: route, params }));
  if (rootNavigation.isReady()) rootNavigation.resetRoot({ index: routes.length - 1, routes });
};

/** The pages by which somebody comes into an account. Nobody who is in goes back to them. */
const entrance: ReadonlySet<string> = new Set<RouteName>([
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

/** Whether one of them is in front. A page that says that there is no network gives way first. */
export const isInEntrance = async () => {
  const front = () => rootNavigation.getCurrentRoute()?.name ?? '';
  while (front() === 'QELNetworkOffline') {
    await new Promise<void>((done) => {
      const stop = rootNavigation.addListener('state', () => {
        stop();
        done();
      });
    });
  }
  return entrance.has(front());
};

/** What is in front, for whoever is to come back there; nothing when that is one of them, too. */
export const placeInFront = (): Place | undefined => {
  const state = rootNavigation.isReady() ? rootNavigation.getRootState() : undefined;
  const name = state?.routes[state.index]?.name as RouteName | undefined;
  return name && !entrance.has(name) ? { route: name } : undefined;
};

/** Replaces the entrance by one further page of it. */
export const goOnInEntrance = ({ route, params }: Destination) => replaceEntrance({ name: route, params });

/**
 * Leaves the entrance for the page where it began, or for a tab. There is always a page to go back to: the tabs, if
 * nothing else is open.
 */
export const leaveEntrance = (to: Place, tabParams?: object) => {
  const name = 'tab' in to ? 'QELMenu' : to.route;
  // without an entrance to leave, a page over the tabs may first ask what would be lost
  const isOver = 'tab' in to && !rootRoutes().some((page) => entrance.has(page.name));
  if (!isOver) replaceEntrance({ name }, { needsTabs: name !== 'QELMenu' });
  if ('tab' in to) navigateToTab(to.tab, tabParams);
};

const replaceEntrance = (next: { name: RouteName; params?: object }, { needsTabs = false } = {}) => {
  const state = rootNavigation.isReady() ? rootNavigation.getRootState() : undefined;
  if (!state) return;
  const open = state.routes.filter((route) => !entrance.has(route.name));
  const known = open.findIndex((route) => route.name === next.name);
  const kept = known < 0 ? [...open, next] : open.slice(0, known + 1);
  const routes = needsTabs && kept.length === 1 ? [{ name: 'QELMenu' }, ...kept] : kept;
  // a tab that is in front would take it for its own
  rootNavigation.dispatch({
    ...CommonActions.reset({ ...state, index: routes.length - 1, routes }),
    target: state.key,
  });
};

/**
 * Goes to a tab from anywhere. The root stack is the target, because the menu's own stack has a route of the tabs' name.
 */
export const navigateToTab = (tab: TabName, params?: object) => {
  if (!rootNavigation.isReady()) return;
  const action = CommonActions.navigate('QELMenu', { screen: tabRoute(tab), params }, { pop: true });
  rootNavigation.dispatch({ ...action, target: rootNavigation.getRootState()?.key });
};
