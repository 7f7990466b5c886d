import { useEffect } from 'react';
import { navigate, rootNavigation } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import type { RootState } from '@/store/state';
import { operations } from './operations';
import { isBlockingScreenInFront } from './useIncomingLinks';

/** In milliseconds. */
const INTERVAL = 5000;

/**
 * Shows the confirmation of an order that the guest has not seen yet. The app may have ended, or the session expired,
 * before the answer came or the confirmation had loaded.
 */
export const useLostOrder = () => {
  const dispatch = useAppDispatch();
  const isLost = useAppSelector(isOrderLost);
  useEffect(() => {
    if (!isLost) return;
    const showLostOrder = async () => {
      const isBusy = isBlockingScreenInFront() || rootNavigation.getCurrentRoute()?.name === 'QELConfirmation';
      const confirmation = isBusy ? undefined : await dispatch(operations.recoverLostOrder());
      if (confirmation) navigate('QELConfirmation', confirmation);
    };
    const timer = setInterval(showLostOrder, INTERVAL);
    return () => clearInterval(timer);
  }, [isLost, dispatch]);
};

/** While an order is being placed, the cart counts as loading. */
const isOrderLost = ({ orderReducer: { submission }, cartReducer }: RootState) =>
  submission !== null && !submission.isShown && !cartReducer.isLoading;
