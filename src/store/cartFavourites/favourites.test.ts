/*
 * Runs the favourites, recent-order and reorder operations on a started app and checks the state
 * and cart they leave behind. Most tests begin with `start`, which signs a member in and puts one
 * tea into the cart; that cart line then serves as the dish to save. `control.answer` sets how the
 * service answers a matching request, so that a test can refuse, delay or lose it. It must be
 * called before the request it is meant for is sent.
 */
import { locationAllAPI } from '@/services/location';
import { startMemberApp } from '@/testing/startMember';
import { convertModifiers } from '@/utils/modifierTree';
import { vxltId } from '@/utils/storeSelection';
import { addDishToCart } from '../cart/operations';
import { setConfirmedSetup } from '../cart/selection';
import { reorder } from '../order/reorder';
import {
  addCartFavouriteListItem,
  getMenuFavouriteByLocationIDThunk,
  getMenuRecentProductThunk,
  removeCartFavouriteListItem,
} from './operations';
import { favouriteDishState } from './outcomes';

const CENTRAL = '20001';
const MILL = 'doviks-lab-003';
const TEA = 'pro-232';
const sweet = [{ id: 'itf-2323', quantity: 1 }];

const start = async () => {
  const app = await startMemberApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  app.dispatch(setConfirmedSetup({ store: central }));
  await app.signIn();
  await app.dispatch(addDishToCart({ productId: TEA, itemModifiers: sweet }));
  const [line] = app.cart().products;
  if (!line) throw new Error('No tea');
  const part = () => app.getState().cartFavouritesReducer;
  return {
    ...app,
    line,
    load: (locationId = CENTRAL) => app.dispatch(getMenuFavouriteByLocationIDThunk(locationId)),
    names: () => part().favouriteCartList.map(({ name }) => name),
    part,
    // The reducer ignores a saved favourite whose `locationId` is not the one in the state, so the
    // central restaurant's list has to be loaded first, by the test or by the save itself.
    save: (name: string) => app.dispatch(addCartFavouriteListItem({ locationId: CENTRAL, product: line, name })),
  };
};

test('saves a product with its choices, adds it to the cart with them, and removes it', async () => {
  const { dispatch, control, cart, part, load, names, save } = await start();
  await load();
  const before = names();
  // With `drop` the service still does the work and only its answer is lost, which is why the
  // saved tea turns up in the list that is loaded afterwards.
  const lose = (method: string) => control.answer({ method, path: 'favorite/product', drop: true });
  lose('POST');
  await save('My tea');
  expect(names()).toEqual(['My tea', ...before]);
  const [saved] = part().favouriteCartList;
  await dispatch(addDishToCart({ productId: TEA, itemModifiers: convertModifiers(saved?.product.selections ?? []) }));
  expect(cart().products[1]?.itemModifiers).toEqual([{ choiceId: 'itf-2323', name: 'Sweet' }]);

  control.answer({ method: 'GET', path: 'favorite/product', status: 500 });
  await load();
  expect(names()).toEqual(['My tea', ...before]);
  control.answer({ method: 'DELETE', path: 'favorite/product', body: { code: '400', message: 'Not now' } });
  if (!saved) throw new Error('Not saved');
  const remove = () => dispatch(removeCartFavouriteListItem(saved));
  expect(await remove()).toMatchObject({ ok: false, message: 'Not now' });
  expect(names()).toHaveLength(before.length + 1);
  lose('DELETE');
  // The first removal succeeds because the id is missing from the reloaded list. The second asks
  // for an id that is already gone, and that must count as done too.
  for (const _ of ['first', 'again']) expect(await remove()).toMatchObject({ ok: true });
  expect(names()).toEqual(before);
});

test('a heart changes at once and then shows what the service saved', async () => {
  const { control, line, load, names, part, save } = await start();
  await load();
  const heart = () => favouriteDishState(part(), line);
  const change = (answer: object) => control.answer({ method: 'POST', path: 'favorite/product', ...answer });

  change({ body: { code: '400', message: 'Not now' } });
  // Not awaited yet, so that the heart can be read while the change is pending.
  const refused = save('My tea');
  expect(heart()).toMatchObject({ isFavourite: true, isChanging: true });
  await refused;
  expect(heart()).toMatchObject({ isFavourite: false, isChanging: false });

  // the answer is lost, and so is the list
  change({ drop: true });
  control.answer({ method: 'GET', path: 'favorite/product', status: 500 });
  await save('My tea');
  expect(heart().isFavourite).toBe(false);
  // The lost answer has set `hasFavourites` to false, so this save loads the list first, finds the
  // tea there and does not save it a second time.
  await save('My tea');
  expect(names().filter((name) => name === 'My tea')).toHaveLength(1);
});

test('a slow list does not undo a change, and both lists belong to one restaurant', async () => {
  const { dispatch, control, part, load, names, save } = await start();
  control.answer({ method: 'GET', path: `locationId=${CENTRAL}`, delayMs: 60 });
  // While no list has been loaded, `save` sends a list request of its own. That one becomes the
  // latest, and the reducer ignores the slow answer when it arrives.
  const slow = load();
  await save('My tea');
  const [saved] = part().favouriteCartList;
  await slow;
  expect(names()[0]).toBe('My tea');
  expect(names().length).toBeGreaterThan(1);
  if (saved) await dispatch(removeCartFavouriteListItem(saved));
  expect(names()).not.toContain('My tea');

  control.answer({ method: 'GET', path: `locationId=${CENTRAL}`, delayMs: 30 });
  const late = dispatch(getMenuRecentProductThunk(CENTRAL));
  control.answer({ method: 'GET', path: `locationId=${MILL}`, status: 500 });
  // Loading for the other restaurant resets the state at once, so the late recent orders no longer
  // match `locationId` and are dropped. The failed load leaves the favourites empty.
  await Promise.all([late, load(MILL)]);
  expect(part()).toMatchObject({ locationId: MILL, favouriteCartList: [], recentproducts: [], hasRecents: false });
});

test('all favourites have a filled heart, not only the first ten', async () => {
  const { dispatch, signIn, getState } = await startMemberApp();
  await signIn('regular@example.com');
  await dispatch(getMenuFavouriteByLocationIDThunk(CENTRAL));
  // Fails if the load asks for only as many as a list shows.
  expect(getState().cartFavouritesReducer.favouriteCartList.length).toBeGreaterThan(10);
});

test('a past order is added again without what is not available', async () => {
  const { dispatch, control, cart, part, line } = await start();
  await dispatch(getMenuRecentProductThunk(CENTRAL));
  const [chips] = part().recentproducts.flatMap(({ products }) => products);
  if (!chips) throw new Error('No recent order');
  // Both are copies of a real past product. The tea takes its choices from the cart line, so the
  // reorder has to carry them over.
  const tea = { ...chips, itemName: line.name, chainproductId: TEA, selections: line.selections };
  const gone = { ...chips, itemName: 'Gone', chainproductId: 'pro-298' };

  const again = dispatch(reorder({ locationId: MILL, products: [chips, gone, tea] }));
  expect(await again).toEqual({ ok: true, value: { missing: ['Gone'] } });
  expect(vxltId(cart())).toBe(CENTRAL);
  const lines = cart().products.map(({ name, itemModifiers }) => [name, ...itemModifiers.map((choice) => choice.name)]);
  expect(lines).toEqual([['House Tea', 'Sweet'], ['Corn Chips'], ['House Tea', 'Sweet']]);
  const nothing = dispatch(reorder({ locationId: MILL, products: [gone] }));
  expect(await nothing).toMatchObject({ ok: false, code: '400.20' });

  // after a lost answer the others would time out too, so they are not tried
  for (const answer of [{ delayMs: 1 }, { status: 500 }])
    control.answer({ method: 'POST', path: '/product', ...answer });
  // The first tea is only delayed and gets added. The second gets status 500 and the chips are not
  // tried, so `missing` names the tea once and then the chips.
  const broken = dispatch(reorder({ products: [tea, tea, chips] }));
  expect(await broken).toMatchObject({ value: { missing: ['House Tea', 'Corn Chips'], why: expect.any(String) } });
});
