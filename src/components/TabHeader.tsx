import { navigate } from '@/hooks/rootNavigation';
import { useCartContents } from '@/hooks/useCartContents';
import { tID } from '@/utils/testId';
import { QELTopNavigationForCart } from './QELTopNavigationForCart';

interface Props {
  title: string;
  /** The title names somebody, or their group. */
  hasName?: boolean;
  /** The brand's logo stands in the title's place. */
  logo?: boolean;
  /** Whether the way to the account is there. */
  hasMenu?: boolean;
  menuTestID?: string;
}

/** The head of each tab: on one side the way to the account, on the other to the cart. */
export const TabHeader = ({ hasMenu = true, menuTestID, ...props }: Props) => {
  const { count } = useCartContents();
  return (
    <QELTopNavigationForCart
      {...props}
      titleAccessibilityTestID={tID('qelmenucategory/categoryTitle')}
      leftIcon={hasMenu ? 'menu-icon' : undefined}
      leftAccessibilityTestID={menuTestID}
      itemLength={count}
      onIconClick={(icon) => navigate(icon === 'cart' ? 'QELCart' : 'QELHamburgerMenu')}
    />
  );
};
