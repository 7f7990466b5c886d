import { useEffect, useState } from 'react';
import { featuresConstants } from '@/config/featuresConstants';
import { useAppDispatch } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { onBackButton } from '@/platform/backButton';
import { setPlacedOrderFlag, setSubmissionProgress } from '@/store/order/slice';
import type { ConfirmationParams } from '@/types/routes';

/**
 * Where the confirmation leads: after placing an order to home, never back to the checkout. After half an hour it goes
 * there by itself; pulling the page down starts that time again.
 */
export const useConfirmationExit = ({ orderId, fromPlaceOrder: isPlacedNow = false }: ConfirmationParams) => {
  const dispatch = useAppDispatch();
  const { navigation, popTo, backHandler } = useNavigations();
  const visit = useVisitNumber();
  const [restarts, setRestarts] = useState(0);

  /** Marks the confirmation as seen. The order has no id if the platform's answer was lost. */
  const markAsSeen = () => dispatch(setSubmissionProgress({ orderId: orderId || undefined, isShown: true }));

  const goHome = () => {
    markAsSeen();
    dispatch(setPlacedOrderFlag({ isPlaceNewOrderSelected: false }));
    popTo('QELMenu', { screen: 'home' });
  };
  const leave = () => {
    if (isPlacedNow || !navigation.canGoBack()) return goHome();
    markAsSeen();
    backHandler();
  };

  useEffect(() => navigation.setOptions({ gestureEnabled: !isPlacedNow }), [navigation, isPlacedNow]);

  useOnChange([visit, restarts], () => {
    if (!visit) return;
    const timer = setTimeout(goHome, featuresConstants.orderConfirmationTimeInterval);
    const removeBackHandler = onBackButton(() => {
      leave();
      return true;
    });
    return () => {
      clearTimeout(timer);
      removeBackHandler();
    };
  });

  return { leave, restartTimer: () => setRestarts((count) => count + 1) };
};
