/*
 * Checks the view that `orderStatusView` derives from an order. A table runs each status through a
 * pickup and a delivery mode, and a second test covers a scheduled order. The expected time reads
 * "02:30 PM" under one brand and "02:30 pm" under the other, so each test sets its brand before it
 * asks for a view.
 */
import { setBrand } from '@/config/brand';
import type { OrderDetail } from '@/types/order';
import { isCancelled, isFinished } from '@/utils/orderStatus';
import { orderStatusView } from './orderStatusView';

const order = { timeMode: 'asap', ready: '20250108 14:30' } as const;
/**
 * Boils a view down to the four values of a table cell, in the same order. A missing stage turns
 * into the word "undefined" inside the template, hence 'undefined/5' in the last row.
 */
const viewOf = (deliveryMode: OrderDetail['deliveryMode'], status: OrderDetail['status']) => {
  const { title, background, stage, stages, readyText } = orderStatusView({ ...order, deliveryMode, status });
  return [title.replace('confirmation.', ''), background, `${stage}/${stages}`, readyText];
};

// Pickup folds the middle stages together: "Pending" is 3 of 5 for a delivery but 2 of 3 for a
// pickup.
test.each<[OrderDetail['status'], pickup: unknown[], delivery: unknown[]]>([
  ['Transmitting', ['weGot', 'plain', '1/3', '02:30 PM'], ['orderSubmitted', 'plain', '1/5', undefined]],
  ['In Progress', ['weGot', 'plain', '2/3', '02:30 PM'], ['boldFlavors', 'cooking', '2/5', '02:30 PM']],
  ['Pending', ['weGot', 'moving', '2/3', '02:30 PM'], ['picking', 'moving', '3/5', '02:30 PM']],
  ['DeliveryInProgress', ['weGot', 'moving', '2/3', '02:30 PM'], ['onIts', 'moving', '4/5', '02:30 PM']],
  [
    'Completed',
    ['orderCompleted', 'complete', '3/3', 'MUCHAS GRACIAS'],
    ['orderCompleted', 'complete', '5/5', 'MUCHAS GRACIAS'],
  ],
  // an unknown status is no cancellation
  ['Delayed' as never, ['weGot', 'plain', '1/3', '02:30 PM'], ['weGot', 'plain', 'undefined/5', '02:30 PM']],
])('%s', (status, pickup, delivery) => {
  setBrand('doviks');
  expect([viewOf('curbside', status), viewOf('dispatch', status)]).toEqual([pickup, delivery]);
  expect([isFinished({ status }), isCancelled({ status })]).toEqual([status === 'Completed', false]);
});

test('a scheduled order says so, and shows its day', () => {
  setBrand('pomelin');
  const later = { status: 'Scheduled', deliveryMode: 'pickup', timeMode: 'schedule', ready: '20250109 14:30' } as const;
  // `toMatchObject` compares just the fields listed here, so other fields of the view may change
  // without failing this test.
  expect(orderStatusView(later)).toMatchObject({
    stageName: 'Scheduled',
    date: 'Thursday, January 9, 2025',
    readyText: '02:30 pm',
  });
});
