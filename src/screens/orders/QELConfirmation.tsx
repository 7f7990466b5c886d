import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { QELNetworkError } from '@/components/QELNetworkError';
import { useBusy } from '@/hooks/useBusy';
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
  return <Confirmation key={params.orderId} given={params} />;
};

const Confirmation = ({ given }: { given: ConfirmationParams }) => {
  // later parameters, such as from the order bar, contain less
  const [params] = useState(given);
  const { order, hasFailed, refresh } = useOrder(params);
  const [isAsking, run] = useBusy();
  const { leave, stay } = useConfirmationExit(params);
  usePlacedOrder(params, order, hasFailed);

  const pull = () => {
    stay();
    return refresh();
  };
  if (order) return <ConfirmationPage order={order} params={params} refresh={pull} leave={leave} />;
  if (!hasFailed || isAsking) return <QELConfirmationShimmer leave={leave} />;
  const { orderId, orderReceiptId, fromPlaceOrder, isFromViewOrder } = params;
  // if the platform's answer was lost, there are no details to load
  const isReceived = fromPlaceOrder || (isFromViewOrder && !orderId);
  if (!isReceived) return <QELNetworkError onTryAgainPress={() => run(pull)} onBackPress={leave} />;
  return <QELInterstitialConfirmation orderId={orderId} number={orderReceiptId} refresh={pull} leave={leave} />;
};
