import { useEffect } from 'react';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import type { RootState } from '@/store/state';
import { operations } from './operations';
import { isClosed } from './useArrivals';

/** In milliseconds. */
const PAUSE = 5000;

/**
 * While nobody knows what became of an order it may still be placed, as when the app ended before the answer came: it is
 * looked for again and again, and then shown.
 */
export const useLostOrder = () => {
  const dispatch = useAppDispatch();
  const isLost = useAppSelector(isOrderLost);
  useEffect(() => {
    if (!isLost) return;
    const look = async () => {
      const placed = isClosed() ? undefined : await dispatch(operations.resumeOrder());
      if (placed) navigate('QELConfirmation', placed);
    };
    const timer = setInterval(look, PAUSE);
    return () => clearInterval(timer);
  }, [isLost, dispatch]);
};

/** The cart is loading as long as an order is being placed. */
const isOrderLost = ({ orderReducer: { submission }, cartReducer }: RootState) =>
  submission !== null && !submission.isPlaced && !cartReducer.isLoading;
