import { navigate } from '@/hooks/rootNavigation';
import { useCartContents } from '@/hooks/useCartContents';
import { tID } from '@/utils/testId';
import type { TopNavigationProps } from './QELTopNavigation';
import { QELTopNavigationForCart } from './QELTopNavigationForCart';

interface Props {
  title: string;
  /** The title contains a name, which keeps its capitals. */
  hasName?: boolean;
  /** Shows the brand's logo instead of the title. */
  logo?: boolean;
  /** Whether to show the button for the account menu. */
  hasMenu?: boolean;
  testIDs?: TopNavigationProps['testIDs'];
}

/** The header of each tab: account menu on one side, cart on the other. */
export const TabScreenHeader = ({ hasMenu = true, testIDs, ...props }: Props) => {
  const { count } = useCartContents();
  return (
    <QELTopNavigationForCart
      {...props}
      leftIcon={hasMenu ? 'menu-icon' : undefined}
      testIDs={{ title: tID('qelmenucategory/categoryTitle'), ...testIDs }}
      itemLength={count}
      onIconClick={(icon) => navigate(icon === 'cart' ? 'QELCart' : 'QELHamburgerMenu')}
    />
  );
};
