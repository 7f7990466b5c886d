import { serviceConstants } from '@/config/serviceConstants';
import { cartAPI } from '@/services/cart';
import { orderInfoAPI } from '@/services/order';
import type { Cart, TimeMode } from '@/types/cart';
import type { Outcome } from '@/types/outcome';
import { formatDeliveryAddress, formatDeliveryAddressAsAddressObj } from '@/utils/address';
import { formatandSplitDate } from '@/utils/orderTime';
import { parseTime, toServiceTime } from '@/utils/storeClock';
import { dataOf, isRefused, resolveLostAnswer, success } from '../../operation';
import type { OrderSetupValues } from '../selection';
import type { AnyCart } from '../state';
import { fetchCart } from './fetchCart';
import { matchesHandoffAndAddress } from './storeCart';

type Accept = (cart: Cart) => Promise<unknown>;

/**
 * Sends handoff, address and time to the cart service and returns the updated cart. `accept` receives the cart after
 * each accepted step, because a later step may be refused.
 */
export const sendHandoffAndTime = (cart: Cart, setup: OrderSetupValues, accept?: Accept) =>
  sendSteps([handoffStep, timeStep], cart, setup, accept);

/** Sends handoff and address. The cart keeps its time. */
export const sendHandoff = (cart: Cart, setup: OrderSetupValues) => sendSteps([handoffStep], cart, setup);

const sendSteps = async (
  steps: readonly Step[],
  cart: Cart,
  setup: OrderSetupValues,
  accept?: Accept,
): Promise<Outcome<Cart>> => {
  let updated = cart;
  for (const { send, isApplied } of steps) {
    const { cartId, locationId } = updated;
    let answer = await send(updated, setup);
    // these calls set a value, so sending one twice does no harm
    if (!answer.ok && !isRefused(answer)) answer = await send(updated, setup);
    const outcome = await resolveLostAnswer(answer, async () => {
      const latest = dataOf(await fetchCart(locationId));
      return latest.ok && latest.value.cartId === cartId && isApplied(latest.value, setup) ? latest : undefined;
    });
    if (!outcome.ok) return outcome;
    updated = outcome.value;
    await accept?.(updated);
  }
  return success(updated);
};

interface Step {
  send: (cart: Cart, setup: OrderSetupValues) => Promise<Outcome<Cart>>;
  /** Whether the cart has what was sent. */
  isApplied: (cart: AnyCart, setup: OrderSetupValues) => boolean;
}

const { asap, schedule, deliveryMode, dispatch } = serviceConstants.cart;

/** Setting an address makes the order a delivery. The pickup method was chosen at the checkout and stays. */
const putHandoff = async (cart: Cart, { handoff, address }: OrderSetupValues) => {
  const { cartId, locationId, deliverymode } = cart;
  if (handoff === deliveryMode) {
    const deliveryAddress = formatDeliveryAddressAsAddressObj(address.line, address.building);
    return dataOf(await cartAPI.updateDeliveryAddress(cartId, formatDeliveryAddress(deliveryAddress, locationId)));
  }
  if (deliverymode !== dispatch) return success(cart);
  return dataOf(await orderInfoAPI.updateHandoffMode(cartId, 'pickup', locationId));
};

const putTime = async (cart: Cart, { time }: OrderSetupValues) => {
  const { cartId, locationId, timemode } = cart;
  if (!time && timemode === asap) return success(cart);
  const mode: TimeMode = time ? schedule : asap;
  const wantedTime = time ? formatandSplitDate(time, locationId) : { locationId };
  const updated = dataOf(await orderInfoAPI.updateTimeSelected(cartId, wantedTime, mode));
  return updated.ok
    ? success({ ...cart, timemode: mode, desiredTime: time ? toServiceTime(time) : undefined })
    : updated;
};

const handoffStep: Step = { send: putHandoff, isApplied: matchesHandoffAndAddress };

const timeStep: Step = { send: putTime, isApplied: (cart, { time }) => parseTime(cart.desiredTime) === time };
