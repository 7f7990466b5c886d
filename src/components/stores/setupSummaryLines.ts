/*
 * Words an order's setup as a list of lines, for pickup from the restaurant and for delivery from
 * the address. The time is read against the restaurant's clock, not the phone's, to decide whether
 * it is today. An order for now from a closed restaurant gets a closing line that says when it
 * opens.
 */
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import type { OrderSetupValues } from '@/store/cart/selection';
import { dateToAMPMTime } from '@/utils/dates';
import { formatSelectedDate } from '@/utils/orderTime';
import { openingText } from '@/utils/storeAvailability';
import { dateOf, type LocalTime, timeAtStore, type WithTimeZone } from '@/utils/storeClock';
import { cityLine } from './StoreAddress';

/** The lines with handoff, time and place of the order, and why it is not possible now, if so. */
export const setupSummaryLines = ({ handoff, store, address, time }: OrderSetupValues, now?: number) => {
  const isDelivery = handoff === serviceConstants.cart.deliveryMode;
  // Without a building, the filter prevents a leading space.
  const line = [address.building, address.line].filter(Boolean).join(' ');
  const handoffText = t(isDelivery ? 'home.delivery' : 'home.defaultPickupText').trim();
  // Pickup needs a restaurant and delivery an address. A delivery may go on without a restaurant,
  // which is why later lines still allow for none.
  if (isDelivery ? !line : !store) return [handoffText];
  // An empty `time` means as soon as possible; only then does it matter whether the restaurant is
  // open.
  const openingNote = time || !store ? '' : openingText(store, now);
  // For a restaurant at noon on January 8, 12:45 that day gives "12:45 pm", and 07:15 the next day
  // gives "Thu Jan 09, 07:15 AM".
  const when = openingNote ? '' : time ? timeText(time, store ?? {}, now) : 'ASAP';
  const to = isDelivery ? t('home.defaultto') : `${t('home.defaultAt')} ${store?.city}`;
  const where = isDelivery || !store ? [line] : [store.address, cityLine(store)];
  return [[handoffText, when, to].filter(Boolean).join(' '), ...where, openingNote].filter(Boolean);
};

/** The time, with its day unless that is today. */
const timeText = (time: LocalTime, store: WithTimeZone, now?: number) =>
  dateOf(time) === dateOf(timeAtStore(store, now))
    ? dateToAMPMTime(time).toLowerCase()
    : formatSelectedDate(time, store, now).date;
