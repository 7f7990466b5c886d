import {
  CommonActions,
  type NavigationAction,
  type NavigationProp,
  NavigationRouteContext,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { use } from 'react';
import type { RouteArguments, RouteName, RouteParams } from '@/types/routes';
import { changePages, navigateToTab } from './rootNavigation';

/** The ways to navigate from a screen. */
export const useNavigations = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>();
  const ownKey = use(NavigationRouteContext)?.key;

  /** Changes this screen, also if another one covers it by now. Does nothing if it has closed. */
  const changeOwnScreen = (action: NavigationAction) => {
    const { routes, key: target } = navigation.getState();
    if (routes.some(({ key }) => key === ownKey)) navigation.dispatch({ ...action, target });
  };

  return {
    /** Goes to a screen, or back to it if it is already open. */
    navigateTo: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      changePages(() => navigation.dispatch(CommonActions.navigate(name, params, { pop: true }))),
    navigateToTab,
    /** Opens a screen in place of this one. */
    replaceTo: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      changePages(() => changeOwnScreen(StackActions.replace(name, params))),
    /**
     * Closes this screen and all above it: returns to the named screen if it is open, otherwise opens it in their place.
     */
    popTo: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      changePages(() => changeOwnScreen(StackActions.popTo(name, params))),
    /** Opens another instance of a screen, even if one is already open. */
    navigatePush: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      changePages(() => navigation.dispatch(StackActions.push(name, params))),
    /** Closes this screen. From the first one of a tab, goes back to where the user was before. */
    backHandler: () => {
      if (navigation.isFocused()) navigation.goBack();
      else changeOwnScreen(StackActions.pop());
    },
    navigation,
  };
};
