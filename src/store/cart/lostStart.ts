import { groupOrderType } from '@/config/featuresConstants';
import { ownPartOf } from './takeCart';
import type { AnyCart } from './takeOver';

/*
 * If the answer to the start of a group order was lost, the group order may exist all the same. When its host has given
 * up, it must not replace their own cart.
 */

let lost: { name: string; isGivenUp: boolean } | undefined;

/** Call this after each start, with the group's name if the answer was lost. */
export const noteStart = (lostName?: string) => {
  lost = lostName === undefined ? undefined : { name: lostName, isGivenUp: false };
};

/** The host has left the pages that set up the group order. */
export const giveUpStart = () => {
  if (lost) lost.isGivenUp = true;
};

/** The id of the group order that its host has given up, if this is its cart and nobody else has joined. */
export const findGivenUp = (cart: AnyCart) => {
  if (!lost?.isGivenUp || !('groupOrderId' in cart) || cart.name !== lost.name) return undefined;
  const isUnused = cart.participants.length === 1 && cart.products.length === 0;
  return isUnused && ownPartOf(cart)?.type === groupOrderType.HOST ? cart.groupOrderId : undefined;
};
