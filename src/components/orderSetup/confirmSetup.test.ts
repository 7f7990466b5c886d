/*
 * Checks what `confirmSetup` reports when moving a cart is refused because it was already ordered,
 * and that confirming again succeeds.
 */
import { locationAllAPI } from '@/services/location';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup, shownSetup } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import { confirmSetup } from './confirmSetup';

test('a cart that was ordered on another phone is reported as ordered, not as lost', async () => {
  const { store, control } = startTestApp();
  const { dispatch, getState } = store;
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  const body = { code: '410', message: 'This cart has already been ordered.' };
  control.answer({ method: 'PUT', path: '/transfer', body });
  const confirm = () => dispatch(confirmSetup(shownSetup(getState().cartReducer.store, { store: north })));
  // The refusal equals the server's message exactly, so no note about a changed cart or setup was
  // appended to it.
  expect(await confirm()).toMatchObject({ refusal: body.message, removedNames: [] });
  expect(await confirm()).toMatchObject({ refusal: '', removedNames: [] });
  // The ordered cart is gone, while the second confirmation has still moved the selection.
  expect(getState().cartReducer).toMatchObject({ cartId: '', store: { pickup: { store: north } } });
});
