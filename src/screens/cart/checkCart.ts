import { serviceConstants } from '@/config/serviceConstants';
import { initAvailableBillingSchemeThunk } from '@/store/cart/billingSchemes';
import { isCartGone } from '@/store/cart/lostCart';
import { lossOf, renewTime } from '@/store/cart/moveCart';
import {
  getCartAvailabilityByCartLocationThunk,
  getCartListWithoutCartId,
  validateCartThunk,
} from '@/store/cart/operations';
import { isLate, onlyConfirmed, setupOf } from '@/store/cart/selection';
import type { CartState } from '@/store/cart/state';
import { renewStores } from '@/store/location/renewStores';
import { removeOffer } from '@/store/loyalty/offer';
import { outcomeOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import { findItemModifierName, getUnavailableItf } from '@/utils/cartLines';
import { isStoreClosingSoon } from '@/utils/hours';
import { obstacleOf } from '@/utils/obstacle';
import { offerOn } from '@/utils/offers';
import { dateOf, storeNow } from '@/utils/storeClock';
import { getSelectedStore, type StoreSelection } from '@/utils/storeSelection';
import { removedNote } from './lineNotes';
import { type Finding, isAboutOffer, ownCodes } from './reactions';

type Check = (dispatch: AppDispatch, getState: () => RootState) => Promise<Finding>;

const { successCode } = serviceConstants.response;

export const isFit = ({ code }: Pick<Finding, 'code'>) => code === successCode;

/** Finds out whether the cart can be ordered where, how and when the guest wants it. */
export const checkCart = (): Check => async (dispatch, getState) => {
  const { store: selection } = getState().cartReducer;
  // nobody's order becomes one for now without a word
  if (isLate(selection)) return dispatch(found(serviceConstants.errorDetails.STORE_OUT_OF_HOURS));
  const closing = closingNow(selection);
  if (closing) return dispatch(found(closing));

  const finding = await dispatch(askServices());
  const offer = offerOn(getState().cartReducer.Cart, []);
  if (isFit(finding) || !offer?.isExpired || offer.kind === 'promo') return finding;
  // an offer that no longer holds may have been all that was wrong
  const removed = await outcomeOf(dispatch(removeOffer()));
  return removed.ok ? dispatch(askServices()) : finding;
};

/** Whether the offer on the cart holds for the order as it is now. What else is wrong is told at the way to the checkout. */
export const judgeOffer = (): Check => async (dispatch, getState) => {
  const asked = dispatch(found(''));
  if (!asked.offer) return asked;
  const judged = await outcomeOf(dispatch(validateCartThunk()));
  if (!judged.ok && isCartGone(judged)) return dispatch(found(judged.code, judged.message));
  const isRefused = judged.ok && !isFit({ code: judged.value.code });
  const finding = isRefused ? await dispatch(explain(judged.value.code, judged.value.errors[0]?.message ?? '')) : asked;
  // meanwhile the guest may have brought what was missing, or taken it away
  if (!holdsFor(asked, getState().cartReducer)) return dispatch(judgeOffer());
  return isAboutOffer(finding) ? finding : asked;
};

/** What a failed validation means for the cart as it is now. Its errors stand in the state. */
export const explain =
  (code: string, message: string): Check =>
  async (dispatch, getState) => {
    // the cart itself tells which choices can no longer be had
    await dispatch(getCartListWithoutCartId());
    const { products, validateCartErrorResponseCode, validateQuantity } = getState().cartReducer;
    const soldOut = getUnavailableItf(message);
    return dispatch(
      found(
        code,
        soldOut ? findItemModifierName(soldOut, products) : message,
        code === validateCartErrorResponseCode ? validateQuantity : [],
      ),
    );
  };

/** For whoever opens the cart: what stands against the time that was chosen. */
export const checkTime =
  () =>
  async (dispatch: AppDispatch): Promise<Finding | undefined> =>
    (await dispatch(renewTime())) ? undefined : dispatch(found(serviceConstants.errorDetails.STORE_OUT_OF_HOURS));

/** What was found holds until the guest changes a line, or looks at how, where and when the order is wanted. */
export const holdsFor = (
  { lines, setup, offer }: Finding,
  { products, store, Cart: cart }: Pick<CartState, 'products' | 'store' | 'Cart'>,
) => setup === store && lines === keyOf(products) && offer?.reference === offerOn(cart, [])?.reference;

const keyOf = (lines: CartState['products']) =>
  JSON.stringify(lines.map(({ id, quantity, itemModifiers }) => [id, quantity, itemModifiers]));

const found =
  (code: string, message = '', errors: Finding['errors'] = []) =>
  (_: AppDispatch, getState: () => RootState): Finding => {
    const { cartReducer, loyaltyReducer } = getState();
    const { products, store, Cart: cart } = cartReducer;
    const offer = offerOn(cart, loyaltyReducer.rewards);
    return { code, message, errors, lines: keyOf(products), setup: store, offer };
  };

const askServices = (): Check => async (dispatch, getState) => {
  const before = getState().cartReducer.Cart;
  const checked = await outcomeOf(dispatch(getCartAvailabilityByCartLocationThunk()));
  if (!checked.ok) return dispatch(found(checked.code, checked.message));
  if ('isRemoved' in checked.value) {
    return dispatch(found(ownCodes.linesRemoved, removedNote(lossOf(before, checked.value))));
  }

  const asked = dispatch(found(''));
  const judged = await outcomeOf(dispatch(validateCartThunk()));
  if (!judged.ok) return dispatch(found(judged.code, judged.message));
  const { code, errors } = judged.value;
  if (code !== successCode) {
    const refused = await dispatch(explain(code, errors[0]?.message ?? ''));
    // it may be about an order that the guest has changed meanwhile
    return holdsFor(asked, getState().cartReducer) ? refused : dispatch(askServices());
  }
  void dispatch(initAvailableBillingSchemeThunk());
  const isShut = () => {
    const store = getSelectedStore(getState().cartReducer);
    return store !== null && obstacleOf(store) === 'temporarilyClosed';
  };
  // it may have opened again since it was last looked at
  if (isShut()) await dispatch(renewStores());
  return dispatch(found(isShut() ? ownCodes.temporarilyClosed : code));
};

/** Whether an order for today comes too late. */
const closingNow = (selection: StoreSelection) => {
  const { store, time } = setupOf(onlyConfirmed(selection));
  if (!store || (time && dateOf(time) !== dateOf(storeNow(store)))) return undefined;
  const { status, isClose } = isStoreClosingSoon(store);
  return status ? isClose : undefined;
};
