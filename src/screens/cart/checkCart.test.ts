/*
 * Plays guests whose order cannot be checked out, against a simulated service whose restaurants,
 * answers and clock the tests control. Most of the refusals run through one table: spoil the
 * order, press the button, compare what the guest reads, fix it and press again. The tests after
 * it cover when a result stays valid, times and opening hours, utensils, late answers, offers and
 * the opening of the cart. Each one begins with start, which leaves one orderable dish in the
 * cart.
 */
import { t } from '@/i18n/translate';
import { locationAllAPI } from '@/services/location';
import {
  addDuplicateProductToCartThunk,
  changeQuantityBy,
  deleteProductFromCartThunk,
  editProductToCartThunk,
} from '@/store/cart/operations';
import { type OrderSetupChange, setConfirmedSetup } from '@/store/cart/selection';
import { setUpOrder } from '@/store/cart/setUpOrder';
import { setIncludeBags, setIncludeStraws, setIncludeUtensils } from '@/store/cart/slice';
import { sendChosenUtensils } from '@/store/cart/utensils';
import { refreshSelectedStores } from '@/store/location/refreshSelectedStores';
import { applyLoyaltyThunk, removeOffer } from '@/store/loyalty/offer';
import { ensureMenu, getMenuCategoryProductsByProductIDThunk } from '@/store/menu/operations';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import { deliverOverdue, runWith } from '@/testing/trouble';
import type { StoreLocation } from '@/types/store';
import { getSelectedStore } from '@/utils/storeSelection';
import { checkCart, checkOffer, isCurrentResult, resetOrRefusePastTime } from './checkCart';
import { lineProblems } from './lineProblems';
import { reactionTo } from './reactions';

const CHIPS = 'pro-221';
const TEA = 'pro-232';

/** A guest with chips from the first restaurant. */
const start = async (now?: string) => {
  const { dispatch, cart, control, signIn, setClock } = await startMemberApp({ now, hasFullAnswers: true });
  // An empty list ends in the error below, which says more than a failed expectation later on.
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const [central, north] = stores;
  if (!central || !north) throw new Error('Two restaurants are needed');
  dispatch(setConfirmedSetup({ store: central }));
  // This dish stays first in the cart, so that removing a spoilt line after it leaves something
  // that can be ordered.
  await dispatch(addDuplicateProductToCartThunk({ productId: CHIPS }));
  return {
    dispatch,
    cart,
    control,
    signIn,
    setClock,
    stores,
    central,
    north,
    /** With its first choice, or without any. */
    add: async (productId: string, quantity = 1, hasChoice = false) => {
      const detail = await dispatch(getMenuCategoryProductsByProductIDThunk(productId));
      // Takes the first modifier id of the dish. If the detail fails, has no modifiers or no
      // choice was asked for, the name is undefined and the dish is added without one.
      const [choice] = detail.ok && hasChoice ? Object.keys(detail.value.itemModifiers) : [];
      const itemModifiers = choice ? [{ id: choice, quantity: 1 }] : [];
      await dispatch(addDuplicateProductToCartThunk({ productId, quantity, itemModifiers }));
    },
    setUp: (choice: OrderSetupChange) => dispatch(setUpOrder(choice)),
    // Changes the restaurant at the service and leaves the phone's copy alone, which is how a
    // guest comes to press the button with outdated knowledge.
    change: (set: Partial<StoreLocation> & { unreachable?: boolean; soldOut?: string[] }) =>
      control.store({ locationId: '20001', set }),
    /** Opens at this time on Thursday. */
    openAt: (start: string) => ({
      workingHours: {
        ...central.workingHours,
        thursday: { isClosed: false, openIntervals: [{ start, end: '22:00' }] },
      },
    }),
    // The line added most recently. The id 0 stands for an empty cart.
    last: () => cart().products.at(-1)?.id ?? 0,
    /** Presses the checkout button and returns the result. */
    press: async () => {
      const checkResult = await dispatch(checkCart());
      // Reads the products after the check has finished, because the check itself may have taken
      // lines out.
      const { sheet, mustChange, ...reaction } = reactionTo(checkResult, cart().products);
      // The app's own words come first, and the service's message fills in where the reaction has
      // no text.
      const text = reaction.text ? t(reaction.text) : checkResult.message;
      const problems = cart().products.flatMap((line) => lineProblems(line, checkResult));
      return {
        checkResult,
        code: checkResult.code,
        ...(sheet && { alternatives: sheet.alternatives }),
        mustChange,
        text,
        problems,
      };
    },
  };
};

type Guest = Awaited<ReturnType<typeof start>>;
/**
 * The partial type lets a case name just the parts it is about, as toMatchObject ignores the rest.
 */
type Expected = Partial<Omit<Awaited<ReturnType<Guest['press']>>, 'checkResult'>>;

const remove = ({ dispatch, last }: Guest) => dispatch(deleteProductFromCartThunk(last()));
const elsewhere = ({ setUp, north }: Guest) => setUp({ store: north });
const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
/**
 * One shared function, because the table's test recognises it by identity.
 */
const nothing = async () => {};

interface Case {
  what: string;
  /** Noon by default. */
  now?: string;
  spoil: (guest: Guest) => unknown;
  expected: Expected;
  fix: (guest: Guest) => unknown;
}

// The expected codes are strings from the service, such as '211', or words of the app's own, such
// as 'Closing'.
test.each<Case>([
  {
    what: 'a sold-out dish',
    spoil: ({ add }) => add('pro-292'),
    expected: { code: '211', problems: ['Sold Out Later is sold out.'] },
    fix: remove,
  },
  {
    what: 'a dish that is not offered',
    spoil: ({ add }) => add('pro-293'),
    expected: { code: '224', problems: ['Off The Menu is not offered at this time.'] },
    fix: remove,
  },
  {
    what: 'a missing choice',
    spoil: ({ add }) => add(TEA),
    expected: { code: '251', problems: ['House Tea needs a choice.'], mustChange: 'line' },
    // Edits the line in place instead of adding a new one, so the tea without a choice does not
    // remain in the cart.
    fix: ({ dispatch, cart }) => {
      const line = cart().products.at(-1);
      return line && dispatch(editProductToCartThunk({ line, itemModifiers: [{ id: 'itf-2323', quantity: 1 }] }));
    },
  },
  {
    what: 'a choice that was taken out',
    // The check has already removed the choice, so the guest has nothing left to do but press
    // again.
    spoil: ({ add }) => add('pro-294', 1, true),
    expected: { code: '252', problems: ['We removed these items. They’re no longer available.'] },
    fix: nothing,
  },
  {
    what: 'more than there are',
    spoil: ({ add }) => add('pro-291', 2),
    expected: {
      code: '1001',
      problems: ['Only 1 Last One Left are available. Please adjust your quantity to check out.'],
    },
    // From two to one, which is the number the message says is available.
    fix: ({ dispatch, last }) => dispatch(changeQuantityBy({ lineId: last(), by: -1 })),
  },
  {
    what: 'a dish that is in the cart twice, when there is one',
    // The same product stands on two lines, once with a choice and once without. The scripted
    // error names the product and not a line, so the problem must show on both.
    spoil: async ({ add, control }) => {
      await add('pro-291');
      await add('pro-291', 1, true);
      const errors = [{ message: 'Only 1 left.', productId: 'pro-291', quantity: 1 }];
      control.answer({ method: 'POST', path: '/validate', status: 200, body: { code: '1001', errors } });
    },
    expected: { code: '1001', problems: ['Only 1 left.', 'Only 1 left.'] },
    fix: remove,
  },
  {
    what: 'a choice that cannot be had',
    spoil: ({ add }) => add('pro-295', 1, true),
    expected: { code: '400.12', problems: ['Sorry, we just ran out of Honey. Please make a different selection.'] },
    fix: remove,
  },
  {
    what: 'a dish that the check takes out',
    spoil: ({ add }) => add('pro-296'),
    expected: {
      text: 'Gone At Check: This item is no longer available and has been removed from your cart.',
      problems: [],
    },
    fix: nothing,
  },
  {
    what: 'too little for a delivery',
    spoil: ({ setUp, central }) => setUp({ handoff: 2, store: central, address }),
    expected: { code: '400.13', alternatives: ['addItem', 'changeToPickup'] },
    // Four more portions lift the order above the minimum for a delivery, the alternative
    // 'addItem' in practice.
    fix: ({ add }) => add(CHIPS, 4),
  },
  {
    what: 'a restaurant closed for good',
    spoil: ({ change }) => change({ closed: true }),
    expected: { code: '400.26', alternatives: ['findNewLocation'] },
    fix: elsewhere,
  },
  {
    what: 'one that cannot be reached',
    spoil: ({ change }) => change({ unreachable: true }),
    expected: { code: '400.26', alternatives: ['findNewLocation'] },
    fix: elsewhere,
  },
  {
    what: 'one closed for some time',
    spoil: ({ change }) => change({ temporarilyClosed: true }),
    expected: { code: '400.28', alternatives: ['findNewLocation'] },
    fix: elsewhere,
  },
  {
    what: 'one that takes no orders',
    spoil: ({ change }) => change({ onlineAvailable: false }),
    expected: { code: '218', alternatives: ['orderAhead', 'findNewLocation'] },
    fix: elsewhere,
  },
  {
    what: 'an order shortly before the closing',
    now: '2025-01-09T02:40:00.000Z',
    spoil: elsewhere,
    expected: { code: 'Closing', alternatives: ['orderAhead', 'findNewLocation'] },
    // The clock stands at 20:40 on the 8th for a restaurant six hours behind UTC, so noon on the
    // 9th is the next day there.
    fix: ({ setUp }) => setUp({ time: '2025-01-09T12:00' }),
  },
  {
    what: 'an order in the night before the opening',
    now: '2025-01-09T09:00:00.000Z',
    spoil: elsewhere,
    expected: { code: 'Closed', alternatives: ['orderAhead', 'findNewLocation'] },
    // It is 03:00 on the 9th at the restaurant, so this is noon of the same day.
    fix: ({ setUp }) => setUp({ time: '2025-01-09T12:00' }),
  },
  {
    what: 'a chosen time that has passed',
    // The time is valid when chosen. The clock then moves to 13:05 at the restaurant, five minutes
    // past it.
    spoil: async ({ setUp, setClock }) => {
      await setUp({ time: '2025-01-08T13:00' });
      setClock('2025-01-08T19:05:00.000Z');
    },
    expected: { code: '400.27', mustChange: 'time' },
    fix: ({ setUp }) => setUp({ time: '' }),
  },
  {
    what: 'a time at which the restaurant has closed meanwhile',
    // The order matters: noon is accepted first, and only then does the opening on that Thursday
    // move to 13:00. The fix picks 14:00, inside the new hours.
    spoil: async ({ setUp, change, openAt }) => {
      await setUp({ time: '2025-01-09T12:00' });
      change(openAt('13:00'));
    },
    expected: { code: '400.27', mustChange: 'time' },
    fix: ({ setUp }) => setUp({ time: '2025-01-09T14:00' }),
  },
])('$what: the guest reads it, fixes it and can check out', async ({ now, spoil, expected, fix }) => {
  const guest = await start(now);
  await spoil(guest);
  const { checkResult, ...reaction } = await guest.press();
  expect(reaction).toMatchObject(expected);
  // Holds even where the check itself changed the cart, since the result must describe the cart it
  // left behind.
  expect(isCurrentResult(checkResult, guest.cart())).toBe(true);
  await fix(guest);
  // A real fix changes the order and so outdates the result. Where nothing was done, the result
  // must still count.
  expect(isCurrentResult(checkResult, guest.cart())).toBe(fix === nothing);
  const again = await guest.press();
  // The second press proves that the fix was enough, with code '200' and nothing left to change.
  expect([again.code, again.mustChange]).toEqual(['200', undefined]);
});

test('a refused dish is checked once, and stays refused until the order changes or the restaurant closes', async () => {
  const { dispatch, cart, control, add, press, change } = await start();
  await add('pro-292');
  // a check without an end would hang here
  const { fetch } = globalThis;
  // Counts from here on, so the requests of the preparation do not use up the limit. The
  // thirty-first request fails and ends a loop.
  let count = 0;
  globalThis.fetch = (...request) => {
    count += 1;
    return count > 30 ? Promise.reject(new Error('Too many requests')) : fetch(...request);
  };
  const { checkResult, code } = await press();
  const checks = control.requests().filter(({ path }) => path.includes('/validate'));
  expect([code, checks.length]).toEqual(['211', 1]);

  const picture = getSelectedStore(cart())?.locationURL;
  await dispatch(refreshSelectedStores());
  // Shows that the refresh really brought a different picture address, without which the next
  // expectation would prove little.
  expect(getSelectedStore(cart())?.locationURL).not.toBe(picture);
  // New line ids and a reversed order must not outdate a result, because the dishes are the same.
  // The map makes a copy, so reversing it does not touch the store.
  const renumbered = cart().products.map((line) => ({ ...line, id: line.id + 50 }));
  expect(isCurrentResult(checkResult, { ...cart(), products: renumbered.reverse() })).toBe(true);
  // Unlike the picture, this concerns whether the order can be placed, so the same refresh now
  // outdates the result.
  change({ temporarilyClosed: true });
  await dispatch(refreshSelectedStores());
  expect(isCurrentResult(checkResult, cart())).toBe(false);
});

// The first two orders are made at night for a time when the restaurant is open, and would fail if
// the present hour were used. The third is made at 20:40 for 20:45, which is too close to the
// closing.
test.each([
  ['00:20', 'noon', 'Larkfield North', '2025-01-09T06:20:00.000Z', '2025-01-09T12:00', '200'],
  ['01:40', '6 pm', 'Lantern Lane', '2025-01-09T09:40:00.000Z', '2025-01-09T18:00', '200'],
  ['20:40', '8:45 pm', 'Larkfield North', '2025-01-10T02:40:00.000Z', '2025-01-09T20:45', 'Closing'],
])('at %s, an order for %s is checked against the opening hours at that time', async (_, __, name, now, time, code) => {
  const { setUp, cart, press, stores } = await start(now);
  await setUp({ store: stores.find(({ locationName }) => locationName === name), time });
  // Makes sure that the time was accepted, so the press really checks a scheduled order.
  expect(cart().store.schedule?.date).toBe(time);
  expect(await press()).toMatchObject({ code });
});

test('a restaurant that opens earlier than the phone knows takes the order', async () => {
  const { setUp, north, control, openAt, press } = await start('2025-01-09T16:00:00.000Z');
  await setUp({ store: north });
  // Set after the restaurant was chosen, so the phone still has the old hours. It is 10:00 there,
  // an hour after the opening the service now gives.
  control.store({ locationId: north.vxltId, set: openAt('09:00') });
  expect(await press()).toMatchObject({ code: '200' });
});

test('sold-out utensils are left out, and do not prevent the checkout', async () => {
  const { dispatch, cart, change, press } = await start();
  await dispatch(ensureMenu());
  for (const include of [setIncludeStraws, setIncludeUtensils, setIncludeBags]) dispatch(include(true));
  // an order that was not placed leaves them in the cart
  await dispatch(sendChosenUtensils());
  change({ soldOut: ['pro-281', 'pro-282', 'pro-283'] });
  expect(await press()).toMatchObject({ code: '200' });
  expect(cart().products.map(({ productId }) => productId)).toEqual([CHIPS]);
  // The switches must go off as well, or the next order would ask for the sold-out utensils again.
  expect(cart()).toMatchObject({ isIncludeStraws: false, isIncludeUtensils: false, isIncludeBags: false });
});

test('if a dish was added late, the checkout opens only after the guest has seen it', async () => {
  const { dispatch, cart, press } = await start();
  // Lets earlier work finish, so that request 0 below belongs to this addition.
  await settled();
  const add = () => dispatch(addDuplicateProductToCartThunk({ productId: CHIPS }));
  // The phone gets no answer to the addition, and the service receives it only with
  // deliverOverdue. The service's cart then has a dish that the guest has not seen.
  await runWith({ request: 0, is: 'overdue', overdue: { isOffline: true } }, add);
  await deliverOverdue();
  // The first press ends with the news instead of the checkout, and the second one passes because
  // the guest now knows both dishes.
  expect(await press()).toMatchObject({ text: 'Your cart has been updated.' });
  expect(cart().products).toHaveLength(2);
  expect(await press()).toMatchObject({ code: '200' });
});

test('a check that removes nothing may say so', async () => {
  const { cart, control, press } = await start();
  const data = { ...cart().Cart, isRemoved: false };
  // The flag is present but false, so its mere presence must not be taken for a removal.
  control.answer({ method: 'GET', path: '/checkavailability', body: { code: '200', data } });
  expect(await press()).toMatchObject({ code: '200' });
});

test('a host reads that the other member can change the dish too', async () => {
  const { add, press, cart } = await start();
  await add('pro-295', 1, true);
  const { checkResult } = await press();
  // Calls lineProblems directly, because press leaves out the third argument that adds the
  // sentence about the group member.
  const problems = cart().products.flatMap((line) => lineProblems(line, checkResult, true));
  expect(problems).toEqual([expect.stringMatching(/out of Honey\. .*request the group member/)]);
});

test('shows the service’s words if no change of the order can help', async () => {
  const { dispatch, control, cart, press, signIn } = await start();
  await signIn();
  await dispatch(applyLoyaltyThunk('5104'));
  const { checkResult, code } = await press();
  // Compares the message of the result itself, since no words of the app's own fit this refusal.
  expect([code, checkResult.message]).toEqual(['400.45', 'Your selected reward is not valid for this order.']);
  await dispatch(removeOffer());
  expect(await press()).toMatchObject({ code: '200' });

  // A failing service must also end in a message the guest can read, not in an exception.
  control.answer({ method: 'POST', path: '/validate', status: 502 });
  expect((await press()).checkResult.message).toContain('Something went wrong');
  control.cart({ cartId: cart().cartId, expire: true });
  expect((await press()).checkResult).toMatchObject({ code: '410.1', message: expect.stringContaining('has expired') });
  // An expired cart cannot be ordered any more, so its dishes leave the phone too.
  expect(cart().products).toEqual([]);
});

test('an expired offer is removed, and the order is checked again', async () => {
  const { dispatch, control, cart, press, signIn, add } = await start();
  // A million seconds are more than eleven days, so the session outlives the thirty hours that the
  // clock moves below.
  control.session({ email: 'member@example.com', accessSeconds: 1e6 });
  await signIn();
  await add(CHIPS, 6);
  await dispatch(applyLoyaltyThunk('5102'));
  expect(cart().Cart.appliedrewards).toHaveLength(1);
  // The sold-out dish makes the second check fail for a reason of its own. Its code '211' shows
  // that the result comes from the check after the offer was removed.
  await add('pro-292');
  jest.setSystemTime(Date.now() + 30 * 60 * 60_000);
  // Marks where the press begins, so checks made while preparing the order are not counted.
  const before = control.requests().length;
  expect(await press()).toMatchObject({ code: '211' });
  expect(cart().Cart.appliedrewards).toEqual([]);
  const checks = control
    .requests()
    .slice(before)
    .filter(({ path }) => path.includes('/validate'));
  // One check meets the expired offer and one follows its removal, with no third.
  expect(checks).toHaveLength(2);
});

test('an offer is checked against the current order', async () => {
  const { dispatch, control, cart, signIn, add, last } = await start();
  await signIn();
  await add(CHIPS, 2);
  // valid from ten dollars on
  await dispatch(applyLoyaltyThunk('5101'));
  // Not awaited, so that the quantity changes while the offer is being checked. The check must
  // judge the order with the extra portion, and the empty code says that there is nothing to
  // refuse.
  const check = dispatch(checkOffer());
  const changed = dispatch(changeQuantityBy({ lineId: last(), by: 1 }));
  expect((await check).code).toBe('');
  await changed;
  // Back at the smaller order, the same offer is below its minimum and is refused.
  await dispatch(changeQuantityBy({ lineId: last(), by: -1 }));
  expect((await dispatch(checkOffer())).code).toBe('400.45');
  // the cart may have expired when its screen opens
  control.cart({ cartId: cart().cartId, expire: true });
  expect(await dispatch(checkOffer())).toMatchObject({
    code: '410.1',
    message: expect.stringContaining('has expired'),
  });
});

test('when the cart opens, a past time becomes "as soon as possible", unless the restaurant is closing', async () => {
  const { dispatch, cart, setUp, setClock, north } = await start();
  // The clock starts at noon, so 14:00 still lies ahead and the first call must leave it alone.
  await setUp({ store: north, time: '2025-01-08T14:00' });
  expect(await dispatch(resetOrRefusePastTime())).toBeUndefined();
  expect(cart().store.schedule?.date).toBe('2025-01-08T14:00');
  // It is now 14:30 at the restaurant. The time has passed, but the restaurant can still take an
  // order, so the time is cleared without a word.
  setClock('2025-01-08T20:30:00.000Z');
  expect(await dispatch(resetOrRefusePastTime())).toBeUndefined();
  expect([cart().store.schedule?.date, cart().Cart.timemode]).toEqual(['', 'asap']);

  await setUp({ time: '2025-01-08T17:45' });
  // At 20:45 "as soon as possible" is no longer an option. The call returns a refusal and keeps
  // 17:45, so that the guest chooses a new time.
  setClock('2025-01-09T02:45:00.000Z');
  expect(await dispatch(resetOrRefusePastTime())).toMatchObject({ code: '400.27' });
  expect(cart().store.schedule?.date).toBe('2025-01-08T17:45');
});
