/*
 * Adds dishes from a member's earlier orders to the cart of a running test app, one at a time with
 * `addPastOrFavouriteDish` or several with `reorder`. `startRegular` confirms a restaurant, signs
 * in and reads the recent orders, from which the tests pick dishes by name. The tests then compare
 * the outcome and the cart's lines; some first prepare a refusal or change the cart at the
 * service.
 */
import { waitFor } from '@testing-library/react-native';
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { orderInfoAPI } from '@/services/order';
import { startMemberApp } from '@/testing/startMember';
import { vxltId } from '@/utils/storeSelection';
import { getCartData } from '../cart/operations';
import { clearOrderSelection, setConfirmedSetup } from '../cart/selection';
import { resetCartData, setUnsettled } from '../cart/slice';
import { endSession } from '../endSession';
import { setRestoredState } from '../store';
import { addPastOrFavouriteDish } from './addPastOrFavouriteDish';
import { reorder } from './reorder';

const startRegular = async () => {
  const app = await startMemberApp({ brand: 'pomelin' });
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  app.dispatch(setConfirmedSetup({ store: central }));
  await app.signIn('regular@example.com');
  const orders = (await orderInfoAPI.getRecentProducts(10, 0, central?.vxltId ?? ''))?.data ?? [];
  // Throws if the dish is not among the recent orders, so that a test stops here with the name and
  // not later on an undefined dish.
  const dish = (name: string) => {
    const found = orders.flatMap(({ products }) => products).find(({ itemName }) => itemName === name);
    if (!found) throw new Error(`No ${name}`);
    return found;
  };
  // `lines` reads the cart anew at each call, so it shows the state after the latest step.
  return { ...app, dish, lines: () => app.cart().products.map(({ name, quantity }) => [name, quantity]) };
};

test('a dish is added again with its choices, and a smoothie offers a straw', async () => {
  const { dispatch, cart, dish, lines } = await startRegular();
  const tide = dish('Amber Tide');
  // Awaited one by one, so each dish is in the cart before the next is added.
  for (const again of [tide, tide, dish('Oat Square')]) await dispatch(addPastOrFavouriteDish(again, 'recents'));
  await dispatch(addPastOrFavouriteDish(dish('Oat Square'), 'order', 3));
  // Four additions give three lines: the Oat Square's 1 and 3 add up to 4, while each Amber Tide
  // keeps its own line.
  expect(lines()).toEqual(
    expect.arrayContaining([
      ['Amber Tide', 1],
      ['Amber Tide', 1],
      ['Oat Square', 4],
    ]),
  );
  // `arrayContaining` accepts extra lines and lets one Amber Tide match both entries; the length
  // catches either case.
  expect(lines()).toHaveLength(3);
  const made = cart().products.find(({ name }) => name === 'Amber Tide');
  expect(made?.itemModifiers.map(({ name }) => name)).toEqual(
    tide.selections.map(({ itemModifier }) => itemModifier.name),
  );
  // The list may be filled after the dish's own outcome, so the test waits for it. It has one
  // entry for each of the two lines, even though the product is the same.
  await waitFor(() => expect(cart().isSmoothie.map(({ productId }) => productId)).toEqual(['pro-101', 'pro-101']));
});

test('after signing out and in again, a smoothie in the cart still offers a straw', async () => {
  const { dispatch, cart, dish, signIn } = await startRegular();
  await dispatch(addPastOrFavouriteDish(dish('Amber Tide'), 'recents'));
  await dispatch(endSession('signOut'));
  // Signing out empties the list, so the entry expected at the end must come from the steps after
  // it.
  expect(cart().isSmoothie).toEqual([]);
  await signIn('regular@example.com');
  await dispatch(getCartData());
  await waitFor(() => expect(cart().isSmoothie).toHaveLength(1));
});

test('names a sold-out choice, and adds no message when a group order has ended', async () => {
  const { dispatch, cart, control, dish, lines } = await startRegular();
  const tide = dish('Amber Tide');
  const [choice] = tide.selections;
  // The telling text is in `errors`, which `refusalOf` prefers to the answer's own `message`.
  const refuse = (code: string, message: string) =>
    control.answer({ method: 'POST', path: '/product', body: { code, message: 'Bad request', errors: [{ message }] } });
  refuse('400.14', `This choice is not available. ItemModifier: ${choice?.itemModifier.choiceId}`);
  // The service names the choice by its id; the guest is to read the names of the choice and the
  // dish.
  const soldOut = `Unable to find ${choice?.itemModifier.name} of Amber Tide`;
  expect(await dispatch(addPastOrFavouriteDish(tide))).toMatchObject({ ok: false, message: soldOut });
  const groupOrder = { groupOrderId: 'group', locationId: '10001' };
  // Puts the cart into a group order directly in the state, without starting one at the service.
  dispatch(setRestoredState({ cartReducer: { ...cart(), groupOrder } }));
  refuse('400.44', 'This group order is locked.');
  expect(await dispatch(addPastOrFavouriteDish(tide))).toMatchObject({ ok: false, message: '' });
  expect(lines()).toEqual([]);
});

test('a past order is added at the selected restaurant, or at its own if none is selected', async () => {
  const { dispatch, control, cart, dish, lines } = await startRegular();
  const [central, north, mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !north || !mill) throw new Error('Three restaurants are needed');
  // This first dish ties the cart to the selected restaurant, so the past order from the mill has
  // to join it there.
  await dispatch(addPastOrFavouriteDish(dish('Amber Tide')));
  const past = { locationId: mill.vxltId, products: [{ ...dish('Oat Square'), itemQuantity: 2 }] };
  expect(await dispatch(reorder(past))).toMatchObject({ ok: true, value: { missing: [] } });
  expect([cart().Cart.locationId, lines()]).toEqual([
    central.vxltId,
    [
      ['Amber Tide', 1],
      ['Oat Square', 2],
    ],
  ]);

  // Clears both the cart and the selection, since either could otherwise still name a restaurant,
  // and returns the one that `reorder` ends up with.
  const storeIdAfterReorder = async (locationId: string) => {
    dispatch(resetCartData());
    dispatch(clearOrderSelection());
    await dispatch(reorder({ ...past, locationId }));
    return vxltId(cart());
  };
  expect(await storeIdAfterReorder(mill.vxltId)).toBe(mill.vxltId);
  // The restaurant is closed under its `locationId`, while carts and orders refer to it by
  // `vxltId`.
  control.store({ locationId: north.locationId, set: { temporarilyClosed: true } });
  expect(await storeIdAfterReorder(north.vxltId)).toBe(mill.vxltId);
});

test('no dish of a past order is added if the order has moved without an answer', async () => {
  const { dispatch, cart, dish, lines } = await startRegular();
  const [, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!north) throw new Error('Two restaurants are needed');
  const [tide, square] = [dish('Amber Tide'), dish('Oat Square')];
  await dispatch(addPastOrFavouriteDish(square));
  // The move goes straight to the service, so the store still has the former restaurant. With
  // `setUnsettled` this is the state after a move whose answer was lost.
  await cartAPI.transferCart(cart().cartId, { locationId: north.vxltId });
  dispatch(setUnsettled());
  const products = [tide, square].map((product) => ({ ...product, itemQuantity: 1 }));
  expect(await dispatch(reorder({ products }))).toMatchObject({ ok: false, message: 'Your cart has been updated.' });
  // Had the order been added in part, there would be an Amber Tide, or the Oat Square would count
  // 2.
  expect(lines()).toEqual([['Oat Square', 1]]);
  // The same call now succeeds: the refusal comes once, after which the guest can order at the new
  // restaurant.
  expect(await dispatch(reorder({ products }))).toMatchObject({ ok: true, value: { missing: [] } });
});
