/*
 * Tests what follows a sign-in: first the choice of the next step as a plain function, then the
 * return to the order with a real store and a test gateway. The later tests build up a situation
 * in a fixed order, usually as member, then guest, then member again, and dispatch
 * `returnAfterSignIn`. A second client on the same gateway plays another phone. The return does
 * not wait for the cart or the group order toast, so the checks that depend on them wait for a
 * result.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { createElement, Fragment } from 'react';
import { rootNavigation } from '@/hooks/rootNavigation';
import { locationAllAPI } from '@/services/location';
import { deleteGroupOrderById } from '@/store/cart/groupOperations';
import { addDishToCart } from '@/store/cart/operations';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { updateGuestContact } from '@/store/cart/slice';
import { setSelectedPaymentMethod } from '@/store/checkout/slice';
import { setGuestCardsList } from '@/store/guest/slice';
import { signOutThunk } from '@/store/user/account';
import { setGiftCardsList } from '@/store/user/slice';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import type { UserDetails } from '@/types/session';
import { createTestClient } from '../../../gateway/testClient';
import { OrderChangeNotice } from '../order/OrderChangeNotice';
import { type AfterSignInOptions, findNextSignInStep, returnAfterSignIn } from './continueAfterSignIn';
import { QELSignedInToast } from './QELSignedInToast';

const returnTo = { route: 'QELStoreSearch' } as const;
/**
 * Has a phone number and no `audience_token`, so neither of the two questions about missing
 * details applies.
 */
const member = { phone: '5550100001' };

// Columns: title, user, options and expected route, where undefined means that no further step is
// needed. The third row meets the conditions of both a new account and missing details, and so
// fixes their order: the details come first.
test.each<[string, UserDetails, AfterSignInOptions, string | undefined]>([
  ['a member goes on', member, {}, undefined],
  ['one whom Facebook knows, too', member, { loginType: 'facebook' }, undefined],
  ['details are missing', { audience_token: 'x', phone: '' }, { isNew: true }, 'QELConfirmPersonal'],
  ['Facebook told no phone number', { phone: '' }, { loginType: 'facebook' }, 'QELOneLastThing'],
  ['the account is new', member, { isNew: true }, 'QELOnboarding'],
  ['it was made after an order', member, { isNew: true, isInformed: true }, undefined],
])('%s', (_, user, options, route) => {
  // `objectContaining` leaves room for the `loginType` that `QELOneLastThing` receives as well.
  expect(findNextSignInStep(user, { ...options, returnTo })).toEqual(
    route && { route, params: expect.objectContaining({ returnTo }) },
  );
});

const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };

// Each row gives the guest's choice and the cart expected afterwards. The member's earlier cart is
// for 18:00. Choosing a restaurant alone leaves that time in place, while a delivery or a time of
// 19:00 replaces it.
test.each([
  ['a restaurant', {}, { deliverymode: 'pickup', desiredTime: '20250109 18:00' }],
  ['a delivery', { handoff: 2, address, time: '' }, { deliverymode: 'dispatch', timemode: 'asap' }],
  ['a time', { time: '2025-01-09T19:00' }, { deliverymode: 'pickup', desiredTime: '20250109 19:00' }],
] as const)(
  'a member who signs in after a guest has chosen %s finds earlier dishes, but not the guest’s card or contact',
  async (_, choice, order) => {
    // With the menu as the current page, the user counts as going on with their order although no
    // `returnTo` is given, so the restaurant is kept.
    jest.spyOn(rootNavigation, 'getCurrentRoute').mockReturnValue({ key: 'menu', name: 'QELMenu' });
    const { dispatch, signIn, cart, getState } = await startMemberApp();
    const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    // The member's earlier visit: one dish for 18:00, left in their cart by signing out.
    await signIn();
    await dispatch(setUpOrder({ store, time: '2025-01-09T18:00' }));
    await dispatch(addDishToCart({ productId: 'pro-221' }));
    await dispatch(signOutThunk());

    // From here until the next sign-in, everything is entered as a guest.
    await dispatch(setUpOrder({ store, ...choice }));
    const card = {
      cardNumber: '4111 1111 1111 1111',
      expiryDate: '12 / 30',
      cardName: 'Ben',
      cvv: '123',
      zipCode: '68001',
    };
    dispatch(setGuestCardsList({ ...card, isDefault: false }));
    const giftcardDetails = { number: '6001', pin: '1', extra: { metadata: { lastfour: '6001', balance: 25 } } };
    dispatch(setGiftCardsList(giftcardDetails));
    // Card, gift card and selected payment live in three different reducers, so each is filled
    // here and checked for emptiness below.
    dispatch(setSelectedPaymentMethod([{ paymentType: 'storedvalue', amount: 5, giftcardDetails }]));
    dispatch(updateGuestContact({ firstName: 'Ben' }));
    await signIn();
    // True stands for a sign-in through an open sheet. Away from a sign-in page, this is what
    // makes the guest's payment and contact go.
    await dispatch(returnAfterSignIn({}, true));
    // The cart is loaded without being awaited by `returnAfterSignIn`, hence the wait.
    await waitFor(() => expect(cart()).toMatchObject({ Cart: order, products: [{ name: 'Corn Chips' }] }));
    expect(getState()).toMatchObject({
      guestReducer: { cardsList: [] },
      userReducer: { giftCardsList: [] },
      checkoutReducer: { selectedpaymentmethod: [] },
    });
    expect(cart().guestContact).toEqual({});
  },
);

test('a member who is done with a group order on another phone gets to their dishes from the account menu', async () => {
  const { dispatch, signIn, show, gateway } = await startMemberApp();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const { vxltId: locationId = '' } = store ?? {};
  const plan = { locationId, suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
  // The host creates the group as a separate client, so the member merely takes part in it.
  const { data } = await createTestClient(gateway, 'host', 'doviks').call('POST', 'cart/group', plan);
  const group = `cart/group/${data.groupOrderId}`;
  const otherPhone = createTestClient(gateway, 'other', 'doviks');
  await otherPhone.signIn();
  const joined = await otherPhone.call('PUT', 'cart/group/join', { groupOrderId: data.groupOrderId, name: 'Ben' });
  // The participant's own id is needed in the paths below, both to add a dish and to report being
  // done.
  const memberId = joined.data.participants.find(({ isMine }) => isMine)?.id;
  const line = { locationId, productId: 'pro-221', quantity: 1, itemModifiers: [] };
  await otherPhone.call('POST', `${group}/product/${memberId}`, line);
  // Being done is what the toast depends on, so this must happen before the member returns in the
  // app.
  await otherPhone.call('PUT', `${group}/member/${memberId}`, { status: 'COMPLETED', moveItems: false, locationId });

  // The toast area has to be mounted first, because `showGlobalToast` reaches it through its ref.
  await show(createElement(QELSignedInToast));
  await dispatch(setUpOrder({ store }));
  await signIn();
  // A given `returnTo` keeps the member's start from opening; in that case the finished group
  // order is announced by a toast.
  await act(() => dispatch(returnAfterSignIn({ returnTo: { route: 'QELHamburgerMenu' } })));
  expect(await screen.findByText(/^Your items were added to Lunch/)).toBeTruthy();
  expect(screen.getByRole('link', { name: 'Update My Group Order' })).toBeTruthy();
});

// Without earlier dishes the general text is expected. With `pro-222` in the member's cart, the
// notice names the guest's lost dish, `pro-221`, which is Corn Chips.
test.each([
  [[], 'Your cart has expired. Please re-add items to your cart'],
  [['pro-222'], 'Corn Chips'],
])('after the sign-in, a guest reads that their cart has expired (earlier dishes: %j)', async (earlier, text) => {
  const { dispatch, signIn, show, cart, control } = await startMemberApp();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  await dispatch(setUpOrder({ store }));
  for (const productId of earlier) await dispatch(addDishToCart({ productId }));
  await dispatch(signOutThunk());

  await dispatch(setUpOrder({ store }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  // Expires the guest's cart at the gateway while the app still shows its dish, so the loss comes
  // to light after the sign-in.
  control.cart({ cartId: cart().cartId, expire: true });
  await signIn();
  // Both places for messages are mounted, so either text can be found.
  await show(createElement(Fragment, null, createElement(QELSignedInToast), createElement(OrderChangeNotice)));
  await act(() => dispatch(returnAfterSignIn({ returnTo: { route: 'QELCart' } })));
  expect(await screen.findByText(text)).toBeTruthy();
  // Zero or one: the member's own dishes remain, and the expired one is not among them.
  expect(cart().products).toHaveLength(earlier.length);
});

test('a guest’s dish waits while the member who signs in has a group order', async () => {
  const { dispatch, signIn, cart, gateway } = await startMemberApp();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await dispatch(setUpOrder({ store }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));
  const otherPhone = createTestClient(gateway, 'other', 'doviks');
  await otherPhone.signIn();
  const plan = { locationId: '20001', suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
  // The group order exists before the sign-in, so loading the member's cart brings it up in place
  // of the guest's.
  await otherPhone.call('POST', 'cart/group', plan);
  await signIn();
  await dispatch(returnAfterSignIn({ returnTo: { route: 'QELCart' } }));
  await waitFor(() => expect(cart().groupOrder.groupName).toBe('Lunch'));
  // The absence of a notice proves something only after pending work has ended.
  await settled();
  // The guest's dish is set aside in `ownOrder`. It is not lost, so `unreadChange` has to stay
  // null.
  expect(cart()).toMatchObject({ ownOrder: { products: [{ name: 'Corn Chips' }] }, unreadChange: null });
  await dispatch(deleteGroupOrderById());
  // Once the group order is deleted, the waiting dish becomes the current cart again, still
  // without a notice.
  expect(cart()).toMatchObject({ products: [{ name: 'Corn Chips' }], unreadChange: null });
});
