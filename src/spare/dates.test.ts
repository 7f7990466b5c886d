import { getConfirmationDateFormat, getWeekDayMonthDate, modifyTime } from './dates';

test.each([
  [getWeekDayMonthDate, 'Friday Sep 29, 2023  12:33 am'],
  [getConfirmationDateFormat, 'Friday September 29, 2023'],
  [modifyTime, '09/29/2023'],
])('formats %p for the services', (write, text) => {
  expect(write('20230929 00:33')).toBe(text);
  expect(write('')).toBe('');
});
