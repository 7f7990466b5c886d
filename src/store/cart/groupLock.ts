import { requestLimits } from '@/config/requests';
import { analyticsUpdateGroupOrder } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import type { GroupCart } from '@/types/groupOrder';
import { trackLatest } from '@/utils/trackLatest';
import { isRefused, type Thunk } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { updateGroupOrderCartThunk } from './groupOperations';

/** Unlocks a group order that its host left locked. */
export const unlockGroup = () => (dispatch: AppDispatch, getState: () => RootState) => {
  if (getState().cartReducer.groupOrder.orderStatus === 'LOCKED') void dispatch(sendGroupLock(false));
};

const { checkout, cartPage } = eventsConstants.screenName;

const startRequest = trackLatest();
/** Until then, a lock that got no answer may still take effect. */
let lateLockEnd = 0;
/** Milliseconds before each further attempt to unlock. Their sum is `lateTimeout`. */
const PAUSES = [3000, 7000, 20_000, 30_000, 30_000, 30_000];

/** Locks the group order for the others. */
export const lockGroup = (): Thunk<GroupCart> => async (dispatch) => {
  const outcome = await dispatch(updateGroupOrderCartThunk({ isLocked: true }));
  if (!outcome.ok && !isRefused(outcome)) lateLockEnd = Date.now() + requestLimits.lateTimeout;
  return outcome;
};

/**
 * Sends the lock in the background. Unlocking is tried several times, because the others cannot continue before, and
 * repeated while a late lock may still come.
 */
export const sendGroupLock = (isLocked: boolean) => async (dispatch: AppDispatch, getState: () => RootState) => {
  const isLatest = startRequest();
  if (getState().cartReducer.groupOrder.isHost) analyticsUpdateGroupOrder('yes', isLocked ? checkout : cartPage);
  for (const pause of [...PAUSES, 0]) {
    if (!getState().cartReducer.groupOrder.isHost || !isLatest()) return;
    const outcome = await dispatch(isLocked ? lockGroup() : updateGroupOrderCartThunk({ isLocked }));
    if (isLocked || (outcome.ok && Date.now() >= lateLockEnd)) return;
    await new Promise((resolve) => setTimeout(resolve, pause));
  }
};
