/*
 * Tests what a press on a cart line does when the same cart is also changed from somewhere else.
 * `start` builds an app whose cart has one tea, and returns it with `others`, which change that
 * cart through the services without telling the store. The table tests let `others` act first and
 * then dispatch an entry of `presses` with the line as it was at the start, so the store still has
 * the old lines at that moment. They compare the lines left in the store and the message of a
 * refusal.
 */
import { sessionValues } from '@/config/sessionValues';
import { cartAPI } from '@/services/cart';
import type { GroupMember } from '@/services/endpoints';
import { groupOrderAPI } from '@/services/groupOrder';
import { locationAllAPI } from '@/services/location';
import { startMemberApp } from '@/testing/startMember';
import type { CartProduct } from '@/types/cart';
import type { AppDispatch } from '../../state';
import { joinGroupOrderThunk } from '../groupOperations';
import { addDishToCart, changeQuantityBy, deleteProductFromCartThunk, editProductToCartThunk } from '../operations';
import { setConfirmedSetup } from '../selection';
import { moveCartToRestaurant } from '../setUpOrder';

const TEA = 'pro-232';
const unsweetened = [{ id: 'itf-2321', quantity: 1 }];
const sweet = [{ id: 'itf-2323', quantity: 1 }];
const UPDATED = 'Your cart has been updated.';

/** A cart with a tea that someone `elsewhere` can change too. */
const start = async (who: 'guest' | 'member' | 'group') => {
  const { dispatch, cart, control, signIn } = await startMemberApp();
  const [central, north] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!central || !north) throw new Error('Two restaurants are needed');
  const { vxltId: locationId } = central;
  const there = { activeGroupOrderId: '', activeMemberId: '' };
  let owner: GroupMember | undefined;
  // Makes a call as the other phone by swapping the shared `sessionValues`. The copy is taken
  // before the swap and put back even if the call fails; otherwise this phone would go on as the
  // other one.
  const elsewhere = async <T>(call: () => Promise<T>) => {
    const here = { ...sessionValues };
    Object.assign(sessionValues, there, who === 'group' && { deviceId: 'another-device' });
    return call().finally(() => Object.assign(sessionValues, here));
  };

  dispatch(setConfirmedSetup({ store: central }));
  if (who === 'member') await signIn();
  if (who === 'group') {
    const plan = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0, locationId };
    const group = (await elsewhere(() => groupOrderAPI.createGroupOrder(plan)))?.data;
    const groupOrderId = group?.groupOrderId ?? '';
    await dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
    // Filled only after this phone has joined: later calls through `elsewhere` then act as the
    // host.
    there.activeGroupOrderId = groupOrderId;
    there.activeMemberId = group?.participants[0]?.id ?? '';
    // The line belongs to this phone's member, so the host's requests must name that member, not
    // the host.
    owner = { groupOrderId, memberId: cart().groupOrder.memberId ?? '' };
  }
  await dispatch(addDishToCart({ productId: TEA }));
  const [line] = cart().products;
  if (!line) throw new Error('A line is needed');

  const { cartId } = cart();
  const change = { productId: TEA, quantity: 1, itemModifiers: [], locationId, memberId: owner?.memberId };
  return {
    dispatch,
    control,
    line,
    north,
    // Only the first choice is shown, '' if there is none: two unsweetened teas are [2,
    // 'Unsweetened'].
    lines: () => cart().products.map(({ quantity, selections }) => [quantity, selections[0]?.itemModifier.name ?? '']),
    others: {
      'make it four': () =>
        elsewhere(() => cartAPI.modifyProduct(cartId, line.id, { ...change, quantity: 4, options: '' }, owner)),
      'choose something': () =>
        elsewhere(() =>
          cartAPI.modifyProduct(cartId, line.id, { ...change, itemModifiers: unsweetened, options: 'itf-2321' }, owner),
        ),
      'remove it': () => elsewhere(() => cartAPI.removeProduct(cartId, line.id, locationId, owner)),
      'move it': () => elsewhere(() => cartAPI.transferCart(cartId, { locationId: north.vxltId })),
    },
  };
};

const presses = {
  add: (dispatch: AppDispatch) => dispatch(addDishToCart({ productId: TEA })),
  '+': (dispatch: AppDispatch, { id: lineId }: CartProduct) => dispatch(changeQuantityBy({ lineId, by: 1 })),
  '−': (dispatch: AppDispatch, { id: lineId }: CartProduct) => dispatch(changeQuantityBy({ lineId, by: -1 })),
  edit: (dispatch: AppDispatch, line: CartProduct) => dispatch(editProductToCartThunk({ line, itemModifiers: sweet })),
  remove: (dispatch: AppDispatch, { id }: CartProduct) => dispatch(deleteProductFromCartThunk(id)),
};

/**
 * Without a `message` the press must succeed.
 */
type Row = [
  others: keyof Awaited<ReturnType<typeof start>>['others'],
  press: keyof typeof presses,
  lines: [quantity: number, choice: string][],
  message?: string,
];

/**
 * A press is worked out from the lines as they are now: after "make it four", '+' gives 4 + 1 = 5,
 * and an edit keeps the 4. A tea with a choice is no longer a plain line, so "add" makes a second
 * one. An edit is refused if the choices have changed, and any press here if the order has moved.
 */
const table: Row[] = [
  ['make it four', 'add', [[5, '']]],
  ['make it four', '+', [[5, '']]],
  ['make it four', '−', [[3, '']]],
  ['make it four', 'edit', [[4, 'Sweet']]],
  ['make it four', 'remove', []],
  [
    'choose something',
    'add',
    [
      [1, 'Unsweetened'],
      [1, ''],
    ],
  ],
  ['choose something', '+', [[2, 'Unsweetened']]],
  ['choose something', 'edit', [[1, 'Unsweetened']], UPDATED],
  ['choose something', 'remove', []],
  ['remove it', 'add', [[1, '']]],
  ['remove it', '+', [], UPDATED],
  ['remove it', 'edit', [], UPDATED],
  ['remove it', 'remove', [], UPDATED],
  ['move it', 'add', [[1, '']], UPDATED],
  ['move it', '+', [[1, '']], UPDATED],
];

// No guest here: a guest's cart is not shared, so it is not read again before a press.
describe.each(['member', 'group'] as const)('two phones change a line (%s)', (who) => {
  test.each(table)('others %s, then this one presses "%s"', async (others, press, left, message = undefined) => {
    const app = await start(who);
    await app.others[others]();
    const ended = await presses[press](app.dispatch, app.line);
    expect([app.lines(), ended.ok ? undefined : ended.message]).toEqual([left, message]);
  });
});

test('a line that is gone when the change arrives disappears from the cart', async () => {
  const { dispatch, line, lines, others } = await start('guest');
  // The guest's store does not notice this, so '+' is sent for a missing line. Only after the
  // refusal is the cart read and the line found to be gone.
  await others['remove it']();
  expect(await presses['+'](dispatch, line)).toMatchObject({ ok: false, message: UPDATED });
  expect(lines()).toEqual([]);
});

test('after a lost answer, someone else’s change is not mistaken for this one', async () => {
  const { dispatch, control, line, lines, others } = await start('group');
  control.answer({ method: 'PUT', path: '/product', status: 502, delayMs: 50 });
  const pressing = presses['+'](dispatch, line);
  // The press must already be on its way, but its answer, due after 50 ms, must still be
  // outstanding. '+' asked for 2 and the cart read afterwards has 1, so the change does not count
  // as made.
  await new Promise((done) => setTimeout(done, 20));
  await others['choose something']();
  expect(await pressing).toMatchObject({ ok: false });
  expect(lines()).toEqual([[1, 'Unsweetened']]);
});

test.each([
  ['+', 2],
  ['edit', 1],
  ['remove', undefined],
] as const)(
  '"%s" is carried out if the guest is just moving the order to another restaurant',
  async (press, quantity) => {
    const { dispatch, line, lines, north } = await start('guest');
    // Not awaited, so that the press comes while the move is still under way.
    const moved = dispatch(moveCartToRestaurant(north));
    expect([await presses[press](dispatch, line), await moved]).toMatchObject([{ ok: true }, { ok: true }]);
    expect(lines()[0]?.[0]).toBe(quantity);
  },
);
