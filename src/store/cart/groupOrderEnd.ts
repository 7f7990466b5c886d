import { goStatus } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import type { Refusal } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { setGroupOrderStatus } from './slice';
import type { GroupOrderEnd } from './state';

const { errorCode40019, errorCode40025, errorCode40042, errorCode40043, errorCode40044, errorCode404, errorCode4044 } =
  serviceConstants.cart;

const ends: Record<string, GroupOrderEnd> = {
  [errorCode40044]: goStatus.LOCKED,
  [errorCode40042]: goStatus.COMPLETED,
  [errorCode40019]: goStatus.COMPLETED,
  [errorCode4044]: goStatus.COMPLETED,
  [errorCode40043]: goStatus.CANCELLED,
  // the caller no longer takes part
  [errorCode40025]: goStatus.ABANDONED,
};

/** How a group order ended, by the code of a refusal. Undefined if the refusal is about something else. */
export const groupEndFromRefusal = ({ code }: Pick<Refusal, 'code'>): GroupOrderEnd | undefined => ends[code];

/** The same for a request that reads the group order, where "not found" means that it has expired. */
export const groupEndFromRefusedRead = (refusal: Pick<Refusal, 'code'>) =>
  refusal.code === errorCode404 ? goStatus.ABANDONED : groupEndFromRefusal(refusal);

/**
 * Stores how the active group order ended, so that the app can show it. Returns whether there was something to store.
 */
export const storeGroupEnd = (end: GroupOrderEnd | undefined) => (dispatch: AppDispatch, getState: () => RootState) => {
  if (!end || !getState().cartReducer.groupOrder.groupOrderId) return false;
  dispatch(setGroupOrderStatus(end));
  return true;
};

/** Turns the refusal into one without a message: `QELGOModal` shows it on every screen. */
export const refusalWithEmptyMessage = ({ code }: Pick<Refusal, 'code'>) =>
  ({ ok: false, code: code === errorCode404 ? errorCode40025 : code, message: '' }) as const;
