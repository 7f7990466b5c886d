import { groupOrderScheduleType } from '@/config/featuresConstants';
import { cartAPI, cartListAPI } from '@/services/cart';
import { orderInfoAPI } from '@/services/order';
import type { Cart, CheckedCart, HandoffMode, ValidationAnswer } from '@/types/cart';
import type { VehicleRequest } from '@/types/customer';
import type { GroupAvailabilityRequest, GroupCart } from '@/types/groupOrder';
import { formatDeliveryAddress, formatDeliveryAddressAsAddressObj } from '@/utils/address';
import { toCents } from '@/utils/money';
import { carOf, carText } from '@/utils/vehicle';
import { dataOf, done, refusalOf, type Thunk } from '../operation';
import { cartOperation } from './cartOperation';
import { addLine, countLine, editLine, growLine, removeLine } from './changeLines';
import { isCartGone } from './lostCart';
import { changeCart, ifAsShown, openCart, orAsRead, readCart } from './openCart';
import { onlyConfirmed, setupOf } from './selection';
import { ontipAdd, onUpdateCartTips } from './slice';
import type { AnyCart } from './takeOver';
import { choiceElsewhere } from './tip';

/** Reads the cart again; see `readCart`. A tip that was chosen on another phone stays. */
export const getCartListWithoutCartId = cartOperation(
  'getCartList',
  (locationId?: string): Thunk<AnyCart> =>
    async (dispatch, getState) => {
      const { Cart: before } = getState().cartReducer;
      const read = await dispatch(readCart(locationId));
      const { Cart: cart, tipAmountReducer } = getState().cartReducer;
      const choice = read.ok && choiceElsewhere(cart, before, tipAmountReducer);
      if (choice) dispatch(ontipAdd(choice));
      return read;
    },
);

/** The same for somebody who only looks on. */
export const followCart = cartOperation('followCart', () => readCart(), { isShown: false });

/** Always a new line. */
export const addDuplicateProductToCartThunk = cartOperation('addDuplicateProductToCartThunk', addLine);

/** One more of a product, or several: its line without choices grows; with choices, or without such a line, it gets a new one. */
export const quickAdd = cartOperation('quickAdd', growLine);

/** Other choices for a line, which keeps its quantity. */
export const editProductToCartThunk = cartOperation('editProductToCartThunk', editLine);

/** Each press counts from what the line has when its turn comes, so that none of several quick ones is lost. */
export const changeQuantity = cartOperation('changeQuantity', countLine);

export const deleteProductFromCartThunk = cartOperation('deleteProductFromCartThunk', removeLine);

/** Whether the cart can be ordered: a verdict against it is a value too. */
export const validateCartThunk = cartOperation(
  'validateCartThunk',
  (): Thunk<ValidationAnswer> => async (dispatch) => {
    const opened = await dispatch(openCart());
    if (!opened.ok) return opened;
    const { verdict, refusal } = await cartAPI.validateCart(opened.value.cartId, opened.value.locationId);
    return verdict ? done(verdict) : refusalOf(refusal);
  },
);

/** Takes out what cannot be had at the chosen time; the cart then has `isRemoved`. */
export const getCartAvailabilityByCartLocationThunk = cartOperation(
  'getCartAvailabilityByCartLocationThunk',
  (): Thunk<CheckedCart | GroupCart> => (dispatch, getState) => {
    const { store, groupOrder } = getState().cartReducer;
    const time = timeOfCheck(setupOf(onlyConfirmed(store)).time);
    return dispatch(
      changeCart<CheckedCart | GroupCart>(
        ({ cartId, locationId }) =>
          cartListAPI.checkCartAvailabilityBasedOnCartLocation(cartId, locationId, groupOrder.groupOrderId, time),
        (cart, before) => (cart.products.length < before.products.length ? { ...cart, isRemoved: true } : undefined),
      ),
    );
  },
);

/** How the order is picked up: at the counter, the curb or the window. */
export const onHandoffUpdate = cartOperation('onHandoffUpdate', (mode: HandoffMode, seen) =>
  ifAsShown(
    seen,
    ({ deliverymode, locationId }) => deliverymode + locationId,
    changeCart<AnyCart>(
      ({ cartId, locationId }) => orderInfoAPI.updateHandoffMode(cartId, mode, locationId),
      (cart) => (cart.deliverymode === mode ? cart : undefined),
    ),
  ),
);

/** The car to which the restaurant brings the order. */
export const selectVehicle = cartOperation('selectVehicle', (car: VehicleRequest) =>
  changeCart<AnyCart>(
    ({ cartId }) => orderInfoAPI.selectVehicle(cartId, car),
    (cart) => (carText(carOf(cart)) === carText(car) ? cart : undefined),
  ),
);

/** Sends the confirmed address again, now with a note for whoever delivers. */
export const onDeliveryAddressUpdate = cartOperation(
  'onDeliveryAddressUpdate',
  (note: string): Thunk<Cart> =>
    (dispatch, getState) => {
      const { address } = setupOf(onlyConfirmed(getState().cartReducer.store));
      const place = formatDeliveryAddressAsAddressObj(address.line, address.building, note);
      return dispatch(
        changeCart(
          ({ cartId, locationId }) => cartAPI.updateDeliveryAddress(cartId, formatDeliveryAddress(place, locationId)),
          // a cart does not tell its note
          () => undefined,
        ),
      );
    },
);

/** In dollars. */
export const addTip = cartOperation(
  'addTip',
  (tipsAmount: number): Thunk<AnyCart> =>
    async (dispatch, getState) => {
      const opened = await dispatch(openCart());
      if (!opened.ok) return opened;
      const { cartId, locationId } = opened.value;
      const tipped = dataOf(await orderInfoAPI.updateTipsAmount(cartId, { tipsAmount, locationId }));
      if (tipped.ok && getState().cartReducer.groupOrder.groupOrderId) {
        // the others may have changed the rest meanwhile; if only that is unknown, the tip is there all the same
        const read = await dispatch(readCart());
        if (read.ok || isCartGone(read)) return read;
      }
      if (tipped.ok) dispatch(onUpdateCartTips(tipped.value));
      return dispatch(
        orAsRead<AnyCart>(tipped, (cart) => (toCents(cart.tip) === toCents(tipsAmount) ? cart : undefined)),
      );
    },
  { isShown: false },
);

const timeOfCheck = (time: string): GroupAvailabilityRequest =>
  time
    ? { scheduleType: groupOrderScheduleType.SCHEDULE, desiredTime: time.replace('T', ' ') }
    : { scheduleType: groupOrderScheduleType.ASAP, asapTime: `${new Date().toISOString().slice(0, 19)}Z` };
