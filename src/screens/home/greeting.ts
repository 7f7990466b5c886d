import { keys } from '@/config/appConstants';
import { checkAppBrandName } from '@/config/brand';
import { salutationCollections } from '@/config/salutations';
import { differenceInDays } from '@/utils/dates';
import { getData, storeAsyncData } from '@/utils/storage';

/** After so many days the grill brand tells members that they were missed. */
const LONG_ABSENCE = 22;

/** The kind of greeting for this time, in the phone's time zone. */
export const greetingKindAt = (now: Date, daysAway = 0) => {
  const time = now.getHours() * 60 + now.getMinutes();
  if (time >= 12 * 60 && time <= 14 * 60) return 'lunchSalutation';
  if (time >= 17 * 60 && time <= 20 * 60) return 'dinnerSalutation';
  return daysAway >= LONG_ABSENCE ? 'twoWeeksGoneSalutation' : 'generalSalutation';
};

/** Picks a greeting at random. */
export const pickGreeting = async (isMember: boolean) => {
  const now = new Date();
  const kind = greetingKindAt(now, isMember && checkAppBrandName('doviks') ? await daysAway(now) : 0);
  // only once
  if (kind === 'twoWeeksGoneSalutation') void rememberLeaveTime();
  const phrases = salutationCollections()[kind][isMember ? 'loginUser' : 'guestUser'];
  return phrases[Math.floor(Math.random() * phrases.length)]?.text ?? '';
};

/** Stores the time, to notice a long absence. */
export const rememberLeaveTime = () => storeAsyncData(keys.lastClosedDate, String(Date.now()));

const daysAway = async (now: Date) => {
  const leftAt = Number(await getData(keys.lastClosedDate));
  return leftAt ? differenceInDays(now.getTime(), leftAt) : 0;
};
