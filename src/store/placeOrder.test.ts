/*
 * Runs the path from a filled cart to a confirmed order against a simulated gateway, with the real
 * store, thunks and persistence. The tests begin with start, which gives a guest with chips in the
 * cart and a card selected; they then press order, and many of them lose, hold or refuse requests
 * through control on the way. What happened is checked twice: in the state of the store and in the
 * requests that the gateway has recorded. A submission stays in the state while the outcome of an
 * order is open or its confirmation has not been shown, and recoverLostOrder works from it, also
 * after a restart from stored state.
 */
import { waitFor } from '@testing-library/react-native';
import { allKeys, getItem, setItem } from '@/platform/keyValueStore';
import { locationAllAPI } from '@/services/location';
import { orderInfoAPI } from '@/services/order';
import { removeTokens } from '@/services/session/storedTokens';
import { startMemberApp } from '@/testing/startMember';
import type { GiftCardEntry } from '@/types/customer';
import { createTestClient } from '../../gateway/testClient';
import {
  beginGroupSetup,
  cancelGroupSetup,
  createGroupOrderCartThunk,
  deleteGroupOrderById,
} from './cart/groupOperations';
import { addDishToCart, changeQuantityBy, getCartData } from './cart/operations';
import { setConfirmedSetup } from './cart/selection';
import { setUpOrder } from './cart/setUpOrder';
import { storeGroupSetupStart } from './cart/slice';
import { giftCardPayment, paymentForChoice } from './checkout/payments';
import { setSelectedPaymentMethod } from './checkout/slice';
import { generateWalletToken } from './checkout/wallet';
import { resetGuestState } from './endSession';
import { setGuestCardsList } from './guest/slice';
import { chooseStoreAfterSignIn } from './location/memberStart';
import { applyLoyaltyThunk, setPromoCodeThunk } from './loyalty/offer';
import { setSubmissionProgress } from './order/slice';
import { createPersistor } from './persistence';
import { placeOrder, recoverLostOrder } from './placeOrder';
import { resetSessionState } from './resetSessionState';
import { createSavedDollarsCode, payWithSavedDollars } from './rewards/banked';
import { createAppStore } from './store';
import { signOutThunk } from './user/account';
import { getCardsThunk } from './user/cards';
import { signInUserWithMailPassword } from './user/signIn';
import { setGiftCardsList } from './user/slice';

/**
 * The cart names this product Corn Chips. The group order tests add pro-222 to the group cart
 * instead, so finding Corn Chips afterwards proves that the host's own cart is back.
 */
const CHIPS = 'pro-221';
/** A free side for 200 points. */
const SIDE = 7;
const VISA = '4111 1111 1111 1111';
/**
 * An order with this number is refused with a message that starts with "Your card was declined",
 * and the cart stays as it was.
 */
const DECLINED = '4000 0000 0000 0002';
/**
 * The phone number is written as a person would type it. The placed order holds digits alone:
 * (555) 010-0009 becomes 5550100009.
 */
const ada = { firstname: 'Ada', lastname: 'Guest', emailaddress: 'ada@example.com', contactnumber: '(555) 010-0009' };

/** A guest with chips in the cart. */
const start = async () => {
  const app = await startMemberApp();
  const { dispatch, getState, control } = app;
  // The first restaurant of the list has the id 20001, which a later test expects in the recovered
  // order. Without an answer the list is empty and central is undefined.
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  // Enters a guest card and makes it the selected payment, followed by the gift cards given. The
  // selection is replaced as a whole, so a second call drops what an earlier one had chosen.
  const payBy = (cardNumber: string, ...giftCards: GiftCardEntry[]) => {
    const form = { expiryDate: '12 / 30', cardName: 'Ada Guest', cvv: '123', zipCode: '68001', isDefault: false };
    dispatch(setGuestCardsList({ ...form, cardNumber }));
    // The list is read after the dispatch, so the card just entered can be found in it. If the
    // choice matches nothing, the selection consists of the gift cards alone.
    const card = paymentForChoice('1', [], getState().guestReducer.cardsList);
    dispatch(setSelectedPaymentMethod([...(card ? [card] : []), ...giftCards.map(giftCardPayment)]));
  };
  payBy(VISA);
  // Both counts below come from the same request record. A report counts with whatever status it
  // got, while an accepted order needs status 200 on a basket path. A submit whose answer was
  // dropped still counts as placed, because the platform had handled it before the answer was
  // lost.
  return {
    ...app,
    payBy,
    order: () => dispatch(placeOrder(ada)),
    /** The confirmation was shown. */
    markShown: (orderId?: string) => dispatch(setSubmissionProgress({ orderId, isShown: true })),
    /** The reports that the order service has received. */
    reports: () => control.requests().filter(({ path }) => path.endsWith('order/submit')),
    /** How many orders the platform has accepted. */
    placed: () =>
      control.requests().filter(({ path, status }) => /baskets.*submit/.test(path) && status === 200).length,
  };
};

const detailOf = async (orderId = '') => (await orderInfoAPI.getOrderHistoryById(orderId))?.data;

test('a guest orders for later with a gift card, and with another card after a declined one', async () => {
  const { dispatch, getState, payBy, order, cart } = await start();
  // Five portions make one cart line of quantity five, which is why one product is expected below.
  // They also lift the total above the 10 on the gift card, so that something is left for the Visa
  // card to pay.
  for (let more = 0; more < 4; more++) await dispatch(addDishToCart({ productId: CHIPS }));
  await dispatch(setUpOrder({ time: '2025-01-09T12:00' }));
  const giftCard = { number: '6000100010001002', pin: '', extra: { metadata: { lastfour: '1002', balance: 10 } } };
  dispatch(setGiftCardsList(giftCard));
  payBy(DECLINED, giftCard);
  expect(await order()).toMatchObject({ ok: false, message: expect.stringMatching(/^Your card was declined/) });
  // A declined card is a clear answer, so no submission remains to be looked up and the next press
  // may send the order again.
  expect([cart().products.length, getState().orderReducer.submission]).toEqual([1, null]);

  payBy(VISA, giftCard);
  // The total has to be read before the order is placed, because placing it empties the cart. With
  // a total of 25, the gift card would pay 10 and the Visa card 15.
  const { total } = cart().Cart;
  const placed = await order();
  if (!placed.ok) throw new Error(placed.message);
  expect(placed.value).toMatchObject({ paymentMethods: ['creditcard', 'storedvalue'], giftCardUsed: true });
  expect(await detailOf(placed.value.orderId)).toMatchObject({
    timeMode: 'schedule',
    ready: '20250109 12:00',
    receivingUser: { firstName: 'Ada', contactNumber: '5550100009' },
    payments: [
      { description: 'Visa ending in 1111', amount: Number((total - 10).toFixed(2)) },
      { description: 'Gift Card ending in 1002', amount: 10 },
    ],
  });

  expect(cart()).toMatchObject({ cartId: '', products: [], isLoading: false });
  // the next order is for now again
  expect(cart().store.schedule?.date).toBe('');
  // an empty gift card is removed
  expect(getState().userReducer.giftCardsList).toEqual([]);
  expect(JSON.stringify([getState().guestReducer, getState().checkoutReducer])).not.toMatch(/\d{15}/);
});

test('a code from saved dollars is used up by the order that it pays, and by no other', async () => {
  const { dispatch, getState, order, payBy, markShown, signIn } = await start();
  await signIn();
  await dispatch(createSavedDollarsCode(2));
  // The first order carries SAVE2 and not the code made from saved dollars, so that code must
  // survive it. The second order carries it through payWithSavedDollars and uses it up.
  await dispatch(setPromoCodeThunk('SAVE2'));
  payBy(VISA);
  const first = await order();
  // Until the confirmation is marked as shown, the submission stays and recoverLostOrder keeps
  // returning this order.
  if (first.ok) markShown(first.value.orderId);
  expect([first.ok, getState().rewardReducer.savedDollarsCode]).toMatchObject([true, { dollars: 2 }]);
  await dispatch(addDishToCart({ productId: CHIPS }));
  await dispatch(payWithSavedDollars(2));
  payBy(VISA);
  expect(await order()).toMatchObject({ ok: true });
  expect(getState().rewardReducer.savedDollarsCode).toBeUndefined();
});

test('a delivered group order whose answer was lost leaves no trace in the host’s next order', async () => {
  const { dispatch, control, signIn, cart, payBy, order } = await start();
  await signIn();
  await dispatch(getCartData());
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  dispatch(storeGroupSetupStart());
  await dispatch(setUpOrder({ handoff: 2, store: cart().store.pickup?.store ?? undefined, address }));
  await dispatch(createGroupOrderCartThunk({ orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 }));
  for (let more = 0; more < 8; more++) await dispatch(addDishToCart({ productId: 'pro-222' }));
  payBy(VISA);
  // Two answers are lost here: that of the order and that of the look-up which follows it. With
  // the submit alone dropped, order would find the placed order by itself and succeed, and nothing
  // would be left for recoverLostOrder.
  control.answer({ method: 'POST', path: '/submit', drop: true });
  control.answer({ method: 'GET', path: '/paymentmethods', drop: true });
  expect(await order()).toMatchObject({ ok: false });
  await dispatch(getCartData());
  expect(cart().groupOrderStatus).toBe('COMPLETED');
  expect(await dispatch(recoverLostOrder())).toMatchObject({ value: { fromPlaceOrder: true } });
  // The host's own cart comes back some time after the recovery has returned, hence the wait. It
  // must have its own pickup mode again, not the delivery of the group order.
  await waitFor(() =>
    expect(cart()).toMatchObject({ Cart: { deliverymode: 'pickup' }, products: [{ name: 'Corn Chips' }] }),
  );
  // a new group order would open with this
  expect(cart().groupOrderStatus).toBe('');
});

test('after a group order from a tablet, the host finds their own dishes at another restaurant', async () => {
  const { dispatch, signIn, cart, gateway, payBy, order } = await start();
  const mill = (await locationAllAPI.getAllStoreLocation())?.data?.[2];
  await dispatch(setUpOrder({ store: mill }));
  await signIn();
  const tablet = createTestClient(gateway, 'tablet', 'doviks');
  await tablet.signIn();
  const plan = { locationId: '20001', suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
  // The host now has two carts on the platform: the chips at the third restaurant of the list, and
  // this group order at 20001, which the phone has not heard of yet.
  await tablet.call('POST', 'cart/group', plan);
  // the phone starts without a restaurant
  dispatch(resetSessionState({ isBiometricsEnabled: false }));
  await signIn();
  await dispatch(chooseStoreAfterSignIn());
  await dispatch(addDishToCart({ productId: 'pro-222', quantity: 8 }));
  payBy(VISA);
  expect(await order()).toMatchObject({ ok: true });
  await waitFor(() =>
    expect(cart()).toMatchObject({ Cart: { locationId: mill?.vxltId }, products: [{ name: 'Corn Chips' }] }),
  );
  // a message would cover the confirmation, as if it were about the placed order
  expect(cart().unreadChange).toBeNull();
});

// With false, the group order is still being set up and is cancelled at the end. With true, its
// cart exists on the platform and is deleted.
test.each([false, true])(
  'an order whose answer was lost does not return after a group order (started: %s)',
  async (isStarted) => {
    const { dispatch, getState, control, signIn, cart, order } = await start();
    await signIn();
    await dispatch(setUpOrder({ time: '2025-01-08T18:00' }));
    control.answer({ method: 'POST', path: '/submit', drop: true });
    control.answer({ method: 'GET', path: '/paymentmethods', drop: true });
    expect(await order()).toMatchObject({ ok: false });
    await dispatch(beginGroupSetup());
    await dispatch(setUpOrder({ time: '2025-01-08T19:00' }));
    const group = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 };
    if (isStarted) await dispatch(createGroupOrderCartThunk(group));
    // Taken before the recovery, to compare with afterwards. Finding the lost order must not touch
    // the restaurant, the time or the group order that the host is working on.
    const { store, groupOrder } = cart();
    expect(await dispatch(recoverLostOrder())).toMatchObject({ value: { fromPlaceOrder: true } });
    expect(cart()).toMatchObject({ store, groupOrder });

    await dispatch(isStarted ? deleteGroupOrderById() : cancelGroupSetup());
    // Leaving a group order normally brings the host's own order back. Here that order has been
    // placed, so the cart must end empty, and neither 18:00 nor 19:00 may remain as its time.
    expect(cart()).toMatchObject({ products: [], groupOrder: {}, ownOrder: null });
    expect(cart().store.schedule?.date ?? '').toBe('');
    expect(getState()).toMatchObject({
      guestReducer: { cardsList: [] },
      checkoutReducer: { selectedpaymentmethod: [] },
    });
  },
);

test('a second press places no second order', async () => {
  const { order, placed } = await start();
  // Both calls start before either has an answer. The second gets the same result as the first,
  // and the platform sees one order.
  const [first, second] = await Promise.all([order(), order()]);
  expect([first.ok, second, placed()]).toEqual([true, first, 1]);
});

test('an order whose answer was lost is placed', async () => {
  const { control, order, markShown, placed, cart, getState } = await start();
  control.answer({ method: 'POST', path: '/submit', drop: true });
  const found = await order();
  expect(found).toMatchObject({ ok: true, value: { fromPlaceOrder: true, locationId: '20001' } });
  // No id is passed, because it was part of the lost answer. The confirmation can still be marked
  // as shown, and that clears the submission.
  markShown();
  expect([placed(), cart().cartId, getState().orderReducer.submission]).toEqual([1, '', null]);
});

test('if no request gets through, the next attempt finds the order, and only the one after it places another cart', async () => {
  const { dispatch, control, payBy, order, placed, cart } = await start();
  control.answer({ method: 'POST', path: '/submit', drop: true });
  control.answer({ method: 'GET', path: '/paymentmethods', drop: true });
  expect(await order()).toMatchObject({ ok: false, message: expect.stringMatching(/^Something went wrong/) });

  const [line] = cart().products;
  // The platform has the order although the app was told nothing, so it refuses to change this
  // cart. The dish added next therefore goes into another cart.
  const changed = await dispatch(changeQuantityBy({ lineId: line?.id ?? 0, by: 1 }));
  expect(changed).toMatchObject({ ok: false, message: 'This cart has already been ordered.' });
  await dispatch(addDishToCart({ productId: CHIPS }));
  payBy(VISA);
  // This press finds the earlier order and reports it instead of placing the new cart, so the
  // count stays at 1 and the new line is kept. The press after it raises the count to 2.
  expect(await order()).toMatchObject({ ok: false, message: expect.stringMatching(/^Your earlier order has been/) });
  expect([placed(), cart().products.length]).toEqual([1, 1]);
  expect(await order()).toMatchObject({ ok: true, value: { orderId: expect.any(String) } });
  expect(placed()).toBe(2);
});

test('an order that reaches the platform only after the first look-up is still found', async () => {
  const { dispatch, order } = await start();
  const send = globalThis.fetch;
  let deliver: undefined | (() => Promise<unknown>);
  // Holds back the first submit and fails as a timeout would. Once deliver is set, requests pass
  // through again, so the look-ups reach a platform that does not know the order yet.
  globalThis.fetch = async (...call) => {
    if (deliver || !String(call[0]).endsWith('/submit')) return send(...call);
    deliver = () => send(...call);
    throw new TypeError('No answer in time');
  };
  expect(await order()).toMatchObject({ ok: false });
  const look = () => dispatch(recoverLostOrder());
  // Finding nothing is a success without a value, and it must not discard the submission: the
  // order may still arrive, as it does in the next step.
  expect(await look()).toEqual({ ok: true, value: undefined });
  await deliver?.();
  expect(await look()).toMatchObject({ ok: true, value: { fromPlaceOrder: true } });
});

test('if the look-up of an order is refused, the guest can order again after two minutes', async () => {
  const { control, setClock, order, placed } = await start();
  control.answer({ method: 'POST', path: '/submit', status: 500 });
  const refusal = { code: '400.99', message: 'Not for you.' };
  control.answer({ method: 'GET', path: '/paymentmethods', status: 400, body: refusal, times: 3 });
  // The second press starts after the first has ended, unlike in the double press test. While the
  // look-up is refused, nobody knows whether the order exists, so neither press may send it again.
  expect([(await order()).ok, (await order()).ok]).toEqual([false, false]);
  setClock('2025-01-08T18:02:01.000Z');
  expect([await order(), placed()]).toMatchObject([{ ok: true }, 1]);
});

test('a gift card that paid before a restart no longer offers that money', async () => {
  const { dispatch, getState, control, payBy, order } = await start();
  const giftCard = { number: '6000100010001002', pin: '', extra: { metadata: { lastfour: '1002', balance: 10 } } };
  dispatch(setGiftCardsList(giftCard));
  payBy(VISA, giftCard);
  control.answer({ method: 'POST', path: '/submit', drop: true });
  control.answer({ method: 'GET', path: '/paymentmethods', drop: true });
  await order();
  // it is not stored
  dispatch(setSelectedPaymentMethod([]));
  // The selection is empty by now, so the payment method and the gift card to remove have to be
  // known from elsewhere than the checkout state.
  expect(await dispatch(recoverLostOrder())).toMatchObject({ value: { paymentMethods: ['storedvalue'] } });
  expect(getState().userReducer.giftCardsList).toEqual([]);
});

// The second value is the end of the address at which the storage is copied, the third the number
// of reports from both runs together. A copy made while the report is being sent does not know of
// its success, so the restarted app reports again and the total is 2.
test.each([
  ['before the platform answered', 'submit', 1],
  ['before the order was reported', 'order/submit', 2],
  ['before its details came', 'order/details', 1],
])('killed %s, the app shows the order after a restart', async (_, moment, reported) => {
  const { order, flush, placed, reports } = await start();
  const kept = new Map<string, string>();
  const network = globalThis.fetch;
  globalThis.fetch = async (input, init) => {
    // what the device has stored when this request is sent
    if (String(input).endsWith(moment) && kept.size === 0) {
      // The copy is complete before the request goes out, so it holds nothing that the answer
      // brings. The size check keeps the first copy: "submit" also fits the later address
      // order/submit.
      for (const key of await allKeys()) kept.set(key, (await getItem(key)) ?? '');
    }
    return network(input, init);
  };
  const before = await order();
  const orderId = moment === 'submit' ? undefined : before.ok && before.value.orderId;
  await waitFor(() => expect(reports()).toHaveLength(1));
  // The first app still follows its own store. Its pending write has to land before the storage is
  // set back, or it could overwrite the restored entries.
  await flush();
  await detailOf('details');
  // Puts the copied entries back, so the next store starts from what the device held at the moment
  // of the kill.
  for (const [key, text] of kept) await setItem(key, text);
  expect([...kept.values()].join()).not.toMatch(/\d{15}|"123"/);

  const restarted = createAppStore();
  const persistor = createPersistor(restarted);
  await persistor.restore();
  const look = () => restarted.dispatch(recoverLostOrder());
  const value = { fromPlaceOrder: true, paymentMethods: ['creditcard'], ...(orderId && { orderId }) };
  expect(await look()).toMatchObject({ ok: true, value });
  const { cartReducer, orderReducer } = restarted.getState();
  expect(cartReducer).toMatchObject({ cartId: '', products: [] });
  expect(orderReducer.recentlyPlacedOrder).toMatchObject({ orderId: orderId ?? '', ready: '20250108 12:15' });

  // until the confirmation was shown
  expect(await look()).toMatchObject({ ok: true, value });
  restarted.dispatch(setSubmissionProgress({ orderId: orderId || undefined, isShown: true }));
  expect(await look()).toEqual({ ok: true, value: undefined });
  await waitFor(() => expect(restarted.getState().orderReducer.submission).toBeNull());
  expect([placed(), reports().length]).toEqual([1, reported]);
  await persistor.flush();
  // A third start shows that the placed order is stored in its own right and outlives the
  // submission, which is gone by now.
  const later = createAppStore();
  await createPersistor(later).restore();
  expect(later.getState().orderReducer.recentlyPlacedOrder).toEqual(orderReducer.recentlyPlacedOrder);
});

test('a member pays with a saved card and points', async () => {
  const { dispatch, getState, order, reports, signIn, cart, user } = await start();
  await signIn();
  await dispatch(getCardsThunk());
  await dispatch(applyLoyaltyThunk(SIDE));
  const [visa] = user().cardsList;
  const payment = paymentForChoice(visa?.id ?? '', cart().billingschemes, user().cardsList);
  dispatch(setSelectedPaymentMethod(payment ? [payment] : []));
  const placed = await order();
  if (!placed.ok) throw new Error(placed.message);
  const loyalty = { loyaltyType: 'rewards', pointsSpent: 200 };
  await waitFor(() => expect(reports()).toMatchObject([{ status: 200, body: loyalty }]));
  expect(await detailOf(placed.value.orderId)).toMatchObject({
    pointsSpent: 200,
    payments: [{ description: 'Visa ending in 1111' }],
  });
  // Placing the order clears the selected payment but keeps the contact name, so a further order
  // needs a new choice of payment.
  expect(getState().checkoutReducer).toMatchObject({ firstname: 'Ada', selectedpaymentmethod: [] });
});

test.each([
  ['a session has expired', 'member@example.com', 'finds'],
  ['a session has expired', 'gold@example.com', 'never sees'],
  ['the phone has lost the tokens', 'member@example.com', 'finds'],
  ['a sign-out', 'member@example.com', 'finds'],
  ['a sign-out', 'gold@example.com', 'never sees'],
])('after %s, %s %s the order that its member had not seen', async (ending, next, finds) => {
  const { dispatch, getState, flush, order, payBy, signIn, control } = await start();
  await signIn();
  payBy(VISA);
  const placed = await order();
  const orderId = placed.ok && placed.value.orderId;
  const none = { submission: null, recentlyPlacedOrder: null };
  // The running app does not notice this. It is restore that finds a signed-in user without
  // tokens, ends the session as expired and then resets the expired flag, which is why that flag
  // is expected to be false below.
  if (ending === 'the phone has lost the tokens') await removeTokens();
  else {
    if (ending === 'a sign-out') await dispatch(signOutThunk());
    else {
      control.session({ email: 'member@example.com', revoke: true });
      // The revoked session comes to light with the next request that needs it; loading the cards
      // serves as that request.
      await dispatch(getCardsThunk());
    }
    expect(getState().orderReducer).toMatchObject(none);
  }

  // the app starts again with nobody signed in
  await flush();
  const restarted = createAppStore();
  await createPersistor(restarted).restore();
  expect(restarted.getState().userReducer.isSessionExpired).toBe(false);
  // Going on as a guest must neither show the member's order nor drop it, since its owner may sign
  // in afterwards.
  await restarted.dispatch(resetGuestState());
  expect(restarted.getState().orderReducer).toMatchObject(none);

  const signInAgain = signInUserWithMailPassword({ email: next, password: 'Passw0rd!' }, 'Sign In');
  expect(await restarted.dispatch(signInAgain)).toMatchObject({ ok: true });
  const isOwn = finds === 'finds';
  const found = await restarted.dispatch(recoverLostOrder());
  expect(found).toMatchObject({ ok: true, value: isOwn ? { orderId } : undefined });
  const { orderReducer } = restarted.getState();
  // For another member the order stays held and out of sight. For its owner it becomes the
  // recently placed order, and heldOrder is null again.
  expect(orderReducer).toMatchObject(isOwn ? { recentlyPlacedOrder: { orderId } } : none);
  // until its own member returns
  expect(orderReducer.heldOrder !== null).toBe(!isOwn);
});

test('if the session ends just before the order is sent, the member is signed out at once', async () => {
  const { getState, order, payBy, signIn, control, placed, cart } = await start();
  await signIn();
  payBy(VISA);
  const revoked = Promise.withResolvers<void>();
  // The submit waits at the gateway until the promise resolves. That leaves time to revoke the
  // session after the app has recorded its submission but before the platform handles the order.
  control.answer({ method: 'POST', path: '/submit', until: revoked.promise });
  const ordering = order();
  await waitFor(() => expect(getState().orderReducer.submission).not.toBeNull());
  control.session({ email: 'member@example.com', revoke: true });
  revoked.resolve();
  expect(await ordering).toMatchObject({ ok: false, message: 'Please sign in again.' });
  // The platform refused the order, so there is nothing to hold for the member, unlike after a
  // sign-out that follows a placed order.
  expect([cart().isLoggedIn, getState().orderReducer.heldOrder, placed()]).toEqual([false, null, 0]);
});

test('a wallet pays after the processor has accepted its card', async () => {
  const { dispatch, order, cart } = await start();
  const wallet = paymentForChoice('Google Pay', cart().billingschemes, []);
  dispatch(setSelectedPaymentMethod(wallet ? [wallet] : []));
  const sheet = { encryptedKey: 'dev-wallet-refused', cardType: 'Visa', lastFour: '1111' };
  // A refused card leaves the wallet without a usable token, so the order after it fails too.
  // Accepting another key for the same selection is enough for the next press to succeed.
  expect(await dispatch(generateWalletToken(sheet))).toMatchObject({ ok: false, code: '400' });
  expect(await order()).toMatchObject({ ok: false });
  await dispatch(generateWalletToken({ ...sheet, encryptedKey: 'dev-wallet' }));
  const placed = await order();
  const detail = await detailOf(placed.ok ? placed.value.orderId : '');
  expect(detail?.payments).toMatchObject([{ description: 'Google Pay ending in 1111' }]);
});
