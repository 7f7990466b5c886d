import { isScreenOpen, navigate } from '@/hooks/rootNavigation';
import { canFinishedMemberLeave, isGroupOrderBeingSetUp } from '@/store/cart/groupCart';
import { vxltId } from '@/utils/storeSelection';
import type { AppOperations, AppThunk } from './operations';

/**
 * Updates the selected restaurants and the cart when the user returns to the app. The selection stays. If there is
 * none, a restaurant is found.
 */
export const refreshOrder =
  ({
    recoverLostOrder,
    refreshSelectedStores,
    selectStartingStore,
    loadCartAndExplain: loadCart,
    leaveGroupOrder,
  }: AppOperations): AppThunk =>
  async (dispatch, getState) => {
    const confirmation = await dispatch(recoverLostOrder());
    if (confirmation) navigate('QELConfirmation', confirmation);

    await dispatch(refreshSelectedStores());
    if (!vxltId(getState().cartReducer)) await dispatch(selectStartingStore());
    // the host's own cart would replace what they have chosen for the group
    if (isGroupOrderBeingSetUp(getState().cartReducer)) return;
    await dispatch(loadCart());
    // finished on another phone; the confirmation page leaves the group order itself
    if (canFinishedMemberLeave(getState().cartReducer) && !isScreenOpen('QELGroupOrderConfirmation'))
      await dispatch(leaveGroupOrder());
  };
