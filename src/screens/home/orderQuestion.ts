import type { InsteadProps } from '@/components/orderSetup/QELInstead';
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { withinTime } from '@/platform/timeLimit';
import { type Choice, onlyConfirmed, type Setup, setupOf } from '@/store/cart/selection';
import { findDeliveryTo } from '@/store/location/delivery';
import { renewStores } from '@/store/location/renewStores';
import { searchStores } from '@/store/location/searchStores';
import type { AppDispatch, RootState } from '@/store/state';
import type { ClosedType } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { getStoreOpenTimeWithinAHour } from '@/utils/hours';
import { firstFor, type Obstacle, obstacleOf, takesOrderAt, timeAt } from '@/utils/obstacle';
import { dateOf, storeNow, type WallTime } from '@/utils/storeClock';

/** A question before an order starts. */
export type Question =
  /** Confirm the current selection, or a proposed change with its reason. */
  | { kind: 'confirm'; choice?: Choice; why?: string }
  /** The restaurant takes no orders. Another one may be on offer. */
  | ({ kind: 'instead'; choice?: Choice } & Pick<InsteadProps, 'reason' | 'closedType'>)
  /** The search for another restaurant failed. */
  | { kind: 'failed'; message: string };

type Find<Found> = (dispatch: AppDispatch, getState: () => RootState) => Promise<Found>;

type SetupAt = Setup & { store: StoreLocation };

const { deliveryMode, picupMode } = serviceConstants.cart;

/** Milliseconds to wait for the services after a press. */
const LIMIT = 3000;

/** Loads the restaurant and finds the question to ask. A scheduled order needs `leadMinutes` after the opening. */
export const findQuestion =
  (leadMinutes: number): Find<Question> =>
  async (dispatch, getState) => {
    await withinTime(dispatch(renewStores()), LIMIT).catch(() => {});
    const { store, ...wanted } = setupOf(onlyConfirmed(getState().cartReducer.store));
    if (!store) return { kind: 'confirm' };
    const setup = { ...wanted, store };
    const time = timeAt(store, setup.time, leadMinutes);
    if (obstacleOf(store)) return dispatch(findInstead(setup, leadMinutes));
    if (time === setup.time) return { kind: 'confirm' };
    // a delivery for another day may come from another restaurant
    const isForToday = !time || dateOf(time) === dateOf(storeNow(store));
    if (setup.handoff === deliveryMode && !isForToday) return dispatch(findInstead(setup, leadMinutes));
    return proposalFor(setup, leadMinutes);
  };

/** Proposes the nearest available time at the same restaurant. */
const proposalFor = (setup: SetupAt, leadMinutes: number): Question => {
  const { handoff, store } = setup;
  const time = timeAt(store, setup.time, leadMinutes);
  return { kind: 'confirm', choice: { handoff, store, time }, why: time === setup.time ? '' : whyAt(setup, time) };
};

/** Why another time is proposed. */
const whyAt = ({ handoff, store, time: wanted }: SetupAt, time: WallTime) => {
  const isDelivery = handoff === deliveryMode;
  // the wanted time has passed, and the restaurant is open
  if (!time) return '';
  if (wanted > storeNow(store))
    return t(isDelivery ? 'orderinfooverlay.deliverytimeerror' : 'orderinfooverlay.pickuptimeerror');
  const minutes = getStoreOpenTimeWithinAHour(store);
  if (!minutes) return t(isDelivery ? 'confirmOrderModal.deliveryUpdate' : 'confirmOrderModal.pickupUpdate');
  const way = t(isDelivery ? 'confirmOrderModal.delivery' : 'confirmOrderModal.pickup');
  return [
    `${t('confirmOrderModal.locationWillOpen')}${minutes}${t('confirmOrderModal.doYouWantToOrder')}`,
    `${way}${t('confirmOrderModal.nextAvailableTime')}`,
  ].join(' ');
};

/**
 * Finds another restaurant: one that delivers at the wanted time, otherwise the nearest for pickup then, otherwise the
 * next possible delivery.
 */
const findInstead =
  (setup: SetupAt, leadMinutes: number): Find<Question> =>
  async (dispatch) => {
    const { handoff, address, store: shut, time } = setup;
    const isDelivery = handoff === deliveryMode;
    const place = { name: address.line, saved: address.saved ?? undefined };
    const delivery = isDelivery ? await dispatch(findDeliveryTo(place, time)) : undefined;
    if (delivery?.kind === 'delivers') return proposalFor({ ...setup, store: delivery.store }, leadMinutes);

    const around = await searchStores({ near: shut.geoCoordinates });
    const others = around.ok ? around.value.filter(({ vxltId }) => vxltId !== shut.vxltId) : [];
    const store = firstFor(others, time);
    if (delivery?.kind === 'shut' && !(store && takesOrderAt(store, time)))
      return proposalFor({ ...setup, store: delivery.store }, leadMinutes);
    if (!around.ok) return { kind: 'failed', message: around.message };
    const obstacle = obstacleOf(shut);
    return {
      kind: 'instead',
      reason: !isDelivery ? 'storeClosedForPickup' : obstacle ? 'storeClosed' : 'notDelivering',
      closedType: obstacle && closedTypes[obstacle],
      choice: store && { store, handoff: picupMode, time: timeAt(store, time, leadMinutes) },
    };
  };

const closedTypes: Record<Obstacle, ClosedType> = {
  temporarilyClosed: 'TEMPORARILY CLOSED',
  permanentlyClosed: 'PERMANENTLY CLOSED',
  onlineOrderUnavailable: 'UNAVAILABLE FOR ONLINE ORDERING',
};

/** Whether the guest must confirm the selection before they order. In a group order only the host does. */
export const mustAsk =
  () =>
  (_: AppDispatch, getState: () => RootState): boolean => {
    const { isStartOrder, groupOrder } = getState().cartReducer;
    return isStartOrder && !groupOrder.isGOMember;
  };
