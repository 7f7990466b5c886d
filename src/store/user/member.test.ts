import { waitFor } from '@testing-library/react-native';
import { startMemberApp } from '@/testing/startMember';
import type { AddressRequest } from '@/types/customer';
import { onUpdateUserDetails } from '../cart/slice';
import { outcomeOf } from '../operation';
import { addVehicle, editVehicleThunk, getVehicle, removeVehicleThunk } from '../vehicle/operations';
import { addNewAddressThunk, editAddressThunk, getSavedAddress, removeAddressThunk } from './addresses';
import { getOrderHistoryListThunk } from './orders';
import { getAllPrefernces, setAllergenceThunk, turnPushOn, updateNotificationPreferences } from './preferences';
import {
  addSavedStore,
  getRecentStoreListBasedOnUser,
  getSavedStoreListBasedOnUser,
  removeFavouritStore,
} from './stores';

const startMember = async () => {
  const app = await startMemberApp();
  await app.signIn();
  return app;
};

const cabin: AddressRequest = {
  locationName: 'Cabin',
  address1: '7 Quarry Road',
  city: 'Stonebrook',
  state: 'NE',
  postalCode: '68020',
  default: true,
};

test('there is one default address, and it comes first', async () => {
  const { dispatch, user } = await startMember();
  const names = () => user().savedAddress.map(({ address }) => address.locationName + (address.default ? '*' : ''));
  await dispatch(getSavedAddress());
  const [home = '', work = ''] = names();
  expect(home).toMatch(/\*$/);

  const added = await outcomeOf(dispatch(addNewAddressThunk(cabin)));
  const addressId = added.ok ? added.value.id : '';
  expect(names()).toEqual(['Cabin*', home.slice(0, -1), work]);
  await dispatch(editAddressThunk({ addressId, address: { ...cabin, locationName: 'Hut' } }));
  const shown = names();
  await dispatch(getSavedAddress());
  expect([shown[0], names()]).toEqual(['Hut*', shown]);
  await dispatch(removeAddressThunk(addressId));
  expect(names()).toHaveLength(2);
});

test('a change whose answer is lost is found in the list', async () => {
  const { dispatch, control, user, getState } = await startMember();
  await Promise.all([dispatch(getSavedAddress()), dispatch(getVehicle())]);
  const lose = (path: string) => {
    for (const method of ['POST', 'PUT', 'DELETE']) control.answer({ method, path, drop: true });
  };
  lose('user/address');
  const address = await outcomeOf(dispatch(addNewAddressThunk(cabin)));
  const addressId = address.ok ? address.value.id : '';
  await dispatch(editAddressThunk({ addressId, address: { ...cabin, locationName: 'Hut', default: false } }));
  expect(user().savedAddress.map((saved) => saved.address.locationName)).toContain('Hut');
  await dispatch(removeAddressThunk(addressId));
  expect(user().savedAddress).toHaveLength(2);

  lose('user/vehicle');
  const colors = () => getState().vechicleReducer.vehicles.map(({ color }) => color);
  const vehicle = await outcomeOf(dispatch(addVehicle({ make: 'Ford', model: 'Fiesta', color: 'Red' })));
  if (!vehicle.ok) throw new Error(vehicle.message);
  await dispatch(editVehicleThunk({ ...vehicle.value, color: 'Blue' }));
  expect(colors()).toContain('Blue');
  expect(await outcomeOf(dispatch(removeVehicleThunk(vehicle.value.id)))).toMatchObject({ ok: true });
  expect(colors()).toHaveLength(1);

  // nor does the list come: whoever saves once more has it once
  control.answer({ method: 'POST', path: 'user/address', drop: true });
  control.answer({ method: 'GET', path: 'user/address', status: 502 });
  expect(await outcomeOf(dispatch(addNewAddressThunk(cabin)))).toMatchObject({ ok: false });
  expect(await outcomeOf(dispatch(addNewAddressThunk(cabin)))).toMatchObject({ ok: true });
  expect(user().savedAddress).toHaveLength(3);
});

test('a late list replaces no newer one, and a failed load keeps what was there', async () => {
  const { dispatch, control, user } = await startMember();
  control.answer({ method: 'GET', path: 'user/address', delayMs: 50 });
  const loading = dispatch(getSavedAddress());
  await Promise.all([loading, dispatch(addNewAddressThunk(cabin))]);
  expect(user().savedAddress).toHaveLength(3);
  control.answer({ method: 'GET', path: 'user/address', status: 500 });
  control.answer({ method: 'GET', path: 'user/address', body: { code: '200', message: 'OK', data: {} } });
  await dispatch(getSavedAddress());
  await dispatch(getSavedAddress());
  expect(user().savedAddress).toHaveLength(3);
});

test('vehicles, favourite restaurants and past orders', async () => {
  const { dispatch, getState, user } = await startMember();
  const vehicles = () => getState().vechicleReducer.vehicles.map(({ color }) => color);
  await dispatch(getVehicle());
  const known = vehicles();
  const added = await outcomeOf(dispatch(addVehicle({ make: 'Ford', model: 'Fiesta', color: 'Red' })));
  if (!added.ok) throw new Error(added.message);
  await dispatch(editVehicleThunk({ ...added.value, color: 'Blue' }));
  expect(vehicles()).toEqual([...known, 'Blue']);
  await dispatch(removeVehicleThunk(added.value.id));
  expect(vehicles()).toEqual(known);

  const favourites = () => getState().locationReducer.savedLocation.map(({ vxltId }) => vxltId);
  await dispatch(getSavedStoreListBasedOnUser());
  expect(favourites()).toEqual(['20001']);
  const recent = await dispatch(getRecentStoreListBasedOnUser());
  await dispatch(removeFavouritStore('20001'));
  if (recent.ok && recent.value[0]) await dispatch(addSavedStore(recent.value[0]));
  expect(favourites()).toHaveLength(1);

  await dispatch(getOrderHistoryListThunk());
  expect(user().orderhistorylist.length).toBeGreaterThan(3);
});

test('preferences are saved, and told to those who go by them', async () => {
  const { dispatch, control, user, cart } = await startMember();
  await dispatch(getAllPrefernces());
  const avoided = user().preferences.map((allergen) => ({ ...allergen, enable: allergen.key === 'Milk' }));
  await dispatch(setAllergenceThunk(avoided));
  expect(cart().allergens).toEqual(avoided);
  await dispatch(getAllPrefernces());
  expect(user().preferences).toEqual(avoided);

  for (const email of [true, false]) await dispatch(updateNotificationPreferences({ email, push: false }));
  expect(cart().user.userDetails).toMatchObject({ marketing_email_subscription: false });
  const calls = () => control.requests().map(({ path }) => path);
  await waitFor(() => expect(calls().filter((path) => path.endsWith('/deregister'))).toHaveLength(1));
});

test('allergens and wishes that were saved in silence are told as saved', async () => {
  const { dispatch, control, user, cart } = await startMember();
  await dispatch(getAllPrefernces());
  const avoided = user().preferences.map((allergen) => ({ ...allergen, enable: allergen.key === 'Egg' }));
  control.answer({ method: 'POST', path: 'preferences/allergens', drop: true });
  control.answer({ method: 'PUT', path: 'user/profile', drop: true });
  expect(await outcomeOf(dispatch(setAllergenceThunk(avoided)))).toMatchObject({ ok: true });
  expect(await outcomeOf(dispatch(updateNotificationPreferences({ email: false, push: true })))).toMatchObject({
    ok: true,
  });
  expect([cart().allergens, cart().user.userDetails?.marketing_pn_subscription]).toEqual([avoided, true]);
});

test('who turns push on hears by e-mail as much as they agreed to, also on another phone', async () => {
  const { dispatch, cart } = await startMember();
  await dispatch(updateNotificationPreferences({ email: false, push: false }));
  const { user } = cart();
  dispatch(onUpdateUserDetails({ ...user, userDetails: { ...user.userDetails, marketing_email_subscription: true } }));
  await dispatch(turnPushOn());
  expect(cart().user.userDetails).toMatchObject({
    marketing_email_subscription: false,
    marketing_pn_subscription: true,
  });
});
