import { removedNote } from '@/components/order/removedNote';
import { setupLine } from '@/components/orderSetup/barTexts';
import { obstacleTo } from '@/components/orderSetup/draft';
import { overAll, toastInFront } from '@/components/QELToastMessage';
import { navigate, startOver } from '@/hooks/rootNavigation';
import { t } from '@/i18n/translate';
import { isCartGone, isCartOrdered } from '@/store/cart/lostCart';
import { setUpOrder } from '@/store/cart/moveCart';
import { getCartListWithoutCartId } from '@/store/cart/operations';
import type { Setup } from '@/store/cart/selection';
import { setSetupDue } from '@/store/cart/slice';
import { isDone } from '@/store/cart/takeCart';
import { endSession, forgetPerson } from '@/store/endSession';
import { selectMemberStore } from '@/store/location/memberStart';
import { renewStores } from '@/store/location/renewStores';
import { findStore } from '@/store/location/startingStore';
import { outcomeOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import { pnProfileUpdate } from '@/store/user/editProfile';
import { setIsSessionExpired } from '@/store/user/slice';
import type { GroupCart } from '@/types/groupOrder';
import type { ConfirmationParams } from '@/types/routes';

/** An awaited operation. */
export type Step<T = unknown> = (dispatch: AppDispatch, getState: () => RootState) => Promise<T>;

/** What the app's root needs from the store. Tests can replace it. */
export interface AppOperations {
  /** Loads the cart at this restaurant, or the last one used if the id is empty. */
  loadCart: (locationId: string) => Step;
  /** Confirms what the guest had confirmed right before the app ended. */
  finishSetup: (setup: Setup) => Step;
  /** Updates the selected restaurants. */
  renewStores: () => Step;
  /** Finds and selects a restaurant for a person who has none. */
  findStore: () => Step;
  /** Selects the restaurant where a member starts. */
  findOwnStore: () => Step;
  /** Removes everything that belongs to a guest: cart, selection, payments. */
  forgetPerson: () => Step;
  leaveGroupOrder: () => Step;
  /** Finds an order whose answer was lost. Returns the parameters of its confirmation. */
  resumeOrder: () => Step<ConfirmationParams | undefined>;
  /** Signs out a member whose session has expired, and shows why. */
  endSession: () => Step;
  sendProfile: () => Step;
}

export const operations: AppOperations = {
  loadCart: (locationId) => async (dispatch) => {
    const loaded = await outcomeOf(dispatch(getCartListWithoutCartId(locationId)));
    // say why the dishes are gone, unless they were ordered, which is shown elsewhere
    if (!loaded.ok && isCartGone(loaded) && !isCartOrdered(loaded))
      toastInFront({ type: 'error', message: loaded.message, timeout: 6000 });
  },
  finishSetup: (setup) => async (dispatch, getState) => {
    // the time has passed, or the restaurant has closed
    if (obstacleTo(setup)) return dispatch(setSetupDue(null));
    const told = await outcomeOf(dispatch(setUpOrder(setup)));
    if (told.ok && told.value.length === 0) return;
    const message = told.ok ? removedNote(told.value) : `${told.message} ${setupLine(getState().cartReducer.store)}`;
    toastInFront({ type: 'error', message, timeout: 6000 });
  },
  renewStores,
  findStore,
  findOwnStore: selectMemberStore,
  forgetPerson,
  leaveGroupOrder: () => async (dispatch, getState) => {
    const { Cart: cart, products } = getState().cartReducer;
    const { endGroupOrder } = await import('@/store/cart/groupOperations');
    await outcomeOf(dispatch(endGroupOrder()));
    // say where the dishes are: the member may not have seen the confirmation
    if ('groupOrderId' in cart && isDone(cart) && products.length > 0) tellAdded(cart);
  },
  resumeOrder: () => async (dispatch, getState) => {
    if (!getState().orderReducer.submission) return undefined;
    // rarely needed, and too large for the first load
    const { resumeOrder } = await import('@/store/placeOrder');
    const found = await outcomeOf(dispatch(resumeOrder()));
    return found.ok ? found.value : undefined;
  },
  endSession: () => async (dispatch) => {
    const ended = dispatch(endSession('expired'));
    startOver({ route: 'QELWelcome', params: { isSessionExpired: true } });
    await ended;
    // open sheets have closed by now
    dispatch(setIsSessionExpired(false));
  },
  sendProfile: pnProfileUpdate,
};

/** Tells a member which group order has their dishes, and leads there. */
const tellAdded = ({ groupOrderId, name }: GroupCart) => {
  const update = () => {
    overAll.current?.hide();
    navigate('QELMember', { groupOrderId });
  };
  overAll.current?.toast({
    message: `${t('groupOrder.confimationText')} ${t('groupOrder.confimationDesc', { title: name })}`,
    // also long enough after a slow start
    timeout: 20_000,
    links: [{ text: t('groupOrder.updateGroupButton'), onPress: update }],
  });
};
