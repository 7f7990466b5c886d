import { useEffect } from 'react';
import { analyticsUpdateGroupOrder } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { updateGroupOrderCartThunk } from '@/store/cart/groupOperations';
import { outcomeOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import { useAppDispatch } from './store';

/** Locks the group order while its host is at the checkout, and unlocks it however they leave. */
export const useGroupLock = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void dispatch(setLock(true));
    return () => {
      // also if the request to lock it has not been answered yet
      void dispatch(setLock(false));
    };
  }, [dispatch]);
};

/** Unlocks a group order that its host left locked. */
export const unlockGroup = () => (dispatch: AppDispatch, getState: () => RootState) => {
  if (getState().cartReducer.groupOrder.orderStatus === 'LOCKED') void dispatch(setLock(false));
};

const { checkout, cartPage } = eventsConstants.screenName;

/** The last requested state. */
let wanted = false;
/** Milliseconds before another attempt to unlock. */
const PAUSE = 3000;

/**
 * Sends the lock in the background. Unlocking is repeated until it succeeds, because the others cannot continue before.
 */
const setLock = (isLocked: boolean) => async (dispatch: AppDispatch, getState: () => RootState) => {
  wanted = isLocked;
  if (getState().cartReducer.groupOrder.isHost) analyticsUpdateGroupOrder('yes', isLocked ? checkout : cartPage);
  for (let tries = isLocked ? 1 : 4; tries > 0; tries -= 1) {
    if (!getState().cartReducer.groupOrder.isHost || wanted !== isLocked) return;
    const { ok } = await outcomeOf(dispatch(updateGroupOrderCartThunk({ isLocked })));
    if (ok) return;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
};
