import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { t } from '@/i18n/translate';
import type { Destination, RouteArguments, RouteName, RouteParams, TabName } from '@/types/routes';

/** The app's one navigation container, for code outside screens. */
export const rootNavigation = createNavigationContainerRef<RouteParams>();

/** A way that several screens make up. */
type Way = 'delivery';

const unbuilt = new Set<string>();

/** The app says at its start which routes and tabs have no screen yet. */
export const announceUnbuilt = (names: readonly (RouteName | TabName | Way)[]) => {
  for (const name of names) unbuilt.add(name);
};

/** A button, card or tab that leads only to an unbuilt screen is not drawn. */
export const isBuilt = (name: RouteName | TabName | Way) => !unbuilt.has(name);

/** A tab's route bears its title, which is the brand's. */
export const tabRoute = (tab: TabName) => t(`bottomNavigationMenus.${tab}`);

/** Goes to a screen, back to it when it is open already. Does nothing while there is no navigator. */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) => go(name, params);

/** The same for a destination that was worked out. */
export const goTo = ({ route, params }: Destination) => go(route, params);

const go = (name: RouteName, params?: object) => {
  if (!rootNavigation.isReady() || !isBuilt(name)) return;
  rootNavigation.dispatch(CommonActions.navigate(name, params, { pop: true }));
};

/** Begins anew, as after a launch, or with these screens, the last in front: nothing of those so far remains. */
export const startOver = (...screens: Destination[]) => {
  const built = screens.filter(({ route }) => isBuilt(route)).map(({ route, params }) => ({ name: route, params }));
  const routes = built.length ? built : [{ name: 'QELSplash' as const }];
  if (rootNavigation.isReady()) rootNavigation.resetRoot({ index: routes.length - 1, routes });
};

/**
 * Goes to a tab from anywhere. The root stack is the target, because the menu's own stack has a route of the tabs' name.
 */
export const navigateToTab = (tab: TabName, params?: object) => {
  if (!rootNavigation.isReady() || !isBuilt(tab)) return;
  const action = CommonActions.navigate('QELMenu', { screen: tabRoute(tab), params }, { pop: true });
  rootNavigation.dispatch({ ...action, target: rootNavigation.getRootState()?.key });
};
