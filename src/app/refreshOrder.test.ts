/*
 * Runs the refresh that follows a return to the app and checks what it updates and what it leaves
 * alone. Each test prepares the store with the app's own actions, dispatches the refresh and reads
 * the cart state afterwards. The operations are the real ones, except that the search for a
 * starting restaurant is a mock, which always picks the first restaurant and records whether it
 * was called.
 */
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { storeGroupSetupStart } from '@/store/cart/slice';
import { startTestApp } from '@/testing/testApp';
import { vxltId } from '@/utils/storeSelection';
import { type AppOperations, operations } from './operations';
import { refreshOrder } from './refreshOrder';

const start = async () => {
  const app = startTestApp();
  const home = (await locationAllAPI.getAllStoreLocation())?.data?.[0];
  if (!home) throw new Error('There is no store');
  const selectStartingStore = jest.fn<ReturnType<AppOperations['selectStartingStore']>, []>(
    () => async (dispatch) => dispatch(setConfirmedSetup({ store: home })),
  );
  return {
    ...app,
    home,
    selectStartingStore,
    all: { ...operations, selectStartingStore },
  };
};

test('returning to the app updates the restaurant and keeps the selection', async () => {
  const { store, control, home, selectStartingStore, all } = await start();
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '4B', saved: null };
  store.dispatch(setConfirmedSetup({ handoff: 2, store: home, address, time: '2025-01-09T18:00' }));
  // Taken after the selection and before the refresh, as the values that must survive.
  const before = store.getState().cartReducer.store;

  // Changes the restaurant only on the server's side, so the store can learn of it only through
  // the refresh.
  control.store({ locationId: home.vxltId, set: { temporarilyClosed: true } });
  await store.dispatch(refreshOrder(all));

  // Delivery is compared separately, because its restaurant record is meant to change while the
  // rest must stay equal.
  const { delivery, ...rest } = store.getState().cartReducer.store;
  expect(delivery?.store?.temporarilyClosed).toBe(true);
  expect(delivery?.deliveryAddress).toBe(address.line);
  expect(rest).toEqual({ handoff: before.handoff, pickup: before.pickup, schedule: before.schedule });
  expect(selectStartingStore).not.toHaveBeenCalled();
  expect(store.getState().cartReducer.Cart.locationId).toBe(home.vxltId);
});

test('a guest without a restaurant gets one', async () => {
  const { store, home, all } = await start();
  await store.dispatch(refreshOrder(all));
  expect(vxltId(store.getState().cartReducer)).toBe(home.vxltId);
  expect(store.getState().cartReducer.Cart.locationId).toBe(home.vxltId);
});

test('a group order that is being set up keeps its time when the host returns to the app', async () => {
  const { store, home, all } = await start();
  store.dispatch(setConfirmedSetup({ store: home }));
  await store.dispatch(addDishToCart({ productId: 'pro-221' }));
  // Marks the group order as being set up, which makes the refresh stop before it loads the cart.
  store.dispatch(storeGroupSetupStart());
  const time = '2025-01-09T18:00';
  await store.dispatch(setUpOrder({ handoff: 1, store: home, time }));
  await store.dispatch(refreshOrder(all));
  expect(store.getState().cartReducer.store.schedule?.date).toBe(time);
});
