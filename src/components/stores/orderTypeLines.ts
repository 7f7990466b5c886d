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
  const isPickup = handoff?.handoff === serviceConstants.cart.picupMode;
  const store = (isPickup ? pickup : delivery)?.store;
  const opens = !time && store ? openingText(store, now) : '';
  const when = time ? whenAt(time, fetchTimeZone(selection), now) : opens ? '' : 'ASAP';
  const written = (...words: string[]) => words.filter(Boolean).join(' ');
  if (!isPickup) {
    if (!delivery?.deliveryAddress) return [t('home.delivery')];
    const address = written(delivery.additionalAddress, delivery.deliveryAddress);
    return [written(t('home.delivery'), when, t('home.defaultto')), address, opens].filter(Boolean);
  }
  const title = t('home.defaultPickupText').trim();
  if (!store) return [title];
  return [written(title, when, t('home.defaultAt'), store.city), store.address, cityLine(store), opens].filter(Boolean);
};

/** The clock time, with its day unless that is today. */
const whenAt = (time: WallTime, place: Place, now?: number) =>
  dateOf(time) === dateOf(storeNow(place, now))
    ? dateToAMPMTime(time).toLowerCase()
    : formatSelectedDate(time, place, now).date;
