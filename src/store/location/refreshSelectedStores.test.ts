import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import { setConfirmedSetup } from '../cart/selection';
import { checkIfSelectedStoreBlocked } from './refreshSelectedStores';

test('no order starts at a restaurant that takes none', async () => {
  const { store, control } = startTestApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  store.dispatch(setConfirmedSetup({ store: central }));
  const ask = () => store.dispatch(checkIfSelectedStoreBlocked());
  expect(await ask()).toBe(false);
  control.store({ locationId: central?.vxltId ?? '', set: { temporarilyClosed: true } });
  expect(await ask()).toBe(true);
  // if the service does not answer, the known data counts
  control.answer({ method: 'POST', path: 'location', status: 500 });
  expect(await ask()).toBe(true);
});
