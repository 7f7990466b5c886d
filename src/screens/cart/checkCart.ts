import { removedNote } from '@/components/order/removedNote';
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
import { type Finding, isAboutOffer, ownCodes } from './reactions';

type Check = (dispatch: AppDispatch, getState: () => RootState) => Promise<Finding>;

const { successCode } = serviceConstants.response;

export const isFit = ({ code }: Pick<Finding, 'code'>) => code === successCode;

/** Checks whether the cart can be ordered with the selected restaurant, handoff and time. */
export const checkCart = (): Check => async (dispatch, getState) => {
  const { store: selection } = getState().cartReducer;
  // a time that has passed must not silently become "as soon as possible"
  if (isLate(selection)) return dispatch(found(serviceConstants.errorDetails.STORE_OUT_OF_HOURS));
  const closing = closingNow(selection);
  if (closing) return dispatch(found(closing));

  const finding = await dispatch(askServices());
  const offer = offerOn(getState().cartReducer.Cart, []);
  if (isFit(finding) || !offer?.isExpired || offer.kind === 'promo') return finding;
  // perhaps only an invalid offer was in the way
  const removed = await outcomeOf(dispatch(removeOffer()));
  return removed.ok ? dispatch(askServices()) : finding;
};

/** Checks only whether the offer on the cart is valid. Other problems are shown on the way to the checkout. */
export const judgeOffer = (): Check => async (dispatch, getState) => {
  const asked = dispatch(found(''));
  if (!asked.offer) return asked;
  const judged = await outcomeOf(dispatch(validateCartThunk()));
  if (!judged.ok && isCartGone(judged)) return dispatch(found(judged.code, judged.message));
  const isRefused = judged.ok && !isFit({ code: judged.value.code });
  const finding = isRefused ? await dispatch(explain(judged.value.code, judged.value.errors[0]?.message ?? '')) : asked;
  // the guest may have changed the cart meanwhile
  if (!holdsFor(asked, getState().cartReducer)) return dispatch(judgeOffer());
  return isAboutOffer(finding) ? finding : asked;
};

/** Turns a failed validation into a finding about the current cart. The validation's errors are in the state. */
export const explain =
  (code: string, message: string): Check =>
  async (dispatch, getState) => {
    // only the cart itself says which choices are no longer available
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

/** Checks the chosen time when the cart opens. */
export const checkTime =
  () =>
  async (dispatch: AppDispatch): Promise<Finding | undefined> =>
    (await dispatch(renewTime())) ? undefined : dispatch(found(serviceConstants.errorDetails.STORE_OUT_OF_HOURS));

/** Whether a finding still applies: it does until the guest changes a line or the selection. */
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
    // if the order has changed meanwhile, check it again
    return holdsFor(asked, getState().cartReducer) ? refused : dispatch(askServices());
  }
  void dispatch(initAvailableBillingSchemeThunk());
  const isShut = () => {
    const store = getSelectedStore(getState().cartReducer);
    return store !== null && obstacleOf(store) === 'temporarilyClosed';
  };
  // the restaurant may have opened again since it was loaded
  if (isShut()) await dispatch(renewStores());
  return dispatch(found(isShut() ? ownCodes.temporarilyClosed : code));
};

/** Whether it is too late for an order today. */
const closingNow = (selection: StoreSelection) => {
  const { store, time } = setupOf(onlyConfirmed(selection));
  if (!store || (time && dateOf(time) !== dateOf(storeNow(store)))) return undefined;
  const { status, isClose } = isStoreClosingSoon(store);
  return status ? isClose : undefined;
};
