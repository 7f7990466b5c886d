/*
 * Runs the checkout against a test gateway and compares what checkOut returns: placed, or a kind
 * that says why not, such as changed, unpaid, timePast or notCovered. Many tests take a guest app
 * from start, with one dish, a card and no tip, then disturb the server, the network or the cart
 * and call order. A second order call shows whether the guest can go on after the first answer.
 * Tests that replace globalThis.fetch keep the previous function and put it back when the
 * disturbance is over. The last three tests call form and formatting helpers directly, without an
 * app.
 */
import { waitFor } from '@testing-library/react-native';
import { changedContactFields, contactFieldError, initialContact } from '@/components/account/contactForm';
import { setBrand } from '@/config/brand';
import { cartAPI } from '@/services/cart';
import { locationAllAPI } from '@/services/location';
import { createGroupOrderCartThunk } from '@/store/cart/groupOperations';
import {
  addDishToCart,
  addDuplicateProductToCartThunk,
  changeQuantityBy,
  editProductToCartThunk,
  onHandoffUpdate,
} from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { ontipAdd, setIncludeBags, setIncludeStraws, totalStraws } from '@/store/cart/slice';
import { tipInDollars } from '@/store/cart/tip';
import { chosenUtensilTexts, sendChosenUtensils } from '@/store/cart/utensils';
import { giftCardPayment, paymentForChoice } from '@/store/checkout/payments';
import { setSelectedPaymentMethod } from '@/store/checkout/slice';
import { setGuestCardsList } from '@/store/guest/slice';
import { ensureMenu } from '@/store/menu/operations';
import type { AppDispatch } from '@/store/state';
import { getSavedAddress } from '@/store/user/addresses';
import { addGiftCard } from '@/store/user/giftCards';
import { startMemberApp } from '@/testing/startMember';
import { startTestApp } from '@/testing/testApp';
import type { ProductDetail } from '@/types/product';
import { createTestClient } from '../../../gateway/testClient.ts';
import { checkOut } from './checkOut';
import { driverNoteOf } from './driverNote';
import { maskTip } from './maskTip';
import { findOrderChanges } from './orderSummary';
import { pickupMethods } from './pickupMethods';

const ada = { firstname: 'Ada', lastname: 'Guest', emailaddress: 'ada@example.com', contactnumber: '5550100009' };

/** A guest with chips in the cart and a card. */
const start = async (cardNumber = '4111 1111 1111 1111') => {
  const app = startTestApp();
  const { dispatch, getState } = app.store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  // The store is chosen before the menu is loaded and the dish is added, because both steps work
  // on the chosen restaurant.
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(ensureMenu());
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  const form = { expiryDate: '12 / 30', cardName: 'Ada', cvv: '123', zipCode: '68001', isDefault: false };
  dispatch(setGuestCardsList({ ...form, cardNumber }));
  // The card is read back from the state, so that the payment refers to the card as the reducer
  // stored it.
  const card = paymentForChoice('1', [], getState().guestReducer.cardsList);
  dispatch(setSelectedPaymentMethod(card ? [card] : []));
  // Without a choice the tip would be 15% of the subtotal. Zero keeps it out of the totals, so one
  // portion of chips costs 2.79 in these tests.
  dispatch(ontipAdd({ tipPercentage: 0 }));
  const lines = () => getState().cartReducer.products.map(({ productId, quantity }) => `${productId} × ${quantity}`);
  // The cart is read at the moment of the call, so it stands for what the guest sees then. After a
  // "changed" answer, the next call therefore agrees to the updated cart.
  return { ...app, dispatch, getState, lines, order: () => dispatch(checkOut(ada, getState().cartReducer)) };
};

test('shows what prevents an order, and keeps the cart', async () => {
  const { dispatch, control, lines, order } = await start();

  dispatch(setConfirmedSetup({ time: '2025-01-08T11:00' }));
  expect(await order()).toEqual({ kind: 'timePast' });
  // Each obstacle is taken away before the next one is set. Otherwise the earlier one could answer
  // for the later one.
  dispatch(setConfirmedSetup({ time: '' }));

  control.store({ locationId: '20001', set: { temporarilyClosed: true } });
  expect(await order()).toMatchObject({ kind: 'cart', code: '400.28' });
  control.store({ locationId: '20001', set: { temporarilyClosed: false } });

  control.config({ reCaptchaScore: '1' });
  expect(await order()).toMatchObject({ kind: 'failed', message: expect.stringMatching(/^Something went wrong/) });
  control.config({ reCaptchaScore: '0.5' });

  // This stays last, because the payment is not chosen again afterwards. The cart must still hold
  // its dish after all four failed attempts.
  dispatch(setSelectedPaymentMethod([]));
  expect(await order()).toEqual({ kind: 'notCovered' });
  expect(lines()).toEqual(['pro-221 × 1']);
});

test('a refused card keeps the cart, an expired cart opens the cart screen, and a valid card places the order', async () => {
  // This card number is one that the test gateway declines, so the failure comes from the payment
  // and not from the cart.
  const refused = await start('4000 0000 0000 0002');
  expect(await refused.order()).toMatchObject({ kind: 'unpaid', message: expect.stringMatching(/declined/) });
  expect(refused.lines()).toEqual(['pro-221 × 1']);

  const { getState, control, order } = await start();
  // The cart expires on the server only. The app still holds its id and learns of it while
  // ordering.
  control.cart({ cartId: getState().cartReducer.cartId, expire: true });
  expect(await order()).toMatchObject({ kind: 'cart', message: expect.stringMatching(/expired/) });

  const good = await start();
  // the page shows this tip already, but the cart does not have it yet
  good.dispatch(ontipAdd({ tip: '5', isOtherTipSelected: true }));
  // The order must not go on while the tip cannot be saved, or the guest would pay less than the
  // page shows. The next attempt sends the tip again: 2.79 + 5 = 7.79.
  good.control.answer({ method: 'PUT', path: '/tip', status: 500, times: 2 });
  expect(await good.order()).toMatchObject({ kind: 'failed', message: expect.stringMatching(/^Something went wrong/) });
  expect(await good.order()).toMatchObject({ kind: 'placed', order: { orderPayload: { tip: 5, total: 7.79 } } });
});

// None of these answers has a num, unlike the refusals in the next test. A status of 200 with an
// empty body is not an order either, so it must not count as placed.
test.each([
  { status: 500, body: { code: '500', message: 'Internal error' } },
  { status: 400, body: { code: '400', message: 'Bad gateway' } },
  { status: 200, body: {} },
])('only a refusal by the ordering platform is about the card: $body', async (answer) => {
  const { control, order } = await start();
  // The prepared answer is used up by the first attempt, so the second one reaches the normal
  // gateway and is placed.
  control.answer({ method: 'POST', path: '/submit', ...answer });
  expect(await order()).toMatchObject({ kind: 'failed', message: expect.stringMatching(/^Something went wrong/) });
  expect(await order()).toMatchObject({ kind: 'placed' });
});

// The number decides the kind of result. For 104 and 108 the guest reads the platform's own
// message, while 102 gets the text about an expired cart and 105 becomes timePast without a
// message.
test.each([
  [102, 'Could not load shopping basket', { kind: 'cart', message: expect.stringMatching(/expired/) }],
  [104, 'Please sign in again.', { kind: 'failed', message: 'Please sign in again.' }],
  [105, "Please specify the time you'd like this order to be ready", { kind: 'timePast' }],
  [108, 'The gift card balance is too low.', { kind: 'unpaid', message: 'The gift card balance is too low.' }],
])('ordering-platform error %i leads to the right message: %s', async (num, message, result) => {
  const { control, order } = await start();
  control.answer({ method: 'POST', path: '/submit', body: { code: '400', message, num } });
  expect(await order()).toMatchObject(result);
});

test('a gift card that has paid elsewhere is refused once, and then pays what is left on it', async () => {
  const { dispatch, getState, control, gateway, order } = await start();
  const giftCard = await dispatch(addGiftCard('6000100010002001', ''));
  if (!giftCard.ok) throw new Error(giftCard.message);
  const { selectedpaymentmethod: card } = getState().checkoutReducer;
  // The gift card is added behind the card, which stays selected to cover the rest. The amounts at
  // the end of the test stand in the same order.
  dispatch(setSelectedPaymentMethod([...card, giftCardPayment(giftCard.value)]));

  const other = createTestClient(gateway, 'device-2', 'doviks');
  const { cartId } = await other.fill('pro-221');
  const billingfields = [{ name: 'number', value: '6000100010002001' }];
  // A second device spends from the same gift card. The app still has the old balance and would
  // charge more than is left.
  await other.pay(cartId, { billingmethod: 'storedvalue', billingfields });

  expect(await order()).toMatchObject({ kind: 'unpaid' });
  const balances = () => getState().userReducer.giftCardsList.map(({ extra }) => extra.metadata.balance);
  // The new balance may arrive after order has returned, so the test waits for it. Ordering sooner
  // could split the total by the old balance again.
  await waitFor(() => expect(balances()).toEqual([2.21]));
  expect(await order()).toMatchObject({ kind: 'placed' });
  const submitted = control.requests().findLast(({ path }) => path.includes('/submit/'));
  // The gift card gives all that is left and the card pays the difference: 0.58 + 2.21 = 2.79.
  expect(submitted?.body).toMatchObject({ billingaccounts: [{ amount: 0.58 }, { amount: 2.21 }] });
});

// The last column holds only texts that are new compared with the shown cart. Another time or
// pickup method leaves the total alone, so no total is listed there.
test.each<[string, (dispatch: AppDispatch) => Promise<unknown>, string[]]>([
  ['time', (dispatch) => dispatch(setUpOrder({ time: '2025-01-09T09:00' })), ['Scheduled for Jan 09 at 09:00 AM']],
  ['pickup method', (dispatch) => dispatch(onHandoffUpdate('curbside')), ['Curbside']],
  ['dish', (dispatch) => dispatch(addDishToCart({ productId: 'pro-231' })), ['1 Lime Water', 'Total Due: $5.91']],
])('nobody gets or pays a different order than they saw: another %s', async (_, change, changes) => {
  const { dispatch, getState, order } = await start();
  // the tip grows with the order
  dispatch(ontipAdd({ tipPercentage: 20 }));
  const shownCart = getState().cartReducer;
  const network = globalThis.fetch;
  // the change arrives, but its answers are lost for a while
  globalThis.fetch = async (...call) => {
    // The request is awaited before the error is thrown, so the server has made the change
    // although the app sees a network failure.
    await network(...call);
    throw new TypeError('Network request failed');
  };
  await change(dispatch);
  globalThis.fetch = network;
  // The app's own state still equals the shown cart. The difference must therefore be found by
  // checkOut, which has to ask the server.
  expect(findOrderChanges(shownCart, getState().cartReducer, [])).toBeUndefined();
  expect(await order()).toEqual({ kind: 'changed', changes });
  // The first attempt has brought the new order into the state, so this call agrees to it and goes
  // through.
  expect(await order()).toMatchObject({ kind: 'placed' });
});

test('a host does not pay for a dish that a friend adds while the group order could not be locked', async () => {
  const { dispatch, gateway, order } = await start();
  const plan = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 };
  const created = await dispatch(createGroupOrderCartThunk(plan));
  // The outcome can also be a success without a group order. The check narrows the type and stops
  // the test early in that case.
  if (!created.ok || !('groupOrderId' in created.value)) throw new Error('A group order is needed');
  const { groupOrderId } = created.value;
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  const friend = createTestClient(gateway, 'friend', 'doviks');
  const { participants } = (await friend.call('PUT', 'cart/group/join', { groupOrderId, name: 'Ben' })).data;
  // The friend's own participant id is needed in the path, because dishes of a group order are
  // added per member.
  const memberId = participants.find(({ isMine }: { isMine: boolean }) => isMine)?.id;
  const water = { locationId: '20001', productId: 'pro-231', quantity: 1, itemModifiers: [] };
  const addWater = () => friend.call('POST', `cart/group/${groupOrderId}/product/${memberId}`, water);
  const network = globalThis.fetch;
  globalThis.fetch = async (...call) => {
    // The friend's dish arrives just before the host's PATCH request, which is the last moment to
    // slip in. The friend sends a POST, so this branch does not trigger itself.
    if (call[1]?.method === 'PATCH') await addWater();
    return network(...call);
  };
  expect(await order()).toMatchObject({ kind: 'changed' });
  globalThis.fetch = network;
  // After the host's attempt the friend's same request is refused, so the order that the host is
  // asked to agree to does not grow any further.
  expect(await addWater()).toMatchObject({ code: '400.44' });
});

test('an order whose lines are sorted, joined or renumbered is still the one that the guest saw', async () => {
  const { dispatch, getState, order } = await start();
  await dispatch(addDuplicateProductToCartThunk({ productId: 'pro-221' }));
  await dispatch(addDishToCart({ productId: 'pro-231' }));
  const { products, ...cart } = getState().cartReducer;
  // The state has three lines: chips, chips and water. The second is skipped, and the ids are
  // shifted by 50 to show that the comparison does not depend on them.
  const [chips, , water] = products.map((line) => ({ ...line, id: line.id + 50 }));
  if (!chips || !water) throw new Error('Three lines are needed');
  // The same order in another shape: water first, and the two chips lines joined into one with
  // quantity 2.
  const shownCart = { ...cart, products: [water, { ...chips, quantity: 2 }] };
  expect(findOrderChanges(shownCart, { ...cart, products }, [])).toBeUndefined();
  // One of the two chips lines goes up to 2, which makes 3 portions together. The change is
  // reported as that sum, and the water is not mentioned because its quantity is the same.
  await dispatch(changeQuantityBy({ lineId: products[0]?.id ?? 0, by: 1 }));
  expect(await dispatch(checkOut(ada, shownCart))).toEqual({
    kind: 'changed',
    changes: ['3 Corn Chips', 'Total Due: $10.57'],
  });
  expect(await order()).toMatchObject({ kind: 'placed' });
});

test('a pack with the same smoothies in other numbers is a different order', async () => {
  const { store, gateway } = startTestApp({ brand: 'pomelin' });
  const { dispatch, getState } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  const menu = createTestClient(gateway);
  const { data } = await menu.call<ProductDetail>('GET', 'menu/10001/product/pro-131');
  // Turns names into the modifier ids of the product. Modifiers without a number are left out, so
  // the two choices below differ only in their quantities.
  const choose = (numbers: Record<string, number>) =>
    Object.values(data.itemModifiers).flatMap(({ id, name }) =>
      numbers[name] ? [{ id, quantity: numbers[name] }] : [],
    );
  await dispatch(addDishToCart({ productId: 'pro-131', itemModifiers: choose({ 'Amber Tide': 2, 'Pink Ferry': 1 }) }));
  const shownCart = getState().cartReducer;
  const [line] = shownCart.products;
  if (!line) throw new Error('The pack is missing');
  const itemModifiers = choose({ 'Amber Tide': 1, 'Pink Ferry': 2 });
  await dispatch(editProductToCartThunk({ line, itemModifiers }));
  // Both packs hold three smoothies and the total stays the same, so only the dish is listed. A
  // comparison by names alone would miss this change.
  expect(findOrderChanges(shownCart, getState().cartReducer, [])).toEqual(['1 Trio Pack, Amber Tide, Pink Ferry (2)']);
});

test.each(['/validate', '/assessments'])(
  'an order that becomes more expensive during %s is not placed',
  async (path) => {
    const { getState, control, order } = await start();
    const network = globalThis.fetch;
    globalThis.fetch = async (input, init) => {
      if (!String(input).includes(path)) return network(input, init);
      // The real fetch is restored first, so the dish is added once and the request that adds it
      // is not intercepted.
      globalThis.fetch = network;
      const { cartId, locationId } = getState().cartReducer.Cart;
      // The service is called directly and not through a thunk, so the store does not learn of the
      // dish and checkOut has to notice it.
      await cartAPI.addProduct(cartId, { locationId, productId: 'pro-231', quantity: 1, itemModifiers: [] });
      return network(input, init);
    };
    expect(await order()).toEqual({ kind: 'changed', changes: ['1 Lime Water', 'Total Due: $5.01'] });
    // The result alone would not prove that nothing was charged, so the recorded requests must not
    // contain a submission either.
    expect(control.requests().some(({ path }) => path.endsWith('/submit'))).toBe(false);
    expect(await order()).toMatchObject({ kind: 'placed' });
  },
);

test('utensils are added to the cart and removed again, also if a request fails, and the order goes on without a sold-out one', async () => {
  const { dispatch, getState, control, lines, order } = await start();
  dispatch(setIncludeStraws(true));
  dispatch(totalStraws(3));
  dispatch(setIncludeBags(true));
  expect(chosenUtensilTexts(getState().cartReducer, getState().menuReducer.categories)).toEqual(['3 straws', 'bag']);
  await dispatch(sendChosenUtensils());
  // The second call must change nothing, or the guest would get the straws and the bag twice.
  await dispatch(sendChosenUtensils());
  expect(lines()).toEqual(['pro-221 × 1', 'pro-281 × 3', 'pro-283 × 1']);
  dispatch(totalStraws(1));
  control.answer({ method: 'POST', path: '/product', status: 500 });
  await dispatch(sendChosenUtensils());
  // The straws now stand last, so their line was replaced and not updated. The failed POST does
  // not leave them missing.
  expect(lines()).toEqual(['pro-221 × 1', 'pro-283 × 1', 'pro-281 × 1']);
  dispatch(setIncludeStraws(false));
  control.answer({ method: 'DELETE', path: '/product', status: 500 });
  await dispatch(sendChosenUtensils());
  expect(lines()).toEqual(['pro-221 × 1', 'pro-283 × 1']);
  control.store({ locationId: '20001', set: { soldOut: ['pro-283'] } });
  // The bag is sold out by now, but it is only an extra and must not stop the meal from being
  // ordered.
  expect(await order()).toMatchObject({ kind: 'placed' });
});

test('utensils do not end up in a new cart if the order was placed elsewhere', async () => {
  const { dispatch, getState, gateway, control, lines, order } = await start();
  dispatch(setIncludeStraws(true));
  dispatch(setIncludeBags(true));
  // The device id is taken from the app's own request. With it the test client acts as the same
  // guest and can pay this cart.
  const device = control.requests().findLast(({ path }) => path.includes('/cart/'))?.headers['x-orvalis-app-deviceid'];
  await createTestClient(gateway, device, 'doviks').pay(getState().cartReducer.cartId);
  expect(await order()).toMatchObject({ kind: 'cart', message: 'This cart has already been ordered.' });
  // The straws and the bag are still wanted in the state, but they must not be put into the empty
  // cart that follows the ordered one.
  expect(lines()).toEqual([]);
});

test.each([
  ['Flat 1', 'The key is under the mat'],
  ['Flat 3', ''],
  ['Flat 5', ''],
])('the driver to %s reads its own note: "%s"', async (building, note) => {
  const { dispatch, getState, signIn } = await startMemberApp();
  await signIn('regular@example.com');
  // driverNoteOf reads the saved addresses from the state, so they have to be loaded first.
  await dispatch(getSavedAddress());
  // The street is the same in all three cases and only the flat differs. A note saved for one flat
  // must not reach the driver to another.
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building, saved: null };
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central, handoff: 2, address }));
  expect(driverNoteOf(getState()).note).toBe(note);
});

test.each(['a group order', 'the next order'])(
  '%s from another phone does not get the tip that was typed here',
  async (next) => {
    const { dispatch, cart, signIn, gateway } = await startMemberApp();
    await signIn();
    const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    dispatch(setConfirmedSetup({ store: central }));
    await dispatch(addDishToCart({ productId: 'pro-221' }));
    // The tip is typed on this phone but not sent, so it belongs to the cart shown here and to no
    // other.
    dispatch(ontipAdd({ tip: '9', isOtherTipSelected: true }));

    const otherPhone = createTestClient(gateway, 'device-2', 'doviks');
    await otherPhone.signIn();
    const plan = { locationId: '20001', suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
    if (next === 'a group order') {
      const { groupOrderId, participants } = (await otherPhone.call('POST', 'cart/group', plan)).data;
      const dip = { locationId: '20001', productId: 'pro-222', quantity: 1, itemModifiers: [] };
      await otherPhone.call('POST', `cart/group/${groupOrderId}/product/${participants[0]?.id}`, dip);
    } else {
      // The first cart is paid and a new one gets the same dish, so the dishes alone do not show
      // that it is another order.
      await otherPhone.pay(cart().cartId);
      await otherPhone.fill('pro-221');
    }
    expect(await dispatch(checkOut(ada, cart()))).toMatchObject({ kind: 'changed' });
    // Both the tip of the cart and the typed choice are cleared. If the choice stayed, the next
    // attempt would add the 9 dollars to the other order.
    expect(cart()).toMatchObject({ Cart: { tip: 0 }, tipAmountReducer: {} });
  },
);

test('who has paid the cart with another phone does not pay the next one, which has the same dish', async () => {
  const { dispatch, cart, signIn, gateway, control } = await startMemberApp();
  await signIn();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  dispatch(ontipAdd({ tipPercentage: 0 }));
  const shownCart = cart();
  const otherPhone = createTestClient(gateway, 'device-2', 'doviks');
  await otherPhone.signIn();
  await otherPhone.pay(shownCart.cartId);
  await otherPhone.fill('pro-221');
  // The shown cart is passed on although it is already paid, just as if the page had stayed open
  // meanwhile.
  expect(await dispatch(checkOut(ada, shownCart))).toMatchObject({ kind: 'changed' });
  // The one submission is the payment by the other phone. A second would mean that the member pays
  // again.
  expect(control.requests().filter(({ path }) => /baskets.*submit/.test(path))).toHaveLength(1);
});

test('a tip follows the subtotal, unless it is a fixed amount', () => {
  // Without a choice 15% applies: 12.34 × 0.15 = 1.851, rounded to 1.85. A chosen 0% is a choice
  // too and must not fall back to this.
  expect(tipInDollars(12.34, {})).toBe(1.85);
  expect(tipInDollars(12.34, { tipPercentage: 0 })).toBe(0);
  // The typed amount wins over the percentage, which would give 8.
  expect(tipInDollars(40, { tip: '5', tipPercentage: 20, isOtherTipSelected: true })).toBe(5);
  // The point is ignored and the digits count as cents. A digit typed after $0.12 makes 125 cents,
  // deleting one from $1.20 leaves 12 cents, and an empty text is 0. The last value exceeds the
  // maximum and is cut to it.
  expect(['$0.001', '$0.012', '$0.125', '$1.2', '', '$999.999'].map(maskTip)).toEqual([
    '$0.01',
    '$0.12',
    '$1.25',
    '$0.12',
    '$0.00',
    '$999.99',
  ]);
});

test('fills in the known contact, and each field shows its error', () => {
  const user = { userDetails: { user_id: 7, first_name: 'Ada', phone: '15550100009', email: 'ada@example.com' } };
  // The three sources disagree on purpose. Grace from the last visit wins over Alan and Ada, and
  // the last name comes from the second argument because the others have none.
  const contact = initialContact({ guestContact: { firstName: 'Grace' }, user }, { ...ada, firstname: 'Alan' });
  expect(contact).toEqual({ firstName: 'Grace', lastName: 'Guest', email: 'ada@example.com', phone: '(555) 010-0009' });
  // Email and phone equal the profile and are left out, although the profile's phone has a leading
  // 1 and no formatting.
  expect(changedContactFields(contact, user)).toEqual({ firstName: 'Grace', lastName: 'Guest' });
  // A field with only spaces counts as empty, so it gets the "please enter" text.
  expect(contactFieldError('lastName', { ...contact, lastName: ' ' })).toBe('contactInfo.pleaseEnterLastName');
  expect(contactFieldError('email', { ...contact, email: 'ada@' })).toBe('contactInfo.emailInvalid');
  expect(contactFieldError('phone', { ...contact, phone: '(555) 01' })).toBe('contactInfo.phoneInvalid');
  expect(contactFieldError('phone', contact)).toBeUndefined();
});

test.each([
  ['doviks', 'Inside, Curbside, Drive Thru'],
  ['pomelin', 'Inside, Drive Thru'],
])('%s offers the restaurant’s pickup methods', (brand, offered) => {
  // The brand has to be set before the call, because pickupMethods looks it up each time it runs.
  setBrand(brand);
  expect(
    pickupMethods(['Drivethru', 'CurbSide'])
      .map(({ title }) => title)
      .join(', '),
  ).toBe(offered);
  expect(pickupMethods().map(({ title }) => title)).toEqual(['Inside']);
});
