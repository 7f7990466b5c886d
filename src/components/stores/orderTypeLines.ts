import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { dateToAMPMTime } from '@/utils/dates';
import { openingText } from '@/utils/hours';
import { formatSelectedDate } from '@/utils/orderTime';
import { dateOf, type Place, storeNow, type WallTime } from '@/utils/storeClock';
import { fetchTimeZone, type StoreSelection } from '@/utils/storeSelection';
import { cityLine } from './StoreAddress';

/** How, when and where an order is handed over, line by line. `time` is proposed in place of the chosen one. */
export const orderTypeLines = (selection: StoreSelection, time = selection.schedule?.date, now?: number) => {
  const { handoff, pickup, delivery } = selection;
  const when = time ? whenAt(time, fetchTimeZone(selection), now) : 'ASAP';
  if (handoff?.handoff !== serviceConstants.cart.picupMode) {
    if (!delivery?.deliveryAddress) return [t('home.delivery')];
    const address = [delivery.additionalAddress, delivery.deliveryAddress].filter(Boolean).join(' ');
    return [`${t('home.delivery')} ${when} ${t('home.defaultto')}`, address];
  }
  const store = pickup?.store;
  const title = t('home.defaultPickupText').trim();
  if (!store) return [title];
  const opens = time ? '' : openingText(store, now);
  const place = `${t('home.defaultAt')} ${store.city}`;
  return [`${title} ${opens ? place : `${when} ${place}`}`, store.address, cityLine(store), opens].filter(Boolean);
};

/** The clock time, with its day unless that is today. */
const whenAt = (time: WallTime, place: Place, now?: number) =>
  dateOf(time) === dateOf(storeNow(place, now))
    ? dateToAMPMTime(time).toLowerCase()
    : formatSelectedDate(time, place, now).date;
