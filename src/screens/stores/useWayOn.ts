import { startOver, tabRoute } from '@/hooks/rootNavigation';
import { useNavigations } from '@/hooks/useNavigations';

/** Where a guest goes who has said where they order: back to where they were, or to the menu if they have just begun. */
export const useWayOn = () => {
  const { navigation, backHandler } = useNavigations();
  return () => {
    if (!navigation.isFocused()) return;
    const before = navigation.getState().routes.at(-2)?.name;
    if (before && before !== 'QELWelcome') backHandler();
    else startOver({ route: 'QELMenu', params: { screen: tabRoute('menu') } });
  };
};
