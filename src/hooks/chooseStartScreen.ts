/*
 * Picks the first screen through a chain of early returns, so the order of the checks is the
 * priority: update, maintenance, unfinished details, then group and store. It only reads its input
 * and returns a destination; opening it is up to the caller.
 */
import type { GroupOrder } from '@/types/groupOrder';
import type { Destination } from '@/types/routes';
import type { CurrentUser } from '@/types/session';

/** What decides about the first screen. */
export interface StartScreenInput {
  cart: {
    user: CurrentUser;
    groupOrder: Partial<GroupOrder>;
    store: { pickup?: SelectedStore; delivery?: SelectedStore };
  };
  mustUpdate?: boolean;
  inMaintenance?: boolean;
}

type SelectedStore = { store: object | null } | null;

/** The first screen for this user, by the stored state and the flags. */
export const chooseStartScreen = ({ cart, mustUpdate, inMaintenance }: StartScreenInput): Destination => {
  const { user, store, groupOrder } = cart;
  if (mustUpdate) return { route: 'QELUpdateApp' };
  if (inMaintenance) return { route: 'QELMaintenance' };
  if (user.userDetails?.audience_token) return { route: 'QELConfirmPersonal' };

  // A missing or null `pickup`, or one whose `store` is null, falls through to `delivery`, so
  // either handoff is enough.
  const hasStore = Boolean(store.pickup?.store ?? store.delivery?.store);
  const inGroup = Boolean(groupOrder.groupOrderId);
  if (!user.userDetails && !hasStore && !inGroup) return { route: 'QELWelcome' };
  if (inGroup && groupOrder.isHost) return { route: 'QELCart' };
  if (inGroup) return { route: 'QELMenu', params: { screen: 'menu' } };
  return { route: hasStore ? 'QELMenu' : 'QELStoreSearch' };
};
