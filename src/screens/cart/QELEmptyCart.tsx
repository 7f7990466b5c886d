import { useEffect } from 'react';
import { View } from 'react-native';
import { StatePanel } from '@/components/StatePanel';
import { sessionValues } from '@/config/sessionValues';
import { navigate, navigateToTab } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useSmallPhone } from '@/hooks/useSmallPhone';
import { useTranslation } from '@/i18n/translate';
import { mayHaveMoved } from '@/store/cart/lostCart';
import { ontipAdd, setIncludeBags, setIncludeStraws, setIncludeUtensils, totalStraws } from '@/store/cart/slice';
import { tID } from '@/utils/testId';
import { reportClick } from './cartEvents';

interface Props {
  /** Why the cart is empty, if something happened to it. */
  reason: string;
  /** It is the cart of a new group order. */
  isGroup?: boolean;
}

/** Replaces an empty cart, with a link to the menu. */
export const QELEmptyCart = ({ reason, isGroup = false }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // free extras and tip belonged to the dishes
  useEffect(() => {
    dispatch(ontipAdd({ tip: '0.00', isOtherTipSelected: false }));
    dispatch(setIncludeStraws(false));
    dispatch(totalStraws(1));
    dispatch(setIncludeUtensils(false));
    dispatch(setIncludeBags(false));
  }, [dispatch]);
  const isInAccount = useAppSelector(mayHaveMoved) && reason !== '';
  // below the group's card a small phone has no room for both button and drawing
  const isCramped = useSmallPhone(720) && isGroup;
  const order = () => {
    navigateToTab('menu');
    reportClick('order now');
  };
  const toMenu = {
    title: t(isGroup ? 'groupOrder.addItem' : 'cart.orderNow'),
    onPress: order,
    testID: tID('qelcart/ordernow'),
  };
  const toAccount = {
    title: t('signIn.signInTitle'),
    onPress: () => navigate('QELSignIn', { returnTo: { route: 'QELCart' } }),
    testID: tID('qelcart/signin'),
  };
  const toGroup = { title: t('location.groupOrderButton'), onPress: () => navigate('QELHost') };
  return (
    <StatePanel
      iconName="empty-cart"
      picture={isCramped ? <View /> : undefined}
      title={t(isGroup ? 'groupOrder.groupOrderWelcome' : 'location.emptyCartTitle')}
      message={reason || t(isGroup ? 'groupOrder.groupOrderSubText' : 'location.emptyCartSubtitle')}
      button={isInAccount ? toAccount : toMenu}
      second={isInAccount ? toMenu : sessionValues.groupOrderFlag && !isGroup ? toGroup : undefined}
    />
  );
};
