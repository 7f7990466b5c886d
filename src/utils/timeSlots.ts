import { hoursOn, nextOpening, type StoreHours, todaysHours } from './hours';
import { addMinutes, DAY, dateOf, minutesBetween, type Place, realTimes, storeNow, type WallTime } from './storeClock';

/** So many minutes lie between two times for which an order can be had. */
export const QUARTER = 15;

/** The first quarter hour at or after this time. */
export const quarterFrom = (time: WallTime) =>
  addMinutes(time, (QUARTER - (Number(time.slice(14, 16)) % QUARTER)) % QUARTER);

/** The time to propose for an order ahead: today's next while the store is open long enough, else from its next opening. */
export const getNextSlot = (store: StoreHours, now = Date.now()): WallTime | undefined => {
  const clock = storeNow(store, now);
  const hours = todaysHours(store, clock);
  if (hours) {
    // a quarter hour that has begun is over
    const next = storeNow(store, now + 59_999);
    const waited = Math.ceil(minutesBetween(hours.opens, next) / QUARTER) * QUARTER;
    const lead = clock === quarterFrom(clock) ? 60 : 45;
    const slot = addMinutes(hours.opens, waited > 0 ? waited + lead : 30);
    if (slot <= hours.ends) return slot;
  }
  const opens = nextOpening(store, hours && hours.opens > clock ? hours.opens : clock);
  return opens && addMinutes(opens, QUARTER);
};

/** Between which times a guest picks one, when an order needs `leadMinutes` after an opening. */
export const orderAheadBounds = (store: StoreHours, leadMinutes: number, now?: number) => {
  const clock = storeNow(store, now);
  const hours = todaysHours(store, clock);
  const endOf = (days: number): WallTime => `${dateOf(addMinutes(clock, days * DAY))}T23:59`;

  if (hours) {
    const isOpen = clock > hours.opens;
    const today = isOpen ? addMinutes(quarterFrom(addMinutes(clock, 1)), 30) : addMinutes(hours.opens, leadMinutes);
    if (today < hours.ends) return { earliest: today, latest: endOf(6) };
  }
  // while the store is open, the first time lies half an hour further on, today's as well as tomorrow's
  const lead = hours && clock <= hours.closes ? leadMinutes + 30 : leadMinutes;
  const opens = nextOpening(store, clock) ?? `${dateOf(addMinutes(clock, DAY))}T00:00`;
  return { earliest: addMinutes(opens, lead), latest: endOf(7) };
};

/** Whether an order can be wanted for this time: it lies ahead and between an opening and its closing. */
export const canOrderAt = (store: StoreHours, time: WallTime, now?: number) => {
  const hours = todaysHours(store, time);
  return hours !== undefined && time > hours.opens && time < hours.ends && time > storeNow(store, now);
};

/** Every time for which an order can be had ahead, from the next one on. */
export const orderTimes = (store: StoreHours, leadMinutes: number, now?: number): WallTime[] => {
  const { earliest, latest } = orderAheadBounds(store, leadMinutes, now);
  const times: WallTime[] = [];
  // the hours of the evening before may reach into the first day
  for (let day = addMinutes(earliest, -DAY); day <= latest; day = addMinutes(day, DAY)) {
    const hours = hoursOn(store, day);
    if (!hours) continue;
    const first = quarterFrom(hours.opens < earliest ? earliest : addMinutes(hours.opens, 1));
    for (let time = first; time < hours.closes && time <= latest; time = addMinutes(time, QUARTER)) times.push(time);
  }
  return realTimes(times, store);
};

/** Of these times the wanted one, else the next on its day, else the last before it, else the next on a later day. */
export const nearestTime = (times: readonly WallTime[], wanted: WallTime) => {
  const ofDay = times.filter((each) => dateOf(each) === dateOf(wanted));
  return ofDay.find((each) => each >= wanted) ?? ofDay.at(-1) ?? times.find((each) => each >= wanted) ?? times.at(-1);
};

/**
 * Until when the others of a group order can be asked to choose: from the next quarter hour on, whether the restaurant is
 * open or not, until the day of the order ends. One for as soon as possible, without a time, is made today.
 */
export const orderByTimes = (place: Place, orderTime: WallTime, now?: number): WallTime[] => {
  const clock = storeNow(place, now);
  const times: WallTime[] = [];
  const end = `${dateOf(orderTime || clock)}T23:59`;
  for (let time = quarterFrom(addMinutes(clock, QUARTER)); time <= end; time = addMinutes(time, QUARTER))
    times.push(time);
  return realTimes(times, place);
};
