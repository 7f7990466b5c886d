/*
 * Runs the menu operations in a test app whose service can be told to answer late, fail or send
 * other data. Each test first selects a restaurant through the cart, because `ensureMenu` takes
 * the restaurant from there, then loads and looks at the menu part of the state. Where a menu has
 * to be outdated, the clock is moved on by more than ten minutes.
 */
import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import { moveCartToRestaurant } from '../cart/setUpOrder';
import { persistedFields } from '../persisted';
import { ensureMenu } from './operations';
import { findUtensil, getCategoryProducts } from './products';

/**
 * `part` is a function because the store replaces its state on a change; a value read once would
 * go on showing the old menu.
 */
const start = async () => {
  const { store, ...app } = startTestApp();
  const { dispatch, getState } = store;
  const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !mill) throw new Error('Two restaurants are needed');
  const part = () => getState().menuReducer;
  return {
    ...app,
    part,
    central,
    mill,
    load: () => dispatch(ensureMenu()),
    select: (chosen: typeof mill) => dispatch(moveCartToRestaurant(chosen)),
    menuRequests: () => app.control.requests().filter(({ path }) => path.endsWith('/categories')).length,
    /** The restaurant, and whether it has the dip that the mill does not sell. */
    menu: () => [part().categories.locationId, 'pro-222' in part().categories.products],
  };
};

test('shows the menu of the last selected restaurant, in whatever order the answers come', async () => {
  const { control, part, central, mill, load, select, menu } = await start();
  const delay = (id: string) => control.answer({ method: 'GET', path: `${id}/categories`, delayMs: 50 });
  await select(central);
  delay(central.vxltId);
  // Not awaited, so that this request is still running when the restaurant changes.
  const late = load();
  await select(mill);
  await load();
  expect(menu()).toEqual([mill.vxltId, false]);
  await late;
  // The late answer ends with null because its restaurant is no longer selected, so the reducer
  // leaves the mill's menu alone.
  expect([menu(), part().categoriesLoader]).toEqual([[mill.vxltId, false], '']);

  // go back at once, while the other menu is still loading
  await select(central);
  delay(central.vxltId);
  // The next `load()` sends nothing, as the mill's menu is still there and current. Only the
  // answer for the other restaurant arrives, and it must not replace that menu.
  const unwanted = load();
  await select(mill);
  await Promise.all([load(), unwanted]);
  expect(menu()).toEqual([mill.vxltId, false]);
});

test('loads a menu once while it is current, and keeps it after a failure', async () => {
  const { control, setClock, part, central, mill, load, select, menuRequests, menu } = await start();
  await select(central);
  // The first call sets `categoriesLoader` before it waits, so the second returns at once. The
  // third finds a current menu.
  await Promise.all([load(), load()]);
  await load();
  expect(menuRequests()).toBe(1);

  setClock('2025-01-08T18:11:00.000Z');
  // The first failure meets an outdated menu of the same restaurant, which stays without an error.
  // The second meets the mill, which has no menu yet, so the state is emptied and gives a reason.
  control.answer({ method: 'GET', path: '/categories', times: 2, status: 500 });
  await load();
  expect([menuRequests(), menu(), part().categoriesError]).toEqual([2, [central.vxltId, true], '']);
  await select(mill);
  await load();
  expect([menu(), part().categoriesError]).toEqual([['', false], expect.stringMatching(/\w/)]);
  await load();
  expect([menu(), part().categoriesError]).toEqual([[mill.vxltId, false], '']);
});

test('draws and stores a menu again only if it has changed', async () => {
  const { control, setClock, part, central, load, select, menuRequests } = await start();
  await select(central);
  await load();
  const first = part();
  // Compares by identity: true means that `newUnlessSame` handed back the old object, although a
  // new answer had come.
  const storedFields = () => persistedFields.menuReducer.map((field) => part()[field] === first[field]);
  setClock('2025-01-08T18:11:00.000Z');
  await load();
  expect([menuRequests(), storedFields()]).toEqual([2, [true]]);
  // the next one is due ten minutes later
  await load();
  // The unchanged menu still renewed `categoriesLoadedAt`, or this load would send a third
  // request.
  expect(menuRequests()).toBe(2);

  // Eleven minutes after the last load, so the menu is outdated again.
  setClock('2025-01-08T18:22:00.000Z');
  const { categories, subCategories, products, fdaNutrition } = first.categories;
  const data = { categories, subCategories, products, fdaNutrition, utensils: [] };
  control.answer({ method: 'GET', path: '/categories', body: { code: '200', message: 'OK', data } });
  await load();
  expect([part().categories.utensils, storedFields()]).toEqual([[], [false]]);
});

test('lists and cards read the menu', async () => {
  const { part, central, load, select } = await start();
  await select(central);
  await load();
  const { categories: menu } = part();
  const sides = menu.categories.find(({ name }) => name.startsWith('Dips')) ?? { products: [] };
  // The id `gone` is not in the menu; it is skipped and leaves no gap before the first product.
  const products = getCategoryProducts(menu, { products: [{ id: 'gone' }, ...sides.products] });
  expect(products.slice(0, 2).map(({ name }) => name)).toEqual(['Corn Chips', 'Red Pot Dip']);
  expect(findUtensil(menu, 'Spoon')).toMatchObject({ id: 'pro-282', isAvailable: true });
  expect(findUtensil({ ...menu, utensils: [] }, 'Spoon')).toBeUndefined();
});
