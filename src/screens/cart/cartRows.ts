import type { CartProduct } from '@/types/cart';
import type { GroupOrderParticipant } from '@/types/groupOrder';
import { dishKey, isSameDish } from '@/utils/favourites';
import type { GroupView } from './group/groupView';

/** What stands in the cart's list, from top to bottom. */
export type CartRow =
  | { kind: 'dish'; key: string; line: CartProduct; isFromOtherMember: boolean }
  /** A link to the menu. */
  | { kind: 'menuLink'; key: string }
  /** The heading above the other members. */
  | { kind: 'members'; key: string }
  | { kind: 'member'; key: string; member: GroupOrderParticipant; isOpen: boolean }
  /** Says that a member is above the host's limit. */
  | { kind: 'aboveLimit'; key: string };

/** With more dishes than this, the members' parts start closed. */
const MAX_OPEN_DISHES = 8;

/** `openMembers` says for each member whether their dishes are shown, if the user has decided. */
export const cartRows = (
  dishes: readonly CartProduct[],
  { isActive, isHost, members, spendingLimit }: GroupView,
  openMembers: Readonly<Record<string, boolean>>,
): CartRow[] => {
  const dishRows = (lines: readonly CartProduct[], memberId = '') =>
    lines.map((line, index): CartRow => {
      const sameBefore = lines.slice(0, index).filter((other) => isSameDish(other, line));
      // if the cart moves, its lines get new ids, but an open sheet of the row must stay
      const key = [memberId, dishKey(line), sameBefore.length].join();
      return { kind: 'dish', key, line, isFromOtherMember: memberId !== '' };
    });
  const isShort = members.reduce((sum, { cartItems }) => sum + cartItems.length, 0) <= MAX_OPEN_DISHES;
  const memberRows = members.flatMap((member): CartRow[] => {
    const { id, cartItems, subTotal } = member;
    const isOpen = openMembers[id] ?? isShort;
    return [
      { kind: 'member', key: id, member, isOpen },
      // only the host can change them
      ...(isHost && isOpen ? dishRows(cartItems, id) : []),
      ...(isHost && spendingLimit > 0 && subTotal > spendingLimit
        ? [{ kind: 'aboveLimit', key: `aboveLimit-${id}` } as const]
        : []),
    ];
  });
  return [
    ...dishRows(dishes),
    { kind: 'menuLink', key: 'menuLink' },
    ...(isActive && isHost ? [{ kind: 'members', key: 'members' } as const] : []),
    ...memberRows,
  ];
};
