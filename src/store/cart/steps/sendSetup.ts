import { serviceConstants } from '@/config/serviceConstants';
import { cartAPI } from '@/services/cart';
import { orderInfoAPI } from '@/services/order';
import type { TimeMode } from '@/types/cart';
import type { Outcome } from '@/types/outcome';
import { formatDeliveryAddress, formatDeliveryAddressAsAddressObj } from '@/utils/address';
import { formatandSplitDate } from '@/utils/orderTime';
import { parseTime, toServiceTime } from '@/utils/storeClock';
import { dataOf, isRefused, refusalOf, resolveLostAnswer, success } from '../../operation';
import { isSameAddress, type OrderSetupValues } from '../selection';
import type { AnyCart } from '../state';
import { fetchCart } from './fetchCart';

/**
 * Sends restaurant, handoff with address, and time, and returns the changed cart. Sends only what the cart lacks: the
 * same address again would remove the note for the driver. If a step is refused, the cart keeps the steps before it.
 */
export const sendSetup = async (cart: AnyCart, setup: OrderSetupValues): Promise<Outcome<AnyCart>> => {
  let updated = cart;
  for (const { isApplied, send } of steps) {
    if (isApplied(updated, setup)) continue;
    let answer = await send(updated, setup);
    // these calls set a value, so sending one twice does no harm
    if (!answer.ok && !isRefused(answer)) answer = await send(updated, setup);
    const outcome = await resolveLostAnswer(answer, async () => {
      const latest = dataOf(await fetchCart(''));
      return latest.ok && latest.value.cartId === cart.cartId && isApplied(latest.value, setup) ? latest : undefined;
    });
    if (!outcome.ok) return outcome;
    updated = outcome.value;
    // started on another phone: it keeps its own setup
    if ('groupOrderId' in updated && updated.cartId !== cart.cartId) break;
  }
  return success(updated);
};

/** Whether the cart has the handoff and address of `setup`. */
const matchesHandoffAndAddress = (cart: AnyCart, { handoff, address }: OrderSetupValues) =>
  (handoff === deliveryMode) === (cart.deliverymode === deliveredMode) &&
  (!cart.deliveryAddress || isSameAddress(cart.deliveryAddress, address));

interface Step {
  /** Whether the cart has what this step sends. */
  isApplied: (cart: AnyCart, setup: OrderSetupValues) => boolean;
  send: (cart: AnyCart, setup: OrderSetupValues) => Promise<Outcome<AnyCart>>;
}

const { asap, schedule, deliveryMode, dispatch: deliveredMode } = serviceConstants.cart;

/**
 * Moves the cart to another restaurant. If that refuses the delivery address, the order must stay where it is. So the address
 * is first tried with the guest's other cart, the one at the new restaurant. A group order has no other cart: it moves first.
 */
const sendStore = async (cart: AnyCart, setup: OrderSetupValues) => {
  if (!setup.store) return refusalOf();
  const { vxltId: locationId } = setup.store;
  // an empty cart would replace dishes that the member has there
  if (cart.products.length === 0 && !('groupOrderId' in cart)) return dataOf<AnyCart>(await fetchCart(locationId));
  if (setup.handoff === deliveryMode && !('groupOrderId' in cart)) {
    const cartThere = dataOf(await fetchCart(locationId));
    if (cartThere.ok && 'groupOrderId' in cartThere.value) return cartThere;
    const tried = cartThere.ok ? await sendHandoff(cartThere.value, setup) : cartThere;
    if (!tried.ok) return tried;
  }
  return dataOf<AnyCart>(await cartAPI.transferCart(cart.cartId, { locationId }));
};

/** Setting an address makes the order a delivery. The pickup method was chosen at the checkout and stays. */
const sendHandoff = async ({ cartId, locationId }: AnyCart, { handoff, address }: OrderSetupValues) => {
  if (handoff !== deliveryMode)
    return dataOf<AnyCart>(await orderInfoAPI.updateHandoffMode(cartId, 'pickup', locationId));
  const deliveryAddress = formatDeliveryAddressAsAddressObj(address.line, address.building);
  return dataOf<AnyCart>(
    await cartAPI.updateDeliveryAddress(cartId, formatDeliveryAddress(deliveryAddress, locationId)),
  );
};

const sendTime = async (cart: AnyCart, { time }: OrderSetupValues): Promise<Outcome<AnyCart>> => {
  const { cartId, locationId } = cart;
  const mode: TimeMode = time ? schedule : asap;
  const wantedTime = time ? formatandSplitDate(time, locationId) : { locationId };
  const updated = dataOf(await orderInfoAPI.updateTimeSelected(cartId, wantedTime, mode));
  return updated.ok
    ? success({ ...cart, timemode: mode, desiredTime: time ? toServiceTime(time) : undefined })
    : updated;
};

const steps: Step[] = [
  { isApplied: ({ locationId }, { store }) => locationId === store?.vxltId, send: sendStore },
  { isApplied: matchesHandoffAndAddress, send: sendHandoff },
  {
    isApplied: ({ timemode, desiredTime }, { time }) => (time ? parseTime(desiredTime) === time : timemode === asap),
    send: sendTime,
  },
];
