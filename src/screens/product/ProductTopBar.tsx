import { QELTopNavigationForCart } from '@/components/QELTopNavigationForCart';
import { navigate } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { handleLength } from '@/utils/cartCount';

interface Props {
  /** Stands there once the page's own is out of sight. */
  title?: string;
  price?: string;
  calories?: string;
}

/** The ways back and to the cart. */
export const ProductTopBar = ({ title, price, calories }: Props) => {
  const { backHandler } = useNavigations();
  const itemLength = useAppSelector(({ cartReducer }) => handleLength(cartReducer));
  return (
    <QELTopNavigationForCart
      leftIcon="arrow-left"
      logo={!title}
      title={title}
      primaryText={price}
      secondaryText={calories}
      itemLength={itemLength}
      onIconClick={(icon) => (icon === 'cart' ? navigate('QELCart') : backHandler())}
    />
  );
};
