import { locationAllAPI } from '@/services/location';
import { startMemberApp } from '@/testing/startMember';
import { vxltId } from '@/utils/storeSelection';
import { quickAdd } from '../cart/operations';
import { confirmSelection } from '../cart/selection';
import { addSavedStore, removeFavouritStore } from '../user/stores';
import { selectMemberStore } from './memberStart';

const startMember = async (email?: string) => {
  const app = await startMemberApp();
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const enter = async () => {
    await app.signIn(email);
    await app.dispatch(selectMemberStore());
    return vxltId(app.cart());
  };
  return { ...app, stores, enter, storeAt: (place: number) => stores[place] ?? fail() };
};

const fail = (): never => {
  throw new Error('Too few restaurants');
};

test('a member begins where food waits, whatever else', async () => {
  const { dispatch, cart, storeAt, enter, control } = await startMember();
  const north = storeAt(1);
  dispatch(confirmSelection({ store: north }));
  await dispatch(quickAdd({ productId: 'pro-221' }));
  control.store({ locationId: north.locationId, set: { isAvailable: false } });
  expect(await enter()).toBe(north.vxltId);
  expect(cart().products).toHaveLength(1);
});

test('else at a favourite restaurant, or that of the last order, and not where a guest has only looked', async () => {
  const { dispatch, cart, storeAt, enter, control } = await startMember();
  const [central, north, mill] = [storeAt(0), storeAt(1), storeAt(2)];
  dispatch(confirmSelection({ store: north }));
  expect(await enter()).toBe(central.vxltId);
  expect(cart().cartId).toBe('');

  // one that is closed for good is no place to begin
  await dispatch(addSavedStore(mill));
  control.store({ locationId: central.locationId, set: { closed: true } });
  expect(await enter()).toBe(mill.vxltId);

  await dispatch(removeFavouritStore(mill.vxltId));
  await dispatch(removeFavouritStore(central.vxltId));
  expect(await enter()).toBe('');
  control.store({ locationId: central.locationId, set: { closed: false } });
  expect(await enter()).toBe(central.vxltId);
});

test('a new member chooses a restaurant', async () => {
  const { dispatch, storeAt, enter } = await startMember('new@example.com');
  dispatch(confirmSelection({ store: storeAt(1) }));
  expect(await enter()).toBe('');
});
