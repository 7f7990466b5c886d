import { isOpen, navigate } from '@/hooks/rootNavigation';
import { isDone } from '@/store/cart/takeCart';
import { isStoreBlocked } from '@/store/location/renewStores';
import { vxltId } from '@/utils/storeSelection';
import type { AppOperations, Step } from './operations';

/**
 * Brings the chosen stores and the cart up to date when the guest comes back. What was set up for the order stays; only
 * somebody without a store gets one.
 */
export const renewOrder =
  ({ resumeOrder, renewStores, findStore, loadCart, leaveGroupOrder }: AppOperations): Step =>
  async (dispatch, getState) => {
    const placed = await dispatch(resumeOrder());
    if (placed) navigate('QELConfirmation', placed);

    await dispatch(renewStores());
    if (!vxltId(getState().cartReducer)) await dispatch(findStore());
    await dispatch(loadCart(vxltId(getState().cartReducer)));
    // on another phone; that page leaves the group order by itself
    if (isDone(getState().cartReducer.Cart) && !isOpen('QELGroupOrderConfirmation')) await dispatch(leaveGroupOrder());
  };

/** Whether a member can order at the chosen store, as it is now. Guests find out when they add something. */
export const canStartOrder = (): Step<boolean> => async (dispatch, getState) =>
  !getState().cartReducer.user.token || !(await dispatch(isStoreBlocked()));
