import { useEffect } from 'react';
import { analyticsUpdateGroupOrder } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { updateGroupOrderCartThunk } from '@/store/cart/groupOperations';
import { outcomeOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import { useAppDispatch } from './store';

/** While its host is at the checkout, nobody changes a group order; however they leave it, the others can go on. */
export const useGroupLock = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void dispatch(setLock(true));
    return () => {
      // also when nobody has heard yet that it is on
      void dispatch(setLock(false));
    };
  }, [dispatch]);
};

/** Opens a group order that its host has left locked. */
export const unlockGroup = () => (dispatch: AppDispatch, getState: () => RootState) => {
  if (getState().cartReducer.groupOrder.orderStatus === 'LOCKED') void dispatch(setLock(false));
};

const { checkout, cartPage } = eventsConstants.screenName;

/** The lock as it was wanted last. */
let wanted = false;
/** So long, in milliseconds, until a lock that would not open is tried again. */
const PAUSE = 3000;

/** Only the host can; nobody waits for it. While it stays locked the others cannot go on, so opening it is tried again. */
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
