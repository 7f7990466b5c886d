import { hoursAt, hoursOfDay, nextOpening, type StoreHours } from './hours';
import {
  addMinutes,
  DAY_MINUTES,
  dateOf,
  existingTimes,
  type LocalTime,
  minutesBetween,
  timeAtStore,
  type WithTimeZone,
} from './storeClock';

export const SLOT_MINUTES = 15;

/** The first quarter hour at or after this time. */
export const roundUpToQuarter = (time: LocalTime) =>
  addMinutes(time, (SLOT_MINUTES - (Number(time.slice(14, 16)) % SLOT_MINUTES)) % SLOT_MINUTES);

/**
 * The proposed time for an order ahead: the next one today if the restaurant is open long enough, otherwise the first
 * one after its next opening.
 */
export const getNextSlot = (store: StoreHours, now = Date.now()): LocalTime | undefined => {
  const clock = timeAtStore(store, now);
  const hours = hoursAt(store, clock);
  if (hours) {
    // a quarter hour that has already started is too early
    const next = timeAtStore(store, now + 59_999);
    const waited = Math.ceil(minutesBetween(hours.opens, next) / SLOT_MINUTES) * SLOT_MINUTES;
    const lead = clock === roundUpToQuarter(clock) ? 60 : 45;
    const slot = addMinutes(hours.opens, waited > 0 ? waited + lead : 30);
    if (slot <= hours.ends) return slot;
  }
  const opens = nextOpening(store, hours && hours.opens > clock ? hours.opens : clock);
  return opens && addMinutes(opens, SLOT_MINUTES);
};

/** The range of times to choose from, if an order needs `leadMinutes` after an opening. */
export const orderAheadBounds = (store: StoreHours, leadMinutes: number, now?: number) => {
  const clock = timeAtStore(store, now);
  const hours = hoursAt(store, clock);
  const endOf = (days: number): LocalTime => `${dateOf(addMinutes(clock, days * DAY_MINUTES))}T23:59`;

  if (hours) {
    const isOpen = clock > hours.opens;
    const today = isOpen
      ? addMinutes(roundUpToQuarter(addMinutes(clock, 1)), 30)
      : addMinutes(hours.opens, leadMinutes);
    if (today < hours.ends) return { earliest: today, latest: endOf(6) };
  }
  // while the restaurant is open, the first time is half an hour later, today and tomorrow
  const lead = hours && clock <= hours.closes ? leadMinutes + 30 : leadMinutes;
  const opens = nextOpening(store, clock) ?? `${dateOf(addMinutes(clock, DAY_MINUTES))}T00:00`;
  return { earliest: addMinutes(opens, lead), latest: endOf(7) };
};

/** Whether an order can be made for this time: it is in the future and within the opening hours. */
export const canOrderAt = (store: StoreHours, time: LocalTime, now?: number) => {
  const hours = hoursAt(store, time);
  return hours !== undefined && time > hours.opens && time < hours.ends && time > timeAtStore(store, now);
};

/** All times for which an order can be scheduled. */
export const orderTimes = (store: StoreHours, leadMinutes: number, now?: number): LocalTime[] => {
  const { earliest, latest } = orderAheadBounds(store, leadMinutes, now);
  const times: LocalTime[] = [];
  // the hours of the evening before may reach into the first day
  for (let day = addMinutes(earliest, -DAY_MINUTES); day <= latest; day = addMinutes(day, DAY_MINUTES)) {
    const hours = hoursOfDay(store, day);
    if (!hours) continue;
    const first = roundUpToQuarter(hours.opens < earliest ? earliest : addMinutes(hours.opens, 1));
    for (let time = first; time < hours.closes && time <= latest; time = addMinutes(time, SLOT_MINUTES))
      times.push(time);
  }
  return existingTimes(times, store);
};

/**
 * The wanted time if it is in the list; otherwise the next one that day, the last one before it, or the next one on a
 * later day.
 */
export const nearestTime = (times: readonly LocalTime[], wanted: LocalTime) => {
  const ofDay = times.filter((each) => dateOf(each) === dateOf(wanted));
  return ofDay.find((each) => each >= wanted) ?? ofDay.at(-1) ?? times.find((each) => each >= wanted) ?? times.at(-1);
};

/**
 * The possible deadlines of a group order: from the next quarter hour until the end of the order's day, whether the
 * restaurant is open or not. An order without a time is made today.
 */
export const deadlineTimes = (store: WithTimeZone, orderTime: LocalTime, now?: number): LocalTime[] => {
  const clock = timeAtStore(store, now);
  const times: LocalTime[] = [];
  const end = `${dateOf(orderTime || clock)}T23:59`;
  for (let time = roundUpToQuarter(addMinutes(clock, SLOT_MINUTES)); time <= end; time = addMinutes(time, SLOT_MINUTES))
    times.push(time);
  return existingTimes(times, store);
};
