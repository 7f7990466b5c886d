/*
 * Runs the selection functions on a real store and checks that the selection and the cart never
 * name different restaurants. Carts come straight from the cart service and go into the store
 * through onUpdateCarts. So a test can move the cart first and then see whether a confirmation is
 * accepted or ignored.
 */
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import type { Cart } from '@/types/cart';
import type { ApiResponse } from '@/types/envelope';
import { vxltId } from '@/utils/storeSelection';
import { clearOrderSelection, setConfirmedSetup, setSelectionFromCart, updateSelectedStoreDetails } from './selection';
import { onUpdateCarts } from './slice';

/**
 * Throws the service's message, so a refusal fails the test at its cause and not at a later
 * expectation.
 */
const dataOf = <T>(answer: ApiResponse<T> | undefined): T => {
  if (!answer?.data) throw new Error(`Refused: ${answer?.message}`);
  return answer.data;
};

const start = async () => {
  const { store } = startTestApp();
  const [home, away] = dataOf(await locationAllAPI.getAllStoreLocation());
  if (!home || !away) throw new Error('Two stores are needed');
  const part = () => store.getState().cartReducer;
  const hold = async (cart: Promise<ApiResponse<Cart> | undefined>) => {
    store.dispatch(onUpdateCarts(dataOf(await cart)));
  };
  return { dispatch: store.dispatch, part, hold, home, away };
};

test('the confirmed restaurant is always that of the cart', async () => {
  const { dispatch, part, hold, home, away } = await start();
  dispatch(setConfirmedSetup({ store: home }));
  expect(vxltId(part())).toBe(home.vxltId);

  await hold(cartAPI.getOrCreateCart({ locationId: home.vxltId }));
  // The cart is at home by now, so the selection is returned unchanged. The same call succeeds
  // below, once the cart has been transferred.
  dispatch(setConfirmedSetup({ store: away }));
  expect(vxltId(part())).toBe(home.vxltId);

  await hold(cartAPI.transferCart(part().cartId, { locationId: away.vxltId }));
  dispatch(setConfirmedSetup({ store: away }));
  expect([vxltId(part()), part().Cart.locationId]).toEqual([away.vxltId, away.vxltId]);
});

test('the selection follows the cart, the restaurant’s data and the time', async () => {
  const { dispatch, part, hold, home, away } = await start();
  dispatch(setConfirmedSetup({ store: away }));
  await hold(cartAPI.getOrCreateCart({ locationId: home.vxltId }));
  const to = { building: '4B', address1: '12 Alder Street', city: 'Larkfield', postalCode: '68001', isDefault: false };
  await hold(cartAPI.updateDeliveryAddress(part().cartId, { ...to, locationId: home.vxltId }));
  // The pickup entry keeps the other restaurant, because only the entry of the cart's handoff is
  // replaced. The address line has no state, since the cart does not hold one.
  dispatch(setSelectionFromCart(home));
  expect(part().store).toMatchObject({
    handoff: { handoff: 2 },
    pickup: { store: away },
    delivery: { store: home, deliveryAddress: '12 Alder Street, Larkfield, 68001', additionalAddress: '4B' },
    schedule: { date: '', orderType: 1 },
  });

  dispatch(updateSelectedStoreDetails({ ...home, temporarilyClosed: true }));
  expect(part().store.delivery?.store?.temporarilyClosed).toBe(true);
  // Names no restaurant, so the shown one is used. That is the cart's, and the time is accepted.
  dispatch(setConfirmedSetup({ time: '2025-01-09T18:00' }));
  expect(part().store.schedule).toEqual({ date: '2025-01-09T18:00', orderType: 2 });
  dispatch(clearOrderSelection());
  expect(part().store).toEqual({});
});
