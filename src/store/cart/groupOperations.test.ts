/*
 * Plays group orders through the store and a test gateway, from the side of the host and of a
 * member, and checks whose dishes, restaurant, time and address end up in which cart. Other people
 * act either through `elsewhere`, which borrows the session values for one call, or through a test
 * client of their own. Many tests prepare a lost or failing answer with `control.answer`, dispatch
 * the thunk that meets it, and then compare the state with what the gateway really did. Such
 * answers have to be prepared before the dispatch they are meant for.
 */
import { waitFor } from '@testing-library/react-native';
import { sessionValues } from '@/config/sessionValues';
import { cartAPI } from '@/services/cart';
import { groupOrderAPI } from '@/services/groupOrder';
import { locationAllAPI } from '@/services/location';
import { restartApp } from '@/testing/restart';
import { startMemberApp } from '@/testing/startMember';
import { settled, startTestApp } from '@/testing/testApp';
import type { GroupCart } from '@/types/groupOrder';
import type { StoreLocation } from '@/types/store';
import { formatandSplitDate } from '@/utils/orderTime';
import { vxltId } from '@/utils/storeSelection';
import { createTestClient } from '../../../gateway/testClient';
import { chooseStoreAfterSignIn } from '../location/memberStart';
import type { Refusal } from '../operation';
import { createPersistor } from '../persistence';
import type { AppDispatch } from '../state';
import { createAppStore } from '../store';
import {
  beginGroupSetup,
  cancelGroupSetup,
  confirmMemberGroupOrderThunk,
  createGroupOrderCartThunk,
  deleteGroupOrderById,
  getGroupOrderById,
  joinGroupOrderThunk,
  leaveGroupOrder,
  switchToOwnCart,
  updateGroupOrderCartThunk,
} from './groupOperations';
import { giveUpGroupOrderAttempt } from './groupOrderAttempt';
import { groupEndFromRefusedRead } from './groupOrderEnd';
import {
  addDishToCart,
  addDuplicateProductToCartThunk,
  addTip,
  changeQuantityBy,
  deleteProductFromCartThunk,
  getCartData,
} from './operations';
import { setConfirmedSetup } from './selection';
import { moveCartToRestaurant, setUpOrder } from './setUpOrder';
import { storeGroupSetupStart } from './slice';

const CHIPS = 'pro-221';
const DIP = 'pro-222';
const TEA = 'pro-232';
const ADDRESS = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
/**
 * Serves two purposes: it takes another device out of this phone's group order, and it is what
 * `sessionValues` must look like once a group order has been left.
 */
const NONE = { activeGroupOrderId: '', activeMemberId: '' };

/** Makes a request as another device. */
const elsewhere = async <T>(call: () => Promise<T>): Promise<T> => {
  // `sessionValues` is one shared object that is changed in place, so the copy is needed to
  // restore it. While the call is pending, a request of the app itself would also go out as the
  // other device. Let the app finish before using this.
  const own = { ...sessionValues };
  Object.assign(sessionValues, { ...NONE, deviceId: 'another-device' });
  try {
    return await call();
  } finally {
    // Runs after a failed call as well. Without it, the rest of the test would go on as the other
    // device.
    Object.assign(sessionValues, own);
  }
};

const start = async () => {
  const { store, control } = startTestApp();
  const { dispatch, getState } = store;
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !north) throw new Error('Two restaurants are needed');
  dispatch(setConfirmedSetup({ store: central }));
  const part = () => getState().cartReducer;
  const names = () => part().products.map(({ name }) => name);
  // Names are sorted, so expectations do not depend on the order in which dishes were added or
  // merged. `names` builds a new array each time, so sorting leaves the state alone.
  return { dispatch, part, control, central, north, lines: () => names().sort() };
};

const order = { suggestedTime: '', orderName: 'Lunch', orderLimit: 0 };

test('a guest joins a group order, chooses dishes, and leaves with them', async () => {
  const { dispatch, part, control, lines, north } = await start();
  await dispatch(addDishToCart({ productId: DIP }));
  const group = await elsewhere(() =>
    groupOrderAPI.createGroupOrder({ ...order, hostName: 'Ada', locationId: north.vxltId }),
  );
  const groupOrderId = group?.data?.groupOrderId ?? '';
  const changeLock = (isLocked: boolean) => elsewhere(() => groupOrderAPI.updateGroupOrder(groupOrderId, { isLocked }));

  // The gateway takes the join but its answer is lost. The thunk has to find out by itself that
  // Ben takes part, and the test expects the complete group order in the state.
  control.answer({ method: 'PUT', path: '/join', drop: true });
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  expect(part().groupOrder).toMatchObject({ groupName: 'Lunch', userName: 'Ben', isGOMember: true });
  // The dip is in the guest's own cart at the first restaurant, so an empty list and the group's
  // restaurant show that the two carts are kept apart.
  expect([lines(), vxltId(part())]).toEqual([[], north.vxltId]);
  await dispatch(addDishToCart({ productId: CHIPS }));
  await dispatch(getCartData());
  expect([lines(), part().cartId]).toEqual([['Corn Chips'], group?.data?.groupBasketId]);

  await changeLock(true);
  const refused = await dispatch(addDishToCart({ productId: CHIPS }));
  // The refusal also tells the app about the lock: no read of the cart comes between the lock on
  // the other device and this status.
  expect([refused, part().groupOrderStatus]).toMatchObject([{ ok: false, code: '400.44' }, 'LOCKED']);
  await changeLock(false);
  // Only this answer says that the order is cancelled, while the gateway still has it open. That
  // is why the member can confirm and leave further down.
  control.answer({
    method: 'GET',
    path: '/cart/group',
    body: { code: '200', message: 'OK', data: { ...part().Cart, orderStatus: 'CANCELLED' } },
  });
  await dispatch(getCartData());
  // The dishes stay visible after the end, so that the member can still decide to take them along.
  expect([part().groupOrderStatus, lines()]).toEqual(['CANCELLED', ['Corn Chips']]);
  await dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
  expect(part()).toMatchObject({ groupOrder: { memberStatus: 'COMPLETED' } });

  // the answer is lost, so the second attempt is told that the member no longer takes part
  control.answer({ method: 'PUT', path: '/member/', drop: true });
  control.answer({ method: 'GET', path: '/cart/group', status: 502 });
  control.answer({ method: 'POST', path: 'getorcreate', status: 502 });
  // With the look at the group order and at the own cart failing too, nothing tells the app
  // whether the member has left. It must report a failure and keep what it needs for another
  // attempt.
  expect(await dispatch(leaveGroupOrder({ moveItems: true }))).toMatchObject({ ok: false });
  expect(await dispatch(leaveGroupOrder({ moveItems: true }))).toMatchObject({ ok: true });
  expect(part()).toMatchObject({ groupOrderStatus: '', groupOrder: {}, Cart: { locationId: north.vxltId } });
  // the dish from before has come along from the other restaurant
  expect([lines(), part().store.pickup?.store]).toMatchObject([['Corn Chips', 'Red Pot Dip'], north]);
  // they read where the order is now
  expect([part().unreadChange, sessionValues]).toMatchObject([[], NONE]);
  await dispatch(addDishToCart({ productId: CHIPS }));
  // One portion came along from the group order and one was added just now. `find` returns the
  // first line with chips, so two separate lines of 1 would fail here.
  expect(part().products.find(({ productId }) => productId === CHIPS)?.quantity).toBe(2);
});

/** A guest with a dip in their own cart and chips in the group order of someone else. */
const startMember = async () => {
  const app = await start();
  const { dispatch, north } = app;
  await dispatch(addDishToCart({ productId: DIP }));
  const group = await elsewhere(() =>
    groupOrderAPI.createGroupOrder({ ...order, hostName: 'Ada', locationId: north.vxltId }),
  );
  await dispatch(joinGroupOrderThunk({ groupOrderId: group?.data?.groupOrderId ?? '', name: 'Ben' }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  return app;
};

test('a guest who leaves a delivery without having chosen a restaurant keeps it, but not the host’s address', async () => {
  const { store } = startTestApp();
  const { dispatch, getState } = store;
  const locationId = (await locationAllAPI.getAllStoreLocation())?.data?.[0]?.vxltId ?? '';
  const group = await elsewhere(() => groupOrderAPI.createGroupOrder({ ...order, hostName: 'Ada', locationId }));
  const { groupOrderId = '', groupBasketId = '' } = group?.data ?? {};
  const address = { locationId, building: '', address1: '12 Alder Street', city: 'Larkfield', postalCode: '68001' };
  // The host's address goes into the group's cart before Ben joins, so his app receives it
  // together with the cart.
  await elsewhere(() => cartAPI.updateDeliveryAddress(groupBasketId, { ...address, isDefault: false }));
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  await dispatch(leaveGroupOrder({ moveItems: false }));
  const part = getState().cartReducer;
  expect(vxltId(part)).toBe(locationId);
  expect(part.Cart).toMatchObject({ deliverymode: 'pickup' });
  // Searching the whole selection as text finds the street in whatever field it might have been
  // left.
  expect(JSON.stringify(part.store)).not.toContain('Alder');
});

test('a member who leaves when the host has just ordered learns that their dishes were ordered', async () => {
  const { dispatch, control, lines } = await startMember();
  control.answer({ method: 'PUT', path: '/member/', body: { code: '400.42', message: 'Placed' } });
  const left = await dispatch(leaveGroupOrder({ moveItems: false }));
  // Leaving counts as done, since there is nothing left to leave, and the message is passed on as
  // the value. With `moveItems: true` the same answer is a failure, because the dishes could not
  // be taken along.
  expect([left, lines()]).toEqual([{ ok: true, value: 'Placed' }, ['Red Pot Dip']]);
});

test('a member who left with their dishes finds them although the answer was lost', async () => {
  const { dispatch, part, control, lines, north } = await startMember();
  control.answer({ method: 'PUT', path: '/member/', drop: true });
  control.answer({ method: 'GET', path: '/cart/group', status: 502 });
  control.answer({ method: 'POST', path: 'getorcreate', status: 502 });
  await dispatch(leaveGroupOrder({ moveItems: true }));
  // All three answers failed, so the app still shows the group order although the gateway has
  // already let the member go.
  expect(part().groupOrder.groupName).toBe('Lunch');
  await dispatch(getCartData());
  // The next read settles it: the member is out, and the own cart is at the group's restaurant
  // with the dishes of both.
  expect([lines(), part().groupOrder, vxltId(part())]).toEqual([['Corn Chips', 'Red Pot Dip'], {}, north.vxltId]);
});

// The own cart holds chips and dip, the group's restaurant has no dip, and the member brings tea.
// If the own cart still exists, chips move and only the dip is lost. If it has expired, both are
// lost. If it was ordered, both are missing from the cart too, but nothing is reported as lost
// because they are on their way.
test.each([
  ['is still there', undefined, ['Corn Chips', 'House Tea'], ['Red Pot Dip']],
  ['has expired', { code: '410.1', message: 'Expired' }, ['House Tea'], ['Corn Chips', 'Red Pot Dip']],
  ['was ordered', { code: '410', message: 'Ordered' }, ['House Tea'], []],
])(
  'a member who takes dishes along reads which of their others are lost, if their own cart elsewhere %s',
  async (_, refusal, kept, lost) => {
    const { dispatch, part, control, lines } = await start();
    for (const productId of [CHIPS, DIP]) await dispatch(addDishToCart({ productId }));
    // this restaurant has no dip
    const plan = { ...order, hostName: 'Ada', locationId: '20003' };
    const group = await elsewhere(() => groupOrderAPI.createGroupOrder(plan));
    await dispatch(joinGroupOrderThunk({ groupOrderId: group?.data?.groupOrderId ?? '', name: 'Ben' }));
    await dispatch(addDishToCart({ productId: TEA }));
    // Without a prepared refusal the gateway carries out the transfer itself, which is the first
    // case of the table.
    if (refusal) control.answer({ method: 'PUT', path: '/transfer', status: 400, body: refusal });
    await dispatch(leaveGroupOrder({ moveItems: true }));
    // `unreadChange` may be null when there is nothing to read, which counts as an empty list
    // here.
    expect([lines(), part().unreadChange ?? [], part().groupOrder]).toEqual([kept, lost, {}]);
  },
);

test('if the host orders while a member takes dishes along, the member finds their others, and reads what is lost', async () => {
  const { dispatch, part, control, lines } = await start();
  for (const productId of [CHIPS, DIP]) await dispatch(addDishToCart({ productId }));
  const plan = { ...order, hostName: 'Ada', locationId: '20003' };
  const group = await elsewhere(() => groupOrderAPI.createGroupOrder(plan));
  const { groupOrderId = '', locationId: mill } = group?.data ?? {};
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  // This refusal comes when the own cart has already moved to the group's restaurant. The member's
  // part fails, but the move stays.
  control.answer({ method: 'PUT', path: '/member/', body: { code: '400.42', message: 'Placed' } });
  expect(await dispatch(leaveGroupOrder({ moveItems: true }))).toMatchObject({ ok: false });
  await dispatch(switchToOwnCart());
  // The tea-less result shows what the move alone did: chips exist at the new restaurant, the dip
  // does not, and the member is told about the dip even though leaving had failed.
  expect([lines(), part().unreadChange, vxltId(part())]).toEqual([['Corn Chips'], ['Red Pot Dip'], mill]);
});

test.each([false, true])(
  'a guest without a restaurant signs in during a group order; at its end they find their account’s cart (done: %s)',
  async (isDone) => {
    const { dispatch, signIn, cart, gateway } = await startMemberApp();
    const member = createTestClient(gateway, 'another-phone', 'doviks');
    await member.signIn();
    // The account has a cart with a dip from another phone, at a restaurant that this phone's
    // guest has not chosen. Signing in during the group order must not bring it up before the end.
    await member.fill(DIP);
    const plan = { ...order, hostName: 'Ada', locationId: '20002' };
    const group = await elsewhere(() => groupOrderAPI.createGroupOrder(plan));
    await dispatch(joinGroupOrderThunk({ groupOrderId: group?.data?.groupOrderId ?? '', name: 'Ben' }));
    await signIn();
    await dispatch(chooseStoreAfterSignIn());
    if (isDone) await dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
    else await elsewhere(() => groupOrderAPI.cancelGroupOrder(group?.data?.groupOrderId ?? ''));
    await dispatch(switchToOwnCart());
    // for a member who is done, the last cart used is still the group's
    const found = isDone ? { products: [], groupOrder: {} } : { products: [{ productId: DIP }], groupOrder: {} };
    // An empty array matches only an empty array, so a member who is done must not see the dip.
    // They get an empty cart at 20002, the group's restaurant. After a cancelled group order it is
    // the account's cart at 20001.
    expect([cart(), vxltId(cart())]).toMatchObject([found, isDone ? '20002' : '20001']);
  },
);

test.each<[string, (dispatch: AppDispatch, store: StoreLocation) => Promise<unknown>]>([
  ['group order is started', (dispatch) => dispatch(createGroupOrderCartThunk({ ...order, hostName: 'Ada' }))],
  ['delivery is confirmed', (dispatch, store) => dispatch(setUpOrder({ handoff: 2, store, address: ADDRESS }))],
  ['cart is read', (dispatch) => dispatch(getCartData())],
])('if the session has ended when a %s, nothing goes on as a guest’s', async (_, act) => {
  const { dispatch, control, signIn } = await startMemberApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central) throw new Error('A restaurant is needed');
  await signIn();
  await dispatch(setUpOrder({ handoff: 2, store: central, address: ADDRESS }));
  await settled();
  // Counted once the setup has come to rest, so that its own background requests are not taken for
  // those of the action under test.
  const count = control.requests().length;
  // The session ends at the gateway only. The app still takes itself for signed in and learns
  // otherwise from the answer to its next request.
  control.session({ email: 'member@example.com', revoke: true });
  await act(dispatch, central);
  await settled();
  const cartRequests = control
    .requests()
    .slice(count)
    .filter(({ path }) => path.includes('/cart'));
  // Exactly one cart request, refused with 401. A further one would mean that the action went on
  // without the account, for example by creating a cart or a group order for a guest.
  expect(cartRequests.map(({ status }) => status)).toEqual([401]);
});

test('a host changes a member’s dishes and cancels the order; late invitations are refused', async () => {
  const { dispatch, part, control, lines, central } = await start();
  await dispatch(addDishToCart({ productId: DIP }));
  await dispatch(createGroupOrderCartThunk({ ...order, hostName: 'Ada' }));
  expect(part()).toMatchObject({ products: [], groupOrder: { isHost: true, groupName: 'Lunch' } });
  const { groupOrderId = '' } = part().groupOrder;

  await elsewhere(async () => {
    const joined = (await groupOrderAPI.joinGroupOrder({ groupOrderId, name: 'Ben' }))?.data;
    // `isMine` depends on who asks. Inside `elsewhere` it marks Ben, while in the host's state it
    // marks the host.
    const memberId = joined?.participants.find(({ isMine }) => isMine)?.id ?? '';
    const line = { locationId: central.vxltId, productId: CHIPS, quantity: 1, itemModifiers: [] };
    await cartAPI.addProduct('', line, { groupOrderId, memberId });
  });
  // Ben joined and ordered behind the app's back, so the host has to read the group order before
  // his line can be changed.
  await dispatch(getGroupOrderById(groupOrderId));
  // A function, because each change puts new participants into the state and a kept array would
  // show the old quantity.
  const theirs = () => part().groupOrder.participants?.[0]?.cartItems ?? [];
  const lineId = theirs()[0]?.id ?? 0;
  await dispatch(changeQuantityBy({ lineId, by: 1 }));
  expect(theirs()).toMatchObject([{ productId: CHIPS, quantity: 2 }]);
  await dispatch(deleteProductFromCartThunk(lineId));
  expect([theirs(), lines()]).toEqual([[], []]);
  // Ben leaves before the host presses "duplicate"
  const memberId = part().groupOrder.participants?.[0]?.id ?? '';
  const gone = { status: 'CANCELLED', moveItems: false, locationId: central.vxltId } as const;
  await elsewhere(() => groupOrderAPI.updateMember(groupOrderId, memberId, gone));
  const copied = await dispatch(addDuplicateProductToCartThunk({ productId: CHIPS, memberId }));
  // The copy fails because Ben is gone, but the group order itself goes on, so no end may be
  // announced.
  expect([copied, part().groupOrderStatus]).toMatchObject([{ ok: false, message: 'Your cart has been updated.' }, '']);

  await dispatch(updateGroupOrderCartThunk({ isLocked: true }));
  expect(part().groupOrder.orderStatus).toBe('LOCKED');
  // the host adds a dish on another phone. The tip is set, although the cart cannot be read afterwards
  const dish = { locationId: central.vxltId, productId: CHIPS, quantity: 1, itemModifiers: [] };
  // Makes the app's picture of the cart outdated, so that setting the tip needs a read, and the
  // next line lets that read fail.
  await cartAPI.addProduct(part().cartId, dish);
  control.answer({ method: 'GET', path: '/cart/group', status: 502 });
  expect(await dispatch(addTip(2))).toMatchObject({ ok: true });
  expect(part().Cart.tip).toBe(2);
  // it was placed on the host's other phone
  control.answer({ method: 'DELETE', path: '/cart/group', body: { code: '400.42', message: 'Placed' } });
  // The host wanted to cancel, but the order was placed. That is a failure for them, and the state
  // has to say COMPLETED, so that nobody believes the food was called off.
  expect(await dispatch(deleteGroupOrderById())).toMatchObject({ ok: false });
  expect(part().groupOrderStatus).toBe('COMPLETED');
  // The refusal before was only a prepared answer, so the group order still exists and can really
  // be cancelled now. This time the gateway does it and the answer is lost.
  control.answer({ method: 'DELETE', path: '/cart/group', drop: true });
  expect(await dispatch(deleteGroupOrderById())).toMatchObject({ ok: true });
  // the host's own cart is back
  expect([lines(), part().groupOrder, sessionValues]).toMatchObject([['Red Pot Dip'], {}, NONE]);
  const late = await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Cy' }));
  // The refused invitation says how that group order ended. The host's own cart is on screen by
  // now, so its state must not take over this end.
  expect([groupEndFromRefusedRead(late as Refusal), part().groupOrderStatus]).toEqual(['CANCELLED', '']);
});

test('only the host sets up a group order, and a member who is done orders for themselves', async () => {
  const { dispatch, control, cart: part, signIn } = await startMemberApp();
  const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !mill) throw new Error('Three restaurants are needed');
  const group = await elsewhere(() =>
    groupOrderAPI.createGroupOrder({ ...order, hostName: 'Ben', locationId: central.vxltId }),
  );
  await signIn();
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '4B', saved: null };
  await dispatch(setUpOrder({ handoff: 2, store: central, address, time: '2025-01-08T18:00' }));
  control.answer({ method: 'POST', path: '/cart/group', drop: true });
  // Together with the lost answer above, this keeps the app from finding out whether the group
  // order was created. The first attempt therefore has to fail.
  control.answer({ method: 'POST', path: 'getorcreate', status: 502 });
  const create = () => dispatch(createGroupOrderCartThunk({ ...order, hostName: 'Ada' }));
  expect(await create()).toMatchObject({ ok: false });
  expect(await create()).toMatchObject({ ok: true });
  // The list holds the requests of everybody, so it counts Ben's start and one by the host. A
  // third would mean that the second attempt created another group order instead of finding the
  // one whose answer was lost.
  const starts = control.requests().filter(({ method, path }) => method === 'POST' && path.endsWith('cart/group'));
  // the second one is Ben's
  expect(starts).toHaveLength(2);
  const chosen = { deliverymode: 'dispatch', desiredTime: '20250108 18:00', locationId: central.vxltId };
  // Handoff, time and restaurant were chosen before the failed attempt and still have to reach the
  // group's cart: 18:00 on 2025-01-08 reads "20250108 18:00" there.
  expect(part()).toMatchObject({ Cart: chosen, store: { delivery: { deliveryAddress: address.line } } });
  await dispatch(deleteGroupOrderById());

  const { groupOrderId = '', groupBasketId } = group?.data ?? {};
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ada' }));
  // A member cannot move the cart of everybody to another restaurant. The next line checks that
  // the refused move has left the cart and its restaurant unchanged.
  expect(await dispatch(moveCartToRestaurant(mill))).toMatchObject({ ok: false });
  expect(part().Cart).toMatchObject({ cartId: groupBasketId, locationId: central.vxltId });

  await dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
  await dispatch(switchToOwnCart());
  await dispatch(addDishToCart({ productId: CHIPS }));
  expect(part()).toMatchObject({ products: [{ name: 'Corn Chips' }], groupOrder: {} });
  // The same restaurant is in use for both carts, so only the id proves that the chips did not go
  // into the group's cart.
  expect(part().cartId).not.toBe(groupBasketId);

  // an expired group order is announced on every screen, and nobody is kept in it
  await dispatch(switchToOwnCart());
  await dispatch(getGroupOrderById(groupOrderId));
  // wait until the ways to pay are loaded
  await dispatch(getCartData());
  control.cart({ cartId: groupBasketId ?? '', expire: true });
  // The message is empty because the end is announced through `groupOrderStatus` instead. A text
  // here would tell the member the same thing twice.
  expect(await dispatch(addDishToCart({ productId: CHIPS }))).toMatchObject({ ok: false, message: '' });
  expect(part()).toMatchObject({ groupOrderStatus: 'ABANDONED', groupOrder: { groupOrderId } });
  // Leaving has to work although the gateway no longer accepts the group order. Otherwise the
  // member could not return to the chips in their own cart.
  expect(await dispatch(leaveGroupOrder({ moveItems: false }))).toMatchObject({ ok: true });
  expect(part()).toMatchObject({ products: [{ name: 'Corn Chips' }], groupOrder: {} });
});

test('setting up a group order elsewhere leaves the host’s own cart where it is', async () => {
  const { dispatch, part, control, lines, central, north } = await start();
  await dispatch(addDishToCart({ productId: DIP }));
  const own = part().cartId;
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  // The first choice differs from the own cart in its restaurant, the second in handoff, address
  // and time. Both go through the same steps, and since the loop reuses one store, the second
  // round also shows that the first left nothing behind.
  for (const choice of [{ store: north }, { handoff: 2, store: central, address, time: '2025-01-08T18:00' }] as const) {
    // Has to come before `setUpOrder`, which would otherwise take the choice for the host's own
    // order and move that cart.
    dispatch(storeGroupSetupStart());
    await dispatch(setUpOrder(choice));
    await dispatch(createGroupOrderCartThunk({ ...order, hostName: 'Ada' }));
    expect(part()).toMatchObject({
      Cart: { locationId: choice.store.vxltId },
      groupOrder: { isHost: true },
      products: [],
    });
    // other phones still find it as it was
    const ownCart = async () => (await cartAPI.getOrCreateCart({ locationId: central.vxltId }))?.data;
    const before = { cartId: own, deliverymode: 'pickup', timemode: 'asap' };
    await waitFor(async () => expect(await ownCart()).toMatchObject(before));
    // the own cart comes only at the second attempt
    control.answer({ method: 'POST', path: 'getorcreate', status: 502 });
    await dispatch(deleteGroupOrderById());
    // Cancelling succeeded but the own cart could not be loaded, so this read has to bring it,
    // with its old id, dish, handoff and time.
    await dispatch(getCartData());
    expect([part().cartId, lines(), vxltId(part())]).toEqual([own, ['Red Pot Dip'], central.vxltId]);
    expect(part().Cart).toMatchObject({ deliverymode: 'pickup', timemode: 'asap' });

    // another time the host changes their mind
    dispatch(storeGroupSetupStart());
    await dispatch(setUpOrder(choice));
    // No group order exists yet, so there is nothing to cancel at the gateway. Only the plan is
    // dropped, and the own cart must not have taken over its restaurant or delivery.
    await dispatch(cancelGroupSetup());
    await dispatch(getCartData());
    expect(part()).toMatchObject({ cartId: own, Cart: { deliverymode: 'pickup', locationId: central.vxltId } });
  }
  // from then on the cart moves with the selection again
  await dispatch(moveCartToRestaurant(north));
  expect([lines(), part().Cart.locationId]).toEqual([['Red Pot Dip'], north.vxltId]);
});

// Each row names the request whose answer is lost and, under `look`, the read with which the app
// would find out what became of it. Both fail, so the member gives up without knowing whether they
// host or take part.
test.each([
  { what: 'starting', method: 'POST', look: { method: 'POST', path: 'getorcreate' } },
  { what: 'joining', method: 'PUT', look: { method: 'GET', path: '/cart/group' } },
])(
  'a member who gives up $what after a lost answer keeps their own cart, also after a restart',
  async ({ what, method, look }) => {
    const { dispatch, control, signIn, flush } = await startMemberApp();
    const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
    const plan = { ...order, hostName: 'Cy', locationId: central?.vxltId ?? '' };
    const lunch = await elsewhere(() => groupOrderAPI.createGroupOrder(plan));
    await signIn();
    dispatch(setConfirmedSetup({ store: central }));
    await dispatch(addDishToCart({ productId: DIP }));
    // the connection breaks before the answer, and for a while
    control.answer({ method, path: '/cart/group', drop: true });
    control.answer({ ...look, status: 502 });
    if (what === 'starting') {
      dispatch(storeGroupSetupStart());
      await dispatch(createGroupOrderCartThunk({ ...order, hostName: 'Ada' }));
      await dispatch(cancelGroupSetup());
    } else {
      await dispatch(joinGroupOrderThunk({ groupOrderId: lunch?.data?.groupOrderId ?? '', name: 'Ben' }));
      // Joining has no setup to cancel, so the open attempt itself is given up. In the other
      // branch `cancelGroupSetup` has to do this as well.
      giveUpGroupOrderAttempt();
    }
    await flush();
    // A new store has only what `flush` wrote, so the decision to give up must be stored too.
    // Otherwise the next read could bring the group order back.
    const restarted = createAppStore();
    await createPersistor(restarted).restore();
    await restarted.dispatch(addDishToCart({ productId: CHIPS }));
    await restarted.dispatch(getCartData());
    const { groupOrder, products } = restarted.getState().cartReducer;
    // Here the order counts: the dip was there first, and the chips joined it in the same cart.
    expect([groupOrder, products.map(({ name }) => name)]).toEqual([{}, ['Red Pot Dip', 'Corn Chips']]);
  },
);

test.each(['planned', 'expired'])('the host’s own order does not get the setup of a %s group order', async (state) => {
  const { dispatch, control, signIn, cart, flush } = await startMemberApp();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(addDishToCart({ productId: DIP }));
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  const deliver = () => dispatch(setUpOrder({ handoff: 2, store: central, address }));
  await dispatch(beginGroupSetup());
  if (state === 'planned') {
    // the app ends while the setup waits for its turn
    control.answer({ method: 'GET', path: '/cart/group', delayMs: 50 });
    const waiting = [dispatch(getGroupOrderById('another')), deliver()];
    await flush();
    await restartApp();
    // Waits for the requests of the ended app as well, since a late one could still change the own
    // cart after the check below.
    await Promise.all([...waiting, settled()]);
  } else {
    await dispatch(createGroupOrderCartThunk({ ...order, hostName: 'Ada' }));
    // right after it was read
    const body = { code: '200', message: 'OK', data: cart().Cart };
    // This read still shows the group order as open, although it expires on the next line. The
    // setup thus meets the end only when it tries to change the cart, and must not fall through to
    // the own one.
    control.answer({ method: 'GET', path: '/cart/group', body });
    control.cart({ cartId: cart().cartId, expire: true });
    expect(await deliver()).toMatchObject({ ok: false, message: expect.stringMatching(/group/i) });
  }
  // Read from the gateway, because the state could look right while the delivery had been sent to
  // the own cart.
  const own = (await cartAPI.getOrCreateCart({}))?.data;
  expect(own).toMatchObject({ deliverymode: 'pickup', products: [{ name: 'Red Pot Dip' }] });
});

/** A member with a dip for one o'clock in their own cart, and chips in a group order at another restaurant. */
const startElsewhere = async () => {
  const { dispatch, cart, signIn, gateway, control } = await startMemberApp();
  const [central, , mill] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  await signIn();
  await dispatch(setUpOrder({ store: central, time: '2025-01-08T13:00' }));
  for (const productId of [CHIPS, DIP]) await dispatch(addDishToCart({ productId }));
  const host = createTestClient(gateway, 'device-2', 'doviks');
  await host.signIn('gold@example.com');
  const plan = { ...order, hostName: 'Ada', locationId: mill?.vxltId };
  // The host uses a client of their own with a separate session, so `sessionValues` stays that of
  // the member throughout.
  const { groupOrderId } = (await host.call('POST', 'cart/group', plan)).data;
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  const leave = (moveItems: boolean) => dispatch(leaveGroupOrder({ moveItems }));
  return { cart, control, host, central, leave };
};

test('a member reads that their own order has moved because of a group order, although they took nothing along', async () => {
  const { cart, control, central, leave } = await startElsewhere();
  // Two lost answers leave the app unsure whether the own cart has moved to the group's
  // restaurant.
  control.answer({ method: 'PUT', path: '/transfer', drop: true, times: 2 });
  expect(await leave(true)).toMatchObject({ ok: false });
  await leave(false);
  const isBack = cart().Cart.locationId === central?.vxltId;
  // Either outcome is fine: the cart is back at its restaurant, or it has moved and there is
  // something to read about it. A silent move is what must not happen.
  expect(isBack || cart().unreadChange !== null).toBe(true);
});

test.each(['was placed', 'has expired'])(
  'a member whose dishes cannot be moved because the group order %s has their own order back as it was',
  async (end) => {
    const { cart, control, host, central, leave } = await startElsewhere();
    // Taken before the end of the group order, while the state still holds the group's cart. It is
    // the cart that the host pays or that expires.
    const { cartId } = cart();
    if (end === 'was placed') expect(await host.pay(cartId)).toHaveProperty('id');
    else control.cart({ cartId, expire: true });
    expect(await leave(true)).toMatchObject({ ok: false });
    await leave(false);
    // The empty object stands for the chips, whatever their fields are. Both lines must be there,
    // at the old restaurant and still for 13:00, and with nothing moved there is nothing to read.
    const own = { locationId: central?.vxltId, desiredTime: '20250108 13:00', products: [{}, { name: 'Red Pot Dip' }] };
    expect(cart()).toMatchObject({ Cart: own, unreadChange: null, groupOrder: {} });
  },
);

test('a member can change their dishes after the host has changed the time', async () => {
  const { dispatch, cart, gateway } = await startMemberApp();
  const locationId = (await locationAllAPI.getAllStoreLocation())?.data?.[0]?.vxltId ?? '';
  const host = createTestClient(gateway, 'host', 'doviks');
  const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId };
  const { groupOrderId, groupBasketId } = (await host.call<GroupCart>('POST', 'cart/group', order)).data;
  const setTime = (time: string) =>
    host.call('PUT', `order/${groupBasketId}/timewanted/schedule`, formatandSplitDate(time, locationId));
  await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
  await dispatch(addDishToCart({ productId: 'pro-221' }));

  // The host changes the time through their own client, and no step here lets the member's app
  // read the cart afterwards. The change of quantity therefore starts from an outdated time and
  // has to cope with that.
  await setTime('2025-01-08T19:00');
  const lineId = cart().products[0]?.id ?? 0;
  expect(await dispatch(changeQuantityBy({ lineId, by: 1 }))).toMatchObject({ ok: true });

  await setTime('2025-01-08T19:15');
  const add = (productId: string) => dispatch(addDishToCart({ productId }));
  // Both dishes are sent without waiting for each other, right after another change of time. Each
  // has to get through, also when the other one is dealing with the new time at that moment.
  expect(await Promise.all(['pro-231', 'pro-232'].map(add))).toMatchObject([{ ok: true }, { ok: true }]);
});
