import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { QELFoodOrderCard } from '@/components/order/QELFoodOrderCard';
import { Section } from '@/components/order/Section';
import { PhoneEdge } from '@/components/PhoneEdge';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { isInEntrance, navigateToTab, rootNavigation } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { busyAs, useBusy } from '@/hooks/useBusy';
import { useCart } from '@/hooks/useCart';
import { useInFront } from '@/hooks/useInFront';
import { useIsMember } from '@/hooks/useIsMember';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { analyticsUpdateGroupOrder } from '@/services/analytics';
import { endGroupOrder } from '@/store/cart/groupOperations';
import { isDone } from '@/store/cart/takeCart';
import { outcomeOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import { orderedLine } from '@/utils/orderedLine';
import { tID } from '@/utils/testId';

/** For a member who is done: the dishes they have added, and a way to change them until the host orders. */
export const QELGroupOrderConfirmation = () => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { replaceTo } = useNavigations();
  const { getGroupOrder, confirmMember, endGroupOrder: end } = useCart();
  const { products, groupOrder } = useAppSelector(({ cartReducer }) => cartReducer);
  const isMember = useIsMember();
  const toast = useRef<ToastHandle>(null);
  const [, run, pressed] = useBusy();
  const time = useInFront();
  const { groupOrderId = '', groupName = '' } = groupOrder;

  useOnChange([time], () => {
    if (time && groupOrderId) void getGroupOrder(groupOrderId);
  });

  /** Ends the group order on this phone. The host keeps the dishes, and the member orders for themselves. */
  const leave = () =>
    run(async () => {
      await end();
      navigateToTab('home');
    }, 'leave');
  useOnChange([time], () => {
    if (!time) return;
    return onBackButton(() => {
      leave();
      return true;
    });
  });

  const update = () =>
    run(async () => {
      const changed = await confirmMember('INPROGRESS');
      analyticsUpdateGroupOrder(changed.ok ? 'yes' : 'no', 'Confirmation');
      if (changed.ok) replaceTo('QELCart');
      else toast.current?.toast({ type: 'error', message: changed.message, timeout: 6000 });
    }, 'update');

  // leaving the page in any way has the same effect
  const isFocused = useIsFocused();
  useOnChange([isFocused], () => {
    if (isFocused && !groupOrderId) navigateToTab('home');
    return () => {
      dispatch(leaveWhenDone());
    };
  });

  const count = products.reduce((sum, { quantity }) => sum + quantity, 0);
  return (
    <View style={styles.page}>
      <QELTopNavigation title={t('confirmation.confirmationHeading')} leftIcon="cross" onIconClick={leave} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.texts}>
          <QELText style={styles.headline} accessibilityRole="header">
            {count
              ? `${t('groupOrder.confimationText')} ${t('groupOrder.confimationDesc', { title: groupName })}`
              : t('groupOrder.emptyPageTitle')}
          </QELText>
          <QELText style={styles.text}>{t('groupOrder.emptyPageDiscription')}</QELText>
        </View>
        {count > 0 && (
          <Section
            title="orderHistory.yourOrder"
            subTitle={`(${count} ${t(count > 1 ? 'orderHistory.items' : 'orderHistory.item')})`}
            testID={tID('qelconfirmation/accordian')}
          >
            {products.map((line, place) => (
              <QELFoodOrderCard key={line.id} product={orderedLine(line)} isBelow={place > 0} />
            ))}
          </Section>
        )}
        <QELButton
          title={t('groupOrder.updateGroupButton')}
          onPress={update}
          {...busyAs('update', pressed)}
          testID={tID('qelgroupconfirmation/updateGroupButton')}
        />
        {!isMember && <OwnGroup />}
        <PhoneEdge />
      </ScrollView>
      <QELToastMessage ref={toast} />
    </View>
  );
};

/** Ends the group order when the member leaves the page, unless they are only signing in. */
const leaveWhenDone = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const isHere = rootNavigation.getCurrentRoute()?.name === 'QELGroupOrderConfirmation';
  if (isHere || (await isInEntrance())) return;
  if (isDone(getState().cartReducer.Cart)) await outcomeOf(dispatch(endGroupOrder()));
};

const OwnGroup = () => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  return (
    <View style={styles.account}>
      <QELText style={styles.title} accessibilityRole="header">
        {t('groupOrder.signUpTitle')}
      </QELText>
      <QELText style={styles.text}>{t('groupOrder.signUpDiscription')}</QELText>
      <QELButton
        kind="second"
        title={t('groupOrder.signUp')}
        onPress={() => navigateTo('QELSignUp', { returnTo: { route: 'QELGroupOrderConfirmation' } })}
        testID={tID('groupOrder/signUp')}
      />
    </View>
  );
};
