/*
 * Checks the formats of times, days and months, and the count of minutes since a time at a
 * restaurant. Texts that hold no date are included, since most formats turn them into an empty
 * text.
 */
import { setBrand } from '@/config/brand';
import {
  convertToGOMemberFormat,
  dateToAMPMTime,
  expiryTime,
  formateDateMMDD,
  formatMaintenanceDateYear,
  getAsapConfirmationDateFormat,
  getBirthdayText,
  getCalculateMinutes,
  getConfirmationStatusDateFormat,
  getMonthDateTime,
  monthStrToIndex,
} from './dates';

test.each([
  [getAsapConfirmationDateFormat, 'Friday Sep 29, 2023 at 12:33 am'],
  [getMonthDateTime, 'Sep 29, 2023 at 12:33 AM'],
  [getConfirmationStatusDateFormat, 'Friday, September 29, 2023'],
  [formateDateMMDD, '9/29'],
  [expiryTime, '9/29/23'],
  [convertToGOMemberFormat, '09/29 12:33am'],
])('%p formats a time from the services', (write, text) => {
  expect(write('20230929 00:33')).toBe(text);
  expect(write('')).toBe('');
});

test('formats days in short', () => {
  // "Mar 07" is no full date, so it comes back unchanged.
  expect(['1990-03-07', 'Mar 07', ''].map(getBirthdayText)).toEqual(['Mar 07', 'Mar 07', '']);
  // The date is also found inside a longer text, here JSON.
  const pauses = ['03/09/2025', '{"brand":"doviks","maintenanceDate":"12/10/2025"}', 'soon'];
  expect(pauses.map(formatMaintenanceDateYear)).toEqual(['3/9/25', '12/10/25', '']);
});

test('the format of the time depends on the brand', () => {
  const written = ['doviks', 'pomelin'].map((brand) => {
    setBrand(brand);
    return dateToAMPMTime('20230929 13:33');
  });
  expect(written).toEqual(['01:33 PM', '01:33 pm']);
});

test('finds months by name or first letters, and counts minutes across a change to summer time', () => {
  // Capitals matter: "May" is found, "may" is not.
  expect(['January', 'Jul', 'May', 'may', ''].map(monthStrToIndex)).toEqual([0, 6, 4, -1, -1]);
  const store = { timeZone: 'America/Chicago' };
  // Clocks in Chicago jump from 2:00 to 3:00 that night. 01:45 is 07:45 UTC, so 30.5 minutes have
  // passed, rounded down, although the wall clock shows 03:15.
  expect(getCalculateMinutes('20250309 01:45', store, Date.parse('2025-03-09T08:15:30Z'))).toBe(30);
});
