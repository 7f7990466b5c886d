/*
 * Follows one selected restaurant through three states: open with a member, closed to orders with
 * a member, and closed with a guest.
 */
import { locationAllAPI } from '@/services/location';
import { setConfirmedSetup } from '@/store/cart/selection';
import { onUpdateUserDetails } from '@/store/cart/slice';
import { startTestApp } from '@/testing/testApp';
import { canStartOrder } from './canStartOrder';

test('if the restaurant has stopped taking orders, the menu turns members away, but not guests', async () => {
  const { store, control } = startTestApp();
  const [home] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!home) throw new Error('There is no store');
  const ask = () => store.dispatch(canStartOrder());
  store.dispatch(setConfirmedSetup({ store: home }));
  // A token is all that makes the user a member here.
  store.dispatch(onUpdateUserDetails({ token: 'token' }));
  expect(await ask()).toBe(true);
  control.store({ locationId: home.vxltId, set: { onlineAvailable: false } });
  expect(await ask()).toBe(false);
  // Without a token the answer is true before the restaurant is even checked, although it is still
  // closed.
  store.dispatch(onUpdateUserDetails({}));
  expect(await ask()).toBe(true);
});
