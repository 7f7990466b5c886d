/*
 * Lists the member's past orders in dated groups, first a short list and, on request, a longer
 * one. The orders come from the store, while useLoadOnVisit starts the loading and reports failure
 * and completion. Together these choose between the list, an error page, a panel for an empty
 * history and a shimmer. Route parameters set by the reorder screen make the page announce how
 * many dishes went into the cart.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { BottomInset } from '@/components/BottomInset';
import { MessagePanel } from '@/components/MessagePanel';
import { QELButton } from '@/components/QELButton';
import { QELNetworkError } from '@/components/QELNetworkError';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { serviceConstants } from '@/config/serviceConstants';
import { goTo, navigate, navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useLoadOnVisit } from '@/hooks/useLoadOnVisit';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qelorderdetailsstyle } from '@/styles/history';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { groupOrdersByMonthYear } from '@/utils/dates';
import { tID } from '@/utils/testId';
import { orderDestination } from './historyEntry';
import { QELOrderHistoryCard } from './QELOrderHistoryCard';

/**
 * Both limits count orders, not days, because the list is cut before it is grouped. If the limits
 * were 3 and 10, a history of 12 orders would show 3 at first and 10 when expanded, and the toggle
 * would appear from the fourth order on.
 */
const { numberOfMinOrder: SHORT_LENGTH, numberOfMaxOrder: FULL_LENGTH } = serviceConstants.orderHistory;
const { orderHistory: screenName } = eventsConstants.screenName;

/** The member's past orders by day. */
export const QELOrderHistory = () => {
  const { theme } = useTheme();
  const styles = qelorderdetailsstyle(theme);
  const { t } = useTranslation();
  const { backHandler } = useNavigations();
  const { getOrderHistoryListThunk: getOrderHistory } = useUser();
  // Read from the store rather than from the loading hook, so orders that are already there stay
  // visible while a new load runs or after it has failed.
  const orders = useAppSelector(({ userReducer }) => userReducer.orderhistorylist);
  const isMember = useIsMember();
  // A guest gets an empty key instead of 'orders'. The render below matches this: it shows the
  // empty panel to a guest without waiting for hasLoaded, since otherwise the shimmer could stay
  // for good.
  const { failure, hasLoaded, reload } = useLoadOnVisit(getOrderHistory, isMember ? 'orders' : '');
  const [isExpanded, setExpanded] = useState(false);
  // One toast area serves two sources, a failed load and the message after a reorder. The optional
  // calls on this ref cover the time when the area is not mounted, as on the error page.
  const toasts = useRef<ToastHandle>(null);
  useAddedToast(toasts);

  const hasOrders = orders.length > 0;
  // With orders on screen a failure becomes a toast, so the list is not taken away. Without orders
  // the error page below reports it instead, and a toast would have no area to appear in.
  useOnChange([failure], () => {
    if (failure && hasOrders) toasts.current?.toast({ type: 'error', message: failure });
  });

  // Comes after all the hooks, because an early return above one of them would change the hook
  // order between renders. Having orders rules this page out, even if the latest load failed.
  if (!hasOrders && failure) return <QELNetworkError onTryAgainPress={reload} />;
  const toggleText = isExpanded ? 'orderHistory.showLess' : 'orderHistory.showMore';
  return (
    <View style={styles.page} testID="order-list">
      <QELTopNavigation
        title={t('accountLanding.History')}
        leftIcon="arrow-left"
        testIDs={{ back: tID('qelpersonalinfo/back'), title: tID('qelorderhistory/History') }}
        onIconClick={backHandler}
      />
      <QELToastMessage ref={toasts} inFlow />
      {hasOrders ? (
        <ScrollView contentContainerStyle={styles.content}>
          {Object.entries(groupOrdersByMonthYear(orders.slice(0, isExpanded ? FULL_LENGTH : SHORT_LENGTH))).map(
            ([day, dayOrders]) => (
              <View key={day} style={styles.day}>
                <QELText accessibilityRole="header" style={styles.dayText} testID="header">
                  {day}
                </QELText>
                {dayOrders.map((order) => (
                  <QELOrderHistoryCard key={order.orderId} order={order} onOpen={() => goTo(orderDestination(order))} />
                ))}
              </View>
            ),
          )}
          {orders.length > SHORT_LENGTH && (
            <QELButton
              kind="link"
              title={t(toggleText)}
              iconName={isExpanded ? 'dropup-icon' : 'dropdown-icon'}
              onPress={() => {
                // The new value takes effect with the next render, so toggleText still names the
                // label that was pressed. Pressing "show more" is therefore reported as showMore,
                // not as showLess.
                setExpanded(!isExpanded);
                analyticsClick(clickName(toggleText), screenName);
              }}
              testID={tID('qelshowmore/showmoreButton')}
            />
          )}
          <BottomInset />
        </ScrollView>
      ) : hasLoaded || !isMember ? (
        <MessagePanel
          iconName="no-order-icon"
          title={t('orderHistory.noPreviousOrder')}
          testIDs={{ title: tID('NO-OrderHistory-SAVED') }}
          button={{
            title: t('listItem.orderNow'),
            // Leads to the menu tab, so that a guest or a member without orders has somewhere to
            // go from the empty page.
            onPress: () => {
              navigateToTab('menu');
              analyticsClick(clickName('listItem.orderNow'), screenName);
            },
            testID: 'reoder',
          }}
        />
      ) : (
        <View
          accessible
          role="progressbar"
          aria-label={t('tIdAccessiblityLabel.orderHistoryShimmer')}
          style={styles.content}
          testID="qeloderhistory/shimmer"
        >
          {[0, 1, 2, 3].map((index) => (
            <QELShimmerPlaceholder key={index} shimmerStyle={styles.cardShimmer} />
          ))}
        </View>
      )}
    </View>
  );
};

/** After a reorder, shows how many dishes are in the cart. */
const useAddedToast = (toasts: React.RefObject<ToastHandle | null>) => {
  // The toast area belongs to the screen, which hands in its ref. The hook must be called inside
  // that screen, since useRoute reads the parameters of the surrounding route.
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<RouteParams, 'QELOrderHistory'>>();
  // Watches the whole params object rather than the number, so a second reorder with the same
  // count but new params can be announced too. A visit without params, or with a count of zero,
  // shows nothing.
  useOnChange([params], () => {
    const added = params?.added;
    if (!added) return;
    // A count of 1 gives "1 item added to your cart." and 3 gives "3 items added to your cart."
    // The link to the cart is the reason to keep the toast open until the member acts on it.
    toasts.current?.toast({
      message: `${added} ${added > 1 ? 'items' : 'item'} added to your cart.`,
      staysOpen: true,
      links: [
        {
          text: t('reorderoverlay.viewCart'),
          onPress: () => navigate('QELCart'),
          testID: tID('qeltoastmessage/Address-error-subMessage'),
        },
      ],
    });
  });
};
