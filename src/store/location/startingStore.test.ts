/*
 * Exercises the choice of the restaurant where an order starts, first as a plain decision over
 * given candidates, then as the whole flow in a test app. The decision table passes a fixed time,
 * so opening hours give the same result on every run. The flow tests steer the outcome through the
 * phone's position, the gateway's answers and the current selection, and compare the reported
 * reason with what the state holds. Steps within a test share one app and start from what the
 * earlier ones left.
 */
import { waitFor } from '@testing-library/react-native';
import { locationAllAPI } from '@/services/location';
import { setPhoneLocation } from '@/testing/phone';
import { startMemberApp } from '@/testing/startMember';
import { startTestApp } from '@/testing/testApp';
import { vxltId } from '@/utils/storeSelection';
import { addDishToCart } from '../cart/operations';
import { clearOrderSelection, setConfirmedSetup } from '../cart/selection';
import { moveCartToRestaurant } from '../cart/setUpOrder';
import { removeFavouritStore } from '../user/stores';
import { type StartingStoreCandidates, selectStartingStore, startingStoreFrom } from './startingStore';

const HOME = { latitude: 41, longitude: -99 };

const loadStores = async () => {
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  // The four gaps skip entries, so coast is the eighth restaurant of the list. Reordering the test
  // data would change which hours the cases below rely on.
  const [central, north, mill, , , , , coast] = stores;
  if (!central || !north || !mill || !coast) throw new Error('Four restaurants are needed');
  return { central, north, mill, coast };
};

test('picks the restaurant where an order starts, or says why there is none', async () => {
  startTestApp();
  const { central, north, mill, coast } = await loadStores();
  // half past nine in the evening at the first three, two hours earlier on the coast
  const now = Date.parse('2025-01-09T03:30:00.000Z');
  // A selection beats a favourite, and a favourite beats what is nearby. With north and mill
  // nearby at 21:30, mill is expected although it comes second, because north counts as closed by
  // then. North alone therefore gives 'closed', an empty list 'none', and a problem code is passed
  // on as the reason.
  const cases: [StartingStoreCandidates, object][] = [
    [
      { selected: north, favourite: central, nearby: [mill] },
      { store: north, from: 'selection' },
    ],
    [
      { selected: null, favourite: north, nearby: [mill] },
      { store: north, from: 'favourite' },
    ],
    [{ nearby: [north, mill] }, { store: mill, from: 'nearby' }],
    [{ nearby: [north, coast] }, { store: coast, from: 'nearby' }],
    [{ nearby: [north] }, { store: null, why: 'closed' }],
    [{ nearby: [] }, { store: null, why: 'none' }],
    [{ nearby: 'refused' }, { store: null, why: 'refused' }],
  ];
  for (const [candidates, expected] of cases) expect(startingStoreFrom(candidates, now)).toEqual(expected);
});

test('a guest starts at the nearest open restaurant, unless they choose another one meanwhile', async () => {
  const { store, control } = startTestApp();
  const { central, north } = await loadStores();
  const selected = () => vxltId(store.getState().cartReducer);
  setPhoneLocation({ permission: 'denied' });
  // Without a position no nearby search is sent: the position's problem code becomes the reason,
  // and nothing gets selected.
  expect(await store.dispatch(selectStartingStore())).toEqual({ store: null, why: 'blocked' });
  expect(selected()).toBe('');

  setPhoneLocation({ position: HOME });
  // The delay keeps the search open long enough for the choice below to fall in the middle of it.
  control.answer({ method: 'GET', path: 'location/nearby', delayMs: 500 });
  const finding = store.dispatch(selectStartingStore());
  // Once the position is in the state, the flow is past its first look at the selection. Choosing
  // north earlier would end the search at once and leave the second look in selectStartingStore
  // untested.
  await waitFor(() => expect(store.getState().locationReducer.position).toEqual(HOME));
  store.dispatch(setConfirmedSetup({ store: north }));
  expect(await finding).toEqual({ store: north, from: 'selection' });
  expect(selected()).toBe(north.vxltId);

  store.dispatch(clearOrderSelection());
  expect(await store.dispatch(selectStartingStore())).toEqual({ store: central, from: 'nearby' });
  expect(selected()).toBe(central.vxltId);
});

test('a member starts at the restaurant of the cart, a favourite, or the last order', async () => {
  const { dispatch, getState, signIn } = await startMemberApp();
  const { mill } = await loadStores();
  await signIn();
  // Clears the selection and starts again. A start without a restaurant fails here too, because
  // undefined differs from the '' that vxltId gives when nothing is selected.
  const startAnew = async () => {
    dispatch(clearOrderSelection());
    const start = await dispatch(selectStartingStore());
    expect(start.store?.vxltId).toBe(vxltId(getState().cartReducer));
    return start;
  };
  expect(await startAnew()).toMatchObject({ from: 'favourite' });
  // With this favourite gone, findOwnStores goes on to the order history.
  await dispatch(removeFavouritStore('20001'));
  expect(await startAnew()).toMatchObject({ from: 'order', order: { locationId: '20001' } });
  // The cart outranks favourites and past orders: with nothing selected, findStartingStore loads
  // it first and the selection follows, hence 'selection' right after clearing.
  await dispatch(moveCartToRestaurant(mill));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  expect(await startAnew()).toMatchObject({ from: 'selection', store: { vxltId: mill.vxltId } });
});

test('a member does not start at a restaurant that takes no more orders', async () => {
  const { dispatch, signIn, control } = await startMemberApp();
  await signIn();
  dispatch(clearOrderSelection());
  // This restaurant is both the favourite and that of the last order, and takesOrders filters
  // both, so one closure leaves only the search nearby.
  control.store({ locationId: '20001', set: { closed: true } });
  setPhoneLocation({ position: HOME });
  expect(await dispatch(selectStartingStore())).toMatchObject({ from: 'nearby' });
});
