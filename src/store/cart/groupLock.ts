import { analyticsUpdateGroupOrder } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import type { AppDispatch, RootState } from '../state';
import { updateGroupOrderCartThunk } from './groupOperations';

/** Unlocks a group order that its host left locked. */
export const unlockGroup = () => (dispatch: AppDispatch, getState: () => RootState) => {
  if (getState().cartReducer.groupOrder.orderStatus === 'LOCKED') void dispatch(sendGroupLock(false));
};

const { checkout, cartPage } = eventsConstants.screenName;

/** The last requested state. */
let wantedLock = false;
/** Milliseconds before another attempt to unlock. */
const PAUSE = 3000;

/**
 * Sends the lock in the background. Unlocking is tried several times, because the others cannot continue before.
 */
export const sendGroupLock = (isLocked: boolean) => async (dispatch: AppDispatch, getState: () => RootState) => {
  wantedLock = isLocked;
  if (getState().cartReducer.groupOrder.isHost) analyticsUpdateGroupOrder('yes', isLocked ? checkout : cartPage);
  for (let tries = isLocked ? 1 : 4; tries > 0; tries -= 1) {
    if (!getState().cartReducer.groupOrder.isHost || wantedLock !== isLocked) return;
    const { ok } = await dispatch(updateGroupOrderCartThunk({ isLocked }));
    if (ok) return;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
};
