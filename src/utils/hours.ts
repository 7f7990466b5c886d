import { featuresConstants } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import type { StoreLocation, WorkingHours } from '@/types/store';
import { addMinutes, DAY, dateOf, minutesBetween, storeNow, timeOf, type WallTime, weekdayOf } from './storeClock';
import { capitalizeFirstLetter } from './text';

/** A store as far as its hours and its clock are asked for. */
export type StoreHours = Pick<StoreLocation, 'workingHours' | 'timeZone' | 'timeZoneUtcOffset'>;

/** With all that can keep it from taking orders. */
export type OrderableStore = StoreHours &
  Pick<StoreLocation, 'closed' | 'temporarilyClosed' | 'isAvailable' | 'onlineAvailable'>;

const words = serviceConstants.listItem;

export interface DayStatus {
  storeStatus: typeof words.open | typeof words.closing | typeof words.closed;
  /** "Opens at 11:00 am"; empty when there is nothing to tell. */
  message: string;
  /** Today's hours, "HH:mm"; empty on a day without. */
  startTime: string;
  endTime: string;
}

/** How a store stands today. */
export const getWeekDays = (store: StoreHours & Pick<StoreLocation, 'closed'>, now?: number): DayStatus => {
  const clock = storeNow(store, now);
  const hours = todaysHours(store, clock);
  const [startTime, endTime] = hours ? [timeOf(hours.opens), timeOf(hours.closes)] : ['', ''];
  if (store.closed) return { storeStatus: words.closed, message: '', startTime, endTime };
  return { ...statusAt(store, clock), startTime, endTime };
};

/** Whether orders for now come too late, from half an hour before the closing on. */
export const isStoreClosingSoon = (store: StoreHours, now?: number) => {
  const clock = storeNow(store, now);
  const hours = todaysHours(store, clock);
  const left = hours ? minutesBetween(clock, hours.ends) : 0;
  // the first hour of a day still belongs to the evening before
  const closed = !hours || left <= 0 || (clock < hours.opens && timeOf(clock) < '01:00');
  return { status: closed || left <= 30, isClose: closed ? words.closed : words.closing };
};

/** What keeps a store from taking an order now. */
export const willStoreAvailble = (store: OrderableStore, now?: number) => {
  const clock = storeNow(store, now);
  const hours = todaysHours(store, clock);
  return {
    /** For the rest of today. */
    isStoreClosed: !hours || clock > hours.closes,
    isStoreAvailableLater: hours !== undefined && clock < hours.opens,
    isTemporarilyClosed: store.temporarilyClosed || !store.isAvailable,
    isPermanentlyClosed: store.closed,
    isOnlineOrderingUnavailable: store.onlineAvailable === false,
  };
};

/** Whether no order can be had from the store now; so it is without a store. */
export const checkStoreClosed = (store: OrderableStore | null | undefined, now?: number) =>
  !store || Object.values(willStoreAvailble(store, now)).includes(true);

/** The first of these stores, found near a place, that still takes an order today. */
export const currentlyOpenedPickupStoreIn50Miles = <Store extends OrderableStore>(
  stores: readonly Store[],
  now?: number,
) =>
  stores.find((store) => {
    const obstacles = { ...willStoreAvailble(store, now), isStoreAvailableLater: false };
    return !Object.values(obstacles).includes(true);
  });

/** The minutes until today's opening while they are less than an hour, else 0. */
export const getStoreOpenTimeWithinAHour = (store: StoreHours, now?: number) => {
  const clock = storeNow(store, now);
  const hours = todaysHours(store, clock);
  const minutes = hours ? minutesBetween(clock, hours.opens) : 0;
  return minutes > 0 && minutes < 60 ? minutes : 0;
};

/** The days on which a store opens, Sunday first, with their "HH:mm". */
export const getWorkingHours = (hours: WorkingHours) =>
  featuresConstants.weekDays.flatMap((day) => {
    const [interval] = hours[day].openIntervals;
    return interval && !hours[day].isClosed ? [{ day, from: interval.start, to: interval.end }] : [];
  });

/** "21:00" as "9:00 pm"; any other text stays. */
export const timeConvert = (time: string) => {
  const [, hour, rest] = /^([01]\d|2[0-3])(:[0-5]\d(?::[0-5]\d)?)$/.exec(time) ?? [];
  return hour ? `${Number(hour) % 12 || 12}${rest} ${Number(hour) < 12 ? 'am' : 'pm'}` : time;
};

/** The hours of the day in which `time` lies; none when the store stays closed. Those past midnight end a day later. */
export const hoursOn = (store: StoreHours, time: WallTime) => {
  const { openIntervals, isClosed } = store.workingHours[weekdayOf(time)];
  const [interval] = openIntervals;
  if (!interval?.start || !interval.end || isClosed) return undefined;
  const opens = `${dateOf(time)}T${interval.start}`;
  const closes = `${dateOf(time)}T${interval.end}`;
  return { opens, closes: closes > opens ? closes : addMinutes(closes, DAY) };
};

/**
 * The hours that count at this time: after midnight still those of the day before, while they last. `ends` is when the store
 * really closes.
 */
export const todaysHours = (store: StoreHours, clock: WallTime) => {
  const yesterday = hoursOn(store, addMinutes(clock, -DAY));
  const hours = yesterday && clock <= yesterday.closes ? yesterday : hoursOn(store, clock);
  return hours && { ...hours, ends: endAfter(store, hours.closes) };
};

/** Hours that go on within a minute have no closing between them; one that never closes ends in a week. */
const endAfter = (store: StoreHours, closes: WallTime, days = 7): WallTime => {
  const soon = addMinutes(closes, 1);
  const next = days > 0 ? hoursOn(store, soon) : undefined;
  return next && next.opens <= soon && next.closes > closes ? endAfter(store, next.closes, days - 1) : closes;
};

/** When the store opens next, within a week. */
export const nextOpening = (store: StoreHours, clock: WallTime) =>
  [0, 1, 2, 3, 4, 5, 6, 7]
    .map((days) => hoursOn(store, addMinutes(clock, days * DAY))?.opens)
    .find((opens) => opens !== undefined && opens > clock);

const statusAt = (store: StoreHours, clock: WallTime): Pick<DayStatus, 'storeStatus' | 'message'> => {
  const hours = todaysHours(store, clock);
  const left = hours ? minutesBetween(clock, hours.ends) : -1;
  if (!hours || left < 0) return { storeStatus: words.closed, message: openingMessage(store, clock) };

  // in the very minute of its closing, a store whose day has whole hours reads as open
  const closing = left === 0 ? minutesBetween(hours.opens, hours.closes) % 60 > 0 : left < 60;
  if (closing) return { storeStatus: words.closing, message: `${words.closingIn} ${left} ${words.min} ` };
  if (clock < hours.opens) return { storeStatus: words.closed, message: openingMessage(store, clock) };

  const [from, to] = [hours.opens, hours.closes].map((time) => timeConvert(timeOf(time)));
  return { storeStatus: words.open, message: `${words.open} ${from} ${words.to} ${to}` };
};

const openingMessage = (store: StoreHours, clock: WallTime) => {
  const opens = nextOpening(store, clock);
  if (!opens) return '';
  const time = timeConvert(timeOf(opens));
  if (dateOf(opens) === dateOf(clock)) return `${words.openAt} ${time}`;
  if (dateOf(opens) === dateOf(addMinutes(clock, DAY))) return `${words.openTomorrowAt} ${time}`;
  return `${words.opens} ${capitalizeFirstLetter(weekdayOf(opens))} at ${time}`;
};
