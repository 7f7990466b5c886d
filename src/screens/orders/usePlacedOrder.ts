/*
 * Runs the follow-up of a placed order: the purchase report, the reset of a guest's allergens and
 * the timers of the feedback form. Apart from the survey setup on mount, everything waits for
 * `isReady`, so an order opened without `fromPlaceOrder` triggers none of it.
 */
import { useEffect, useRef } from 'react';
import { featuresConstants } from '@/config/featuresConstants';
import { useAppDispatch } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useOnChange } from '@/hooks/useOnChange';
import { MedalliaCloseForm, MedalliaInitialize, MedalliaOrderFeedback } from '@/services/surveys';
import { applyAllergens } from '@/store/cart/slice';
import type { OrderDetail } from '@/types/order';
import type { ConfirmationParams } from '@/types/routes';
import { reportPurchase } from './reportPurchase';

/** The steps after placing an order, once its details have loaded or failed to load. */
export const usePlacedOrder = (params: ConfirmationParams, order: OrderDetail | null, hasFailed: boolean) => {
  const { fromPlaceOrder = false } = params;
  const dispatch = useAppDispatch();
  const isGuest = !useIsMember();
  const isReady = fromPlaceOrder && (order !== null || hasFailed);

  useEffect(() => void MedalliaInitialize(), []);

  // A ref outlives renders without causing one, so the report goes out once per mounted screen
  // even if `isReady` changes again.
  const isReported = useRef(false);
  useOnChange([isReady], () => {
    if (!isReady || isReported.current) return;
    isReported.current = true;
    // After a failed load `order` is null here and the report falls back on the params. An order
    // that loads later is not reported again.
    dispatch(reportPurchase(order, params));
    // the next guest on this phone may have no allergies
    if (isGuest) dispatch(applyAllergens([]));
  });

  useEffect(() => {
    if (!isReady) return;
    // Both delays count from the moment `isReady` turns true, not one from the end of the other.
    const opening = setTimeout(MedalliaOrderFeedback, featuresConstants.feedbackPopupTimeout);
    const closing = setTimeout(MedalliaCloseForm, featuresConstants.feedbackCloseTimeout);
    // Without this, the form could still open after the user has left the screen.
    return () => {
      clearTimeout(opening);
      clearTimeout(closing);
    };
  }, [isReady]);
};
