import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { QELNetworkError } from '@/components/QELNetworkError';
import { useBusy } from '@/hooks/useBusy';
import type { ConfirmationParams, RouteParams } from '@/types/routes';
import { ConfirmationPage } from './ConfirmationPage';
import { QELConfirmationShimmer } from './QELConfirmationShimmer';
import { QELInterstitialConfirmation } from './QELInterstitialConfirmation';
import { useLeaving } from './useLeaving';
import { useOrder } from './useOrder';
import { usePlacedOrder } from './usePlacedOrder';

/** A placed order, from the checkout until it is handed over. */
export const QELConfirmation = () => {
  const { params = {} } = useRoute<RouteProp<RouteParams, 'QELConfirmation'>>();
  // the next order may come into the open screen: it then begins anew
  return <Confirmation key={params.orderId} given={params} />;
};

const Confirmation = ({ given }: { given: ConfirmationParams }) => {
  // whoever leads back here knows less of the order
  const [params] = useState(given);
  const { order, hasFailed, refresh } = useOrder(params);
  const [isAsking, run] = useBusy();
  const { leave, stay } = useLeaving(params);
  usePlacedOrder(params, order, hasFailed);

  const pull = () => {
    stay();
    return refresh();
  };
  if (order) return <ConfirmationPage order={order} params={params} refresh={pull} leave={leave} />;
  if (!hasFailed || isAsking) return <QELConfirmationShimmer leave={leave} />;
  const { orderId, orderReceiptId, fromPlaceOrder, isFromViewOrder } = params;
  // when the platform's answer was lost there is no more to come
  const isReceived = fromPlaceOrder || (isFromViewOrder && !orderId);
  if (!isReceived) return <QELNetworkError onTryAgainPress={() => run(pull)} onBackPress={leave} />;
  return <QELInterstitialConfirmation orderId={orderId} number={orderReceiptId} refresh={pull} leave={leave} />;
};
