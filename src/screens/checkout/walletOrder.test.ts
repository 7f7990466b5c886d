/*
 * Runs four wallet checkouts in a row against one test store and one cart, so each attempt starts
 * from what the previous one left behind. The first three must end without a submit request, and
 * the fourth must place the order.
 */
import { setNextWalletAnswer } from '@/platform/walletPay';
import { startBotCheck } from '@/services/botCheck';
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { initAvailableBillingSchemeThunk } from '@/store/cart/billingSchemes';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { paymentForChoice } from '@/store/checkout/payments';
import { setSelectedPaymentMethod } from '@/store/checkout/slice';
import { startTestApp } from '@/testing/testApp';
import { checkOut } from './checkOut';

const ada = { firstname: 'Ada', lastname: 'Guest', emailaddress: 'ada@example.com', contactnumber: '(555) 010-0009' };

test('a closed, refused or outdated wallet payment charges nothing, and the wallet can open again', async () => {
  const { store, control } = startTestApp();
  const { dispatch, getState } = store;
  await startBotCheck();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  await dispatch(initAvailableBillingSchemeThunk());
  const wallet = paymentForChoice('Google Pay', getState().cartReducer.billingschemes, []);
  dispatch(setSelectedPaymentMethod(wallet ? [wallet] : []));
  // Reads the cart at each call, so a retry passes the cart that the previous attempt left in the
  // store.
  const order = () => dispatch(checkOut(ada, getState().cartReducer));
  const submitted = () => control.requests().some(({ path }) => path.endsWith('/submit'));

  setNextWalletAnswer(null);
  expect(await order()).toEqual({ kind: 'walletClosed' });
  setNextWalletAnswer({ encryptedKey: 'dev-wallet-refused', cardType: 'Visa', lastFour: '1111' });
  expect(await order()).toMatchObject({ kind: 'unpaid' });
  expect(submitted()).toBe(false);

  // while the sheet is open, another phone makes the order more expensive
  const network = globalThis.fetch;
  globalThis.fetch = async (input, init) => {
    if (String(input).endsWith('payment/token')) {
      // Restored before the dish is added, so this happens once; otherwise the last attempt would
      // add another dish and could end as changed again.
      globalThis.fetch = network;
      const { cartId, locationId } = getState().cartReducer.Cart;
      // Calls the service directly, without a dispatch, and is awaited: the dish is added before
      // the token request goes out.
      await cartAPI.addProduct(cartId, { locationId, productId: 'pro-231', quantity: 1, itemModifiers: [] });
    }
    return network(input, init);
  };
  expect(await order()).toMatchObject({ kind: 'changed' });
  expect(submitted()).toBe(false);
  expect(await order()).toMatchObject({ kind: 'placed' });
  // Also proves that the path check can match, which gives the earlier false results their
  // meaning.
  expect(submitted()).toBe(true);
});
