import { toastInFront } from '@/components/QELToastMessage';
import { startOver } from '@/hooks/rootNavigation';
import { isCartGone, isCartOrdered } from '@/store/cart/lostCart';
import { getCartListWithoutCartId } from '@/store/cart/operations';
import { endSession, forgetPerson } from '@/store/endSession';
import { selectMemberStore } from '@/store/location/memberStart';
import { renewStores } from '@/store/location/renewStores';
import { findStore } from '@/store/location/startingStore';
import { outcomeOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import { pnProfileUpdate } from '@/store/user/editProfile';
import { setIsSessionExpired } from '@/store/user/slice';
import type { ConfirmationParams } from '@/types/routes';

/** Something to dispatch that is awaited. */
export type Step<T = unknown> = (dispatch: AppDispatch, getState: () => RootState) => Promise<T>;

/** What the app's frame asks of the store: at the start, on coming back, before an order, when a session ends. */
export interface AppOperations {
  /** Loads the cart at this store; with an empty id the cart used last. */
  loadCart: (locationId: string) => Step;
  /** Takes over what has changed at the chosen stores. */
  renewStores: () => Step;
  /** Finds a store for somebody who has none, and selects it. */
  findStore: () => Step;
  /** Selects the restaurant where a member begins. */
  findOwnStore: () => Step;
  /** Forgets all that belongs to a person: cart, selection, ways to pay. */
  forgetPerson: () => Step;
  leaveGroupOrder: () => Step;
  /** Sees an order through whose answer was lost; gives what its confirmation is told. */
  resumeOrder: () => Step<ConfirmationParams | undefined>;
  /** Signs out a member whom the services no longer know, and says so. */
  endSession: () => Step;
  sendProfile: () => Step;
}

/** Each operation joins here. */
export const operations: AppOperations = {
  loadCart: (locationId) => async (dispatch) => {
    const loaded = await outcomeOf(dispatch(getCartListWithoutCartId(locationId)));
    // nobody's dishes vanish without a word; an order that they have become is told elsewhere
    if (!loaded.ok && isCartGone(loaded) && !isCartOrdered(loaded))
      toastInFront({ type: 'error', message: loaded.message, timeout: 6000 });
  },
  renewStores,
  findStore,
  findOwnStore: selectMemberStore,
  forgetPerson,
  leaveGroupOrder: () => async (dispatch) => {
    const { endGroupOrder } = await import('@/store/cart/groupOperations');
    await outcomeOf(dispatch(endGroupOrder()));
  },
  resumeOrder: () => async (dispatch, getState) => {
    if (!getState().orderReducer.submission) return undefined;
    // seldom needed, and heavy for the first load
    const { resumeOrder } = await import('@/store/placeOrder');
    const found = await outcomeOf(dispatch(resumeOrder()));
    return found.ok ? found.value : undefined;
  },
  endSession: () => async (dispatch) => {
    const ended = dispatch(endSession('expired'));
    startOver({ route: 'QELWelcome', params: { isSessionExpired: true } });
    await ended;
    // sheets that were open have closed by now
    dispatch(setIsSessionExpired(false));
  },
  sendProfile: pnProfileUpdate,
};
