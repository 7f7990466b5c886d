import { hoursOn, type StoreHours } from '@/utils/hours';
import { addMinutes, DAY, dateOf, type Place, storeNow, timeOf, type WallTime } from '@/utils/storeClock';
import { orderAheadBounds, QUARTER, quarterFrom } from '@/utils/timeSlots';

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
  return times;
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
  return times;
};

/** The same time on another of the days, or the nearest that there is. */
export const timeOnDay = (times: readonly WallTime[], date: string, time: WallTime) => {
  const ofDay = times.filter((each) => dateOf(each) === date);
  return ofDay.find((each) => timeOf(each) >= timeOf(time)) ?? ofDay.at(-1) ?? time;
};
