import { useEffect, useState } from 'react';
import { featuresConstants } from '@/config/featuresConstants';
import { tabRoute } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useInFront } from '@/hooks/useInFront';
import { useNavigations } from '@/hooks/useNavigations';
import { onBackButton } from '@/platform/backButton';
import { setPlacedOrderFlag } from '@/store/order/slice';

/**
 * The way out of the confirmation: from an order placed just now to the home page, never back into its checkout. Whoever
 * looks at it for half an hour without pulling it down is brought there too.
 */
export const useLeaving = (isPlacedNow = false) => {
  const dispatch = useAppDispatch();
  const { navigation, leaveFor, backHandler } = useNavigations();
  const isInFront = useInFront();
  const [pulls, setPulls] = useState(0);

  const goHome = () => {
    dispatch(setPlacedOrderFlag({ isFromPlaceOrder: true, isPlaceNewOrder: false, isPlaceNewOrderSelected: false }));
    leaveFor('QELMenu', { screen: tabRoute('home') });
  };
  const leave = () => (isPlacedNow || !navigation.canGoBack() ? goHome() : backHandler());

  useEffect(() => navigation.setOptions({ gestureEnabled: !isPlacedNow }), [navigation, isPlacedNow]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time that it comes to the front, and each pull
  useEffect(() => {
    if (!isInFront) return;
    const timer = setTimeout(goHome, featuresConstants.orderConfirmationTimeInterval);
    const forgetButton = onBackButton(() => {
      leave();
      return true;
    });
    return () => {
      clearTimeout(timer);
      forgetButton();
    };
  }, [isInFront, pulls]);

  return { leave, stay: () => setPulls((count) => count + 1) };
};
