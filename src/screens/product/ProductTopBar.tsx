import { QELTopNavigationForCart } from '@/components/QELTopNavigationForCart';
import { navigate } from '@/hooks/rootNavigation';
import { useCartContents } from '@/hooks/useCartContents';
import { useNavigations } from '@/hooks/useNavigations';

interface Props {
  /** Shown when the page's own title is out of sight. */
  title?: string;
  price?: string;
  calories?: string;
  /** The page changes a line of the cart, which is the page below. */
  isOverCart?: boolean;
  testIDs?: { back: string };
}

/** The header with back and cart buttons. */
export const ProductTopBar = ({ title, price, calories, isOverCart = false, testIDs }: Props) => {
  const { backHandler } = useNavigations();
  const { count } = useCartContents();
  return (
    <QELTopNavigationForCart
      leftIcon="arrow-left"
      logo={!title}
      title={title}
      primaryText={price}
      secondaryText={calories}
      itemLength={count}
      testIDs={testIDs}
      onIconClick={(icon) => (icon === 'cart' && !isOverCart ? navigate('QELCart') : backHandler())}
    />
  );
};
