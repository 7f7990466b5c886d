import { goMemberStatus, groupOrderType } from '@/config/featuresConstants';
import { groupOrderAPI } from '@/services/groupOrder';
import type { GroupCart } from '@/types/groupOrder';
import { dataOf, isAnswered, type Refusal } from '../operation';
import { ownPartOf } from './takeCart';
import type { AnyCart } from './takeOver';

/*
 * If the answer to starting or joining a group order was lost, the user may still be a member. If they then give up, the
 * group's cart must not replace their own.
 */

let lost: { isIt: (cart: GroupCart) => boolean; isGivenUp: boolean } | undefined;

/** Call this after each attempt to start or join. If the answer was lost, `isIt` recognises the group order. */
export const noteLostGroup = (isIt?: (cart: GroupCart) => boolean) => {
  lost = isIt && { isIt, isGivenUp: false };
};

/** The user has left the page on which they wanted to start or join. */
export const giveUpGroup = () => {
  if (lost) lost.isGivenUp = true;
};

/**
 * Whether the user has given up this cart's group order. It is kept if they have dishes in it, or if others have joined
 * theirs.
 */
export const isGivenUp = (cart: AnyCart) => {
  if (!lost?.isGivenUp || !('groupOrderId' in cart) || !lost.isIt(cart)) return false;
  const own = ownPartOf(cart);
  return own?.cartItems.length === 0 && (own.type !== groupOrderType.HOST || cart.participants.length === 1);
};

/** Leaves that group order, or cancels it as its host. Returns a refusal if the answer was lost again. */
export const leaveGivenUp = async (cart: AnyCart): Promise<Refusal | undefined> => {
  const own = 'groupOrderId' in cart ? ownPartOf(cart) : undefined;
  if (!('groupOrderId' in cart) || !own) return undefined;
  const { groupOrderId, locationId } = cart;
  const status = { status: goMemberStatus.CANCELLED, moveItems: false, locationId };
  const left = dataOf<AnyCart>(
    await (own.type === groupOrderType.HOST
      ? groupOrderAPI.cancelGroupOrder(groupOrderId)
      : groupOrderAPI.updateMember(groupOrderId, own.id, status)),
  );
  if (!left.ok && !isAnswered(left)) return left;
  noteLostGroup();
  return undefined;
};
