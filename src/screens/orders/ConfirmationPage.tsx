/*
 * Lays out a loaded order as one scrolling page under a fixed top bar. The caller owns the order
 * and passes in how to reload it and how to leave, so a refresh reaches this code as a new `order`
 * prop. The restaurant is looked up here and handed to the parts that need it, each of which copes
 * with its absence. A single value, `view`, separates a running order from a cancelled one and
 * switches several parts of the page together.
 */
import { RefreshControl, ScrollView, View } from 'react-native';
import { BottomInset } from '@/components/BottomInset';
import { QELDisclaimerPrice } from '@/components/price/QELDisclaimerPrice';
import { QELButton } from '@/components/QELButton';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { askForReview } from '@/platform/storeReview';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { confirmationPageStyles, confirmationStatusStyles, qelconfirmstyle } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderDetail } from '@/types/order';
import type { ConfirmationParams } from '@/types/routes';
import { isCancelled } from '@/utils/orderStatus';
import { callToRestaurant } from '@/utils/storeContact';
import { tID } from '@/utils/testId';
import { CallRestaurantCard } from './CallRestaurantCard';
import { CancelledOrder } from './CancelledOrder';
import { EarnedPoints } from './EarnedPoints';
import { OrderDetails, PaymentInfo } from './OrderSections';
import { orderStatusView } from './orderStatusView';
import { QELConfirmationStatus } from './QELConfirmationStatus';
import { QELDeliveryCard } from './QELDeliveryCard';
import { QELInstruction } from './QELInstruction';
import { QELPickupCard } from './QELPickupCard';
import { useOrderStore } from './useOrderStore';
import { usePullToRefresh } from './usePullToRefresh';
import { YourOrder } from './YourOrder';

interface Props {
  order: OrderDetail;
  params: ConfirmationParams;
  /**
   * The screen passes a function that restarts its exit timer before it reloads, so pulling the
   * page down also keeps the page open longer.
   */
  onRefresh: () => Promise<void>;
  onLeave: () => void;
}

/** A placed order: status, place and dishes. */
export const ConfirmationPage = ({ order, params, onRefresh, onLeave }: Props) => {
  const { theme } = useTheme();
  const styles = confirmationPageStyles(theme);
  const { t } = useTranslation();
  const store = useOrderStore(order);
  const refreshProps = usePullToRefresh(onRefresh);
  // Stays undefined for a cancelled order. That removes the status colour behind the top bar,
  // swaps the progress banner for the cancelled one, and hides the instructions and the earned
  // points.
  const view = isCancelled(order) ? undefined : orderStatusView(order);

  // The screen renders this page once an order has loaded, so the review request waits for that
  // too. The empty list keeps later refreshes from asking again, and the promise is not awaited
  // because nothing on the page depends on it.
  useOnChange([], () => {
    if (params.fromPlaceOrder) void askForReview();
  });

  const { deliveryMode, deliveryAddress } = order;
  // Undefined without a restaurant or without its number. The curbside button tests this value, so
  // it is missing rather than dead when there is nobody to call.
  const callRestaurant = store?.contactNumber ? () => void callToRestaurant(store) : undefined;
  return (
    <View style={styles.page}>
      <View style={view && confirmationStatusStyles(theme)[view.background]}>
        <QELTopNavigation
          title={t('confirmation.confirmationHeading')}
          leftIcon="cross"
          testIDs={{ back: tID('qelconfirmation/close'), title: tID('qelconfirmation/confirmation') }}
          onIconClick={onLeave}
        />
      </View>
      <ScrollView refreshControl={<RefreshControl {...refreshProps} />} testID={tID('qelconfirmation/confirmation')}>
        {view ? <QELConfirmationStatus {...view} /> : <CancelledOrder order={order} />}
        <View style={styles.content}>
          {deliveryMode === 'curbside' && callRestaurant && (
            <QELButton
              title={t('brand.callRestaurant')}
              iconName="calling-icon"
              onPress={() => {
                // The call is started but not awaited, so the click is recorded whether or not the
                // call goes through.
                callRestaurant();
                analyticsClick(clickName('brand.callRestaurant'), eventsConstants.screenName.confirmation);
              }}
              testID={tID('qelconfirmation/callRestaurant')}
            />
          )}
          <View style={qelconfirmstyle(theme).card}>
            {deliveryAddress && <QELDeliveryCard address={deliveryAddress} />}
            {view && deliveryMode !== 'dispatch' && <QELInstruction mode={deliveryMode} labels={store?.labels ?? []} />}
            <QELPickupCard order={order} store={store} />
          </View>
          {view && <EarnedPoints order={order} params={params} />}
          <OrderDetails order={order} />
          <YourOrder
            order={order}
            testIDs={{ title: tID('qelconfirmation/accordian'), dish: tID('qelOrderInfo/foodcart_info') }}
          />
          <PaymentInfo order={order} />
          {store && <QELDisclaimerPrice store={store} />}
          <CallRestaurantCard store={store} />
          <BottomInset />
        </View>
      </ScrollView>
    </View>
  );
};
