import { loadCartAndExplain } from '@/components/order/loadCartAndExplain';
import { showGroupOrderToast } from '@/components/order/showGroupOrderToast';
import { isAppStopped, isScreenOpen, replaceOpenScreens } from '@/hooks/rootNavigation';
import { endSession, resetGuestState } from '@/store/endSession';
import { chooseStoreAfterSignIn } from '@/store/location/memberStart';
import { refreshSelectedStores } from '@/store/location/refreshSelectedStores';
import { selectStartingStore } from '@/store/location/startingStore';
import { isOrderUnseen } from '@/store/order/slice';
import type { AppDispatch, RootState } from '@/store/state';
import { pnProfileUpdate } from '@/store/user/editProfile';
import { setIsSessionExpired } from '@/store/user/slice';
import type { ConfirmationParams } from '@/types/routes';

export type AppThunk<T = unknown> = (dispatch: AppDispatch, getState: () => RootState) => Promise<T>;

/** What the app's root needs from the store. Tests can replace it. */
export interface AppOperations {
  /** Loads the cart at the selected restaurant, or the last one used if none is selected. */
  loadCartAndExplain: () => AppThunk;
  refreshSelectedStores: () => AppThunk;
  /** Finds and selects a restaurant for a person who has none. */
  selectStartingStore: () => AppThunk;
  chooseStoreAfterSignIn: () => AppThunk;
  /** Removes what belongs to a guest, such as cart, selection and payments, but not the last order. */
  resetGuestState: () => AppThunk;
  leaveGroupOrder: () => AppThunk;
  /** Finds an order whose answer was lost. Returns the parameters of its confirmation. */
  recoverLostOrder: () => AppThunk<ConfirmationParams | undefined>;
  /** Signs out a member whose session has expired, and shows why. */
  endSession: () => AppThunk;
  pnProfileUpdate: () => AppThunk;
}

export const operations: AppOperations = {
  loadCartAndExplain,
  refreshSelectedStores,
  selectStartingStore,
  chooseStoreAfterSignIn,
  resetGuestState,
  leaveGroupOrder: () => async (dispatch, getState) => {
    const { Cart: cart } = getState().cartReducer;
    const { switchToOwnCart } = await import('@/store/cart/groupOperations');
    await dispatch(switchToOwnCart());
    // say where the dishes are: the member may not have seen the confirmation
    showGroupOrderToast(cart);
  },
  recoverLostOrder: () => async (dispatch, getState) => {
    const { cartReducer, orderReducer } = getState();
    if (!orderReducer.submission) return undefined;
    // read it before the recovery: after a group order that was placed, one's own cart is back
    const isOtherCart = cartReducer.cartId !== '' && cartReducer.cartId !== orderReducer.submission.cartId;
    // rarely needed, and too large for the first load
    const { recoverLostOrder } = await import('@/store/placeOrder');
    const outcome = await dispatch(recoverLostOrder());
    // at the checkout of another cart it would look like the answer for that one
    const mustWait = isAppStopped() || (isOtherCart && isScreenOpen('QELCheckout'));
    return outcome.ok && !mustWait ? outcome.value : undefined;
  },
  endSession: () => async (dispatch, getState) => {
    const params = { isSessionExpired: true, isOrderUnseen: isOrderUnseen(getState().orderReducer) };
    const ended = dispatch(endSession('expired'));
    replaceOpenScreens({ route: 'QELWelcome', params });
    await ended;
    // open sheets have closed by now
    dispatch(setIsSessionExpired(false));
  },
  pnProfileUpdate,
};
