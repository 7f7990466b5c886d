/*
 * Runs the menu, product, search and suggestion hooks against a test app with a real store and
 * prepared service answers. Each test gets its own app from `start`, with a restaurant already
 * selected, and then changes the restaurant, the clock, the answers or the cart to see what the
 * hooks return.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { moveCartToRestaurant } from '@/store/cart/setUpOrder';
import { startMemberApp } from '@/testing/startMember';
import { useMenu, useMenuProduct } from './useMenu';
import { useMenuSearch } from './useMenuSearch';
import { useSuggestedDishes } from './useSuggestedDishes';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The hooks are rendered without a navigator, so the screen has to count as focused for any
  // visit to begin.
  useIsFocused: () => true,
}));

/**
 * Selects the first restaurant before any hook is rendered, and hands out the third one for tests
 * that switch. `show` renders a hook on the same store that `dispatch` changes.
 */
const start = async () => {
  const app = await startMemberApp();
  const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !mill) throw new Error('Two restaurants are needed');
  await app.dispatch(moveCartToRestaurant(central));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={app.store}>{children}</Provider>;
  return { ...app, mill, show: <T,>(hook: () => T) => renderHook(hook, { wrapper }) };
};

test('loads the menu and the product of the selected restaurant', async () => {
  const { dispatch, mill, show } = await start();
  // Both hooks share one render, so a single change of restaurant reaches the menu and the product
  // together.
  const { result } = await show(() => ({ ...useMenu(), dip: useMenuProduct('pro-222') }));
  await waitFor(() => expect(result.current.menu.categories).not.toEqual([]));
  await waitFor(() => expect(result.current.dip.detail?.product.name).toBe('Red Pot Dip'));
  await act(() => dispatch(moveCartToRestaurant(mill)));
  await waitFor(() => expect(result.current).toMatchObject({ menu: { locationId: mill.vxltId }, isLoading: false }));
  // The product is requested again for the new restaurant, and the failure there leaves no dish of
  // the old one on show.
  await waitFor(() =>
    expect(result.current.dip).toMatchObject({ detail: null, failure: expect.stringMatching(/menu/) }),
  );
});

test('reloads menu and product when the app returns after a night, and notices a product that is gone', async () => {
  const { store, control, setClock, show } = await start();
  // The spy has to be in place before the hooks are rendered, because `comeBack` finds their
  // listeners in its recorded calls.
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { result } = await show(() => ({ ...useMenu(), dip: useMenuProduct('pro-222') }));
  await waitFor(() => expect(result.current).toMatchObject({ isLoading: false, dip: { detail: expect.anything() } }));
  // Plays one return to the app: moves the clock, prepares the product's answer, then tells the
  // listeners that the app left and came back. The answer must be ready first, because the return
  // itself sends the request.
  const comeBack = async (date: string, body: object) => {
    setClock(`${date}T18:00:00.000Z`);
    control.answer({ method: 'GET', path: 'pro-222', body });
    await act(async () => {
      for (const state of ['background', 'active'] as const)
        for (const [, listener] of listen.mock.calls) listener(state);
    });
    // The menu's load time matches the new date only once the menu has been loaded again.
    await waitFor(() => expect(store.getState().menuReducer.categoriesLoadedAt).toBe(Date.now()));
  };
  const { detail } = result.current.dip;
  await comeBack('2025-01-09', { code: '200', data: { ...detail, product: { ...detail?.product, cost: '9.9900' } } });
  await waitFor(() =>
    expect(result.current.dip).toMatchObject({ detail: { product: { cost: '9.9900' } }, isGone: false }),
  );
  // Other failures would keep the product that was loaded before; a 404 replaces it, so `detail`
  // becomes null.
  await comeBack('2025-01-10', { code: '404', message: 'Not on the menu.' });
  await waitFor(() => expect(result.current.dip).toMatchObject({ detail: null, isGone: true }));
});

test('shows only the results of the latest search', async () => {
  const { control, show } = await start();
  const { result } = await show(useMenuSearch);
  // Starts all the searches without waiting in between, like fast typing, and then waits for all
  // of them.
  const type = (...texts: string[]) => act(() => Promise.all(texts.map((text) => result.current.search(text))));
  await type('emb', 'ember', 'ember taco');
  expect(result.current).toMatchObject({
    searchText: 'ember taco',
    results: [{ name: 'Ember Taco' }],
    hasNoResults: false,
  });
  // Three texts in a row lead to one request, the one for the last text.
  expect(control.requests().filter(({ path }) => path.includes('typeahead'))).toHaveLength(1);
  await type('no such dish');
  expect(result.current).toMatchObject({ results: [], hasNoResults: true });
  // A failed search must not look like a search that found nothing, so `hasNoResults` stays false.
  control.answer({ method: 'GET', path: 'typeahead', status: 500 });
  await type('ember');
  expect(result.current).toMatchObject({
    hasNoResults: false,
    failure: expect.stringMatching(/wrong/),
    isSearching: false,
  });

  // The delay leaves time to clear the field while the request is still under way.
  control.answer({ method: 'GET', path: 'typeahead', delayMs: 300 });
  const late = result.current.search('taco');
  await waitFor(() => expect(result.current.isSearching).toBe(true));
  await act(async () => result.current.clear());
  // Waits for the old search to finish, since only then could its results wrongly fill the cleared
  // field.
  await late;
  expect(result.current).toMatchObject({ searchText: '', results: [], hasNoResults: false });
});

test('does not suggest what is already in the cart', async () => {
  const { dispatch, show } = await start();
  const { result } = await show(() => useSuggestedDishes('cartCarousal', [])?.map(({ id }) => id));
  await waitFor(() => expect(result.current).toEqual(['pro-221', 'pro-232', 'pro-202']));
  await act(() => dispatch(addDishToCart({ productId: 'pro-221' })));
  // `pro-221` is now in the cart, so the others move up and `pro-211` fills the third place.
  expect(result.current).toEqual(['pro-232', 'pro-202', 'pro-211']);
});
