/*
 * Checks the summary lines of an order along the path from a stored selection, through a change
 * that is merely proposed, to the finished text. The selections come from the first restaurant of
 * the test app's service. The cases cover times today and on another day, a closed restaurant, and
 * orders that still lack a place.
 */
import { locationAllAPI } from '@/services/location';
import { type OrderSetupChange, shownSetup } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import { formattedStoreValue, type StoreSelection } from '@/utils/storeSelection';
import { setupSummaryLines } from './setupSummaryLines';

/**
 * Merges the proposed change into the selection first, so the cases test both steps together.
 * Without a choice, the selection is shown as it is.
 */
const linesOf = (selection: StoreSelection, choice?: OrderSetupChange, now?: number) =>
  setupSummaryLines(shownSetup(selection, choice), now);

test('lists handoff, time and place of an order', async () => {
  startTestApp();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!store) throw new Error('A restaurant is needed');
  const pickup = formattedStoreValue({ deliverymode: 'pickup', timemode: 'asap' }, store);
  const delivery = formattedStoreValue({ deliverymode: 'dispatch', timemode: 'asap' }, store);
  const there = ['1 Market Square', 'Larkfield, NE 68001'];
  // The building is kept apart from the street here, yet expected in front of it on the same line.
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: 'Apt 4', saved: null };

  expect(linesOf(pickup)).toEqual(['Pickup ASAP at Larkfield', ...there]);
  expect(linesOf(pickup, { time: '2025-01-08T12:45' })).toEqual(['Pickup 12:45 pm at Larkfield', ...there]);
  expect(linesOf(pickup, { time: '2025-01-09T07:15' })[0]).toBe('Pickup Thu Jan 09, 07:15 AM at Larkfield');
  // At the restaurant it is 23:50 on January 8, so an opening at midnight counts as tomorrow.
  const night = Date.parse('2025-01-09T05:50:00Z');
  expect(linesOf(pickup, {}, night)).toEqual(['Pickup at Larkfield', ...there, 'Opens Tomorrow at 12:00 am']);
  // A pickup without its restaurant has no town or address to name, so one word remains.
  expect(linesOf({ ...pickup, pickup: null })).toEqual(['Pickup']);
  const deliveryLines = ['Delivery ASAP to', 'Apt 4 12 Alder Street, Larkfield, NE 68001'];
  expect(linesOf(delivery, { address })).toEqual(deliveryLines);
  // a proposed time replaces the chosen one, even if it is "as soon as possible"
  const later = { ...delivery, schedule: { date: '2025-01-08T18:00', orderType: 2 } } as const;
  // The selection holds 18:00, but the empty time overrides it, and the lines equal those of an
  // order without a schedule.
  expect(linesOf(later, { address, time: '' })).toEqual(deliveryLines);
  expect(linesOf({ handoff: delivery.handoff })).toEqual(['Delivery']);
});
