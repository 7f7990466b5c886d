import type { InsteadProps } from '@/components/orderSetup/QELInstead';
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { withinTime } from '@/platform/timeLimit';
import { type Choice, onlyConfirmed, renewStore, type Setup, setupOf } from '@/store/cart/selection';
import { findDeliveryTo } from '@/store/location/delivery';
import { searchStores } from '@/store/location/searchStores';
import type { AppDispatch, RootState } from '@/store/state';
import { getLocationByIDThunk } from '@/store/user/stores';
import type { ClosedType } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import {
  currentlyOpenedPickupStoreIn50Miles,
  getStoreOpenTimeWithinAHour,
  todaysHours,
  willStoreAvailble,
} from '@/utils/hours';
import { type Obstacle, obstacleOf } from '@/utils/obstacle';
import { addMinutes, storeNow } from '@/utils/storeClock';
import { canOrderAt } from '@/utils/timeSlots';

/** What somebody is asked before an order begins. */
export type Question =
  /** Whether it is to be as it was set up, or with a change that is proposed and why. */
  | { kind: 'confirm'; choice?: Choice; why?: string }
  /** Their restaurant takes none: whether another will do, if there is one. */
  | ({ kind: 'instead'; choice?: Choice } & Pick<InsteadProps, 'reason' | 'closedType'>);

type Find<Found> = (dispatch: AppDispatch, getState: () => RootState) => Promise<Found>;

const { deliveryMode, picupMode } = serviceConstants.cart;

/** How an order stands that is set up like this. */
export const standingOf = ({ store, handoff, time }: Setup, now?: number) => {
  if (!store) return 'ready';
  if (obstacleOf(store, now)) return 'shut';
  if (time && canOrderAt(store, time, now)) return 'ready';
  const { isStoreAvailableLater, isStoreClosed } = willStoreAvailble(store, now);
  if (isStoreAvailableLater) return 'later';
  return isStoreClosed && handoff === deliveryMode ? 'over' : 'ready';
};

/** Looks at the restaurant, as it is now, and finds out what to ask. `isShut`: it is known to take no orders. */
export const findQuestion =
  (isShut = false): Find<Question> =>
  async (dispatch, getState) => {
    const known = setupOf(onlyConfirmed(getState().cartReducer.store));
    const setup = { ...known, store: known.store && (await dispatch(asItIs(known.store))) };
    const standing = isShut ? 'shut' : standingOf(setup);
    if (standing === 'ready' || !setup.store) return { kind: 'confirm' };
    return standing === 'later' ? openingOf(setup, setup.store) : dispatch(findInstead(setup, setup.store, standing));
  };

const LIMIT = 3000;

/** Whoever has pressed a button waits for it; a slow service is not waited for long. */
const asItIs =
  (store: StoreLocation): Find<StoreLocation> =>
  async (dispatch) => {
    const asked = withinTime(dispatch(getLocationByIDThunk([store.vxltId])), LIMIT);
    const found = await asked.catch(() => undefined);
    const fresh = found?.ok ? found.value[0] : undefined;
    if (fresh) dispatch(renewStore(fresh));
    return fresh ?? store;
  };

/** The first time of the day is proposed. */
const openingOf = ({ handoff }: Setup, store: StoreLocation): Question => {
  const opens = todaysHours(store, storeNow(store))?.opens ?? '';
  const isDelivery = handoff === deliveryMode;
  const minutes = getStoreOpenTimeWithinAHour(store);
  const way = t(isDelivery ? 'confirmOrderModal.delivery' : 'confirmOrderModal.pickup');
  const soon = [
    `${t('confirmOrderModal.locationWillOpen')}${minutes}${t('confirmOrderModal.doYouWantToOrder')}`,
    `${way}${t('confirmOrderModal.nextAvailableTime')}`,
  ].join(' ');
  const why = minutes ? soon : t(isDelivery ? 'confirmOrderModal.deliveryUpdate' : 'confirmOrderModal.pickupUpdate');
  return { kind: 'confirm', choice: { time: addMinutes(opens, 15) }, why };
};

/** Another restaurant: one that delivers, if that was wanted, else the nearest where the order can be fetched. */
const findInstead =
  ({ handoff, address }: Setup, shut: StoreLocation, standing: 'shut' | 'over'): Find<Question> =>
  async (dispatch) => {
    const isDelivery = handoff === deliveryMode;
    const place = { name: address.line, saved: address.saved ?? undefined };
    const delivery = isDelivery ? await dispatch(findDeliveryTo(place)) : undefined;
    if (delivery?.kind === 'delivers') return { kind: 'confirm', choice: { store: delivery.store, handoff, time: '' } };

    const around = await searchStores({ near: shut.geoCoordinates });
    const others = around.ok ? around.value.filter(({ vxltId }) => vxltId !== shut.vxltId) : [];
    const store = currentlyOpenedPickupStoreIn50Miles(others);
    return {
      kind: 'instead',
      reason: !isDelivery ? 'storeClosedForPickup' : standing === 'over' ? 'notDelivering' : 'storeClosed',
      closedType: standing === 'shut' ? closedTypes[obstacleOf(shut) ?? 'temporarilyClosed'] : undefined,
      choice: store && { store, handoff: picupMode, time: '' },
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
