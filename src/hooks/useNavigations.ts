import { CommonActions, type NavigationProp, StackActions, useNavigation } from '@react-navigation/native';
import type { RouteArguments, RouteName, RouteParams } from '@/types/routes';
import { navigateToTab } from './rootNavigation';

/** How a screen moves on. */
export const useNavigations = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>();
  return {
    /** Goes to a screen, back to it when it is open already. */
    navigateTo: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      navigation.dispatch(CommonActions.navigate(name, params, { pop: true })),
    navigateToTab,
    replaceTo: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      navigation.dispatch(StackActions.replace(name, params)),
    /** Leaves this screen for good: back to another that is open, else to one in its place. */
    leaveFor: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      navigation.dispatch(StackActions.popTo(name, params)),
    /** Opens a screen anew, also when one of its name is open. */
    navigatePush: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      navigation.dispatch(StackActions.push(name, params)),
    backHandler: () => navigation.goBack(),
    navigation,
  };
};
