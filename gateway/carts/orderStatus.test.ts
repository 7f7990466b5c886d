/*
 * Moves the clock through an order's life for both handoff modes, then sets the status by hand,
 * reading the order again after each step because its status is worked out on reading.
 */
import type { OrderDetail } from '@/types/order';
import { createGateway } from '../gateway';
import { createTestClient } from '../testClient';

// The keys are minutes after 18:00. Pickup is ready at 15 and completed 5 later; a delivery is
// ready at 40, so its own steps begin at 40 - 15 = 25.
test.each([
  ['pickup', { 0: 'Scheduled', 1: 'In Progress', 19: 'In Progress', 20: 'Completed' }],
  [
    'dispatch',
    {
      0: 'Scheduled',
      1: 'In Progress',
      24: 'In Progress',
      25: 'PickupInProgress',
      30: 'DeliveryInProgress',
      40: 'Delivered',
    },
  ],
])('changes the status of an order with %s over time, until a test sets it', async (mode, statuses) => {
  const gateway = createGateway({ now: '2025-01-08T18:00:00.000Z' });
  const guest = createTestClient(gateway);
  const { cartId } = await guest.fill('pro-121');
  await guest.call('PUT', `order/${cartId}/handoffmode`, { mode });
  const { id } = await guest.pay(cartId);
  const status = async () => (await guest.call<OrderDetail>('GET', `order/${id}`)).data.status;

  for (const [minute, expected] of Object.entries(statuses)) {
    gateway.control.clock({ set: `2025-01-08T18:${minute.padStart(2, '0')}:00.000Z` });
    expect([minute, await status()]).toEqual([minute, expected]);
  }
  // Back at minute 10 the clock gives `In Progress`, so the next status depends on the mode.
  gateway.control.clock({ set: '2025-01-08T18:10:00.000Z' });
  gateway.control.order({ orderId: id });
  expect(await status()).toBe(mode === 'pickup' ? 'Completed' : 'PickupInProgress');
  gateway.control.order({ orderId: id, status: 'Canceled' });
  // `Canceled` is not among the steps, so `nextStatus` returns it unchanged.
  gateway.control.order({ orderId: id });
  expect(await status()).toBe('Canceled');
});
