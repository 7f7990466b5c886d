import { featuresConstants } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import type { StoreLocation, WorkingHours } from '@/types/store';
import {
  addMinutes,
  DAY_MINUTES,
  dateOf,
  type LocalTime,
  minutesBetween,
  timeAtStore,
  timeOf,
  weekdayOf,
} from './storeClock';
import { capitalizeFirstLetter } from './text';

/** The part of a restaurant that its hours depend on. */
export type StoreHours = Pick<StoreLocation, 'workingHours' | 'timeZone' | 'timeZoneUtcOffset'>;

/** `StoreHours`, and everything else that can keep a restaurant from taking orders. */
export type OrderableStore = StoreHours &
  Pick<StoreLocation, 'closed' | 'temporarilyClosed' | 'isAvailable' | 'onlineAvailable'>;

const statusWords = serviceConstants.listItem;

export interface DayStatus {
  storeStatus: typeof statusWords.open | typeof statusWords.closing | typeof statusWords.closed;
  /** "Opens at 11:00 am"; empty if there is nothing to say. */
  message: string;
  /** Today's hours, "HH:mm"; empty if it is closed all day. */
  startTime: string;
  endTime: string;
}

/** The restaurant's status today. */
export const getWeekDays = (store: StoreHours & Pick<StoreLocation, 'closed'>, now?: number): DayStatus => {
  const clock = timeAtStore(store, now);
  const hours = hoursAt(store, clock);
  const [startTime, endTime] = hours ? [timeOf(hours.opens), timeOf(hours.closes)] : ['', ''];
  if (store.closed) return { storeStatus: statusWords.closed, message: '', startTime, endTime };
  return { ...statusAt(store, clock), startTime, endTime };
};

/**
 * Whether it closes within half an hour, which is too late for an order for now. For an order with a time, the opening
 * hours are those in which that time lies.
 */
export const isStoreClosingSoon = (store: StoreHours, now?: number, orderTime?: LocalTime) => {
  const clock = timeAtStore(store, now);
  const time = orderTime ?? clock;
  const hours = hoursAt(store, time);
  const minutesLeft = hours ? minutesBetween(clock, hours.ends) : 0;
  // the first hour of a day belongs to the evening before
  const closed = !hours || minutesLeft <= 0 || (time < hours.opens && timeOf(time) < '01:00');
  return { status: closed || minutesLeft <= 30, isClose: closed ? statusWords.closed : statusWords.closing };
};

/** What keeps a restaurant from taking an order now. */
export const willStoreAvailble = (store: OrderableStore, now?: number) => {
  const clock = timeAtStore(store, now);
  const hours = hoursAt(store, clock);
  return {
    /** For the rest of today. */
    isStoreClosed: !hours || clock > hours.closes,
    isStoreAvailableLater: hours !== undefined && clock < hours.opens,
    isTemporarilyClosed: store.temporarilyClosed || !store.isAvailable,
    isPermanentlyClosed: store.closed,
    isOnlineOrderingUnavailable: store.onlineAvailable === false,
  };
};

/** Whether no order is possible now. True without a restaurant. */
export const checkStoreClosed = (store: OrderableStore | null | undefined, now?: number) =>
  !store || Object.values(willStoreAvailble(store, now)).includes(true);

/** The first of these restaurants that still takes an order today. */
export const currentlyOpenedPickupStoreIn50Miles = <Store extends OrderableStore>(
  stores: readonly Store[],
  now?: number,
) =>
  stores.find((store) => {
    const obstacles = { ...willStoreAvailble(store, now), isStoreAvailableLater: false };
    return !Object.values(obstacles).includes(true);
  });

/** The minutes until today's opening if that is within an hour, otherwise 0. */
export const getStoreOpenTimeWithinAHour = (store: StoreHours, now?: number) => {
  const clock = timeAtStore(store, now);
  const hours = hoursAt(store, clock);
  const minutes = hours ? minutesBetween(clock, hours.opens) : 0;
  return minutes > 0 && minutes < 60 ? minutes : 0;
};

/** The days on which the restaurant opens, Sunday first, with their hours as "HH:mm". */
export const getWorkingHours = (hours: WorkingHours) =>
  featuresConstants.weekDays.flatMap((day) => {
    const [interval] = hours[day].openIntervals;
    return interval && !hours[day].isClosed ? [{ day, from: interval.start, to: interval.end }] : [];
  });

/** Turns "21:00" into "9:00 pm". Other texts stay as they are. */
export const timeConvert = (time: string) => {
  const [, hour, rest] = /^([01]\d|2[0-3])(:[0-5]\d(?::[0-5]\d)?)$/.exec(time) ?? [];
  return hour ? `${Number(hour) % 12 || 12}${rest} ${Number(hour) < 12 ? 'am' : 'pm'}` : time;
};

/**
 * The hours of the day of `time`; undefined if the restaurant stays closed. Hours past midnight end on the next day.
 */
export const hoursOfDay = (store: StoreHours, time: LocalTime) => {
  const { openIntervals, isClosed } = store.workingHours[weekdayOf(time)];
  const [interval] = openIntervals;
  if (!interval?.start || !interval.end || isClosed) return undefined;
  const opens = `${dateOf(time)}T${interval.start}`;
  const closes = `${dateOf(time)}T${interval.end}`;
  return { opens, closes: closes > opens ? closes : addMinutes(closes, DAY_MINUTES) };
};

/**
 * The hours that apply at this time. After midnight these can be the hours of the day before. `ends` is when the
 * restaurant really closes.
 */
export const hoursAt = (store: StoreHours, clock: LocalTime) => {
  const yesterday = hoursOfDay(store, addMinutes(clock, -DAY_MINUTES));
  const hours = yesterday && clock <= yesterday.closes ? yesterday : hoursOfDay(store, clock);
  return hours && { ...hours, ends: endAfter(store, hours.closes) };
};

/**
 * If the next hours start within a minute, the restaurant does not close in between. One that never closes ends in a
 * week.
 */
const endAfter = (store: StoreHours, closes: LocalTime, days = 7): LocalTime => {
  const soon = addMinutes(closes, 1);
  const next = days > 0 ? hoursOfDay(store, soon) : undefined;
  return next && next.opens <= soon && next.closes > closes ? endAfter(store, next.closes, days - 1) : closes;
};

/** The next opening within a week. */
export const nextOpening = (store: StoreHours, clock: LocalTime) =>
  [0, 1, 2, 3, 4, 5, 6, 7]
    .map((days) => hoursOfDay(store, addMinutes(clock, days * DAY_MINUTES))?.opens)
    .find((opens) => opens !== undefined && opens > clock);

const statusAt = (store: StoreHours, clock: LocalTime): Pick<DayStatus, 'storeStatus' | 'message'> => {
  const hours = hoursAt(store, clock);
  const minutesLeft = hours ? minutesBetween(clock, hours.ends) : -1;
  if (!hours || minutesLeft < 0) return { storeStatus: statusWords.closed, message: openingMessage(store, clock) };

  // in the minute of closing, a restaurant whose day has whole hours still counts as open
  const closing = minutesLeft === 0 ? minutesBetween(hours.opens, hours.closes) % 60 > 0 : minutesLeft < 60;
  if (closing)
    return { storeStatus: statusWords.closing, message: `${statusWords.closingIn} ${minutesLeft} ${statusWords.min} ` };
  if (clock < hours.opens) return { storeStatus: statusWords.closed, message: openingMessage(store, clock) };

  const [from, to] = [hours.opens, hours.closes].map((time) => timeConvert(timeOf(time)));
  return { storeStatus: statusWords.open, message: `${statusWords.open} ${from} ${statusWords.to} ${to}` };
};

const openingMessage = (store: StoreHours, clock: LocalTime) => {
  const opens = nextOpening(store, clock);
  if (!opens) return '';
  const time = timeConvert(timeOf(opens));
  if (dateOf(opens) === dateOf(clock)) return `${statusWords.openAt} ${time}`;
  if (dateOf(opens) === dateOf(addMinutes(clock, DAY_MINUTES))) return `${statusWords.openTomorrowAt} ${time}`;
  return `${statusWords.opens} ${capitalizeFirstLetter(weekdayOf(opens))} at ${time}`;
};
