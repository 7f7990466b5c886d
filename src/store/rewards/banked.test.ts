/*
 * Checks that a member's saved dollars are neither lost nor counted twice while codes are created,
 * replaced, refused or left without an answer. Each test starts a signed-in member with a dish in
 * the cart, scripts failures through `control`, and compares the balance with the discount or the
 * number of code requests. The steps within a test build on each other, so their order matters.
 */
import { locationAllAPI } from '@/services/location';
import { startMemberApp } from '@/testing/startMember';
import { addDishToCart } from '../cart/operations';
import { setConfirmedSetup } from '../cart/selection';
import { removeOffer } from '../loyalty/offer';
import { setRecentlyPlacedOrder } from '../order/slice';
import { createSavedDollarsCode, payWithSavedDollars, savedDollarsBalance } from './banked';
import { getRewardsDetails } from './operations';

const start = async () => {
  const { dispatch, getState, control, signIn, cart } = await startMemberApp();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!store) throw new Error('A restaurant is needed');
  dispatch(setConfirmedSetup({ store }));
  await signIn();
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  return {
    dispatch,
    control,
    // Reloads the balance first, so the result joins the service's current figure with the dollars
    // of the remembered code.
    saved: async () => {
      await dispatch(getRewardsDetails());
      return savedDollarsBalance(getState().rewardReducer);
    },
    discount: () => Number(cart().Cart.discount),
    // Counts requests for codes, including those whose answer was dropped.
    issued: () => control.requests().filter(({ path }) => path.endsWith('apply/currency')).length,
  };
};

test('saved dollars are spent once, whatever happens to their codes', async () => {
  const { dispatch, control, saved, discount, issued } = await start();
  expect(await saved()).toBe(5);
  // each code replaces the previous one
  const [first, second] = [await dispatch(createSavedDollarsCode(5)), await dispatch(createSavedDollarsCode(3))];
  // The second code returned the first one's 5 dollars and took 3, so 2 on the balance and 3 in
  // the unused code make 5.
  expect([first.ok, second.ok, await saved()]).toEqual([true, true, 5]);
  // an update about an earlier order
  const order = { orderId: '1', status: 'In Progress', deliveryMode: 'pickup', timeMode: 'asap', ready: '' } as const;
  dispatch(setRecentlyPlacedOrder({ ...order, locationId: '', confirmationOrderId: '1', confirmationLocationId: '' }));
  expect(await saved()).toBe(5);

  // the answer with the code is lost, and the cart refuses the next one
  control.answer({ method: 'POST', path: 'apply/currency', drop: true });
  control.answer({ method: 'PUT', path: '/redeemable', status: 400, body: { code: '400.20', message: 'Not now' } });
  expect(await dispatch(payWithSavedDollars(2))).toMatchObject({ ok: false, message: 'Not now' });
  // Two codes came from the steps above. The remembered code is for 3 dollars, not 2, so a third
  // request was sent, and a fourth after its answer was lost.
  expect([issued(), await saved()]).toEqual([4, 5]);
  // The refusal was not about a wrong code, so the code for 2 dollars was kept and is used again
  // without a fifth request.
  expect(await dispatch(payWithSavedDollars(2))).toMatchObject({ ok: true });
  expect([issued(), discount(), await saved()]).toEqual([4, 2, 5]);

  await dispatch(removeOffer());
  expect([discount(), await saved()]).toEqual([0, 5]);
});

test('without an answer the balance shows what is left, and a used code is dropped', async () => {
  const { dispatch, control, saved } = await start();
  // Loads the balance of 5 that the lost dollars are later measured against.
  await saved();
  // Both attempts must fail, because a lost answer is retried once.
  control.answer({ method: 'POST', path: 'apply/currency', drop: true, times: 2 });
  expect(await dispatch(createSavedDollarsCode(5))).toMatchObject({ ok: false });
  // The balance fell from 5 to 0 although no code arrived, so the missing 5 are remembered without
  // a code and still count.
  expect(await saved()).toBe(5);
  control.answer({
    ...{ method: 'POST', path: 'apply/currency', status: 400 },
    body: { code: '400.31', message: 'You do not have enough banked dollars.' },
  });
  expect(await dispatch(createSavedDollarsCode(5))).toMatchObject({
    message: 'You do not have enough banked dollars.',
  });
  // This refusal means the remembered dollars are gone, so they drop to 0 and nothing is added to
  // the empty balance.
  expect(await saved()).toBe(0);
});
