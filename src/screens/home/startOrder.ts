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

/** What the guest is asked before an order begins. */
export type Question =
  /** Whether it is to be as it was set up, or with a change that is proposed and why. */
  | { kind: 'confirm'; choice?: Choice; why?: string }
  /** Their restaurant takes no orders: whether another will do, if there is one. */
  | ({ kind: 'instead'; choice?: Choice } & Pick<InsteadProps, 'reason' | 'closedType'>)
  /** The search for another restaurant has failed. */
  | { kind: 'failed'; message: string };

type Find<Found> = (dispatch: AppDispatch, getState: () => RootState) => Promise<Found>;

type SetupAt = Setup & { store: StoreLocation };

const { deliveryMode, picupMode } = serviceConstants.cart;

/** The guest has pressed a button and waits: a slow service gets no longer than this, in milliseconds. */
const LIMIT = 3000;

/** Looks at the restaurant, as it is now, and finds out what to ask. An order ahead needs `leadMinutes` after an opening. */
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
    // a delivery that has to wait for another day may come from elsewhere
    const isForToday = !time || dateOf(time) === dateOf(storeNow(store));
    if (setup.handoff === deliveryMode && !isForToday) return dispatch(findInstead(setup, leadMinutes));
    return proposalFor(setup, leadMinutes);
  };

/** The order at this restaurant, at the nearest time at which it can be had there. */
const proposalFor = (setup: SetupAt, leadMinutes: number): Question => {
  const { handoff, store } = setup;
  const time = timeAt(store, setup.time, leadMinutes);
  return { kind: 'confirm', choice: { handoff, store, time }, why: time === setup.time ? '' : whyAt(setup, time) };
};

/** Why the order is proposed for another time than was wanted. */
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
 * Another restaurant: one that delivers at the wanted time, else the nearest where the order can be fetched then, else the
 * next delivery that there is.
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

/** Whether the order set-up is to be confirmed before anything is ordered. In a group order it is the host's. */
export const mustAsk =
  () =>
  (_: AppDispatch, getState: () => RootState): boolean => {
    const { isStartOrder, groupOrder } = getState().cartReducer;
    return isStartOrder && !groupOrder.isGOMember;
  };
