import { useRef } from 'react';
import { View } from 'react-native';
import { Footer } from '@/components/Footer';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { PhoneEdge } from '@/components/PhoneEdge';
import { QELNetworkError } from '@/components/QELNetworkError';
import { QELToastMessage } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useCartContents } from '@/hooks/useCartContents';
import { useMenuFavourites } from '@/hooks/useMenuLists';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { CartOrder } from './CartOrder';
import { CheckoutBar } from './CheckoutBar';
import { CheckoutQuestion } from './CheckoutQuestion';
import { DoneAdding } from './group/DoneAdding';
import { InviteGroup } from './group/InviteGroup';
import { LeaveGroup } from './group/LeaveGroup';
import { QELGroupMemberInvite } from './group/QELGroupMemberInvite';
import { useGroup } from './group/useGroup';
import { useGroupCartUpdates } from './group/useGroupCartUpdates';
import { OfferSheets } from './offers/CartOffers';
import { useCartOffer } from './offers/useCartOffer';
import { QELCartShimmer } from './QELCartShimmer';
import { QELEmptyCart } from './QELEmptyCart';
import { useArrival } from './useArrival';
import { useCheckout } from './useCheckout';
import { useTeller } from './useTeller';

export const QELCart = () => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  const { backHandler, replaceTo, navigation } = useNavigations();
  const { isEmpty } = useCartContents();
  // loads the favourites for the hearts
  useMenuFavourites();
  const { teller, changeTeller, toasts, hush, loss } = useTeller();
  const checkout = useCheckout(teller);
  const { isWaiting, hasFailed, reload, invitation } = useArrival({ teller, follow: checkout.follow });
  const group = useGroup();
  useGroupCartUpdates(group.isHost, teller);
  const offer = useCartOffer({ ...teller, hush, judge: checkout.judge });

  const setup = useRef<OrderSetupHandle>(null);
  const changeSetup = (isForTime: boolean) => void setup.current?.change(isForTime);
  // a host sees who is choosing before there are any dishes
  const isBare = isEmpty && !group.isMember && (!group.isHost || group.isWaiting);
  const leave = () => (navigation.canGoBack() ? backHandler() : replaceTo('QELMenu'));

  if (isEmpty && hasFailed && !loss) return <QELNetworkError onTryAgainPress={reload} onBackPress={leave} />;
  return (
    <View style={styles.viewContainer} testID={tID('QELCart')}>
      <QELTopNavigation
        title={t('cart.cartTitle')}
        titleAccessibilityTestID={tID('qellastpickup/cartTitle')}
        leftIcon="cross"
        leftAccessibilityTestID={tID('qellastpickup/backButton')}
        onIconClick={leave}
      />
      {!group.isMember && <QELLastPickup ref={setup} isForCart />}
      {group.isActive && <QELGroupMemberInvite group={group} onInvite={() => invitation.show(false)} />}
      {!isBare && (
        <>
          <CartOrder finding={checkout.finding} teller={changeTeller} offer={offer} />
          {group.isMember && <DoneAdding teller={teller} />}
          {!group.isMember && !isEmpty && <CheckoutBar checkout={checkout} offer={offer} changeSetup={changeSetup} />}
          {!group.isMember && isEmpty && <PhoneEdge />}
          <OfferSheets offer={offer} />
          <CheckoutQuestion question={checkout.question} onClose={checkout.closeQuestion} changeSetup={changeSetup} />
        </>
      )}
      {isBare && (isWaiting ? <QELCartShimmer /> : <QELEmptyCart reason={loss} isGroup={group.isHost} />)}
      {isBare && group.isHost && (
        <Footer>
          <LeaveGroup group={group} />
        </Footer>
      )}
      <InviteGroup {...invitation} />
      <QELToastMessage ref={toasts} />
    </View>
  );
};
