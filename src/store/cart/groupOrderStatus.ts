import { goStatus } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import type { Refusal } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { resetGroupOrder } from './resetGroupOrder';
import { setGroupOrderStatus } from './slice';

const { errorCode40019, errorCode40042, errorCode40043, errorCode40044, errorCode404, errorCode4044 } =
  serviceConstants.cart;

const statuses: Record<string, 'LOCKED' | 'COMPLETED' | 'CANCELLED'> = {
  [errorCode40044]: goStatus.LOCKED,
  [errorCode40042]: goStatus.COMPLETED,
  [errorCode40019]: goStatus.COMPLETED,
  [errorCode4044]: goStatus.COMPLETED,
  [errorCode40043]: goStatus.CANCELLED,
};

/**
 * Takes from a refusal what has become of the group order. For its members one that is over also ends here; outside a
 * group order a refusal says nothing of that kind.
 */
export const updateGroupOrderStatus =
  ({ code, message }: Refusal) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    if (!getState().cartReducer.groupOrder.groupOrderId) return;
    dispatch(noteGroupOrderStatus(code));
    const isLost = code.includes(errorCode404) || message.toLowerCase().includes(serviceConstants.response.member);
    if (statuses[code] === goStatus.COMPLETED || (!statuses[code] && isLost)) dispatch(resetGroupOrder());
  };

/** For the screens, which tell the guest. */
export const noteGroupOrderStatus = (code: string) => (dispatch: AppDispatch) => {
  const status = statuses[code];
  if (status) dispatch(setGroupOrderStatus(status));
};
