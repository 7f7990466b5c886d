/*
 * Runs the cart's operations against the test app and checks what the store holds afterwards, from
 * plain shopping to expired carts, lost answers and tips. The tests begin with `start`, which
 * confirms a restaurant but makes no cart, so the first dish has to open one. They then dispatch
 * operations and read the state through `part`, `lines` and `lineId`. Through `control` they
 * delay, drop or replace the service's answers before the operation that should meet them. The
 * last look at a cart often follows `getCartData`, so that the service's cart is compared and not
 * just the store's.
 */
import { serviceConstants } from '@/config/serviceConstants';
import { signInAPI } from '@/services/authentication';
import { locationAllAPI } from '@/services/location';
import { orderInfoAPI } from '@/services/order';
import { startTestApp } from '@/testing/testApp';
import type { Outcome } from '@/types/outcome';
import { getPercentage } from '@/utils/money';
import { curbsideCar } from '@/utils/vehicle';
import type { AppDispatch } from '../state';
import { initAvailableBillingSchemeThunk } from './billingSchemes';
import {
  addDishToCart,
  addDuplicateProductToCartThunk,
  addTip,
  changeQuantityBy,
  deleteProductFromCartThunk,
  editProductToCartThunk,
  getCartAvailabilityByCartLocationThunk,
  getCartData,
  onHandoffUpdate,
  selectVehicle,
  validateCartThunk,
} from './operations';
import { setConfirmedSetup } from './selection';
import { setUpOrder } from './setUpOrder';
import { ontipAdd, setIncludeStraws, updateGuestContact } from './slice';

const CHIPS = 'pro-221';
const TEA = 'pro-232';
/**
 * This dish can still be added; it is the availability check that takes it out of the cart.
 */
const GONE_AT_CHECK = 'pro-296';
const sweet = [{ id: 'itf-2323', quantity: 1 }];

/** A guest who has chosen the first restaurant. */
const start = async () => {
  const { store, control } = startTestApp();
  const { dispatch, getState } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  // A function, since the reducers replace the state: an object kept from before a dispatch would
  // go on showing the old cart.
  const part = () => getState().cartReducer;
  return {
    dispatch,
    control,
    part,
    /** "2 Corn Chips" */
    lines: () => part().products.map(({ name, quantity }) => `${quantity} ${name}`),
    // Gives 0 where there is no such line, which the loop that empties the cart takes as its end.
    lineId: (index: number) => part().products[index]?.id ?? 0,
  };
};

test('a guest fills, changes and empties a cart', async () => {
  const { dispatch, control, part, lines, lineId } = await start();
  await dispatch(addDishToCart({ productId: CHIPS, screenName: 'Menu' }));
  await dispatch(addDishToCart({ productId: TEA, itemModifiers: sweet }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  await dispatch(addDishToCart({ productId: TEA, itemModifiers: sweet }));
  // Plain chips are counted up on their line, while tea with the same modifiers gets a second
  // line: four presses make three lines.
  expect(lines()).toEqual(['2 Corn Chips', '1 House Tea', '1 House Tea']);
  // As an ordinary dish the chips would raise the first line to 3 and leave three lines. A
  // duplicate has to get a line of its own, the fourth.
  await dispatch(addDuplicateProductToCartThunk({ productId: CHIPS }));
  expect(lines()).toHaveLength(4);

  await dispatch(changeQuantityBy({ lineId: lineId(1), by: 1 }));
  // Read after the quantity change, so the edit starts from a tea line of 2. The edit must replace
  // the modifiers and keep that 2. Were the line missing, the edit would be skipped and the next
  // expectation would fail.
  const [, line] = part().products;
  if (line) await dispatch(editProductToCartThunk({ line, itemModifiers: [{ id: 'itf-2321', quantity: 1 }] }));
  expect(part().products[1]).toMatchObject({ quantity: 2, itemModifiers: [{ name: 'Unsweetened' }] });

  await dispatch(addTip(2));
  await dispatch(onHandoffUpdate('curbside'));
  expect(part().Cart).toMatchObject({ tip: 2, deliverymode: 'curbside' });
  // Each deletion is awaited because the next line moves up to index 0 only once the store has the
  // new cart.
  while (lineId(0)) await dispatch(deleteProductFromCartThunk(lineId(0)));
  expect(part()).toMatchObject({ products: [], Cart: { subTotal: 0 }, isLoading: false });
  expect(part().billingschemes).not.toEqual([]);

  const events = control.requests().filter(({ path }) => path.endsWith('/user/event'));
  // Four events for four calls of `addDishToCart`: an event from the duplicate, the edit or the
  // quantity change as well would break the count.
  expect(events).toHaveLength(4);
  expect(events[0]?.body).toMatchObject({
    type: 'AddToCart',
    details: { page: 'Menu', productId: CHIPS, cart: [{ productId: CHIPS, quantity: 1, productPrice: 2.5 }] },
  });
});

test('quick presses all count, and no late answer restores an older cart', async () => {
  const { dispatch, control, part, lines, lineId } = await start();
  await dispatch(addDishToCart({ productId: CHIPS }));
  // The slow answer keeps a quantity change under way while the later presses are already waiting.
  control.answer({ method: 'PUT', path: '/product/', delayMs: 50 });
  // None of these is awaited before the next, as with quick taps. The count starts at 1, the
  // presses add 1 + 1 - 1 + 1 + 1 = 3, and the chips added below make it 5.
  const presses = ([1, 1, -1, 1, 1] as const).map((by) => dispatch(changeQuantityBy({ lineId: lineId(0), by })));
  const adds = [CHIPS, TEA].map((productId) => dispatch(addDishToCart({ productId })));
  expect(part().isLoading).toBe(true);
  await presses[0];
  // The first press is done but others are not, so one finished operation must not end the loading
  // state for the rest.
  expect(part().isLoading).toBe(true);
  await Promise.all([...presses, ...adds]);
  expect([lines(), part().isLoading]).toEqual([['5 Corn Chips', '1 House Tea'], false]);
  // Reads the cart from the service again: the sum must be there too, not just in the store.
  await dispatch(getCartData());
  expect(lines()).toEqual(['5 Corn Chips', '1 House Tea']);
});

test('validation marks the lines, and unavailable dishes are removed', async () => {
  const { dispatch, part, lines } = await start();
  await dispatch(addDishToCart({ productId: GONE_AT_CHECK }));
  await dispatch(addDishToCart({ productId: TEA }));
  expect(await dispatch(getCartAvailabilityByCartLocationThunk())).toMatchObject({
    ok: true,
    value: { isRemoved: true },
  });
  expect(lines()).toEqual(['1 House Tea']);
  // A finding of the validation is an answer and no refusal, hence `ok: true` with a code. The
  // store keeps the code and the line it is about.
  expect(await dispatch(validateCartThunk())).toMatchObject({ ok: true, value: { code: '251' } });
  expect(part()).toMatchObject({ validateCartErrorResponseCode: '251', validateQuantity: [{ productId: TEA }] });
});

const { cartToastMessage } = serviceConstants.response;

// Each row is the first operation in the foreground to meet the expired cart, so each has to empty
// the cart and explain the loss by itself.
test.each<[string, (dispatch: AppDispatch) => Promise<Outcome<unknown>>]>([
  ['a product', (dispatch) => dispatch(addDishToCart({ productId: CHIPS }))],
  ['a tip', (dispatch) => dispatch(addTip(1))],
  ['the check', (dispatch) => dispatch(getCartAvailabilityByCartLocationThunk())],
  ['another look', (dispatch) => dispatch(getCartData())],
  ['the validation', (dispatch) => dispatch(validateCartThunk())],
])('if the cart has expired, %s empties it and shows why; then the guest starts again', async (_, operate) => {
  const { dispatch, control, part, lines } = await start();
  await dispatch(addDishToCart({ productId: TEA }));
  // These three set up the later checks: the tip and the straws belong to the cart and go with it,
  // the contact details belong to the guest.
  dispatch(ontipAdd({ tip: '10', isOtherTipSelected: true }));
  dispatch(setIncludeStraws(true));
  dispatch(updateGuestContact({ firstName: 'Ada' }));
  control.cart({ cartId: part().cartId, expire: true });
  // in the background this shows nothing to the guest
  await dispatch(initAvailableBillingSchemeThunk());
  expect(lines()).toEqual(['1 House Tea']);
  expect(await operate(dispatch)).toEqual({ ok: false, code: '410.1', message: cartToastMessage });
  expect(part()).toMatchObject({ cartId: '', products: [], isLoading: false });
  // choices for that cart are reset; the contact details stay
  expect(part()).toMatchObject({ isIncludeStraws: false, guestContact: { firstName: 'Ada' } });
  expect(part().tipAmountReducer).toEqual({});
  // With the `cartId` empty this has to open a new cart; the tea of the expired one must not come
  // back.
  await dispatch(addDishToCart({ productId: CHIPS }));
  expect(lines()).toEqual(['1 Corn Chips']);
});

test('after a lost answer the cart itself shows whether the change was made', async () => {
  const { dispatch, control, part, lines, lineId } = await start();
  // With `drop` the service carries out the request and only its answer is lost, unlike the 502
  // further down, where nothing is changed.
  const lose = (method: string, path: string, times = 1) => control.answer({ method, path, times, drop: true });
  lose('POST', '/product');
  // No answer came, so success can only be known from looking at the cart again.
  expect(await dispatch(addDishToCart({ productId: CHIPS }))).toMatchObject({ ok: true });
  lose('PUT', '/product');
  expect(await dispatch(changeQuantityBy({ lineId: lineId(0), by: 1 }))).toMatchObject({ ok: true });
  expect(lines()).toEqual(['2 Corn Chips']);

  // no request gets through, so nothing is claimed
  control.answer({ method: 'POST', path: '/product', status: 502 });
  const outcome = await dispatch(addDishToCart({ productId: TEA }));
  expect(outcome).toMatchObject({ ok: false, message: expect.stringContaining('Something went wrong') });
  expect([lines(), part().isLoading]).toEqual([['2 Corn Chips'], false]);
});

test('after a lost answer the next press shows the dish; only the one after that adds another', async () => {
  const { dispatch, control, lines } = await start();
  await dispatch(addDishToCart({ productId: CHIPS }));
  const add = () => dispatch(addDishToCart({ productId: TEA, itemModifiers: sweet }));
  control.answer({ method: 'POST', path: '/product', drop: true });
  // the cart cannot be read either
  control.answer({ method: 'POST', path: 'getorcreate', status: 502 });
  expect(await add()).toMatchObject({ ok: false });
  // The first press did put the tea into the service's cart, but the guest has not seen it. This
  // press therefore shows it and is refused, or there would be two teas after two presses that
  // were meant as one.
  expect(await add()).toMatchObject({ ok: false, message: 'Your cart has been updated.' });
  expect(lines()).toEqual(['1 Corn Chips', '1 House Tea']);
  await add();
  expect(lines()).toEqual(['1 Corn Chips', '1 House Tea', '1 House Tea']);
});

const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '4B', saved: null };

test.each<[string, () => Response | never]>([
  ['fails', () => new Response('{"code":"500","message":"Internal error"}', { status: 500 })],
  [
    'stays silent',
    () => {
      // Thrown inside the async replacement, this rejects the promise of `fetch`, as a broken
      // connection does.
      throw new TypeError('Network request failed');
    },
  ],
])('a change that the service made is no failure if the answer then %s', async (_, answer) => {
  const { dispatch, part } = await start();
  await dispatch(addDishToCart({ productId: CHIPS }));
  const network = globalThis.fetch;
  globalThis.fetch = async (input, init) => {
    // The request goes through first, so the service has made the change before its answer is
    // replaced. Other methods than PUT keep their real answer, which lets the cart be read again.
    const response = await network(input, init);
    return init?.method === 'PUT' ? answer() : response;
  };
  expect(await dispatch(addTip(2))).toMatchObject({ ok: true });
  expect(await dispatch(onHandoffUpdate('curbside'))).toMatchObject({ ok: true });
  const car = { make: 'Hollis', model: 'Wagon', color: 'Green' };
  expect(await dispatch(selectVehicle(car))).toMatchObject({ ok: true });
  expect(part().Cart).toMatchObject({ tip: 2, total: 4.79, deliverymode: 'curbside' });
  expect(curbsideCar(part().Cart)).toEqual(car);
  const setup = {
    handoff: 2,
    address,
    store: part().store.pickup?.store ?? undefined,
    time: '2025-01-09T18:00',
  } as const;
  expect(await dispatch(setUpOrder(setup))).toMatchObject({ ok: true });
  // The cart and the selection write the same time differently: `2025-01-09T18:00` in the
  // selection is `20250109 18:00` in the cart.
  expect(part()).toMatchObject({
    Cart: { deliverymode: 'dispatch', desiredTime: '20250109 18:00' },
    store: { delivery: { deliveryAddress: address.line }, schedule: { date: setup.time } },
  });
});

test('a guest who signs in keeps the cart', async () => {
  const { dispatch, part, lines } = await start();
  await dispatch(addDishToCart({ productId: CHIPS }));
  const { cartId } = part();
  await signInAPI.signInWithEmailPassword('member@example.com', 'Passw0rd!');
  await dispatch(getCartData());
  await dispatch(addDishToCart({ productId: CHIPS }));
  // A quantity of 2 on one line and the same id show that signing in has neither replaced the cart
  // nor begun a second one.
  expect([lines(), part().cartId]).toEqual([['2 Corn Chips'], cartId]);
});

test.each([
  ['a typed tip goes', { tip: '10', isOtherTipSelected: true }, {}],
  ['a percentage stays', { tipPercentage: 20 }, { tipPercentage: 20 }],
  [
    'a percentage that was not reached is back',
    { tip: '1', isOtherTipSelected: true, missed: 10 },
    { tipPercentage: 10 },
  ],
])('when a delivery becomes a pickup, and with another pickup method, %s', async (_, typed, left) => {
  const { dispatch, part } = await start();
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  const store = part().store.pickup?.store ?? undefined;
  await dispatch(setUpOrder({ handoff: 2, store, address }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  // Makes sure that the cart really is a delivery, since otherwise the first change below would
  // not turn one into a pickup.
  expect(part().Cart.deliverymode).toBe('dispatch');
  // The first change goes from delivery to pickup, the second from pickup to curbside. The tip is
  // entered anew before each, because the change before may have altered it.
  for (const change of [() => dispatch(setUpOrder({ handoff: 1 })), () => dispatch(onHandoffUpdate('curbside'))]) {
    dispatch(ontipAdd(typed));
    await change();
    expect(part().tipAmountReducer).toEqual(left);
  }
});

test('a tip chosen on another phone stays; an outdated one follows this phone’s choice', async () => {
  const { control, dispatch, part } = await start();
  await dispatch(addDishToCart({ productId: CHIPS }));
  const { cartId, locationId, subTotal } = part().Cart;
  // Calls the service directly and past the store, so this phone learns of the tip only when it
  // reads the cart.
  const tipElsewhere = (tipsAmount: number) => orderInfoAPI.updateTipsAmount(cartId, { tipsAmount, locationId });
  dispatch(ontipAdd({ tipPercentage: 10 }));

  await tipElsewhere(getPercentage(subTotal, 20));
  await dispatch(getCartData());
  expect(part().tipAmountReducer).toEqual({ tipPercentage: 20 });
  // This amount matches no percentage on offer, so it has to come back as a typed tip.
  await tipElsewhere(3.21);
  await dispatch(getCartData());
  expect(part().tipAmountReducer).toEqual({ tip: '3.21', isOtherTipSelected: true });

  // The cart still has the 3.21 that this phone already knows. Reading it again is no news from
  // elsewhere and must not undo the newer choice of 10 percent.
  dispatch(ontipAdd({ tipPercentage: 10 }));
  await dispatch(addDishToCart({ productId: CHIPS }));
  await dispatch(getCartData());
  expect(part().tipAmountReducer).toEqual({ tipPercentage: 10 });

  // this phone has set the tip itself, but the answer was lost; the guest has chosen another one meanwhile
  control.answer({ method: 'PUT', path: '/tip', drop: true });
  control.answer({ method: 'POST', path: '/getorcreate', status: 500 });
  // Not awaited yet, so that the guest can choose 0 percent while the 15 percent are on their way.
  const sent = dispatch(addTip(getPercentage(part().Cart.subTotal, 15)));
  dispatch(ontipAdd({ tipPercentage: 0 }));
  await sent;
  await dispatch(getCartData());
  expect(part().Cart.tip).toBe(getPercentage(part().Cart.subTotal, 15));
  // The cart has the 15 percent, but they came from this phone and are older than the choice, so 0
  // percent stays chosen.
  expect(part().tipAmountReducer).toEqual({ tipPercentage: 0 });
});
