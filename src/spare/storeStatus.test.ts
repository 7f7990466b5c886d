/*
 * Runs `getStoreIndicator` at times around opening and closing. Each row changes some fields of a
 * shared day and names the expected indicator and message.
 */
import { getStoreIndicator } from './storeStatus';

const day = {
  startTime: '11:00',
  endTime: '21:00',
  storeStatus: false,
  isclosed: false,
  tomorrowStartTime: '11:00',
  dayAfterTomorrowName: 'friday',
  dayAfterTomorrowStartTime: '10:00',
};

// 21:00 is exactly ten hours after opening, so `getBeforeClosingTime` decides and says open. 22:15
// is 15:45 after 06:30; the 45 minutes lead to `getAfterClosedTimeStatus`, which says closing.
test.each([
  ['10:59', {}, 'Closed', 'Opens at 11:00 am'],
  ['11:00', {}, 'Open', 'Open 11:00 am to 9:00 pm'],
  ['11:20', {}, 'Open', 'Open 11:00 am to 9:00 pm'],
  ['20:00', {}, 'Open', 'Open 11:00 am to 9:00 pm'],
  ['20:01', {}, 'Closing', 'Closing in 59 min '],
  ['21:00', {}, 'Open', 'Open 11:00 am to 9:00 pm'],
  ['21:01', {}, 'Closed', 'Opens Tomorrow at 11:00 am'],
  ['23:00', { tomorrowStartTime: '' }, 'Closed', 'Opens Friday at 10:00 am'],
  ['22:15', { startTime: '06:30', endTime: '22:15' }, 'Closing', 'Closing in 0 min '],
  ['23:30', { endTime: '01:00' }, 'Open', 'Open 11:00 am to 1:00 am'],
  ['12:00', { startTime: '', endTime: '' }, 'Closed', 'Opens Tomorrow at 11:00 am'],
  ['12:00', { isclosed: true }, 'TEMPORARILY CLOSED', ''],
  ['12:00', { storeStatus: true }, 'Closed', ''],
])('the status at %s with %j', (time, changes, storeIndicator, message) => {
  // `changes` comes after `day`, so a row's values win.
  expect(getStoreIndicator({ ...day, ...changes, date: `2025-01-08T${time}` })).toEqual({ storeIndicator, message });
});
