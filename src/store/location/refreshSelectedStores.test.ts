/*
 * Asks a running test app whether the selected restaurant must be changed, and repeats the
 * question as the situation shifts: open, closed for a time, closed with a failing reload, and
 * finally as a member of a group order. The steps share one store and gateway and build on each
 * other, so their order matters. The closure is not lifted before the last question.
 */
import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import { createTestClient } from '../../../gateway/testClient';
import { joinGroupOrderThunk } from '../cart/groupOperations';
import { setConfirmedSetup } from '../cart/selection';
import { checkIfSelectedStoreBlocked } from './refreshSelectedStores';

test('no order starts at a restaurant that takes none', async () => {
  const { store, control, gateway } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  const ask = () => store.dispatch(checkIfSelectedStoreBlocked());
  expect(await ask()).toBe(false);
  control.store({ locationId: central?.vxltId ?? '', set: { temporarilyClosed: true } });
  expect(await ask()).toBe(true);
  // if the service does not answer, the known data counts
  control.answer({ method: 'POST', path: 'location', status: 500 });
  // The failed reload dispatches no update, so the closure that the previous question stored still
  // decides.
  expect(await ask()).toBe(true);

  // a member of a group order cannot choose another one
  const host = createTestClient(gateway, 'device-2', 'doviks');
  const plan = { locationId: '20001', suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
  const { groupOrderId } = (await host.call('POST', 'cart/group', plan)).data;
  await store.dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  expect(await ask()).toBe(false);
});
