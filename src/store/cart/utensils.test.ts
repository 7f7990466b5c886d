/*
 * Runs the cart's utensil choices through a test store and gateway, checking the texts that
 * chosenUtensilTexts derives from cart and menu. A shared setup gives the guest two straws and a
 * bag and has a second client open a group order. One test moves between the two carts and then
 * merges them; the other reorders earlier dishes on top of the existing choices.
 */
import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import { createTestClient } from '../../../gateway/testClient.ts';
import { ensureMenu } from '../menu/operations';
import { emptyMenu } from '../menu/slice';
import { reorder } from '../order/reorder';
import {
  confirmMemberGroupOrderThunk,
  getGroupOrderById,
  joinGroupOrderThunk,
  leaveGroupOrder,
  switchToOwnCart,
} from './groupOperations';
import { addDishToCart } from './operations';
import { setConfirmedSetup } from './selection';
import { setIncludeBags, setIncludeStraws, setIncludeUtensils, totalStraws } from './slice';
import { chosenUtensilTexts, sendChosenUtensils } from './utensils';

const CHIPS = 'pro-221';

/** A guest with chips, two straws and a bag in their cart. */
const start = async () => {
  const { store, gateway } = startTestApp();
  const { dispatch, getState } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(ensureMenu());
  await dispatch(addDishToCart({ productId: CHIPS }));
  dispatch(setIncludeStraws(true));
  dispatch(totalStraws(2));
  dispatch(setIncludeBags(true));
  const host = createTestClient(gateway, 'another-device', 'doviks');
  const plan = { locationId: central?.vxltId, suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
  const { groupOrderId } = (await host.call('POST', 'cart/group', plan)).data;
  // State is read on each call, so the result follows later dispatches; passing a menu replaces
  // only the current one.
  const chosen = (menu = getState().menuReducer.categories) => chosenUtensilTexts(getState().cartReducer, menu);
  return { dispatch, groupOrderId, chosen };
};

test('one’s own cart and a group order each keep their utensils', async () => {
  const { dispatch, groupOrderId, chosen } = await start();
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  expect(chosen()).toEqual([]);
  await dispatch(addDishToCart({ productId: CHIPS }));
  dispatch(setIncludeStraws(true));
  dispatch(setIncludeUtensils(true));
  // Until this runs, the two ticks are only flags in the store; it turns them into cart lines
  // before the member confirms.
  await dispatch(sendChosenUtensils());
  await dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
  await dispatch(switchToOwnCart());
  expect(chosen()).toEqual(['2 straws', 'bag']);

  // the member comes back to the group order, and takes their dishes along after all
  await dispatch(getGroupOrderById(groupOrderId));
  // The group order's count is one, hence the singular text, and the bag from the guest's own cart
  // stays out.
  expect(chosen()).toEqual(['straw', 'utensils']);
  await dispatch(leaveGroupOrder({ moveItems: true }));
  // Merging adds the counts, 2 own straws + 1 from the group = 3, and keeps a utensil chosen in
  // either cart.
  expect(chosen()).toEqual(['3 straws', 'utensils', 'bag']);
});

test('an order that is placed again has its utensils, as far as the restaurant has them', async () => {
  const { dispatch, chosen } = await start();
  const line = (chainproductId: string, itemQuantity: number) => {
    return { chainproductId, itemQuantity, itemName: chainproductId, selections: [] };
  };
  await dispatch(reorder({ products: [line(CHIPS, 1), line('pro-281', 2), line('pro-282', 1)] }));
  // The 2 straws from the setup and 2 reordered ones make 4; the bag was already chosen.
  expect(chosen()).toEqual(['4 straws', 'utensils', 'bag']);
  // The choices are still set, but a utensil missing from the menu yields no text.
  expect(chosen(emptyMenu)).toEqual([]);
});
