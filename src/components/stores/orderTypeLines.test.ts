/*
 * Checks the text lines for an order, built from the first restaurant that the test app's service
 * returns. One pickup and one delivery selection serve as the base, and each case varies the time
 * or the place.
 */
import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import { formattedStoreValue } from '@/utils/storeSelection';
import { orderTypeLines } from './orderTypeLines';

test('an order is told by how, when and where it is handed over', async () => {
  startTestApp();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!store) throw new Error('A restaurant is needed');
  const pickup = formattedStoreValue({ deliverymode: 'pickup', timemode: 'asap' }, store);
  const delivery = formattedStoreValue({ deliverymode: 'dispatch', timemode: 'asap' }, store);
  const there = ['1 Market Square', 'Larkfield, NE 68001'];
  const home = { deliveryAddress: '12 Alder Street, Larkfield, NE 68001', additionalAddress: 'Apt 4' };

  expect(orderTypeLines(pickup)).toEqual(['Pickup ASAP at Larkfield', ...there]);
  // A time on the same day is told without its date; the next case, a day later, includes it.
  expect(orderTypeLines(pickup, '2025-01-08T12:45')).toEqual(['Pickup 12:45 pm at Larkfield', ...there]);
  expect(orderTypeLines({ ...pickup, schedule: { date: '2025-01-09T07:15', orderType: 2 } })[0]).toBe(
    'Pickup Thu Jan 09, 07:15 AM at Larkfield',
  );
  // This is 23:50 on the evening before at the restaurant, so midnight is "Tomorrow". The opening
  // line comes last, and "ASAP" disappears from the first.
  const night = Date.parse('2025-01-09T05:50:00Z');
  expect(orderTypeLines(pickup, '', night)).toEqual(['Pickup at Larkfield', ...there, 'Opens Tomorrow at 12:00 am']);
  // Without a restaurant, only the handoff can be told.
  expect(orderTypeLines({ ...pickup, pickup: null })).toEqual(['Pickup']);
  // The building goes before the street, on one line.
  expect(orderTypeLines({ ...delivery, delivery: delivery.delivery && { ...delivery.delivery, ...home } })).toEqual([
    'Delivery ASAP to',
    'Apt 4 12 Alder Street, Larkfield, NE 68001',
  ]);
  expect(orderTypeLines({ handoff: delivery.handoff })).toEqual(['Delivery']);
});
