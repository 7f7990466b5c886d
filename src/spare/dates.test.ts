/*
 * Checks the date formats, the comparison with a given moment and the minute countdown by exact
 * results. The moment is passed in and the timers are fake, so no case depends on the real clock.
 */
import { dateTimeCompare, getConfirmationDateFormat, getWeekDayMonthDate, modifyTime, timer } from './dates';

test.each([
  [getWeekDayMonthDate, 'Friday Sep 29, 2023  12:33 am'],
  [getConfirmationDateFormat, 'Friday September 29, 2023'],
  [modifyTime, '09/29/2023'],
])('formats %p for the services', (write, text) => {
  expect(write('20230929 00:33')).toBe(text);
  expect(write('')).toBe('');
});

test.each([
  ['Thu May 02 at 12:10 am', true],
  ['Thu May 02 at 11:15 AM', true],
  ['Thu May 02 at 12:45 pm', false],
  ['Wed Jun 5 at 01:00 am', false],
  ['ASAP', undefined],
])('at noon on May 2, whether it is past "%s": %s', (text, isPast) => {
  // Months count from 0, so 4 is May. This moment also supplies the year that the texts lack.
  expect(dateTimeCompare(text, new Date(2024, 4, 2, 12).getTime())).toBe(isPast);
});

test('counts down by minutes, then stops', () => {
  jest.useFakeTimers();
  const [setLeft, onEnd] = [jest.fn(), jest.fn()];
  const running = timer(120_000, onEnd, undefined, setLeft);
  // Ten minutes for a two-minute countdown: an interval left running after 0 would report negative
  // values.
  jest.advanceTimersByTime(600_000);
  expect(setLeft.mock.calls).toEqual([[60_000], [0]]);
  expect(onEnd).not.toHaveBeenCalled();
  // `onEnd` comes only from a call with nothing left, so the caller has to call again at 0.
  timer(0, onEnd, running, setLeft);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
