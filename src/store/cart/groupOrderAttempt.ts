import { goMemberStatus, groupOrderType } from '@/config/featuresConstants';
import { deviceInfo } from '@/platform/device';
import { groupOrderAPI } from '@/services/groupOrder';
import type { GroupCart } from '@/types/groupOrder';
import { dataOf, isRefused, type Refusal } from '../operation';
import type { AppDispatch } from '../state';
import { ownParticipant } from './groupCart';
import { storeGroupOrderAttempt } from './slice';
import type { AnyCart } from './state';

/*
 * If the answer to starting or joining a group order was lost, the user may still be a member. If they then give up,
 * the group's cart must not replace their own.
 */

/** Whether the user can still try again on the same page. After a restart that page is closed. */
let isTrying = false;

/** Notes the name or id of the group order that the user tries to start or join. */
export const beginGroupOrderAttempt = (nameOrId: string) => (dispatch: AppDispatch) => {
  isTrying = true;
  dispatch(storeGroupOrderAttempt(nameOrId));
};

/** It is certain now whether they take part. */
export const endGroupOrderAttempt = () => storeGroupOrderAttempt('');

/** The user has left the page on which they wanted to start or join. */
export const giveUpGroupOrderAttempt = () => {
  isTrying = false;
};

/** Whether the user has given up this cart's group order. It is kept if it is in use (`isUnusedHere`). */
export const isGroupOrderAttemptGivenUp = async (cart: AnyCart, attempt: string) => {
  if (isTrying || !attempt || !('groupOrderId' in cart) || ![cart.name, cart.groupOrderId].includes(attempt))
    return false;
  return isUnusedHere(cart);
};

/** Whether the user started or joined the group order on this phone, has no dishes in it and, as its host, is alone in it. */
export const isUnusedHere = async (cart: GroupCart) => {
  const own = ownParticipant(cart);
  const isUnused = own?.cartItems.length === 0 && (own.type !== groupOrderType.HOST || cart.participants.length === 1);
  return isUnused && own.deviceId === (await deviceInfo()).uniqueId;
};

/** Leaves that group order, or cancels it as its host. Returns a refusal if the answer was lost again. */
export const leaveUnwantedGroupOrder = async (cart: AnyCart): Promise<Refusal | undefined> => {
  const own = ownParticipant(cart);
  if (!('groupOrderId' in cart) || !own) return undefined;
  const { groupOrderId, locationId } = cart;
  const status = { status: goMemberStatus.CANCELLED, moveItems: false, locationId };
  const answer = dataOf<AnyCart>(
    await (own.type === groupOrderType.HOST
      ? groupOrderAPI.cancelGroupOrder(groupOrderId)
      : groupOrderAPI.updateMember(groupOrderId, own.id, status)),
  );
  return !answer.ok && !isRefused(answer) ? answer : undefined;
};
