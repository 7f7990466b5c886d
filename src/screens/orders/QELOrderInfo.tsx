/*
 * Shows one past order in full, identified by the route parameters. The outer component loads it
 * through useOrder and chooses between an error page, placeholders and the content. The content is
 * a component of its own, so its hooks can count on a loaded order; it then looks up the
 * restaurant, which may arrive later or not at all. Sections that need the restaurant or a recent
 * order appear when those conditions hold.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';
import { BottomInset } from '@/components/BottomInset';
import { Icon } from '@/components/Icon';
import { QELDisclaimerPrice } from '@/components/price/QELDisclaimerPrice';
import { QELNetworkError } from '@/components/QELNetworkError';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELText } from '@/components/QELText';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { legalLinks } from '@/config/links';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { openExternal } from '@/platform/browser';
import { eventsConstants } from '@/services/eventsConstants';
import { MedalliaOrderFeedback } from '@/services/surveys';
import { qelorderdetailsstyle } from '@/styles/history';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderDetail } from '@/types/order';
import type { RouteParams } from '@/types/routes';
import { checkOrderPlacedWithIn24Hours } from '@/utils/orderTime';
import { tID } from '@/utils/testId';
import { CallRestaurantCard } from './CallRestaurantCard';
import { EarnedPoints } from './EarnedPoints';
import { PaymentInfo } from './OrderSections';
import { OrderStatusCard } from './OrderStatusCard';
import { QELFeedbackCard } from './QELFeedbackCard';
import { useOrder } from './useOrder';
import { useOrderStore } from './useOrderStore';
import { YourOrder } from './YourOrder';

/**
 * Passed to the sections below, so that what they report is filed under this screen and not under
 * another one that uses the same sections.
 */
const { orderInfo: screenName } = eventsConstants.screenName;

/** The details of a past order. */
export const QELOrderInfo = () => {
  const { theme } = useTheme();
  const styles = qelorderdetailsstyle(theme);
  const { t } = useTranslation();
  const { backHandler } = useNavigations();
  // The route must be opened with params, since they are destructured without a fallback. The
  // number fills the title until the loaded order supplies its externalId; if both are missing,
  // the title ends after the # sign.
  const { id: orderId, number, isGroupOrder } = useRoute<RouteProp<RouteParams, 'QELOrderInfo'>>().params;
  // The same isFromOrderHistory flag is also given to EarnedPoints further down, so loading and
  // points agree on where the order was opened from.
  const { order, hasFailed, refresh } = useOrder({ orderId, isGroupOrder, isFromOrderHistory: true });
  // Wraps the retry so that its progress is known here, which the failure flag from useOrder alone
  // does not tell.
  const [isRetrying, run] = useBusyButton();
  // While a retry runs, the error page gives way to the placeholders, even if hasFailed is still
  // set. If the retry fails too, isRetrying ends and the error page returns. An order that has
  // been loaded stays on screen despite a later failure.
  if (!order && hasFailed && !isRetrying) return <QELNetworkError onTryAgainPress={() => run(refresh)} />;
  return (
    <View style={styles.page} testID="order-info">
      <QELTopNavigation
        title={`${t('orderHistory.order')}#${order?.externalId ?? number ?? ''}`}
        leftIcon="arrow-left"
        testIDs={{ back: tID('qelpersonalinfo/back'), title: tID('qelorderinfo/order') }}
        onIconClick={backHandler}
      />
      {order ? (
        <PastOrder order={order} />
      ) : (
        <View accessible role="progressbar" aria-label={t('accessiblityLabel.loading')} style={styles.content}>
          {[0, 1, 2].map((index) => (
            <QELShimmerPlaceholder key={index} shimmerStyle={styles.partShimmer} />
          ))}
        </View>
      )}
    </View>
  );
};

/**
 * Rendered just when an order exists, so useOrderStore gets a real order and no hook here has to
 * handle undefined.
 */
const PastOrder = ({ order }: { order: OrderDetail }) => {
  const { theme } = useTheme();
  const styles = qelorderdetailsstyle(theme);
  const { t } = useTranslation();
  // May be undefined. The price disclaimer is then left out, while the card for calling the
  // restaurant accepts the missing store.
  const store = useOrderStore(order);
  // The check needs an object for the restaurant, so an empty one stands in until the store is
  // known. The answer may change once the store arrives, because this line runs again on each
  // render. It decides whether the card for calling the restaurant is offered.
  const isRecent = checkOrderPlacedWithIn24Hours(order.created, store ?? {});
  return (
    <ScrollView contentContainerStyle={styles.parts} testID={tID('qelorderinfo/order-details')}>
      <View style={styles.meal} testID={tID('qelorderinfo/meal-to-remember-card')}>
        <Icon name="meal-to-remember" width={150} height={50} />
        <QELText style={styles.mealTitle} testID={tID('qelorderinfo/meal-to-remember-text')}>
          {t('orderHistory.mealtoremember')}
        </QELText>
      </View>
      <OrderStatusCard order={order} />
      <YourOrder
        order={order}
        screenName={screenName}
        testIDs={{ title: tID('qelorderinfo/your-order'), member: tID('qelorderinfo/membername') }}
      />
      <PaymentInfo order={order} screenName={screenName} />
      {store && <QELDisclaimerPrice store={store} />}
      <EarnedPoints order={order} params={{ isFromOrderHistory: true }} />
      {isRecent && <CallRestaurantCard store={store} screenName={screenName} />}
      <QELFeedbackCard
        title={t('confirmation.gotFeedback')}
        subtitle={t('confirmation.weLoveToHear')}
        buttontitle={t('confirmation.getStarted')}
        getStarted={giveFeedback}
      />
      <BottomInset />
    </ScrollView>
  );
};

/** Without our own form, a web page opens. */
const giveFeedback = () => {
  // The call both tries to open the form and tells whether that worked: a falsy result leads to
  // the web page. The link is looked up at the press rather than on loading the module. The
  // promise is dropped on purpose with void, as nothing here waits for the page.
  if (!MedalliaOrderFeedback()) void openExternal(legalLinks().survey);
};
