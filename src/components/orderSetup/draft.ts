import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { type OrderSetupValues, shownSetup } from '@/store/cart/selection';
import type { CartState } from '@/store/cart/state';
import type { CartReward } from '@/types/cart';
import type { StoreLocation } from '@/types/store';
import { checkStoreClosed, isStoreClosingSoon } from '@/utils/hours';
import { takesOrderAt, takesOrders, timeAt } from '@/utils/storeAvailability';
import { type LocalTime, timeAtStore, weekdayOf } from '@/utils/storeClock';
import type { StoreSelection } from '@/utils/storeSelection';
import { canOrderAt } from '@/utils/timeSlots';

/** What the guest has chosen in the order sheet and not confirmed yet. What they have not chosen follows the order. */
export interface SetupDraft {
  handoff?: OrderSetupValues['handoff'];
  /** Another restaurant for pickup. */
  pickupStore?: StoreLocation;
  /** A delivery address and the restaurant that delivers there; none if it is out of range. */
  delivery?: { store?: StoreLocation; address: OrderSetupValues['address'] };
  /** Empty: the earliest possible time. */
  time?: LocalTime;
  /** The order when the sheet opened. */
  initial: OrderSetupValues;
  /** When the draft was last changed. */
  changedAt: number;
  /** The group order that it is for. */
  groupOrderId?: string;
}

/** What a message offers. The order sheet opens with it. */
export type SetupChoice = Pick<SetupDraft, 'handoff' | 'time'>;

const { deliveryMode } = serviceConstants.cart;

export const startSetupDraft = (
  { store, groupOrder: { groupOrderId } }: Pick<CartState, 'store' | 'groupOrder'>,
  choice?: SetupChoice,
): SetupDraft => ({ initial: shownSetup(store), changedAt: Date.now(), groupOrderId, ...choice });

/** The chosen time; undefined if the order keeps its own. */
export const chosenTime = ({ time, initial }: Pick<SetupDraft, 'time' | 'initial'>, order: OrderSetupValues) => {
  // a cart that moves loses its time
  const hasLostTime = !order.time && order.store?.vxltId !== initial.store?.vxltId;
  return time ?? (hasLostTime ? initial.time : undefined);
};

/** What confirming the draft would confirm. */
export const setupOfDraft = (selection: StoreSelection, draft: SetupDraft, leadMinutes: number): OrderSetupValues => {
  const { handoff, pickupStore, delivery, changedAt } = draft;
  const isDelivery = shownSetup(selection, { handoff }).handoff === deliveryMode;
  // suggest the delivering restaurant for pickup too
  const selectedStore = selection.pickup?.store ?? selection.delivery?.store ?? undefined;
  const choice = isDelivery
    ? { store: delivery?.store, address: delivery?.address }
    : { store: pickupStore ?? selectedStore };
  const time = chosenTime(draft, shownSetup(selection));
  const setup = shownSetup(selection, { handoff, ...choice, time });
  const store = isDelivery && delivery ? delivery.store : setup.store;
  const isForNow = !setup.time && canChooseAsap(store, !!selection.schedule?.date, changedAt);
  return { ...setup, store, time: store && !isForNow ? timeAt(store, setup.time, leadMinutes, changedAt) : setup.time };
};

/** Why the selection cannot be confirmed and what to do, as a message; empty if it can. */
export const setupProblem = ({ handoff, store, address, time }: OrderSetupValues, now?: number): string => {
  const isDelivery = handoff === deliveryMode;
  if (isDelivery && !address.line) return t('orderinfooverlay.addresserror');
  if (!store) return t(isDelivery ? 'orderinfooverlay.noStoresAvailable' : 'orderinfooverlay.selectRestaurant');
  const closed = t('orderinfooverlay.locationClosedErrMessage');
  if (!takesOrders(store)) return `${closed}. ${t('modal.pleaseSelectDifferentLocation')}`;
  if (!time && checkStoreClosed(store, now)) return `${closed}. ${t('modal.selectDiffrentLocation')}`;
  // the restaurant is about to close
  if (!time && !takesOrderAt(store, time, now)) return t('modal.orderTimeUnavailableBody');
  if (!time || canOrderAt(store, time, now)) return '';
  return t(isDelivery ? 'orderinfooverlay.deliverytimeerror' : 'orderinfooverlay.pickuptimeerror');
};

/** Whether to offer "as soon as possible". Not shortly before closing, if the order is scheduled. */
export const canChooseAsap = (store: StoreLocation | undefined, isOrderedAhead: boolean, now?: number) =>
  store !== undefined && !checkStoreClosed(store, now) && !(isOrderedAhead && isStoreClosingSoon(store, now).status);

/** Whether the order is moved to a day on which its Monday deal is not valid. */
export const losesMondayDeal = (
  rewards: readonly Pick<CartReward, 'fineprint'>[],
  { store, time }: OrderSetupValues,
  now?: number,
) =>
  rewards.some(({ fineprint }) => fineprint.toUpperCase().includes('DOVIK MONDAY')) &&
  weekdayOf(time || timeAtStore(store ?? {}, now)) !== 'monday';
