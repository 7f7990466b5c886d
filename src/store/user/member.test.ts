/*
 * Drives the member operations through a started app and compares the store with what the service
 * should hold by then. `control` prepares answers that are late, dropped or replaced. They must be
 * prepared before the dispatch that meets them, and each serves one matching request. A dropped
 * answer still lets the change happen, so the operations have to find it by reading again. Direct
 * calls to the services stand for another phone, because the store learns nothing of them.
 */
import { waitFor } from '@testing-library/react-native';
import { addressAPI, profileInfo, userAPI, vehicalInfo } from '@/services/user';
import { startMemberApp } from '@/testing/startMember';
import { readFromOldCopy } from '@/testing/testApp';
import type { AddressRequest } from '@/types/customer';
import type { Outcome } from '@/types/outcome';
import { applyAllergenChanges, enabledById } from '@/utils/allergens';
import { applyAllergens } from '../cart/slice';
import { addVehicle, editVehicleThunk, getVehicle, removeVehicleThunk } from '../vehicle/operations';
import { addNewAddressThunk, editAddressThunk, getSavedAddress, removeAddressThunk } from './addresses';
import { editUserProfileThunk, pnProfileUpdate } from './editProfile';
import { getOrderHistoryListThunk } from './orders';
import {
  getAllPrefernces,
  loadMenuAllergenFilter,
  setAllergenceThunk,
  updateNotificationPreferences,
} from './preferences';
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

/**
 * Stops the test with the refusal's own message, so a failed setup step does not show up later as
 * a puzzling difference.
 */
const savedOf = <T>(outcome: Outcome<T>) => {
  if (!outcome.ok) throw new Error(outcome.message);
  return outcome.value;
};

/**
 * It asks to be the default, so adding it must take that mark from the address that had it.
 */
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
  // A star marks the default address, so one comparison covers names, order and mark.
  const names = () => user().savedAddress.map(({ address }) => address.locationName + (address.default ? '*' : ''));
  await dispatch(getSavedAddress());
  const [home = '', work = ''] = names();
  expect(home).toMatch(/\*$/);

  const saved = savedOf(await dispatch(addNewAddressThunk(cabin)));
  // The slice drops the star: a list of "Home*" and "Work" must become "Cabin*", "Home", "Work".
  expect(names()).toEqual(['Cabin*', home.slice(0, -1), work]);
  await dispatch(editAddressThunk({ saved, changes: { locationName: 'Hut' } }));
  const shown = names();
  await dispatch(getSavedAddress());
  // The list in the store after the edit must equal the one loaded again, in the same order.
  expect([shown[0], names()]).toEqual(['Hut*', shown]);
  await dispatch(removeAddressThunk(saved.id));
  expect(names()).toHaveLength(2);
});

test('after a lost answer the list shows that the change was made', async () => {
  const { dispatch, control, user, getState } = await startMember();
  await Promise.all([dispatch(getSavedAddress()), dispatch(getVehicle())]);
  // Prepares one dropped answer for each kind of change, so the next add, edit and removal under
  // this path each lose theirs.
  const lose = (path: string) => {
    for (const method of ['POST', 'PUT', 'DELETE']) control.answer({ method, path, drop: true });
  };
  lose('user/address');
  const saved = savedOf(await dispatch(addNewAddressThunk(cabin)));
  // The edit also gives up the default mark, so the check below asks only that the entry is there,
  // not where.
  await dispatch(editAddressThunk({ saved, changes: { locationName: 'Hut', default: false } }));
  expect(user().savedAddress.map(({ address }) => address.locationName)).toContain('Hut');
  await dispatch(removeAddressThunk(saved.id));
  expect(user().savedAddress).toHaveLength(2);

  lose('user/vehicle');
  const colors = () => getState().vechicleReducer.vehicles.map(({ color }) => color);
  const car = savedOf(await dispatch(addVehicle({ make: 'Ford', model: 'Fiesta', color: 'Red' })));
  await dispatch(editVehicleThunk({ saved: car, changes: { color: 'Blue' } }));
  expect(colors()).toContain('Blue');
  expect(await dispatch(removeVehicleThunk(car.id))).toMatchObject({ ok: true });
  expect(colors()).toHaveLength(1);

  // the list cannot be read either: saving again adds the entry once
  control.answer({ method: 'POST', path: 'user/address', drop: true });
  control.answer({ method: 'GET', path: 'user/address', status: 502 });
  expect(await dispatch(addNewAddressThunk(cabin))).toMatchObject({ ok: false });
  expect(await dispatch(addNewAddressThunk(cabin))).toMatchObject({ ok: true });
  // Two addresses from the start and one cabin. A fourth would mean that the repeated request had
  // added it again.
  expect(user().savedAddress).toHaveLength(3);
});

test('a late list replaces no newer one, and a failed load keeps the old one', async () => {
  const { dispatch, control, user } = await startMember();
  // Without the queue, this list of two addresses would arrive after the new one was added and
  // wipe it out.
  control.answer({ method: 'GET', path: 'user/address', delayMs: 50 });
  const loading = dispatch(getSavedAddress());
  await Promise.all([loading, dispatch(addNewAddressThunk(cabin))]);
  expect(user().savedAddress).toHaveLength(3);
  control.answer({ method: 'GET', path: 'user/address', status: 500 });
  // This answer reports success but holds no list, so it has to count as a failed load too. Each
  // of the two loads below uses up one prepared answer.
  control.answer({ method: 'GET', path: 'user/address', body: { code: '200', message: 'OK', data: {} } });
  await dispatch(getSavedAddress());
  await dispatch(getSavedAddress());
  expect(user().savedAddress).toHaveLength(3);
});

test('loads vehicles, favourite restaurants and past orders', async () => {
  const { dispatch, getState, user } = await startMember();
  const vehicles = () => getState().vechicleReducer.vehicles.map(({ color }) => color);
  await dispatch(getVehicle());
  const known = vehicles();
  const saved = savedOf(await dispatch(addVehicle({ make: 'Ford', model: 'Fiesta', color: 'Red' })));
  await dispatch(editVehicleThunk({ saved, changes: { color: 'Blue' } }));
  // The edited car must replace its red version. If it were added instead, both colours would be
  // listed.
  expect(vehicles()).toEqual([...known, 'Blue']);
  await dispatch(removeVehicleThunk(saved.id));
  expect(vehicles()).toEqual(known);

  const favourites = () => getState().locationReducer.savedLocation.map(({ vxltId }) => vxltId);
  await dispatch(getSavedStoreListBasedOnUser());
  expect(favourites()).toEqual(['20001']);
  const recent = await dispatch(getRecentStoreListBasedOnUser());
  await dispatch(removeFavouritStore('20001'));
  // The favourites are empty by now, as the only one was just removed. So a length of one below
  // proves that this store was added.
  if (recent.ok && recent.value[0]) await dispatch(addSavedStore(recent.value[0]));
  expect(favourites()).toHaveLength(1);

  await dispatch(getOrderHistoryListThunk());
  expect(user().orderhistorylist.length).toBeGreaterThan(3);
});

test('saves preferences, and registers the phone for messages accordingly', async () => {
  const { dispatch, control, user, cart } = await startMember();
  await dispatch(getAllPrefernces());
  // Switches every allergen except one off explicitly, so the result does not depend on what the
  // member had before.
  const avoided = user().preferences.map((allergen) => ({ ...allergen, enable: allergen.key === 'Milk' }));
  await dispatch(setAllergenceThunk(enabledById(avoided)));
  expect(cart().allergens).toEqual(avoided);
  // The save has already filled the store, so only a new load shows that the service kept the
  // list.
  await dispatch(getAllPrefernces());
  expect(user().preferences).toEqual(avoided);

  // The first round leaves email on and push off, which neither registers nor removes the phone.
  // The second turns both off, so exactly one removal is expected.
  for (const email of [true, false]) await dispatch(updateNotificationPreferences({ email, push: false }));
  expect(cart().user.userDetails).toMatchObject({ marketing_email_subscription: false });
  const calls = () => control.requests().map(({ path }) => path);
  // The operation does not wait for the phone's removal, so the request may follow after the
  // dispatch has ended.
  await waitFor(() => expect(calls().filter((path) => path.endsWith('/deregister'))).toHaveLength(1));
});

test('allergens and preferences count as saved even if the answer was lost', async () => {
  const { dispatch, control, user, cart } = await startMember();
  await dispatch(getAllPrefernces());
  const avoided = user().preferences.map((allergen) => ({ ...allergen, enable: allergen.key === 'Egg' }));
  control.answer({ method: 'POST', path: 'preferences/allergens', drop: true });
  control.answer({ method: 'PUT', path: 'user/profile', drop: true });
  expect(await dispatch(setAllergenceThunk(enabledById(avoided)))).toMatchObject({ ok: true });
  // A lost profile answer can be resolved only if the request changed something. With values that
  // the profile already had, this would be a failure.
  expect(await dispatch(updateNotificationPreferences({ email: false, push: true }))).toMatchObject({ ok: true });
  expect([cart().allergens, cart().user.userDetails?.marketing_pn_subscription]).toEqual([avoided, true]);
});

test('a change keeps what another phone has changed meanwhile', async () => {
  const { dispatch, getState, user, cart } = await startMember();
  await Promise.all([dispatch(getSavedAddress()), dispatch(getVehicle()), dispatch(getAllPrefernces())]);
  // These copies date from before the other phone's changes. The edits below start from them on
  // purpose.
  const [home] = user().savedAddress;
  const [car] = getState().vechicleReducer.vehicles;
  if (!home || !car) throw new Error('The member has an address and a car');

  const subscriptions = { email: false, push: false };
  // Goes straight to the service, so the store still holds the old names, phone number and
  // subscriptions.
  await profileInfo.editProfile({ firstname: 'Nina', lastname: 'Member', phone: '5550107777', subscriptions });
  await userAPI.setAllergens({ allergenData: [{ allergenId: 'alg-1', enable: true }] });
  await addressAPI.modifyAddress(home.id, { ...home.address, deliveryInstructions: 'Ring twice' });
  await vehicalInfo.editVehicle({ ...car, color: 'Black' });

  // Even an empty change carries both names, so they must come from a newly read profile and not
  // from the store.
  await dispatch(pnProfileUpdate());
  await dispatch(editUserProfileThunk({ lastName: 'Rivers' }));
  // Only push is given. Email must be filled in from the profile, as a request has both or
  // neither: email false and push false become email false and push true.
  await dispatch(updateNotificationPreferences({ push: true }));
  expect(cart().user.userDetails).toMatchObject({
    first_name: 'Nina',
    last_name: 'Rivers',
    phone: '5550107777',
    marketing_email_subscription: false,
    marketing_pn_subscription: true,
  });
  // The service takes complete lists, so alg-1 survives only if the list is read again before
  // alg-2 is switched on.
  await dispatch(setAllergenceThunk({ 'alg-2': true }));
  expect(cart().allergens.flatMap(({ id, enable }) => (enable ? id : []))).toEqual(['alg-1', 'alg-2']);
  // `home` lacks the delivery instructions. Sending it whole with the new line would erase them.
  await dispatch(editAddressThunk({ saved: home, changes: { address2: '4B' } }));
  expect(user().savedAddress[0]?.address).toMatchObject({ address2: '4B', deliveryInstructions: 'Ring twice' });
  await dispatch(editVehicleThunk({ saved: car, changes: { model: 'Coupe' } }));
  expect(getState().vechicleReducer.vehicles).toEqual([{ ...car, color: 'Black', model: 'Coupe' }]);
});

test('a second change keeps the first, even if reads still come from an old copy', async () => {
  const { dispatch, control } = await startMember();
  // Reads no longer show the first change, so the second must build on the details in the store,
  // or it would send the old email choice again.
  readFromOldCopy('user/profile');
  for (const change of [{ email: false }, { push: true }]) await dispatch(updateNotificationPreferences(change));
  // The last PUT belongs to the second change and must carry both choices.
  const sent = control.requests().findLast(({ method }) => method === 'PUT');
  expect(sent?.body).toMatchObject({ subscriptions: { email: false, push: true } });
});

test('saves a birthday once, also after a lost answer, and never over another phone’s', async () => {
  const { dispatch, control, signIn, cart } = await startMemberApp();
  await signIn('gold@example.com');
  const save = async (birthday: string) => dispatch(editUserProfileThunk({ birthday }));
  // The first save has to be confirmed by reading the profile, where month 03 and day 05 now match
  // the request.
  control.answer({ method: 'PUT', path: 'user/profile', drop: true });
  expect(await save('March 05')).toMatchObject({ ok: true });
  // The profile already has 03 and 05, and 06 and 09 differ, so this is refused before anything is
  // sent.
  expect(await save('June 09')).toMatchObject({ ok: false, message: expect.stringMatching(/can’t be changed/) });
  expect(cart().user.userDetails?.birthday).toBe('1904-03-05');
});

test('allergens chosen in the menu stay when an older request is answered', async () => {
  const { dispatch, control, cart } = await startMember();
  await dispatch(loadMenuAllergenFilter());
  // The second load is still waiting when the choice below is made, and its answer comes last.
  control.answer({ method: 'GET', path: 'preferences/allergens', delayMs: 50 });
  const marking = dispatch(loadMenuAllergenFilter());
  const chosen = applyAllergenChanges(cart().allergens, { 'alg-5': true });
  // This puts a new array in the store. The waiting load compares it with the array it saw at its
  // start, finds another one and leaves it alone.
  dispatch(applyAllergens(chosen));
  await marking;
  expect(cart().allergens).toEqual(chosen);
});
