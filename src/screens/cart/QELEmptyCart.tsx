import { useEffect } from 'react';
import { View } from 'react-native';
import { MessagePanel } from '@/components/MessagePanel';
import { sessionValues } from '@/config/sessionValues';
import { navigate, navigateToTab } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useIsSmallPhone } from '@/hooks/useIsSmallPhone';
import { useTranslation } from '@/i18n/translate';
import { mayCartHaveMovedToAccount } from '@/store/cart/cartRefusals';
import { ontipAdd, setIncludeBags, setIncludeStraws, setIncludeUtensils, totalStraws } from '@/store/cart/slice';
import { tID } from '@/utils/testId';
import { reportClick } from './cartEvents';

interface Props {
  /** Why one's own cart is empty, if something happened to it. */
  reason: string;
  /** It is the cart of a new group order. */
  isGroup?: boolean;
}

/** Replaces an empty cart, with a link to the menu. */
export const QELEmptyCart = ({ reason, isGroup = false }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // utensils and tip belonged to the dishes
  useEffect(() => {
    dispatch(ontipAdd({ tip: '0.00', isOtherTipSelected: false }));
    dispatch(setIncludeStraws(false));
    dispatch(totalStraws(1));
    dispatch(setIncludeUtensils(false));
    dispatch(setIncludeBags(false));
  }, [dispatch]);
  const mustSignIn = useAppSelector(mayCartHaveMovedToAccount) && reason !== '';
  // below the group's card a small phone has no room for both button and drawing
  const hasNoRoom = useIsSmallPhone(720) && isGroup;
  const openMenu = () => {
    navigateToTab('menu');
    reportClick('order now');
  };
  const menuButton = {
    title: t(isGroup ? 'groupOrder.addItem' : 'cart.orderNow'),
    onPress: openMenu,
    testID: tID('qelcart/ordernow'),
  };
  const signInButton = {
    title: t('signIn.signInTitle'),
    onPress: () => navigate('QELSignIn', { returnTo: { route: 'QELCart' } }),
    testID: tID('qelcart/signin'),
  };
  const groupOrderButton = { title: t('location.groupOrderButton'), onPress: () => navigate('QELHost') };
  return (
    <MessagePanel
      iconName="empty-cart"
      picture={hasNoRoom ? <View /> : undefined}
      title={t(isGroup ? 'groupOrder.groupOrderWelcome' : 'location.emptyCartTitle')}
      message={isGroup ? t('groupOrder.groupOrderSubText') : reason || t('location.emptyCartSubtitle')}
      button={mustSignIn ? signInButton : menuButton}
      secondButton={mustSignIn ? menuButton : sessionValues.groupOrderFlag && !isGroup ? groupOrderButton : undefined}
    />
  );
};
