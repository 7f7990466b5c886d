/*
 * Checks what statusView tells for the statuses of an order and which of them isOver counts as
 * finished. The helper read condenses a view to title, ground, progress and value, so that a row
 * of the table can hold the pickup and the delivery result side by side.
 */
import { setBrand } from '@/config/brand';
import type { OrderDetail } from '@/types/order';
import { isOver, statusView } from './statusView';

const order = { timeMode: 'asap', ready: '20250108 14:30' } as const;
const read = (deliveryMode: OrderDetail['deliveryMode'], status: OrderDetail['status']) => {
  const view = statusView({ ...order, deliveryMode, status });
  // Without a view the result stays undefined, as the row for Cancelled expects.
  return view && [view.title.replace('confirmation.', ''), view.ground, `${view.done}/${view.stages}`, view.value];
};

test.each<[OrderDetail['status'], pickup: unknown[] | undefined, delivery: unknown[] | undefined]>([
  ['Transmitting', ['weGot', 'plain', '1/3', '02:30 PM'], ['orderSubmitted', 'plain', '1/5', undefined]],
  ['In Progress', ['weGot', 'plain', '2/3', '02:30 PM'], ['boldFlavors', 'cooking', '2/5', '02:30 PM']],
  ['Pending', ['weGot', 'moving', '2/3', '02:30 PM'], ['picking', 'moving', '3/5', '02:30 PM']],
  ['DeliveryInProgress', ['weGot', 'moving', '2/3', '02:30 PM'], ['onIts', 'moving', '4/5', '02:30 PM']],
  [
    'Completed',
    ['orderCompleted', 'complete', '3/3', 'MUCHAS GRACIAS'],
    ['orderCompleted', 'complete', '5/5', 'MUCHAS GRACIAS'],
  ],
  ['Cancelled', undefined, undefined],
])('%s', (status, pickup, delivery) => {
  setBrand('doviks');
  // Curbside stands for the pickup column and dispatch for the delivery column.
  expect([read('curbside', status), read('dispatch', status)]).toEqual([pickup, delivery]);
  expect(isOver({ status })).toBe(status === 'Completed' || status === 'Cancelled');
});

test('an order for later tells its day', () => {
  setBrand('pomelin');
  // Ready at 14:30 is expected as "02:30 pm" here, in lower case unlike the other brand.
  const later = { status: 'Scheduled', deliveryMode: 'pickup', timeMode: 'schedule', ready: '20250109 14:30' } as const;
  expect(statusView(later)).toMatchObject({ date: 'Thursday, January 9, 2025', value: '02:30 pm' });
});
