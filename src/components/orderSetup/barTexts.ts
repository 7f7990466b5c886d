import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { onlyConfirmed, setupOf } from '@/store/cart/selection';
import type { OrderDetail } from '@/types/order';
import { dateToAMPMTime } from '@/utils/dates';
import { isCancelled, type OrderStage, stageOf } from '@/utils/orderStatus';
import {
  checkCurrentTimeFrom30Mins,
  checkScheduledTimeGreaterThanCurrentTime,
  formatSelectedDate,
} from '@/utils/orderTime';
import type { StoreSelection } from '@/utils/storeSelection';

const { deliveryMode, dispatch } = serviceConstants.cart;

/** Where and when an order would be handed over as it is set up. Without a `place` there is still one to choose. */
export const setupTexts = (selection: StoreSelection, now?: number) => {
  const { handoff, store, address, time } = setupOf(onlyConfirmed(selection));
  const isDelivery = handoff === deliveryMode;
  const place = isDelivery ? [address.building, address.line].filter(Boolean).join(' ') : (store?.locationName ?? '');
  const isPast = !!time && checkScheduledTimeGreaterThanCurrentTime(time, store ?? {}, now);
  const way = t(isDelivery ? 'home.delivery' : 'home.defaultPickupText').trim();
  return {
    isDelivery,
    way: place ? (isDelivery ? t('home.deliverTo').trim() : `${way} ${t('home.defaultAt')}`) : way,
    place,
    when: time ? scheduled(time, store ?? {}, now) : t('home.defaultTimingText'),
    /** The time that was chosen cannot be had any more. */
    problem: isPast ? t(isDelivery ? 'orderinfooverlay.deliverytimeerror' : 'orderinfooverlay.pickuptimeerror') : '',
  };
};

const scheduled = (...chosen: Parameters<typeof formatSelectedDate>) => {
  const { bannerDate, bannerTime } = formatSelectedDate(...chosen);
  return `${t('orderinfooverlay.scheduledfor')} ${bannerDate} ${t('orderinfooverlay.at')} ${bannerTime}`;
};

/** The placed order that the guest is waiting for, unless they have turned to the next one. */
export const currentOrder = <Order extends Pick<OrderDetail, 'locationId' | 'ready' | 'timeMode' | 'status'>>(
  placed: { recentlyPlacedOrder: Order | null; isPlaceNewOrderSelected: boolean },
  { pickup, delivery }: StoreSelection,
  now?: number,
) => {
  const order = placed.recentlyPlacedOrder;
  if (!order?.ready || placed.isPlaceNewOrderSelected || isCancelled(order)) return undefined;
  const store = [pickup?.store, delivery?.store].find((one) => one?.vxltId === order.locationId);
  return checkCurrentTimeFrom30Mins(order, store ?? {}, now) ? order : undefined;
};

export const orderTexts = (order: Pick<OrderDetail, 'deliveryMode' | 'ready' | 'status'>) => {
  const isDelivery = order.deliveryMode === dispatch;
  const estimate = t(isDelivery ? 'home.estimatedDeliveryTime' : 'home.estimatedPickupTime');
  return {
    isDelivery,
    title: t('home.currentOrder'),
    when: `${estimate}${dateToAMPMTime(order.ready).toLowerCase()}`,
    /** How many of the four steps of a delivery are done. */
    steps: isDelivery ? steps[stageOf(order) ?? 2] : 0,
  };
};

const steps: Record<OrderStage, number> = { 1: 1, 2: 3, 3: 3, 4: 4, 5: 4 };
