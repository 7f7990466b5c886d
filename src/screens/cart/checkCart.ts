import { removedItemsMessage } from '@/components/order/removedItemsMessage';
import { serviceConstants } from '@/config/serviceConstants';
import { initAvailableBillingSchemeThunk } from '@/store/cart/billingSchemes';
import { isCartGone } from '@/store/cart/cartRefusals';
import { getCartAvailabilityByCartLocationThunk, getCartData, validateCartThunk } from '@/store/cart/operations';
import { isOrderTimePast, isSameSetup, shownSetup } from '@/store/cart/selection';
import { resetTimeIfPast } from '@/store/cart/setUpOrder';
import type { CartState } from '@/store/cart/state';
import { removeRefusedUtensils } from '@/store/cart/utensils';
import { refreshSelectedStores } from '@/store/location/refreshSelectedStores';
import { removeOffer } from '@/store/loyalty/offer';
import type { AppDispatch, RootState } from '@/store/state';
import { findRemovedItemNames, hasSameDishes } from '@/utils/cartContents';
import { allLines, readableMessage } from '@/utils/cartLines';
import { isStoreClosingSoon, willStoreAvailble } from '@/utils/hours';
import { appliedOffer } from '@/utils/offers';
import { obstacleOf, takesOrderAt } from '@/utils/storeAvailability';
import { getSelectedStore, type StoreSelection } from '@/utils/storeSelection';
import { canOrderAt } from '@/utils/timeSlots';
import { appErrorCodes, type CheckResult, isAboutOffer } from './reactions';

type CheckThunk = (dispatch: AppDispatch, getState: () => RootState) => Promise<CheckResult>;

const { successCode } = serviceConstants.response;

export const isCheckPassed = ({ code }: Pick<CheckResult, 'code'>) => code === successCode;

/** Checks whether the cart can be ordered with the selected restaurant, handoff and time. */
export const checkCart = (): CheckThunk => async (dispatch, getState) => {
  const findProblem = () => findTimeProblem(getState().cartReducer.store);
  // the restaurant may be open longer than when it was loaded
  if (findProblem()) await dispatch(refreshSelectedStores());
  const timeProblem = findProblem();
  if (timeProblem) return dispatch(createResult(timeProblem));

  const checkResult = await dispatch(checkWithServices());
  const offer = appliedOffer(getState().cartReducer.Cart, []);
  if (isCheckPassed(checkResult) || !offer?.isExpired || offer.kind === 'promo') return checkResult;
  // perhaps only an invalid offer was in the way
  const removal = await dispatch(removeOffer());
  return removal.ok ? dispatch(checkWithServices()) : checkResult;
};

/** Checks only whether the offer on the cart is valid. Other problems are shown on the way to the checkout. */
export const checkOffer = (): CheckThunk => async (dispatch, getState) => {
  const uncheckedResult = dispatch(createResult(''));
  if (!uncheckedResult.offer) return uncheckedResult;
  const validation = await dispatch(validateCartThunk());
  if (!validation.ok && isCartGone(validation)) return dispatch(createResult(validation.code, validation.message));
  const isRefused = validation.ok && !isCheckPassed({ code: validation.value.code });
  const checkResult = isRefused
    ? await dispatch(explainRefusal(validation.value.code, validation.value.errors[0]?.message ?? ''))
    : uncheckedResult;
  // the guest may have changed the cart meanwhile
  if (!isCurrentResult(uncheckedResult, getState().cartReducer)) return dispatch(checkOffer());
  return isAboutOffer(checkResult) ? checkResult : uncheckedResult;
};

/** Turns a failed validation into a result about the current cart. The validation's errors are in the state. */
export const explainRefusal =
  (code: string, message: string): CheckThunk =>
  async (dispatch, getState) => {
    // only the cart itself says which choices are no longer available, and the restaurant may have closed
    await Promise.all([dispatch(getCartData()), dispatch(refreshSelectedStores())]);
    const { cartReducer } = getState();
    const { validateCartErrorResponseCode, validateQuantity } = cartReducer;
    return dispatch(
      createResult(
        code,
        readableMessage(message, allLines(cartReducer)),
        code === validateCartErrorResponseCode ? validateQuantity : [],
      ),
    );
  };

/** Checks the chosen time when the cart opens. */
export const resetOrRefusePastTime =
  () =>
  async (dispatch: AppDispatch): Promise<CheckResult | undefined> => {
    if (await dispatch(resetTimeIfPast())) return undefined;
    // the order sheet then offers the restaurant's current times
    await dispatch(refreshSelectedStores());
    return dispatch(createResult(serviceConstants.errorDetails.STORE_OUT_OF_HOURS));
  };

/**
 * A result applies until the order changes: its dishes, how, where or when it is due, or its offer. It also ends when the
 * restaurant starts or stops taking the order.
 */
export const isCurrentResult = ({ order, offer }: CheckResult, current: CartState) =>
  hasSameDishes(allLines(order), allLines(current)) &&
  isSameSetup(shownSetup(order.store), shownSetup(current.store)) &&
  isOrderTaken(order.store) === isOrderTaken(current.store) &&
  offer?.reference === appliedOffer(current.Cart, [])?.reference;

/** Whether the selected restaurant takes the order, as far as the phone knows. */
const isOrderTaken = (selection: StoreSelection) => {
  const { store, time } = shownSetup(selection);
  return store !== undefined && takesOrderAt(store, time);
};

const createResult =
  (code: string, message = '', errors: CheckResult['errors'] = []) =>
  (_: AppDispatch, getState: () => RootState): CheckResult => {
    const { cartReducer: order, loyaltyReducer } = getState();
    return { code, message, errors, order, offer: appliedOffer(order.Cart, loyaltyReducer.rewards) };
  };

const checkWithServices = (): CheckThunk => async (dispatch, getState) => {
  const previousCart = getState().cartReducer.Cart;
  const availability = await dispatch(getCartAvailabilityByCartLocationThunk());
  if (!availability.ok) return dispatch(createResult(availability.code, availability.message));
  if (availability.value.isRemoved) {
    return dispatch(
      createResult(
        appErrorCodes.linesRemoved,
        removedItemsMessage(findRemovedItemNames(previousCart, availability.value)),
      ),
    );
  }

  const uncheckedResult = dispatch(createResult(''));
  const validation = await dispatch(validateCartThunk());
  if (!validation.ok) return dispatch(createResult(validation.code, validation.message));
  const { code, errors } = validation.value;
  if (await dispatch(removeRefusedUtensils(errors))) return dispatch(checkWithServices());
  if (code !== successCode) {
    const refusedResult = await dispatch(explainRefusal(code, errors[0]?.message ?? ''));
    // if the order has changed meanwhile, check it again
    return isCurrentResult(uncheckedResult, getState().cartReducer) ? refusedResult : dispatch(checkWithServices());
  }
  // the guest has just pressed "+": at the checkout they would read that their cart has been updated
  if (getState().cartReducer.isLoading) return dispatch(checkWithServices());
  void dispatch(initAvailableBillingSchemeThunk());
  const isTemporarilyClosed = () => {
    const store = getSelectedStore(getState().cartReducer);
    return store !== null && obstacleOf(store) === 'temporarilyClosed';
  };
  // the restaurant may have opened again since it was loaded
  if (isTemporarilyClosed()) await dispatch(refreshSelectedStores());
  return dispatch(createResult(isTemporarilyClosed() ? appErrorCodes.temporarilyClosed : code));
};

/** The problem's code if the chosen time has passed, or the restaurant is closed or about to close. */
const findTimeProblem = (selection: StoreSelection) => {
  // a time that has passed must not silently become "as soon as possible"
  if (isOrderTimePast(selection)) return serviceConstants.errorDetails.STORE_OUT_OF_HOURS;
  const { store, time } = shownSetup(selection);
  // the service says whether the time is within the opening hours
  if (!store || (time && !canOrderAt(store, time))) return undefined;
  if (!time && willStoreAvailble(store).isStoreAvailableLater) return appErrorCodes.closed;
  const { status, isClose } = isStoreClosingSoon(store, undefined, time || undefined);
  return status ? isClose : undefined;
};
