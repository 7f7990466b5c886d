/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { formatTime } from '@/utils/dates';

/** "Friday Sep 29, 2023  07:59 am" */
export const getWeekDayMonthDate = (time: string) => formatTime(time, 'dddd MMM DD, YYYY  hh:mm a');

/** "Friday September 29, 2023" */
export const getConfirmationDateFormat = (time: string) => formatTime(time, 'dddd MMMM D, YYYY');

/** "09/29/2023" */
export const modifyTime = (time: string) => formatTime(time, 'MM/DD/YYYY');
