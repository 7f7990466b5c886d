import { serviceConstants } from '@/config/serviceConstants';
import { chooseStartScreen } from '@/hooks/chooseStartScreen';
import {
  closeSignInPages,
  currentReturnTarget,
  goToSignInStep,
  isScreenOpen,
  isSignInPageInFront,
  replaceOpenScreens,
} from '@/hooks/rootNavigation';
import { setupWithoutPastTime } from '@/store/cart/selection';
import { noteFoundChange } from '@/store/cart/slice';
import { endSession } from '@/store/endSession';
import { chooseStoreAfterSignIn, fetchLastUsedCart } from '@/store/location/memberStart';
import type { AppDispatch, RootState } from '@/store/state';
import { removeEnteredPaymentAndContact } from '@/store/user/startSession';
import type { Destination, ReturnTarget } from '@/types/routes';
import type { UserDetails } from '@/types/session';
import { findRemovedItemNames } from '@/utils/cartContents';
import { vxltId } from '@/utils/storeSelection';
import { loadCartAndExplain } from '../order/loadCartAndExplain';
import { showGroupOrderToast } from '../order/showGroupOrderToast';
import { showWelcomeToast } from './QELSignedInToast';

/** How the user signed in. */
export interface AfterSignInOptions {
  /** Where the user was when they were asked to sign in. */
  returnTo?: ReturnTarget;
  /** The account was just created. */
  isNew?: boolean;
  /** The user has read about the programme and needs no tour. */
  isInformed?: boolean;
  /** The service that identified them. */
  loginType?: 'facebook' | 'apple';
}

/**
 * Where to go after any kind of sign-in: to the details that the account lacks, back to `returnTo`, or to the member's
 * start.
 */
export const findNextSignInStep = (
  { audience_token, phone }: UserDetails,
  { returnTo, isNew, isInformed, loginType }: AfterSignInOptions,
): Destination | undefined => {
  if (audience_token) return { route: 'QELConfirmPersonal', params: { returnTo } };
  if (loginType && !phone) return { route: 'QELOneLastThing', params: { returnTo, loginType } };
  if (isNew && !isInformed) return { route: 'QELOnboarding', params: { returnTo } };
  return undefined;
};

/**
 * Continues after a sign-in. A user who has left the sign-in stays where they are. `isSheetOpen`: they signed in
 * through a sheet that was still open.
 */
export const continueAfterSignIn =
  (member: UserDetails, options: AfterSignInOptions = {}, isSheetOpen = false) =>
  async (dispatch: AppDispatch) => {
    const next = findNextSignInStep(member, options);
    if (next && ((await isSignInPageInFront()) || isSheetOpen)) goToSignInStep(next);
    // do not interrupt something else with questions: they continue as a guest
    else if (member.audience_token) await dispatch(endSession('signOut'));
    else await dispatch(returnAfterSignIn(options, isSheetOpen));
  };

/** Returns to where the sign-in began, or to the member's start. Selects the member's restaurant if there is none. */
export const returnAfterSignIn =
  ({ returnTo, isNew = false }: AfterSignInOptions, isSheetOpen = false) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const isOnSignInPage = await isSignInPageInFront();
    // a guest who went on ordering keeps their input, and so does an open checkout
    if ((isOnSignInPage || isSheetOpen) && !isScreenOpen('QELCheckout')) dispatch(removeEnteredPaymentAndContact());
    const keepsOrdering = returnTo !== undefined || !isOnSignInPage;
    const keepsStore = keepsOrdering && vxltId(getState().cartReducer) !== '';
    if (keepsStore) void dispatch(keepGuestStore());
    const groupOrderId = keepsStore ? undefined : await dispatch(chooseStoreAfterSignIn());
    if (!getState().cartReducer.user.token) return;

    const isSignInOpen = await isSignInPageInFront();
    const opensStart = isSignInOpen && !returnTo;
    // a user who has followed a link stays on its page, and does not go back to the sign-in
    const page = isSignInOpen ? returnTo : currentReturnTarget();
    if (opensStart) dispatch(openMemberStart(groupOrderId));
    else if (page) closeSignInPages(page);
    showWelcomeToast(isNew);
    if (!opensStart) void showFinishedGroupOrder();
  };

/**
 * Keeps the restaurant that the guest chose, and loads the cart: the member may have had more dishes in it. Says so if
 * the guest's own dishes have expired.
 */
const keepGuestStore = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  // the app itself selects pickup as soon as possible: that does not change what the member's dishes are for
  const { store, unsettled, Cart: guestCart } = getState().cartReducer;
  const setup = setupWithoutPastTime(store);
  const isChosen = setup.handoff === serviceConstants.cart.deliveryMode || setup.time !== '';
  // a cart that may differ from it is shown as it is
  const loaded = await dispatch(loadCartAndExplain(isChosen && !unsettled ? setup : undefined));
  // while the member has a group order, the guest's dishes wait
  if (!loaded.ok || loaded.value.cartId === guestCart.cartId || 'groupOrderId' in loaded.value) return;
  const lost = findRemovedItemNames(guestCart, loaded.value);
  if (lost.length) dispatch(noteFoundChange(lost));
};

/** A member who is done with a group order starts with their dishes in it, which they can still change. */
const openMemberStart = (groupOrderId?: string) => (_: AppDispatch, getState: () => RootState) => {
  const start = chooseStartScreen({ cart: getState().cartReducer });
  const menu = { route: 'QELMenu', params: { screen: 'menu' } } as const;
  const group = groupOrderId ? [{ route: 'QELMember', params: { groupOrderId } } as const] : [];
  replaceOpenScreens(start.route === 'QELMenu' ? menu : start, ...group);
};

/** If the member is done with a group order, a toast leads to their dishes in it. The current page stays open. */
const showFinishedGroupOrder = async () => {
  const lastUsed = await fetchLastUsedCart();
  const isOpen = isScreenOpen('QELMember') || isScreenOpen('QELGroupOrderConfirmation');
  if (lastUsed?.ok && !isOpen) showGroupOrderToast(lastUsed.value);
};
