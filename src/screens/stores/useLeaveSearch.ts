import { useRoute } from '@react-navigation/native';
import { changePages, replaceOpenScreens } from '@/hooks/rootNavigation';
import { useNavigations } from '@/hooks/useNavigations';

/**
 * Continues after a restaurant was selected: back to the previous page, or to the menu at the start. A user who has gone
 * on meanwhile stays there.
 */
export const useLeaveSearch = () => {
  const { navigation, backHandler } = useNavigations();
  const { key } = useRoute();
  return () =>
    changePages(() => {
      const { routes } = navigation.getState();
      const previousRoute = routes[routes.findIndex((page) => page.key === key) - 1]?.name;
      if (previousRoute && previousRoute !== 'QELWelcome') backHandler();
      else if (navigation.isFocused()) replaceOpenScreens({ route: 'QELMenu', params: { screen: 'menu' } });
    });
};
