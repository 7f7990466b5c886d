import type { AlternativeStoreProps } from '@/components/orderSetup/AlternativeStoreSheet';
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { withTimeLimit } from '@/platform/timeLimit';
import { type OrderSetupChange, type OrderSetupValues, shownSetup } from '@/store/cart/selection';
import { findStoreForAddress } from '@/store/location/delivery';
import { refreshSelectedStores } from '@/store/location/refreshSelectedStores';
import { searchStores } from '@/store/location/searchStores';
import type { AppDispatch, RootState } from '@/store/state';
import type { ClosedType } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { getStoreOpenTimeWithinAHour } from '@/utils/hours';
import { findStoreForTime, type Obstacle, obstacleOf, takesOrderAt, timeAt } from '@/utils/storeAvailability';
import { dateOf, type LocalTime, timeAtStore } from '@/utils/storeClock';

/** A question before an order starts. */
export type OrderQuestion =
  /** Confirm the current selection, or a proposed change with its reason. */
  | { kind: 'confirm'; change?: OrderSetupChange; explanation?: string }
  /** The restaurant takes no orders. Another one may be on offer. */
  | ({ kind: 'instead'; change?: OrderSetupChange } & Pick<AlternativeStoreProps, 'reason' | 'closedType'>)
  /** The search for another restaurant failed. */
  | { kind: 'failed'; message: string };

type Thunk<Result> = (dispatch: AppDispatch, getState: () => RootState) => Promise<Result>;

type SetupWithStore = OrderSetupValues & { store: StoreLocation };

const { deliveryMode, picupMode } = serviceConstants.cart;

/** Milliseconds to wait for the services after a press. */
const TIME_LIMIT = 3000;

/** Loads the restaurant and finds the question to ask. A scheduled order needs `leadMinutes` after the opening. */
export const findQuestion =
  (leadMinutes: number): Thunk<OrderQuestion> =>
  async (dispatch, getState) => {
    await withTimeLimit(dispatch(refreshSelectedStores()), TIME_LIMIT).catch(() => {});
    const { store, ...selection } = shownSetup(getState().cartReducer.store);
    if (!store) return { kind: 'confirm' };
    const setup = { ...selection, store };
    const time = timeAt(store, setup.time, leadMinutes);
    if (obstacleOf(store)) return dispatch(findAlternative(setup, leadMinutes));
    if (time === setup.time) return { kind: 'confirm' };
    // a delivery for another day may come from another restaurant
    const isForToday = !time || dateOf(time) === dateOf(timeAtStore(store));
    if (setup.handoff === deliveryMode && !isForToday) return dispatch(findAlternative(setup, leadMinutes));
    return proposeTime(setup, leadMinutes);
  };

/** Proposes the nearest available time at the same restaurant. */
const proposeTime = (setup: SetupWithStore, leadMinutes: number): OrderQuestion => {
  const { handoff, store } = setup;
  const time = timeAt(store, setup.time, leadMinutes);
  return {
    kind: 'confirm',
    change: { handoff, store, time },
    explanation: time === setup.time ? '' : explainTime(setup, time),
  };
};

/** Why another time is proposed. */
const explainTime = ({ handoff, store, time: wantedTime }: SetupWithStore, time: LocalTime) => {
  const isDelivery = handoff === deliveryMode;
  // the wanted time has passed, and the restaurant is open
  if (!time) return '';
  if (wantedTime > timeAtStore(store))
    return t(isDelivery ? 'orderinfooverlay.deliverytimeerror' : 'orderinfooverlay.pickuptimeerror');
  const minutes = getStoreOpenTimeWithinAHour(store);
  if (!minutes) return t(isDelivery ? 'confirmOrderModal.deliveryUpdate' : 'confirmOrderModal.pickupUpdate');
  const handoffText = t(isDelivery ? 'confirmOrderModal.delivery' : 'confirmOrderModal.pickup');
  return [
    `${t('confirmOrderModal.locationWillOpen')}${minutes}${t('confirmOrderModal.doYouWantToOrder')}`,
    `${handoffText}${t('confirmOrderModal.nextAvailableTime')}`,
  ].join(' ');
};

/**
 * Finds another restaurant: one that delivers at the wanted time, otherwise the nearest for pickup then, otherwise the
 * next possible delivery.
 */
const findAlternative =
  (setup: SetupWithStore, leadMinutes: number): Thunk<OrderQuestion> =>
  async (dispatch) => {
    const { handoff, address, store: closedStore, time } = setup;
    const isDelivery = handoff === deliveryMode;
    const place = { name: address.line, saved: address.saved ?? undefined };
    const delivery = isDelivery ? await dispatch(findStoreForAddress(place, time)) : undefined;
    if (delivery?.kind === 'delivers') return proposeTime({ ...setup, store: delivery.store }, leadMinutes);

    const nearby = await searchStores({ near: closedStore.geoCoordinates });
    const others = nearby.ok ? nearby.value.filter(({ vxltId }) => vxltId !== closedStore.vxltId) : [];
    const store = findStoreForTime(others, time);
    if (delivery?.kind === 'shut' && !(store && takesOrderAt(store, time)))
      return proposeTime({ ...setup, store: delivery.store }, leadMinutes);
    if (!nearby.ok) return { kind: 'failed', message: nearby.message };
    const obstacle = obstacleOf(closedStore);
    return {
      kind: 'instead',
      reason: !isDelivery ? 'storeClosedForPickup' : obstacle ? 'storeClosed' : 'notDelivering',
      closedType: obstacle && closedTypes[obstacle],
      change: store && { store, handoff: picupMode, time: timeAt(store, time, leadMinutes) },
    };
  };

const closedTypes: Record<Obstacle, ClosedType> = {
  temporarilyClosed: 'TEMPORARILY CLOSED',
  permanentlyClosed: 'PERMANENTLY CLOSED',
  onlineOrderUnavailable: 'UNAVAILABLE FOR ONLINE ORDERING',
};

/** Whether the guest must confirm the selection before they order. In a group order only the host does. */
export const mustConfirmOrder =
  () =>
  (_: AppDispatch, getState: () => RootState): boolean => {
    const { isStartOrder, groupOrder } = getState().cartReducer;
    return isStartOrder && !groupOrder.isGOMember;
  };
