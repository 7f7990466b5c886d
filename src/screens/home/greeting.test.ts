/*
 * Checks which greeting belongs to a time and an absence, then that the message after a long
 * absence is used up by its first showing.
 */
import { keys } from '@/config/appConstants';
import { setBrand } from '@/config/brand';
import { salutationCollectionDovik } from '@/config/salutations';
import { removeItem, setItem } from '@/platform/keyValueStore';
import { greetingKindAt, pickGreeting } from './greeting';

afterEach(() => jest.useRealTimers());

// The rows sit on the limits: 12:00, 14:00 and 20:00 still belong to a meal. At 12:00 even 30 days
// away give the lunch greeting, since meals are tested first.
test.each([
  ['11:59', 0, 'generalSalutation'],
  ['12:00', 30, 'lunchSalutation'],
  ['14:00', 0, 'lunchSalutation'],
  ['14:01', 22, 'twoWeeksGoneSalutation'],
  ['16:59', 21, 'generalSalutation'],
  ['20:00', 0, 'dinnerSalutation'],
  ['20:01', 0, 'generalSalutation'],
])('at %s, after %i days, the greeting is a %s', (time, days, kind) => {
  expect(greetingKindAt(new Date(`2025-01-08T${time}`), days)).toBe(kind);
});

// From 15 December to 8 January are 24 days, above the limit of 22, and 10:00 is outside both
// meals. The guest goes first and leaves the stored date alone; the first member call renews it,
// so the second finds no absence.
test('after a long absence the grill brand welcomes a member back, once', async () => {
  setBrand('doviks');
  jest.useFakeTimers({ now: new Date('2025-01-08T10:00'), advanceTimers: true });
  const missed = salutationCollectionDovik.twoWeeksGoneSalutation.loginUser.map(({ text }) => text);
  const isMissed = async (isMember: boolean) => missed.includes(await pickGreeting(isMember));
  await removeItem(keys.lastClosedDate);
  expect(await isMissed(true)).toBe(false);
  await setItem(keys.lastClosedDate, String(Date.parse('2024-12-15T10:00')));
  expect([await isMissed(false), await isMissed(true), await isMissed(true)]).toEqual([false, true, false]);
});
