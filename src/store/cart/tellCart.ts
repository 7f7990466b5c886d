import { serviceConstants } from '@/config/serviceConstants';
import { cartAPI } from '@/services/cart';
import { orderInfoAPI } from '@/services/order';
import type { Cart, TimeMode } from '@/types/cart';
import type { Outcome } from '@/types/outcome';
import { formatDeliveryAddress, formatDeliveryAddressAsAddressObj } from '@/utils/address';
import { formatandSplitDate } from '@/utils/orderTime';
import { readTime, writeTime } from '@/utils/storeClock';
import { afterSilence, dataOf, done, isAnswered } from '../operation';
import { fetchCart } from './fetchCart';
import type { Setup } from './selection';
import { type AnyCart, isHandedOver } from './takeOver';

/**
 * Sends handoff, address and time to the cart service and returns the updated cart. `accept` receives the cart after
 * each accepted step, because a later step may be refused.
 */
export const tellCart = async (
  cart: Cart,
  setup: Setup,
  accept?: (cart: Cart) => Promise<unknown>,
): Promise<Outcome<Cart>> => {
  let told = cart;
  for (const { tell, hasHeard } of steps) {
    const { cartId, locationId } = told;
    let heard = await tell(told, setup);
    // these calls set a value, so sending one twice does no harm
    if (!heard.ok && !isAnswered(heard)) heard = await tell(told, setup);
    const outcome = await afterSilence(heard, async () => {
      const read = dataOf(await fetchCart(locationId));
      return read.ok && read.value.cartId === cartId && hasHeard(read.value, setup) ? read : undefined;
    });
    if (!outcome.ok) return outcome;
    told = outcome.value;
    await accept?.(told);
  }
  return done(told);
};

const { asap, schedule, deliveryMode, dispatch } = serviceConstants.cart;

/** Setting an address makes the order a delivery. The pickup method was chosen at the checkout and stays. */
const tellHandoff = async (cart: Cart, { handoff, address }: Setup) => {
  const { cartId, locationId, deliverymode } = cart;
  if (handoff === deliveryMode) {
    const place = formatDeliveryAddressAsAddressObj(address.line, address.building);
    return dataOf(await cartAPI.updateDeliveryAddress(cartId, formatDeliveryAddress(place, locationId)));
  }
  if (deliverymode !== dispatch) return done(cart);
  return dataOf(await orderInfoAPI.updateHandoffMode(cartId, 'pickup', locationId));
};

const tellTime = async (cart: Cart, { time }: Setup) => {
  const { cartId, locationId, timemode } = cart;
  if (!time && timemode === asap) return done(cart);
  const mode: TimeMode = time ? schedule : asap;
  const wanted = time ? formatandSplitDate(time, locationId) : { locationId };
  const told = dataOf(await orderInfoAPI.updateTimeSelected(cartId, wanted, mode));
  return told.ok ? done({ ...cart, timemode: mode, desiredTime: time ? writeTime(time) : undefined }) : told;
};

const steps = [
  { tell: tellHandoff, hasHeard: isHandedOver },
  { tell: tellTime, hasHeard: (cart: AnyCart, { time }: Setup) => readTime(cart.desiredTime) === time },
] as const;
