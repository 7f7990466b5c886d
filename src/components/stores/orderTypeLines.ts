/*
 * Turns an order's setup into short lines of text: first handoff, time and town, then the place,
 * then an opening note if there is one. Without a place, only the handoff is returned. Empty parts
 * are filtered out at the end, so callers get no blank lines.
 */
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import type { Setup } from '@/store/cart/selection';
import { dateToAMPMTime } from '@/utils/dates';
import { openingText } from '@/utils/obstacle';
import { formatSelectedDate } from '@/utils/orderTime';
import { dateOf, storeNow, type TimeZoned, type WallTime } from '@/utils/storeClock';
import { cityLine } from './StoreAddress';

/** The lines with handoff, time and place of the order, and why it is not possible now, if so. */
export const orderTypeLines = ({ handoff, store, address, time }: Setup, now?: number) => {
  // Any other handoff, even a missing one, is worded as pickup.
  const isDelivery = handoff === serviceConstants.cart.deliveryMode;
  const line = [address.building, address.line].filter(Boolean).join(' ');
  const way = t(isDelivery ? 'home.delivery' : 'home.defaultPickupText').trim();
  if (isDelivery ? !line : !store) return [way];
  // A chosen time skips this check, so the note concerns only orders for as soon as possible.
  const opens = time || !store ? '' : openingText(store, now);
  // The note replaces "ASAP", because both together would contradict each other.
  const when = opens ? '' : time ? whenAt(time, store ?? {}, now) : 'ASAP';
  const to = isDelivery ? t('home.defaultto') : `${t('home.defaultAt')} ${store?.city}`;
  const where = isDelivery || !store ? [line] : [store.address, cityLine(store)];
  // "Pickup", "ASAP" and "at Larkfield" become "Pickup ASAP at Larkfield". An empty middle part
  // leaves no double space.
  return [[way, when, to].filter(Boolean).join(' '), ...where, opens].filter(Boolean);
};

/** The time, with its day unless that is today. */
const whenAt = (time: WallTime, place: TimeZoned, now?: number) =>
  dateOf(time) === dateOf(storeNow(place, now))
    ? dateToAMPMTime(time).toLowerCase()
    : formatSelectedDate(time, place, now).date;
