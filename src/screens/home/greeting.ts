import { keys } from '@/config/appConstants';
import { salutationCollections } from '@/config/salutations';
import { checkAppBrandName } from '@/utils/brand';
import { differenceInDays } from '@/utils/dates';
import { getData, storeAsyncData } from '@/utils/storage';

/** So many days away, and the grill brand's members are told that they were missed. */
const LONG = 22;

/** Of which kind a greeting is, by the phone's own clock. */
export const greetingAt = (now: Date, daysAway = 0) => {
  const time = now.getHours() * 60 + now.getMinutes();
  if (time >= 12 * 60 && time <= 14 * 60) return 'lunchSalutation';
  if (time >= 17 * 60 && time <= 20 * 60) return 'dinnerSalutation';
  return daysAway >= LONG ? 'twoWeeksGoneSalutation' : 'generalSalutation';
};

/** One of the phrases with which somebody is greeted now. */
export const pickGreeting = async (isMember: boolean) => {
  const now = new Date();
  const kind = greetingAt(now, isMember && checkAppBrandName('doviks') ? await daysAway(now) : 0);
  // once is enough
  if (kind === 'twoWeeksGoneSalutation') void noteLeaving();
  const phrases = salutationCollections()[kind][isMember ? 'loginUser' : 'guestUser'];
  return phrases[Math.floor(Math.random() * phrases.length)]?.text ?? '';
};

/** When the app was left last, for whoever comes back after a long time. */
export const noteLeaving = () => storeAsyncData(keys.lastClosedDate, String(Date.now()));

const daysAway = async (now: Date) => {
  const left = Number(await getData(keys.lastClosedDate));
  return left ? differenceInDays(now.getTime(), left) : 0;
};
