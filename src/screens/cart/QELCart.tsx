/*
 * Puts the cart page together from the cart in the store, the result of the last check and the
 * user's place in a group order. The hooks feed each other, so their order counts: the messages
 * come first, the check takes them, the opening needs both, and the offer needs the messages and
 * the check. From these come a full-page network error, a page with the cart's rows and checkout,
 * or an empty page that shows a shimmer while waiting. Sheets report back through shared refs and
 * handlers instead of through routes.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { View } from 'react-native';
import { BottomInset } from '@/components/BottomInset';
import { Footer } from '@/components/Footer';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import type { OrderSetupHandle, OrderSheetOptions } from '@/components/orderSetup/QELOverlayTab';
import { QELNetworkError } from '@/components/QELNetworkError';
import { QELToastMessage } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCartContents } from '@/hooks/useCartContents';
import { useFavouriteDishList } from '@/hooks/useMenuLists';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { setLostPress } from '@/store/cart/slice';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { CartOrder } from './CartOrder';
import { CheckoutBar } from './CheckoutBar';
import { CheckoutProblemSheet } from './CheckoutProblemSheet';
import { DoneAddingButton } from './group/DoneAddingButton';
import { InviteGroup } from './group/InviteGroup';
import { LeaveGroup } from './group/LeaveGroup';
import { QELGroupMemberInvite } from './group/QELGroupMemberInvite';
import { useGroupCartUpdates } from './group/useGroupCartUpdates';
import { useGroupView } from './group/useGroupView';
import { OfferSheets } from './offers/CartOffers';
import { useCartOffer } from './offers/useCartOffer';
import { QELCartShimmer } from './QELCartShimmer';
import { QELEmptyCart } from './QELEmptyCart';
import { useCartCheck } from './useCartCheck';
import { useCartMessages } from './useCartMessages';
import { useCartOpening } from './useCartOpening';

export const QELCart = () => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { backHandler, replaceTo, navigation } = useNavigations();
  const { isEmpty } = useCartContents();
  // loads the favourites for the hearts
  useFavouriteDishList();
  const { messages, globalMessages, toasts, hideToast, lossMessage } = useCartMessages();
  // Must come before the opening and the offer, because both are handed functions from this
  // result: showResult below, and checkCurrentOffer for the offer.
  const cartCheck = useCartCheck(messages);
  const { isWaiting, hasFailed, reload, invitation } = useCartOpening({ messages, showResult: cartCheck.showResult });
  const group = useGroupView();
  useGroupCartUpdates(group.isHost, messages);
  const offer = useCartOffer({ ...messages, hideToast, checkOffer: cartCheck.checkCurrentOffer });

  // A lost press remembers the value of foundChanges at the time it was made. If the store holds
  // another value now, the cart has changed since then, and the user on this screen can see it.
  const { lostPress, foundChanges } = useAppSelector(({ cartReducer }) => cartReducer);
  // a guest who sees what their press without an answer has changed does not retry it
  const isLostPressSeen = useIsFocused() && lostPress !== null && lostPress.foundChanges !== foundChanges;
  // The focus is part of the condition, so a change found while another screen is in front keeps
  // the press until the user comes back. Clearing it makes the condition false again.
  useOnChange([isLostPressSeen], () => {
    if (isLostPressSeen) dispatch(setLostPress(null));
  });

  // Stays null for a member of someone else's group, for whom QELLastPickup is not rendered. The
  // optional call in openSetup then does nothing.
  const setup = useRef<OrderSetupHandle>(null);
  const openSetup = (options: OrderSheetOptions) => void setup.current?.openSheet(options);
  // a host sees who is choosing before there are any dishes
  const isEmptyPage = isEmpty && !group.isMember && (!group.isHost || group.hasNoMembers);
  // Without a screen to go back to, the menu replaces the cart, so the cross still leads
  // somewhere.
  const leave = () => (navigation.canGoBack() ? backHandler() : replaceTo('QELMenu'));

  // Stands below all the hooks, since React needs them in the same order at each render. If a loss
  // message explains the empty cart, that explanation wins over the network error.
  if (isEmpty && hasFailed && !lossMessage) return <QELNetworkError onTryAgainPress={reload} onBackPress={leave} />;
  return (
    <View style={styles.viewContainer} testID={tID('QELCart')}>
      <QELTopNavigation
        title={t('cart.cartTitle')}
        leftIcon="cross"
        testIDs={{ back: tID('qellastpickup/backButton'), title: tID('qellastpickup/cartTitle') }}
        onIconClick={leave}
      />
      {!group.isMember && <QELLastPickup ref={setup} isForCart />}
      {group.isActive && <QELGroupMemberInvite group={group} onInvite={() => invitation.show(false)} />}
      {!isEmptyPage && (
        <>
          <CartOrder checkResult={cartCheck.checkResult} messages={globalMessages} offer={offer} />
          {group.isMember && <DoneAddingButton messages={messages} />}
          {!group.isMember && !isEmpty && <CheckoutBar cartCheck={cartCheck} offer={offer} openSetup={openSetup} />}
          {!group.isMember && isEmpty && <BottomInset />}
          <OfferSheets offer={offer} />
          <CheckoutProblemSheet sheet={cartCheck.problemSheet} openSetup={openSetup} />
        </>
      )}
      {isEmptyPage && (isWaiting ? <QELCartShimmer /> : <QELEmptyCart reason={lossMessage} isGroup={group.isHost} />)}
      {isEmptyPage && group.isHost && (
        <Footer>
          <LeaveGroup group={group} />
        </Footer>
      )}
      <InviteGroup {...invitation} />
      <QELToastMessage ref={toasts} overTitle />
    </View>
  );
};
