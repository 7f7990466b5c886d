/*
 * Tests the texts for an order that is being set up, and those for an order already placed. The
 * two kinds of placed-order text complement each other: `currentOrder` decides whether the bar
 * shows the order, and `hiddenOrderTimeText` gives a line for times when it does not. Times are
 * given as minutes after a fixed noon, so the edges of each window can be checked to the minute.
 */
import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import { formattedStoreValue } from '@/utils/storeSelection';
import { currentOrder, hiddenOrderTimeText, placedOrderTexts, setupTexts } from './orderBarTexts';

/**
 * January is six hours behind UTC in Chicago, so 18:00Z is noon there.
 */
const NOON = Date.parse('2025-01-08T18:00:00Z');

const timeZone = 'America/Chicago';

const start = async () => {
  startTestApp();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!store) throw new Error('A restaurant is needed');
  return { store, pickup: formattedStoreValue({ deliverymode: 'pickup', timemode: 'asap' }, store) };
};

test('the bar shows the confirmed order, and whether its time has passed', async () => {
  const { store, pickup } = await start();
  // Reduces the result to four strings in a fixed order: handoff, place, time and problem.
  const textsOf = (selection: Parameters<typeof setupTexts>[0]) => {
    const { handoffText, place, when, problem } = setupTexts(selection, NOON);
    return [handoffText, place, when, problem];
  };
  const address = { address: '12 Alder Street', city: 'Larkfield', postalCode: '68001', building: 'Apt 4' };
  const delivery = formattedStoreValue(
    { deliverymode: 'dispatch', timemode: 'schedule', desiredTime: '20250109 18:00', deliveryAddress: address },
    store,
  );
  // A quarter of an hour before `NOON`, so this time can no longer be had.
  const past = { date: '2025-01-08T11:45', orderType: 2 } as const;
  // Holds a second restaurant that is selected but not confirmed. The expected place stays the
  // confirmed one.
  const other = { store, newlySelectedStore: { ...store, locationName: 'Another' } };
  const at = ['Pickup at', 'Larkfield Central'];

  expect(textsOf({})).toEqual(['Pickup', '', 'ASAP', '']);
  expect(textsOf({ ...pickup, pickup: other })).toEqual([...at, 'ASAP', '']);
  expect(textsOf({ ...pickup, schedule: past })).toEqual([
    ...at,
    'Scheduled for Jan 08 at 11:45 AM',
    'Pickup time no longer available. Please select a new time.',
  ]);
  expect(textsOf(delivery)).toEqual([
    'Deliver to',
    'Apt 4 12 Alder Street, Larkfield, 68001',
    'Scheduled for Jan 09 at 06:00 PM',
    '',
  ]);
  // Without an address there is no place to name, so the wording falls back to the plain handoff.
  expect(textsOf({ ...delivery, delivery: null })[0]).toBe('Delivery');
  const shut = { ...store, temporarilyClosed: true };
  const elsewhere = 'This location is currently closed. Please select a different location.';
  expect(textsOf({ ...pickup, pickup: { ...other, store: shut } })).toEqual([...at, 'TEMPORARILY CLOSED', elsewhere]);

  // a restaurant that is closed or about to close promises no order within minutes
  const whenAt = (time: string) => setupTexts(pickup, Date.parse(`2025-01-09T${time}Z`)).when;
  // These times are UTC, so in Chicago they are still the evening of the 8th: 23:14, 23:35 and
  // 23:50. The text changes from "ASAP" to the minutes left, and then to the next opening.
  expect(whenAt('05:14:00')).toBe('ASAP');
  expect(whenAt('05:35:00')).toBe('Closing in 10 min');
  expect(whenAt('05:50:00')).toBe('Opens Tomorrow at 12:00 am');
});

test('the bar shows a placed order until half an hour after it is ready', () => {
  const order = { timeZone, ready: '20250108 12:45', timeMode: 'asap', status: 'In Progress' } as const;
  const scheduled = { ...order, timeMode: 'schedule' } as const;
  const minutes = (count: number) => NOON + count * 60_000;
  // Each case is an order, the minutes after noon and whether the bar shows it. The order is ready
  // at 12:45, so 75 minutes is 13:15, the last minute of the half hour. A scheduled order is not
  // shown at noon, 45 minutes ahead, but is at 12:15, 30 minutes ahead.
  const cases = [
    [order, 0, true],
    [order, 75, true],
    [order, 76, false],
    [scheduled, 0, false],
    [scheduled, 15, true],
    [{ ...order, status: 'Canceled' }, 0, false],
  ] as const;
  for (const [recentlyPlacedOrder, after, isShown] of cases) {
    // Once the guest has turned to a new order, the bar shows the placed one in none of these
    // cases.
    const shown = (isPlaceNewOrderSelected: boolean) =>
      currentOrder({ recentlyPlacedOrder, isPlaceNewOrderSelected }, minutes(after)) !== undefined;
    expect([recentlyPlacedOrder, after, shown(false), shown(true)]).toEqual([
      recentlyPlacedOrder,
      after,
      isShown,
      false,
    ]);
  }

  const delivery = { ...order, deliveryMode: 'dispatch' } as const;
  expect(placedOrderTexts(delivery)).toMatchObject({ when: 'Estimated Delivery Time: 12:45 pm', steps: 3 });
  const stepsOf = (...all: Parameters<typeof placedOrderTexts>[0]['status'][]) =>
    all.map((status) => placedOrderTexts({ ...delivery, status }).steps);
  // The steps follow the status and can repeat: two early statuses share step 1, and a delivery on
  // its way already counts as 4.
  expect(stepsOf('Scheduled', 'Transmitting', 'Pending', 'DeliveryInProgress', 'Delivered')).toEqual([1, 1, 3, 4, 4]);
  expect(placedOrderTexts({ ...order, deliveryMode: 'pickup' }).steps).toBe(0);
});

test('a placed order that the bar does not show has its own line until it is over', () => {
  const order = {
    timeZone,
    ready: '20250108 12:45',
    timeMode: 'asap',
    status: 'In Progress',
    deliveryMode: 'pickup',
  } as const;
  // Overrides single fields of an order that the bar shows at noon, so each call changes only what
  // it tests.
  const textOf = (recentlyPlacedOrder: typeof order | object, isPlaceNewOrderSelected = false, after = 0) =>
    hiddenOrderTimeText(
      { recentlyPlacedOrder: { ...order, ...recentlyPlacedOrder }, isPlaceNewOrderSelected },
      NOON + after * 60_000,
    );
  const estimate = 'Estimated Pickup Time: 12:45 pm';
  expect(textOf({})).toBe('');
  // Turning to a new order takes this one off the bar, so its line appears instead.
  expect(textOf({}, true)).toBe(estimate);
  expect(textOf({ status: 'Completed' }, true)).toBe('');
  // The order is 21 hours away and not yet on the bar, so its line names the scheduled time
  // instead of an estimate.
  expect(textOf({ ready: '20250109 09:00', timeMode: 'schedule' })).toBe('Scheduled for Jan 09 at 09:00 AM');
  // the bar shows it for the first half hour
  for (const timeMode of ['asap', 'schedule'])
    expect([75, 76, 195, 196].map((after) => textOf({ timeMode }, false, after))).toEqual(['', estimate, estimate, '']);
  // At 76 minutes an order in progress has its line, which lasts until minute 195, or 15:15. A
  // completed one has none.
  expect(textOf({ status: 'Completed' }, false, 76)).toBe('');
});
