/*
 * Shows a member the dishes they have added to a group order and handles each way off the page.
 * Every visit reloads the group order. The update button sets the member back to in progress and
 * returns to the cart, while the cross and the back button go home. Losing focus starts
 * endOnLeave, which waits out detours that lead back here before it lets the member leave the
 * group. The id of a group order with dishes is also kept in the order store for use after this
 * page.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { BottomInset } from '@/components/BottomInset';
import { CollapsibleSection } from '@/components/CollapsibleSection';
import { QELFoodOrderCard } from '@/components/order/QELFoodOrderCard';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { globalToastArea, QELToastMessage, showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { isSignInPageInFront, navigateToTab, nextPageChange, rootNavigation } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { useCartContents } from '@/hooks/useCartContents';
import { useIsMember } from '@/hooks/useIsMember';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { analyticsUpdateGroupOrder } from '@/services/analytics';
import { setGroupOrderWithDishes } from '@/store/order/slice';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { toOrderProduct } from '@/utils/toOrderProduct';
import { findOpenInvitation } from './openInvitation';

/** For a member who is done: the dishes they have added, and a way to change them until the host orders. */
export const QELGroupOrderConfirmation = () => {
  const dispatch = useAppDispatch();
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  const { popTo, navigation } = useNavigations();
  const {
    getGroupOrderById: getGroupOrder,
    confirmMemberGroupOrderThunk: confirmMember,
    leaveGroupIfMemberFinished,
  } = useCart();
  const groupOrder = useAppSelector(({ cartReducer }) => cartReducer.groupOrder);
  const { dishes } = useCartContents();
  // People who are not signed-up members get an invitation to sign up below the update button.
  const isMember = useIsMember();
  const toast = useRef<ToastHandle>(null);
  const [isUpdating, run] = useBusyButton();
  const visit = useVisitNumber();
  // The empty defaults let the effects below test groupOrderId simply as set or not set.
  const { groupOrderId = '', groupName = '' } = groupOrder;

  useOnChange([visit], () => {
    if (visit && groupOrderId) void getGroupOrder(groupOrderId);
  });

  // Only navigates. Leaving the group is left to endOnLeave, so it happens in the same way for the
  // cross, the back button and other ways off the page.
  const leave = () => navigateToTab('home');
  useOnChange([visit], () => {
    if (!visit) return;
    // The back button goes home like the cross does; returning true marks the press as handled, so
    // that no ordinary step back follows.
    return onBackButton(() => {
      leave();
      return true;
    });
  });

  const update = () =>
    run(async () => {
      // The status has to change before popTo: moving to the cart takes the focus away and starts
      // endOnLeave, which calls leaveGroupIfMemberFinished.
      const outcome = await confirmMember('INPROGRESS');
      // Clears the kept id, since the member is choosing dishes again. The effect that sets it
      // runs only when groupWithDishes changes, so it does not put the id straight back.
      if (outcome.ok) dispatch(setGroupOrderWithDishes(''));
      analyticsUpdateGroupOrder(outcome.ok ? 'yes' : 'no', 'Confirmation');
      // the member may have left the page meanwhile
      if (outcome.ok && navigation.isFocused()) popTo('QELCart');
      // A failure keeps the member on the page, with the kept id untouched, and the message
      // appears in this page's own toast area.
      if (!outcome.ok) showToastInArea(toast, { type: 'error', message: outcome.message, timeout: 6000 });
    });

  // however the member leaves the page, the host keeps the dishes and the member orders for themselves
  const endOnLeave = async () => {
    // a sign-in and the invitation lead back here
    while ((await isSignInPageInFront()) || findOpenInvitation() === groupOrderId) await nextPageChange();
    // Checked only after the wait, because a detour can end here or elsewhere. Someone who comes
    // back from signing in is on this page again and stays in the group; someone who ends on the
    // home tab goes on to leave it.
    const isHere = rootNavigation.getCurrentRoute()?.name === 'QELGroupOrderConfirmation';
    if (!isHere) await leaveGroupIfMemberFinished();
  };
  const isFocused = useIsFocused();
  useOnChange([isFocused], () => {
    // Without a group order there is nothing to confirm, so the page gives way to the home tab.
    if (isFocused && !groupOrderId) navigateToTab('home');
    return () => void endOnLeave();
  });

  // Counts dishes, not lines: two lines with quantities 2 and 1 give 3. The same number decides
  // between the two headlines and whether the list is shown.
  const count = dishes.reduce((sum, { quantity }) => sum + quantity, 0);
  // the invitation needs it after the member has left, when the host has ordered
  const groupWithDishes = count > 0 ? groupOrderId : '';
  // Stores the id only when there are dishes. If count falls to 0, groupWithDishes becomes empty
  // and nothing is dispatched, so an id stored earlier remains until update clears it.
  useOnChange([groupWithDishes], () => {
    if (groupWithDishes) dispatch(setGroupOrderWithDishes(groupWithDishes));
  });
  const headline = count
    ? `${t('groupOrder.confimationText')} ${t('groupOrder.confimationDesc', { title: groupName })}`
    : t('groupOrder.emptyPageTitle');
  // right after the app's start, a toast with the same text would cover it
  useOnChange([headline], () => globalToastArea.current?.hide(headline));
  return (
    <View style={styles.page}>
      <QELTopNavigation
        title={t('confirmation.confirmationHeading')}
        leftIcon="cross"
        onIconClick={leave}
        testIDs={{ back: tID('qellastpickup/backButton') }}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.texts}>
          <QELText style={styles.headline} accessibilityRole="header">
            {headline}
          </QELText>
          <QELText style={styles.text}>{t('groupOrder.emptyPageDiscription')}</QELText>
        </View>
        {count > 0 && (
          <CollapsibleSection
            title="orderHistory.yourOrder"
            subTitle={`(${count} ${t(count > 1 ? 'orderHistory.items' : 'orderHistory.item')})`}
            testID={tID('qelconfirmation/accordian')}
          >
            {dishes.map((line, index) => (
              <QELFoodOrderCard key={line.id} product={toOrderProduct(line)} hasDivider={index > 0} />
            ))}
          </CollapsibleSection>
        )}
        <QELButton
          title={t('groupOrder.updateGroupButton')}
          onPress={update}
          busy={isUpdating}
          testID={tID('qelgroupconfirmation/updateGroupButton')}
        />
        {!isMember && <SignUpInvitation />}
        <BottomInset />
      </ScrollView>
      <QELToastMessage ref={toast} />
    </View>
  );
};

const SignUpInvitation = () => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  // The return route names this page, so the member is led back here after signing up. This
  // belongs with endOnLeave, which does not end the membership while a sign-in page is in front.
  const { navigateTo } = useNavigations();
  return (
    <View style={styles.account} testID={tID('qelavailabledeals/list-view')}>
      <QELText style={styles.title} accessibilityRole="header" testID={tID('groupOrder/singUpTitle')}>
        {t('groupOrder.signUpTitle')}
      </QELText>
      <QELText style={styles.text} testID={tID('groupOrder/signUpDiscription')}>
        {t('groupOrder.signUpDiscription')}
      </QELText>
      <QELButton
        kind="second"
        title={t('groupOrder.signUp')}
        onPress={() => navigateTo('QELSignUp', { returnTo: { route: 'QELGroupOrderConfirmation' } })}
        testID={tID('groupOrder/signUp')}
      />
    </View>
  );
};
