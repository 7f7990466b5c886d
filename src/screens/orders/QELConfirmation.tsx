import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { QELNetworkError } from '@/components/QELNetworkError';
import { useBusyButton } from '@/hooks/useBusyButton';
import type { ConfirmationParams, RouteParams } from '@/types/routes';
import { ConfirmationPage } from './ConfirmationPage';
import { QELConfirmationShimmer } from './QELConfirmationShimmer';
import { QELInterstitialConfirmation } from './QELInterstitialConfirmation';
import { useConfirmationExit } from './useConfirmationExit';
import { useOrder } from './useOrder';
import { usePlacedOrder } from './usePlacedOrder';

/** The confirmation of a placed order, with its status until it is handed over. */
export const QELConfirmation = () => {
  const { params = {} } = useRoute<RouteProp<RouteParams, 'QELConfirmation'>>();
  // a new key, because the next order can open in the same screen
  return <Confirmation key={params.orderId} routeParams={params} />;
};

const Confirmation = ({ routeParams }: { routeParams: ConfirmationParams }) => {
  // later parameters, such as from the order bar, contain less
  const [params] = useState(routeParams);
  const { order, hasFailed, refresh } = useOrder(params);
  const [isRetrying, run] = useBusyButton();
  const { leave, restartTimer } = useConfirmationExit(params);
  usePlacedOrder(params, order, hasFailed);

  const refreshAndStay = () => {
    restartTimer();
    return refresh();
  };
  if (order) return <ConfirmationPage order={order} params={params} onRefresh={refreshAndStay} onLeave={leave} />;
  if (!hasFailed || isRetrying) return <QELConfirmationShimmer onLeave={leave} />;
  const { orderId, orderReceiptId, fromPlaceOrder, isFromViewOrder } = params;
  // if the platform's answer was lost, there are no details to load
  const wasReceived = fromPlaceOrder || (isFromViewOrder && !orderId);
  if (!wasReceived) return <QELNetworkError onTryAgainPress={() => run(refreshAndStay)} onBackPress={leave} />;
  return (
    <QELInterstitialConfirmation
      orderId={orderId}
      orderNumber={orderReceiptId}
      onRefresh={refreshAndStay}
      onLeave={leave}
    />
  );
};
