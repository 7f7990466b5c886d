import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { shownSetup } from '@/store/cart/selection';
import type { OrderDetail } from '@/types/order';
import { dateToAMPMTime } from '@/utils/dates';
import { isCancelled, isFinished, type OrderStage, stageOf } from '@/utils/orderStatus';
import {
  checkCurrentTimeFrom30Mins,
  checkScheduledTimeGreaterThanCurrentTime,
  formatSelectedDate,
} from '@/utils/orderTime';
import { openingText, takesOrders } from '@/utils/storeAvailability';
import { parseTime, type WithTimeZone } from '@/utils/storeClock';
import type { StoreSelection } from '@/utils/storeSelection';
import { setupProblem } from './draft';

const { deliveryMode, dispatch } = serviceConstants.cart;

type Placed = Pick<OrderDetail, 'ready' | 'timeMode' | 'status'> & WithTimeZone;

/** Handoff, place and time of the selected order, as texts. `place` is empty without a restaurant. */
export const setupTexts = (selection: StoreSelection, now?: number) => {
  const setup = shownSetup(selection);
  const { handoff, store, address, time } = setup;
  const isDelivery = handoff === deliveryMode;
  const place = isDelivery ? [address.building, address.line].filter(Boolean).join(' ') : (store?.locationName ?? '');
  const takesNoOrders = store !== undefined && !takesOrders(store);
  const handoffText = t(isDelivery ? 'home.delivery' : 'home.defaultPickupText').trim();
  return {
    isDelivery,
    handoffText: place
      ? isDelivery
        ? t('home.deliverTo').trim()
        : `${handoffText} ${t('home.defaultAt')}`
      : handoffText,
    place,
    when:
      time && !takesNoOrders
        ? scheduledText(time, store ?? {}, now)
        : (store && openingText(store, now)) ||
          t(isDelivery ? 'orderinfooverlay.asapdelivery' : 'home.defaultTimingText'),
    /** The restaurant has stopped taking orders, or takes none for the chosen time. */
    problem: store && (time || takesNoOrders) ? setupProblem(setup, now) : '',
  };
};

/** `setupTexts` in one line. */
export const setupLine = (selection: StoreSelection) => {
  const { handoffText, place, when } = setupTexts(selection);
  return `${handoffText} ${place} · ${when}`;
};

const scheduledText = (...chosen: Parameters<typeof formatSelectedDate>) => {
  const { bannerDate, bannerTime } = formatSelectedDate(...chosen);
  return `${t('orderinfooverlay.scheduledfor')} ${bannerDate} ${t('orderinfooverlay.at')} ${bannerTime}`;
};

/** The placed order that the guest is waiting for, unless they have started the next one. */
export const currentOrder = <Order extends Placed>(
  placed: { recentlyPlacedOrder: Order | null; isPlaceNewOrderSelected: boolean },
  now?: number,
) => {
  const order = placed.recentlyPlacedOrder;
  if (!order?.ready || placed.isPlaceNewOrderSelected || isCancelled(order)) return undefined;
  return checkCurrentTimeFrom30Mins(order, order, now) ? order : undefined;
};

/**
 * A late order leaves the bar after half an hour (`checkCurrentTimeFrom30Mins`). Until it is finished, it then has a line
 * below the bar, but no longer than this after its time.
 */
const LATE_ORDER_MS = 150 * 60_000;

/**
 * The text of the line below the bar: when a placed order is ready that the bar itself does not show, because it is far
 * ahead or late, or the guest has started the next one. Empty if there is none.
 */
export const hiddenOrderTimeText = <Order extends Placed & Pick<OrderDetail, 'deliveryMode'>>(
  placed: { recentlyPlacedOrder: Order | null; isPlaceNewOrderSelected: boolean },
  now = Date.now(),
) => {
  const order = placed.recentlyPlacedOrder;
  const time = order && parseTime(order.ready);
  if (!time || isFinished(order) || currentOrder(placed, now)) return '';
  const isPast = checkScheduledTimeGreaterThanCurrentTime(time, order, now);
  if (!isPast && !checkCurrentTimeFrom30Mins(order, order, now)) return scheduledText(time, order, now);
  const isOver = checkScheduledTimeGreaterThanCurrentTime(time, order, now - LATE_ORDER_MS);
  return isOver ? '' : placedOrderTexts(order).when;
};

export const placedOrderTexts = (order: Pick<OrderDetail, 'deliveryMode' | 'ready' | 'status'>) => {
  const isDelivery = order.deliveryMode === dispatch;
  const estimate = t(isDelivery ? 'home.estimatedDeliveryTime' : 'home.estimatedPickupTime');
  return {
    isDelivery,
    title: t('home.currentOrder'),
    when: `${estimate}${dateToAMPMTime(order.ready).toLowerCase()}`,
    /** The finished steps of a delivery, out of four. */
    steps: isDelivery ? steps[stageOf(order) ?? 2] : 0,
  };
};

const steps: Record<OrderStage, number> = { 1: 1, 2: 3, 3: 3, 4: 4, 5: 4 };
