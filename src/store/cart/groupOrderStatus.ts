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
  // whoever asks does not take part any more
  [errorCode40025]: goStatus.ABANDONED,
};

/** What has become of a group order, as a refusal tells; nothing when it is about something else. */
export const groupOrderEnd = ({ code }: Pick<Refusal, 'code'>): GroupOrderEnd | undefined => ends[code];

/** The same where the group order itself was asked for: it may have expired. */
export const groupOrderFound = (refusal: Pick<Refusal, 'code'>) =>
  refusal.code === errorCode404 ? goStatus.ABANDONED : groupOrderEnd(refusal);

/** Notes for the person what has become of the group order in which this device takes part; says whether that is news. */
export const noteGroupOrder =
  (end: GroupOrderEnd | undefined) => (dispatch: AppDispatch, getState: () => RootState) => {
    if (!end || !getState().cartReducer.groupOrder.groupOrderId) return false;
    dispatch(setGroupOrderStatus(end));
    return true;
  };

/** What such news makes of a refusal: they are told over all screens, and nowhere else. */
export const toldOverAll = ({ code }: Pick<Refusal, 'code'>) =>
  ({ ok: false, code: code === errorCode404 ? errorCode40025 : code, message: '' }) as const;
