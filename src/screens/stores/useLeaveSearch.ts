import { replaceOpenScreens } from '@/hooks/rootNavigation';
import { useNavigations } from '@/hooks/useNavigations';

/** Continues after a restaurant was selected: back to the previous page, or to the menu at the start. */
export const useLeaveSearch = () => {
  const { navigation, backHandler } = useNavigations();
  return () => {
    if (!navigation.isFocused()) return;
    const previousRoute = navigation.getState().routes.at(-2)?.name;
    if (previousRoute && previousRoute !== 'QELWelcome') backHandler();
    else replaceOpenScreens({ route: 'QELMenu', params: { screen: 'menu' } });
  };
};
