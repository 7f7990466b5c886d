/*
 * Checks that a cart stored in an older form still leads back to the member's own order after a
 * restart. Each case fills a cart at one restaurant, saves it, brings the app into an in-between
 * state with `work`, and saves again. Then storeInFormerForm rewrites the record on the phone and
 * the app restarts from it. Whatever the case, the cart must end with the one dish, no street and
 * no time.
 */
import { waitFor } from '@testing-library/react-native';
import { locationAllAPI } from '@/services/location';
import { phone } from '@/testing/phone';
import { killDuring, restartApp } from '@/testing/restart';
import { startMemberApp } from '@/testing/startMember';
import type { GroupCart } from '@/types/groupOrder';
import type { StoreLocation } from '@/types/store';
import { createTestClient } from '../../gateway/testClient';
import { beginGroupSetup, joinGroupOrderThunk, leaveGroupOrder } from './cart/groupOperations';
import { addDishToCart } from './cart/operations';
import { setConfirmedSetup } from './cart/selection';
import { setUpOrder } from './cart/setUpOrder';
import { type CartState, noUtensils } from './cart/state';
import { storageKeyOf } from './persisted';
import { saveStateNow } from './saveStateNow';

type MemberApp = Awaited<ReturnType<typeof startMemberApp>>;

/** Rewrites the stored cart state into the form of the version before. */
const storeInFormerForm = () => {
  // Needs a saved record: without one, the empty fallback makes JSON.parse throw and the test
  // fails here.
  const key = storageKeyOf('cartReducer');
  const { state, ...rest } = JSON.parse(phone.storage.get(key) ?? '');
  const { ownOrder, unreadChange: _, store, ...kept } = state as CartState;
  // This form keeps only the store of the own order, as `beforeGroup`, and not its cart or dishes.
  // So after the restart the app cannot read the dishes from `ownOrder`.
  const former = {
    ...kept,
    cartMovesTo: '',
    isSelectionForNextCart: false,
    isOwnCartLent: false,
    beforeGroup: ownOrder?.store ?? {},
    utensilsBeforeGroup: { ...noUtensils, isIncludeBags: (ownOrder ?? kept).isIncludeBags },
    store: {
      ...store,
      pickup: store.pickup && { ...store.pickup, newlySelectedStore: null },
      choice: { handoff: 2, time: '2025-01-08T19:00' },
    },
    lostInGroupMove: [],
  };
  // Written straight to the phone's storage, past the app's store. It has to follow the last save,
  // which would otherwise put the current form back.
  phone.storage.set(key, JSON.stringify({ ...rest, state: former }));
};

const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
const ownOrder = { street: undefined, time: '', lines: ['Corn Chips'] };

test.each<[string, (app: MemberApp, store?: StoreLocation) => Promise<unknown>, object]>([
  [
    'a half-made setup',
    ({ dispatch }, store) =>
      killDuring(() => dispatch(setUpOrder({ handoff: 2, store, address, time: '2025-01-08T18:00' })), 3),
    ownOrder,
  ],
  [
    'a planned group order',
    async ({ dispatch }, store) => {
      await dispatch(beginGroupSetup());
      await dispatch(setUpOrder({ handoff: 2, store, address, time: '2025-01-08T18:00' }));
    },
    ownOrder,
  ],
  [
    'a group order under way',
    async ({ dispatch, gateway }, store) => {
      const host = createTestClient(gateway, 'host', 'doviks');
      const plan = { locationId: store?.vxltId, suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
      const { groupOrderId, groupBasketId } = (await host.call<GroupCart>('POST', 'cart/group', plan)).data;
      // The host's address, which reaches the group basket before the member joins. The last check
      // makes sure that none of it stays in the member's stored selection.
      const home = { address1: '77 Secret Lane', city: 'Larkfield', postalCode: '68001', building: '' };
      await host.call('PUT', `cart/${groupBasketId}/deliveryaddress`, home);
      await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
    },
    ownOrder,
  ],
])('an update of the app during %s loses no order', async (_, work, due) => {
  const app = await startMemberApp();
  // The second restaurant is skipped. The own order is at `central` and `work` gets `mill`, so a
  // setup that wrongly survives would belong to another restaurant.
  const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await app.signIn();
  app.dispatch(setConfirmedSetup({ store: central }));
  await app.dispatch(addDishToCart({ productId: 'pro-221' }));
  await saveStateNow();
  await work(app, mill);
  await saveStateNow();
  storeInFormerForm();

  const { dispatch, getState } = await restartApp();
  const cart = () => getState().cartReducer;
  // Only a case that is still in a group order after the restart has to leave it. With `moveItems:
  // false` the expected lines are those of the own order alone.
  if (cart().groupOrder.groupOrderId) await dispatch(leaveGroupOrder({ moveItems: false }));
  await waitFor(() => {
    const { Cart, products, store } = cart();
    const shown = {
      street: Cart.deliveryAddress?.address,
      time: store.schedule?.date,
      lines: products.map(({ name }) => name),
    };
    expect(shown).toEqual(due);
  });
  expect(JSON.stringify(cart().store)).not.toContain('Secret Lane');
});
