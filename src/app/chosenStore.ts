import { isOpen, navigate } from '@/hooks/rootNavigation';
import { isDone } from '@/store/cart/takeCart';
import { isStoreBlocked } from '@/store/location/renewStores';
import { vxltId } from '@/utils/storeSelection';
import type { AppOperations, Step } from './operations';

/**
 * Updates the selected restaurants and the cart when the user returns to the app. The selection stays. If there is
 * none, a restaurant is found.
 */
export const renewOrder =
  ({ resumeOrder, renewStores, findStore, loadCart, leaveGroupOrder }: AppOperations): Step =>
  async (dispatch, getState) => {
    const placed = await dispatch(resumeOrder());
    if (placed) navigate('QELConfirmation', placed);

    await dispatch(renewStores());
    if (!vxltId(getState().cartReducer)) await dispatch(findStore());
    await dispatch(loadCart(vxltId(getState().cartReducer)));
    // finished on another phone; the confirmation page leaves the group order itself
    if (isDone(getState().cartReducer.Cart) && !isOpen('QELGroupOrderConfirmation')) await dispatch(leaveGroupOrder());
  };

/** Whether a member can order at the selected restaurant now. Guests are told when they add something. */
export const canStartOrder = (): Step<boolean> => async (dispatch, getState) =>
  !getState().cartReducer.user.token || !(await dispatch(isStoreBlocked()));
