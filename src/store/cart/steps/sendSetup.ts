import { serviceConstants } from '@/config/serviceConstants';
import { cartAPI } from '@/services/cart';
import { orderInfoAPI } from '@/services/order';
import type { Cart, TimeMode } from '@/types/cart';
import type { Outcome } from '@/types/outcome';
import { formatDeliveryAddress, formatDeliveryAddressAsAddressObj } from '@/utils/address';
import { formatandSplitDate } from '@/utils/orderTime';
import { parseTime, toServiceTime } from '@/utils/storeClock';
import { dataOf, isRefused, resolveLostAnswer, success } from '../../operation';
import type { Setup } from '../selection';
import { fetchCart } from './fetchCart';
import { type AnyCart, hasHandoff } from './storeCart';

/**
 * Sends handoff, address and time to the cart service and returns the updated cart. `accept` receives the cart after
 * each accepted step, because a later step may be refused.
 */
export const sendSetup = async (
  cart: Cart,
  setup: Setup,
  accept?: (cart: Cart) => Promise<unknown>,
): Promise<Outcome<Cart>> => {
  let told = cart;
  for (const { tell, hasHeard } of steps) {
    const { cartId, locationId } = told;
    let heard = await tell(told, setup);
    // these calls set a value, so sending one twice does no harm
    if (!heard.ok && !isRefused(heard)) heard = await tell(told, setup);
    const outcome = await resolveLostAnswer(heard, async () => {
      const read = dataOf(await fetchCart(locationId));
      return read.ok && read.value.cartId === cartId && hasHeard(read.value, setup) ? read : undefined;
    });
    if (!outcome.ok) return outcome;
    told = outcome.value;
    await accept?.(told);
  }
  return success(told);
};

const { asap, schedule, deliveryMode, dispatch } = serviceConstants.cart;

/** Setting an address makes the order a delivery. The pickup method was chosen at the checkout and stays. */
const sendHandoff = async (cart: Cart, { handoff, address }: Setup) => {
  const { cartId, locationId, deliverymode } = cart;
  if (handoff === deliveryMode) {
    const place = formatDeliveryAddressAsAddressObj(address.line, address.building);
    return dataOf(await cartAPI.updateDeliveryAddress(cartId, formatDeliveryAddress(place, locationId)));
  }
  if (deliverymode !== dispatch) return success(cart);
  return dataOf(await orderInfoAPI.updateHandoffMode(cartId, 'pickup', locationId));
};

const sendTime = async (cart: Cart, { time }: Setup) => {
  const { cartId, locationId, timemode } = cart;
  if (!time && timemode === asap) return success(cart);
  const mode: TimeMode = time ? schedule : asap;
  const wanted = time ? formatandSplitDate(time, locationId) : { locationId };
  const told = dataOf(await orderInfoAPI.updateTimeSelected(cartId, wanted, mode));
  return told.ok ? success({ ...cart, timemode: mode, desiredTime: time ? toServiceTime(time) : undefined }) : told;
};

const steps = [
  { tell: sendHandoff, hasHeard: hasHandoff },
  { tell: sendTime, hasHeard: (cart: AnyCart, { time }: Setup) => parseTime(cart.desiredTime) === time },
] as const;
