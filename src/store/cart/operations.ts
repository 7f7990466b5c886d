import { groupOrderScheduleType } from '@/config/featuresConstants';
import { cartAPI, cartListAPI } from '@/services/cart';
import { orderInfoAPI } from '@/services/order';
import type { Cart, HandoffMode, ValidationAnswer } from '@/types/cart';
import type { VehicleRequest } from '@/types/customer';
import type { GroupAvailabilityRequest } from '@/types/groupOrder';
import { formatDeliveryAddress, formatDeliveryAddressAsAddressObj } from '@/utils/address';
import { extraDishes } from '@/utils/cartContents';
import { toCents } from '@/utils/money';
import { carText, curbsideCar } from '@/utils/vehicle';
import { dataOf, isRefused, refusalOf, resolveLostAnswer, success, type Thunk } from '../operation';
import { isCartGone } from './cartRefusals';
import { type OrderSetupValues, shownSetup } from './selection';
import { onUpdateCartTips, setLostTip } from './slice';
import type { AnyCart } from './state';
import { cartOperation } from './steps/cartOperation';
import { changeCart, resolveLostCartChange } from './steps/changeCart';
import {
  addCartLine,
  addOrIncreaseLine,
  changeCartLineQuantityBy,
  removeCartLine,
  replaceCartLineChoices,
} from './steps/changeLines';
import { ensureCart, refreshCart } from './steps/getCart';

/** Loads the cart again (see `refreshCart`). With `setup`, it gets this. */
export const getCartData = cartOperation('getCartList', (setup: OrderSetupValues | undefined) =>
  refreshCart({ setup }),
);

/** Loads the cart again in the background, without the loading state. */
export const refreshCartQuietly = cartOperation('refreshCartQuietly', () => refreshCart(), { isGuestWaiting: false });

/** Adds any dish, always as a new line. */
export const addDuplicateProductToCartThunk = cartOperation('addDuplicateProductToCartThunk', addCartLine);

/**
 * Adds one or more of a product: to its line without choices, or as a new line if it has choices or there is no such
 * line.
 */
export const addDishToCart = cartOperation('addDishToCart', addOrIncreaseLine);

/** Replaces the choices of a line and keeps its quantity. */
export const editProductToCartThunk = cartOperation('editProductToCartThunk', replaceCartLineChoices);

/** Changes the quantity by a difference, worked out when its turn comes, so quick presses add up. */
export const changeQuantityBy = cartOperation('changeQuantityBy', changeCartLineQuantityBy);

export const deleteProductFromCartThunk = cartOperation('deleteProductFromCartThunk', removeCartLine);

/** Checks whether the cart can be ordered. A negative result is a value too, not a failure. */
export const validateCartThunk = cartOperation(
  'validateCartThunk',
  (): Thunk<ValidationAnswer> => async (dispatch) => {
    const current = await dispatch(ensureCart());
    if (!current.ok) return current;
    const { verdict, refusal } = await cartAPI.validateCart(current.value.cartId, current.value.locationId);
    return verdict ? success(verdict) : refusalOf(refusal);
  },
);

/**
 * Before the checkout, removes what is not available at the chosen time. `isRemoved` says that something was. Refused if
 * the order is no longer what the guest saw.
 */
export const getCartAvailabilityByCartLocationThunk = cartOperation(
  'getCartAvailabilityByCartLocationThunk',
  (_, shown) => async (dispatch, getState) => {
    const current = await dispatch(ensureCart(shown, true));
    if (!current.ok) return current;
    const { store, groupOrder } = getState().cartReducer;
    const time = timeOfCheck(shownSetup(store).time);
    return dispatch(
      changeCart(
        ({ cartId, locationId }) =>
          cartListAPI.checkCartAvailabilityBasedOnCartLocation(cartId, locationId, groupOrder.groupOrderId, time),
        (cart, before) =>
          extraDishes(before.products, cart.products).length ? { ...cart, isRemoved: true } : undefined,
        { asked: { canLoseDishes: true } },
      ),
    );
  },
);

/** Sets the pickup method: counter, curb or drive-thru window. */
export const onHandoffUpdate = cartOperation('onHandoffUpdate', (mode: HandoffMode, shown) =>
  changeCart<AnyCart>(
    ({ cartId, locationId }) => orderInfoAPI.updateHandoffMode(cartId, mode, locationId),
    (cart) => (cart.deliverymode === mode ? cart : undefined),
    { shown },
  ),
);

/** Sets the car to which the restaurant brings the order. */
export const selectVehicle = cartOperation('selectVehicle', (car: VehicleRequest, shown) =>
  changeCart<AnyCart>(
    ({ cartId }) => orderInfoAPI.selectVehicle(cartId, car),
    (cart) => (carText(curbsideCar(cart)) === carText(car) ? cart : undefined),
    { shown },
  ),
);

/** Sends the confirmed address again with a note for the driver. */
export const onDeliveryAddressUpdate = cartOperation(
  'onDeliveryAddressUpdate',
  (note: string, shown): Thunk<Cart> =>
    (dispatch, getState) => {
      const send = ({ cartId, locationId }: AnyCart) => {
        const { address } = shownSetup(getState().cartReducer.store);
        const deliveryAddress = formatDeliveryAddressAsAddressObj(address.line, address.building, note);
        return cartAPI.updateDeliveryAddress(cartId, formatDeliveryAddress(deliveryAddress, locationId));
      };
      // the cart does not return the note, so it cannot be checked
      return dispatch(changeCart(send, () => undefined, { shown }));
    },
);

/** `tipsAmount` is in dollars. */
export const addTip = cartOperation(
  'addTip',
  (tipsAmount: number): Thunk<AnyCart> =>
    async (dispatch) => {
      const current = await dispatch(ensureCart());
      if (!current.ok) return current;
      const { cartId, locationId } = current.value;
      const send = async () => dataOf(await orderInfoAPI.updateTipsAmount(cartId, { tipsAmount, locationId }));
      // setting a tip twice does no harm
      const answer = await resolveLostAnswer(await send(), send);
      // more than the tip has changed, or the tip was refused
      const isOutdated = answer.ok
        ? withoutTip(answer.value) !== withoutTip(current.value)
        : isRefused(answer) && !isCartGone(answer);
      // so that the next read does not take this tip for one that was set on another phone
      if (isOutdated || !answer.ok) dispatch(setLostTip(tipsAmount));
      if (isOutdated) {
        const refreshed = await dispatch(refreshCart());
        if (refreshed.ok && answer.ok) return refreshed;
        // if only this reading fails, the tip is still set
        if (!refreshed.ok && isCartGone(refreshed)) return refreshed;
      }
      if (answer.ok) dispatch(onUpdateCartTips(answer.value));
      return dispatch(
        resolveLostCartChange<AnyCart>(answer, (cart) =>
          toCents(cart.tip) === toCents(tipsAmount) ? cart : undefined,
        ),
      );
    },
  { isGuestWaiting: false },
);

/** In cents. */
const withoutTip = ({ total, tip }: Cart) => toCents(total) - toCents(tip);

const timeOfCheck = (time: string): GroupAvailabilityRequest =>
  time
    ? { scheduleType: groupOrderScheduleType.SCHEDULE, desiredTime: time.replace('T', ' ') }
    : { scheduleType: groupOrderScheduleType.ASAP, asapTime: `${new Date().toISOString().slice(0, 19)}Z` };
