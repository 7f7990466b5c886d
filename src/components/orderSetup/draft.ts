import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { type Choice, type Setup, setupOf } from '@/store/cart/selection';
import type { CartReward } from '@/types/cart';
import type { StoreLocation } from '@/types/store';
import { checkStoreClosed, isStoreClosingSoon } from '@/utils/hours';
import { takesOrderAt, takesOrders, timeAt } from '@/utils/obstacle';
import { storeNow, type WallTime, weekdayOf } from '@/utils/storeClock';
import type { StoreSelection } from '@/utils/storeSelection';
import { canOrderAt } from '@/utils/timeSlots';

/** What a guest has changed of the order set-up and not confirmed yet. */
export interface Draft {
  handoff: Setup['handoff'];
  /** Another restaurant to fetch the order from. */
  picked?: StoreLocation;
  /** An address to bring it to, and who does; nobody, if it is out of range. */
  brought?: { store?: StoreLocation; address: Setup['address'] };
  /** Missing while the guest has not said when: the order is then wanted as soon as the restaurant takes it. */
  time?: WallTime;
  /** When this was last changed. */
  since: number;
}

const { deliveryMode } = serviceConstants.cart;

export const startDraft = (selection: StoreSelection, now = Date.now()): Draft => {
  const { handoff, time } = setupOf(selection);
  return { handoff, time: time || undefined, since: now };
};

/** What the confirmation of a draft would confirm. */
export const draftedSetup = (
  selection: StoreSelection,
  { handoff, picked, brought, time, since }: Draft,
  leadMinutes: number,
): Setup => {
  // who would have delivered is the first to fetch it from
  const known = selection.pickup?.newlySelectedStore ?? selection.delivery?.newlySelectedStore ?? undefined;
  const choice: Choice =
    handoff === deliveryMode
      ? { handoff, store: brought?.store, address: brought?.address }
      : { handoff, store: picked ?? known };
  const setup = setupOf(selection, choice);
  const store = handoff === deliveryMode && brought ? brought.store : setup.store;
  const isForNow = !time && canOrderNow(store, !!selection.schedule?.date, since);
  return { ...setup, store, time: store && !isForNow ? timeAt(store, time ?? '', leadMinutes, since) : (time ?? '') };
};

/** Why a set-up cannot be confirmed and what to do about it, in words for the guest; empty when it can. */
export const obstacleTo = ({ handoff, store, address, time }: Setup, now?: number): string => {
  const isDelivery = handoff === deliveryMode;
  if (isDelivery && !address.line) return t('orderinfooverlay.addresserror');
  if (!store) return t(isDelivery ? 'orderinfooverlay.noStoresAvailable' : 'orderinfooverlay.selectRestaurant');
  const closed = t('orderinfooverlay.locationClosedErrMessage');
  if (!takesOrders(store)) return `${closed}. ${t('modal.pleaseSelectDifferentLocation')}`;
  if (!time && checkStoreClosed(store, now)) return `${closed}. ${t('modal.selectDiffrentLocation')}`;
  // it is about to close
  if (!time && !takesOrderAt(store, time, now)) return t('modal.orderTimeUnavailableBody');
  if (!time || canOrderAt(store, time, now)) return '';
  return t(isDelivery ? 'orderinfooverlay.deliverytimeerror' : 'orderinfooverlay.pickuptimeerror');
};

/** Whether "as soon as possible" is offered. Who orders ahead cannot change to it shortly before the closing. */
export const canOrderNow = (store: StoreLocation | undefined, isOrderedAhead: boolean, now?: number) =>
  store !== undefined && !checkStoreClosed(store, now) && !(isOrderedAhead && isStoreClosingSoon(store, now).status);

/** Whether the order is wanted for another day than the Monday for which its deal holds. */
export const losesMondayDeal = (
  rewards: readonly Pick<CartReward, 'fineprint'>[],
  { store, time }: Setup,
  now?: number,
) =>
  rewards.some(({ fineprint }) => fineprint.toUpperCase().includes('DOVIK MONDAY')) &&
  weekdayOf(time || storeNow(store ?? {}, now)) !== 'monday';
