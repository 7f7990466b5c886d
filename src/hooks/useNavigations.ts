import { CommonActions, type NavigationProp, StackActions, useNavigation } from '@react-navigation/native';
import type { RouteArguments, RouteName, RouteParams } from '@/types/routes';
import { isAppStopped, navigateToTab } from './rootNavigation';

/** The ways to navigate from a screen. */
export const useNavigations = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>();
  return {
    /** Goes to a screen, or back to it if it is already open. */
    navigateTo: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      navigation.dispatch(CommonActions.navigate(name, params, { pop: true })),
    navigateToTab,
    replaceTo: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      navigation.dispatch(StackActions.replace(name, params)),
    /**
     * Closes this screen and all above it: returns to the named screen if it is open, otherwise opens it in their place.
     */
    popTo: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) => {
      if (!isAppStopped()) navigation.dispatch(StackActions.popTo(name, params));
    },
    /** Opens another instance of a screen, even if one is already open. */
    navigatePush: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      navigation.dispatch(StackActions.push(name, params)),
    backHandler: () => navigation.goBack(),
    navigation,
  };
};
