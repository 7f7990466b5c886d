import { startOver } from '@/hooks/rootNavigation';
import { useNavigations } from '@/hooks/useNavigations';

/** Continues after a restaurant was selected: back to the previous page, or to the menu at the start. */
export const useWayOn = () => {
  const { navigation, backHandler } = useNavigations();
  return () => {
    if (!navigation.isFocused()) return;
    const before = navigation.getState().routes.at(-2)?.name;
    if (before && before !== 'QELWelcome') backHandler();
    else startOver({ route: 'QELMenu', params: { screen: 'menu' } });
  };
};
