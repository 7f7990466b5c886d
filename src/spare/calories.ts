/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { formatCalories } from '@/utils/calories';

/** The calories of a dish; with the highest ones if they are shown as a range. */
export const getBaseAndMaxCalories = (baseCal = '', maxCal = '', isRange = false) =>
  formatCalories(baseCal, isRange ? maxCal : '');
