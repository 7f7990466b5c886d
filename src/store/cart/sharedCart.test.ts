import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { startMemberApp } from '@/testing/startMember';
import type { StoreLocation } from '@/types/store';
import { applyLoyaltyThunk, removeOffer } from '../loyalty/offer';
import { outcomeOf } from '../operation';
import type { AppDispatch } from '../state';
import { createStore } from '../store';
import { moveCart, setUpOrder } from './moveCart';
import { addTip, changeQuantity, getCartListWithoutCartId, onHandoffUpdate, quickAdd } from './operations';
import { confirmSelection } from './selection';
import { onLogin } from './slice';

const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '4B', saved: null };
const [FREE_SIDE, FREE_DRINK] = [7, 8];

interface Stores {
  central: StoreLocation;
  mill: StoreLocation;
}

const changes = {
  'takes it to another restaurant': (dispatch: AppDispatch, { mill }: Stores) => dispatch(moveCart(mill)),
  'wants it delivered': (dispatch: AppDispatch, { central: store }: Stores) =>
    dispatch(setUpOrder({ handoff: 2, store, address })),
  'takes another reward': (dispatch: AppDispatch) => dispatch(applyLoyaltyThunk(FREE_DRINK)),
};

const presses = {
  read: (dispatch: AppDispatch) => outcomeOf(dispatch(getCartListWithoutCartId())),
  '+': (dispatch: AppDispatch, lineId: number) => outcomeOf(dispatch(changeQuantity({ lineId, by: 1 }))),
  'at seven': (dispatch: AppDispatch) => outcomeOf(dispatch(setUpOrder({ time: '2025-01-09T19:00' }))),
  curbside: (dispatch: AppDispatch) => outcomeOf(dispatch(onHandoffUpdate('curbside'))),
  'remove the reward': (dispatch: AppDispatch) => outcomeOf(dispatch(removeOffer())),
};

test.each<[keyof typeof changes, keyof typeof presses, string?]>([
  ['takes it to another restaurant', 'read', ''],
  ['takes it to another restaurant', '+'],
  ['takes it to another restaurant', 'at seven'],
  ['wants it delivered', 'at seven'],
  ['wants it delivered', 'curbside'],
  ['takes another reward', 'remove the reward'],
])('after a member %s on one phone, "%s" on the other does not undo it', async (change, press, told = UPDATED) => {
  const { dispatch, signIn, cart } = await startMemberApp();
  const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !mill) throw new Error('Three restaurants are needed');
  await signIn();
  dispatch(confirmSelection({ store: central }));
  await dispatch(quickAdd({ productId: 'pro-221' }));
  await dispatch(applyLoyaltyThunk(FREE_SIDE));

  const other = createStore();
  other.dispatch(onLogin(cart().user));
  other.dispatch(confirmSelection({ store: central }));
  await other.dispatch(getCartListWithoutCartId());
  await changes[change](other.dispatch, { central, mill });
  const kept = async () => (await cartAPI.getOrCreateCart({}))?.data;
  const changed = await kept();

  const ended = await presses[press](dispatch, cart().products[0]?.id ?? 0);
  expect(ended.ok ? '' : ended.message).toBe(told);
  expect([await kept(), cart().Cart]).toEqual([changed, changed]);
});

test('a tip shows what the other phone has changed, also if the restaurant there takes none', async () => {
  const { dispatch, signIn, cart } = await startMemberApp();
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  dispatch(confirmSelection({ store: central }));
  await dispatch(quickAdd({ productId: 'pro-221' }));
  const { cartId, locationId } = cart().Cart;
  const line = { locationId, productId: 'pro-231', quantity: 1, itemModifiers: [] };
  await cartAPI.addProduct(cartId, line);
  await dispatch(addTip(1));
  expect(cart().products).toHaveLength(2);
  await cartAPI.transferCart(cartId, { locationId: north?.vxltId ?? '' });
  expect(await outcomeOf(dispatch(addTip(2)))).toMatchObject({ ok: false });
  expect(cart().Cart).toMatchObject({ locationId: north?.vxltId, allowsTip: false });
});

const UPDATED = 'Your cart has been updated.';
