/*
 * Tests the logic behind the home screen without rendering anything: the greetings, the choice of
 * recent dishes and the question asked before an order. The dishes are tested as plain function
 * calls on small made-up orders. The question needs a running test app, in which a restaurant is
 * selected and, for some rows, changed before the answer is compared.
 */
import { keys } from '@/config/appConstants';
import { setBrand } from '@/config/brand';
import { salutationCollectionDovik } from '@/config/salutations';
import { removeItem, setItem } from '@/platform/keyValueStore';
import { locationAllAPI } from '@/services/location';
import { type Choice, confirmSelection } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import type { ReorderProduct } from '@/types/content';
import { greetingAt, pickGreeting } from './greeting';
import { priceOfOne, recentDishes } from './recents';
import { findQuestion } from './startOrder';

test.each([
  ['11:59', 0, 'generalSalutation'],
  ['12:00', 30, 'lunchSalutation'],
  ['14:00', 0, 'lunchSalutation'],
  ['14:01', 22, 'twoWeeksGoneSalutation'],
  ['16:59', 21, 'generalSalutation'],
  ['20:00', 0, 'dinnerSalutation'],
  ['20:01', 0, 'generalSalutation'],
])('at %s, after %i days, the greeting is a %s', (time, days, kind) => {
  expect(greetingAt(new Date(`2025-01-08T${time}`), days)).toBe(kind);
});

test('a member of the grill brand who was long away is told so once', async () => {
  setBrand('doviks');
  // The fixed morning hour keeps the meal greetings out, which would otherwise win over the
  // absence.
  jest.useFakeTimers({ now: new Date('2025-01-08T10:00'), advanceTimers: true });
  const missed = salutationCollectionDovik.twoWeeksGoneSalutation.loginUser.map(({ text }) => text);
  const isMissed = async (isMember: boolean) => missed.includes(await pickGreeting(isMember));
  // With no stored date the absence counts as 0 days, so a first start does not look like a long
  // absence.
  await removeItem(keys.lastClosedDate);
  expect(await isMissed(true)).toBe(false);
  await setItem(keys.lastClosedDate, String(Date.parse('2024-12-15T10:00')));
  expect([await isMissed(false), await isMissed(true), await isMissed(true)]).toEqual([false, true, false]);
});

/**
 * Fills in just the fields that these tests use, and the cast covers the rest. The totalCost is
 * for the whole quantity, not for one piece.
 */
const dish = (chainproductId: string, itemQuantity = 1, totalCost = 2.5) =>
  ({ chainproductId, itemQuantity, totalCost }) as ReorderProduct;

// The dish without an id is skipped and the second b is dropped, so b keeps the day of the newer
// order. Then c, d and e bring the list to five, and f no longer fits. For the price, 7.5 for
// three pieces gives 2.5, and a quantity of 0 leaves the total of 2.5 as it is.
test('of the last orders each dish is offered once, at most five, for the price of one', () => {
  const recents = recentDishes([
    { orderDate: '20250106 12:30', products: [dish('a'), dish(''), dish('b')] },
    { orderDate: '20250103 18:00', products: [dish('b'), dish('c'), dish('d')] },
    { orderDate: '20241224 11:00', products: [dish('e'), dish('f')] },
  ]);
  expect(recents.map(({ chainproductId, day }) => `${chainproductId} ${day}`)).toEqual([
    'a 1/6',
    'b 1/6',
    'c 1/3',
    'd 1/3',
    'e 12/24',
  ]);
  expect([priceOfOne(dish('a', 3, 7.5)), priceOfOne(dish('a', 0))]).toEqual([2.5, 2.5]);
});

/**
 * Shared by the rows with handoff 2, the deliveries.
 */
const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };

// A row holds its label, the restaurant's name, the choice made so far, the setup and the expected
// question. In the setup, `now` is the clock in UTC and `set` changes the restaurant, whereas the
// times in a choice carry no zone. The second and third rows share clock and restaurant and differ
// in the chosen time alone, which shows that a later time makes the question about opening
// unnecessary.
test.each<[string, string, Choice, object, object]>([
  ['an open restaurant', 'Larkfield Central', {}, {}, { kind: 'confirm' }],
  [
    'one that opens in 45 minutes',
    'Larkfield North',
    {},
    { now: '2025-01-08T16:15:00Z' },
    {
      choice: { time: '2025-01-08T11:15' },
      why: expect.stringContaining('open in 45 min. Do you want to order pickup'),
    },
  ],
  [
    'an order for a time at which it is open',
    'Larkfield North',
    { time: '2025-01-08T18:00' },
    { now: '2025-01-08T16:15:00Z' },
    { kind: 'confirm' },
  ],
  [
    'one that is closed for a while',
    'Larkfield Central',
    {},
    { set: { temporarilyClosed: true } },
    { kind: 'instead', reason: 'storeClosedForPickup', choice: { store: { locationName: 'Larkfield North' } } },
  ],
  [
    'a delivery, when another restaurant delivers',
    'Larkfield Central',
    { handoff: 2, address },
    { set: { onlineAvailable: false } },
    { kind: 'confirm', choice: { store: { locationName: 'Larkfield Mill' }, handoff: 2 } },
  ],
  [
    'a delivery after the last closing',
    'Larkfield Mill',
    { handoff: 2, address },
    { now: '2025-01-09T05:50:00Z' },
    { kind: 'instead', reason: 'notDelivering', choice: undefined },
  ],
])('before an order, for %s', async (_, name, choice, { now, set }: { now?: string; set?: object }, question) => {
  // The app has to start first, because the restaurants are requested after it and its clock comes
  // from the row.
  const { store, control } = startTestApp({ now });
  const chosen = (await locationAllAPI.getAllStoreLocation())?.data?.find(({ locationName }) => locationName === name);
  // Stops with a clear message if the test data lacks the restaurant, instead of failing later
  // with a puzzling question.
  if (!chosen) throw new Error(`${name} is needed`);
  store.dispatch(confirmSelection({ ...choice, store: chosen }));
  // Changed after the selection was stored, so the selected copy does not contain the change; the
  // expected answers require findQuestion to notice it all the same.
  if (set) control.store({ locationId: chosen.vxltId, set });
  // Just the listed fields are compared, so a row can leave out parts of the question that do not
  // matter to it.
  expect(await store.dispatch(findQuestion())).toMatchObject(question);
});
