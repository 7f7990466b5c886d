import { locationAllAPI } from '@/services/location';
import { startMemberApp } from '@/testing/startMember';
import { convertModifiers } from '@/utils/modifierTree';
import { vxltId } from '@/utils/storeSelection';
import { quickAdd } from '../cart/operations';
import { confirmSelection } from '../cart/selection';
import { outcomeOf } from '../operation';
import { reorder } from '../order/reorder';
import {
  addCartFavouriteListItem,
  getMenuFavouriteByLocationIDThunk,
  getMenuRecentProductThunk,
  removeCartFavouriteListItem,
} from './operations';

const CENTRAL = '20001';
const MILL = 'doviks-lab-003';
const TEA = 'pro-232';
const sweet = [{ id: 'itf-2323', quantity: 1 }];

const start = async () => {
  const app = await startMemberApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  app.dispatch(confirmSelection({ store: central }));
  await app.signIn();
  await app.dispatch(quickAdd({ productId: TEA, itemModifiers: sweet }));
  const [line] = app.cart().products;
  if (!line) throw new Error('No tea');
  const part = () => app.getState().cartFavouritesReducer;
  return {
    ...app,
    line,
    load: (locationId = CENTRAL, page = 0) => app.dispatch(getMenuFavouriteByLocationIDThunk({ locationId, page })),
    names: () => part().favouriteCartList.map(({ name }) => name),
    part,
    save: (name: string) => app.dispatch(addCartFavouriteListItem({ locationId: CENTRAL, product: line, name })),
  };
};

test('a product is saved with its choices, goes into the cart with them, and is removed', async () => {
  const { dispatch, control, cart, part, load, names, save } = await start();
  await load();
  const before = names();
  const lose = (method: string) => control.answer({ method, path: 'favorite/product', drop: true });
  lose('POST');
  await save('My tea');
  expect(names()).toEqual(['My tea', ...before]);
  const [saved] = part().favouriteCartList;
  await dispatch(quickAdd({ productId: TEA, itemModifiers: convertModifiers(saved?.product.selections ?? []) }));
  expect(cart().products[1]?.itemModifiers).toEqual([{ choiceId: 'itf-2323', name: 'Sweet' }]);

  control.answer({ method: 'GET', path: 'favorite/product', status: 500 });
  await load();
  expect(names()).toEqual(['My tea', ...before]);
  control.answer({ method: 'DELETE', path: 'favorite/product', body: { code: '400', message: 'Not now' } });
  const remove = () => outcomeOf(dispatch(removeCartFavouriteListItem(saved?.id ?? '')));
  expect(await remove()).toMatchObject({ ok: false, message: 'Not now' });
  expect(names()).toHaveLength(before.length + 1);
  lose('DELETE');
  for (const _ of ['first', 'again']) expect(await remove()).toMatchObject({ ok: true });
  expect(names()).toEqual(before);
});

test('the lists grow page by page, and are those of one restaurant', async () => {
  const { dispatch, control, part, load, names, save } = await start();
  for (let more = 1; more <= 11; more++) await save(`Tea ${more}`);
  await load();
  expect(names()).toHaveLength(10);
  await dispatch(removeCartFavouriteListItem(part().favouriteCartList[0]?.id ?? ''));
  for (const page of [0, 1]) await load(CENTRAL, page);
  expect([names().length, new Set(names()).size, names()[0]]).toEqual([12, 12, 'Tea 10']);

  control.answer({ method: 'GET', path: `locationId=${CENTRAL}`, delayMs: 30 });
  const late = dispatch(getMenuRecentProductThunk({ locationId: CENTRAL, page: 0 }));
  control.answer({ method: 'GET', path: `locationId=${MILL}`, status: 500 });
  await Promise.all([late, load(MILL)]);
  expect(part()).toEqual({ locationId: MILL, favouriteCartList: [], recentproducts: [] });
});

test('a past order goes into the cart again, less what cannot be had', async () => {
  const { dispatch, cart, part, line } = await start();
  await dispatch(getMenuRecentProductThunk({ locationId: CENTRAL, page: 0 }));
  const [chips] = part().recentproducts.flatMap(({ products }) => products);
  if (!chips) throw new Error('No recent order');
  const tea = { ...chips, itemName: line.name, chainproductId: TEA, selections: line.selections };
  const gone = { ...chips, itemName: 'Gone', chainproductId: 'pro-298' };

  const again = dispatch(reorder({ locationId: MILL, products: [chips, gone, tea] }));
  expect(await again).toEqual({ ok: true, value: ['Gone'] });
  expect(vxltId(cart())).toBe(MILL);
  const lines = cart().products.map(({ name, itemModifiers }) => [name, ...itemModifiers.map((choice) => choice.name)]);
  expect(lines).toEqual([['House Tea', 'Sweet'], ['Corn Chips'], ['House Tea', 'Sweet']]);
  const nothing = dispatch(reorder({ locationId: MILL, products: [gone] }));
  expect(await nothing).toMatchObject({ ok: false, code: '400.20' });
});
