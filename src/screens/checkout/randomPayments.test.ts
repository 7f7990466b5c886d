import fc from 'fast-check';
import { refreshOrder } from '@/app/refreshOrder';
import { t } from '@/i18n/translate';
import { locationAllAPI } from '@/services/location';
import { isOrderedCartRefusal } from '@/store/cart/cartRefusals';
import { addDishToCart } from '@/store/cart/operations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { ontipAdd } from '@/store/cart/slice';
import { cartWithChosenTip } from '@/store/cart/tip';
import { giftCardPayment, paymentForChoice } from '@/store/checkout/payments';
import { setSelectedPaymentMethod } from '@/store/checkout/slice';
import { endSession } from '@/store/endSession';
import { setGuestCardsList } from '@/store/guest/slice';
import { setSubmissionProgress } from '@/store/order/slice';
import { saveStateNow } from '@/store/saveStateNow';
import { addGiftCard } from '@/store/user/giftCards';
import { signInUserWithMailPassword } from '@/store/user/signIn';
import { NO_TIME_LIMIT, randomCases } from '@/testing/randomCases';
import { restartApp, startOperations } from '@/testing/restart';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import {
  deliverOverdue,
  isChange,
  type OverdueMoment,
  overdueMoments,
  runWith,
  storiesOf,
  type Trouble,
  troublesAt,
} from '@/testing/trouble';
import type { CartProduct } from '@/types/cart';
import { vxltId } from '@/utils/storeSelection';
import { createTestClient } from '../../../gateway/testClient.ts';
import { checkOut } from './checkOut';

/*
 * Random sequences of events, most of them with a fault on the way. After each event, a person who has placed an order
 * has paid what the button said, once for each dish, and has read that it was placed. Other people have not.
 */

const CHIPS = 'pro-221';
const [VISA, DECLINED] = ['4111 1111 1111 1111', '4000 0000 0000 0002'];
const GIFT_CARD = '6000100010001002';
const MEMBER = { email: 'member@example.com', id: 7001 };
const OTHER_MEMBER = 'gold@example.com';
const ada = { firstname: 'Ada', lastname: 'Guest', emailaddress: 'ada@example.com', contactnumber: '5550100009' };

const orderPresses = ['add', 'change the tip', 'pay by card', 'pay by declined card', 'pay by gift card'] as const;
const sessionPresses = ['sign in', 'sign in as another', 'sign out'] as const;

/** The user presses something, and may then put the phone away. */
interface Visit {
  press: (typeof orderPresses | typeof sessionPresses)[number];
  trouble?: Trouble;
  away?: { minutes: number; isEnded: boolean; trouble?: Trouble };
  /** Happens right before this request. The first two are done by the member on another phone. */
  meanwhile?: { request: number; is: 'dish added' | 'cart paid' | 'sessions ended' };
  /** When the services get late requests of earlier visits. Without it, they get them before this press. */
  late?: OverdueMoment;
}

const maybe = <T>(value: fc.Arbitrary<T>) => fc.option(value, { nil: undefined, freq: 2 });
/** Half of them around the request that places the order. */
const trouble = troublesAt(fc.oneof(fc.nat(10), fc.integer({ min: 6, max: 9 })));
const visit = fc.record<Visit>({
  press: fc.oneof(
    { weight: 3, arbitrary: fc.constant('pay by card') },
    { weight: 3, arbitrary: fc.constantFrom(...orderPresses) },
    fc.constantFrom(...sessionPresses),
  ),
  trouble,
  away: maybe(fc.record({ minutes: fc.constantFrom(0, 3, 50, 300), isEnded: fc.boolean(), trouble })),
  meanwhile: maybe(
    fc.record({ request: fc.nat(10), is: fc.constantFrom('dish added', 'cart paid', 'sessions ended') }),
  ),
  late: maybe(overdueMoments),
});
const stories = storiesOf(visit, { maxLength: 10, size: 'max' });

/** All who use the phone during one session are the same person, and so is a member at any time. */
interface Person {
  session: number;
  memberId?: number;
}

const isSame = (one: Person, other: Person) =>
  one.session === other.session || (one.memberId !== undefined && one.memberId === other.memberId);

/** An order that was paid on this phone or on another one. */
interface PaidOrder {
  cartId: string;
  total: number;
  /** The totals on the button, each time it was pressed. */
  shownTotals: number[];
  person: Person;
  isTold: boolean;
}

const countDishes = (lines: readonly CartProduct[]) => lines.reduce((sum, { quantity }) => sum + quantity, 0);

const start = async (isMember: boolean, hasFullAnswers: boolean) => {
  // requests of the last story
  await deliverOverdue();
  const { store, gateway, control, setClock, signIn: signInFirst } = await startMemberApp({ hasFullAnswers });
  if (isMember) await signInFirst();
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  let app = store;
  const state = () => app.getState();

  let session = 0;
  const memberId = () => state().cartReducer.user.userDetails?.user_id;
  const person = (): Person => ({ session, memberId: memberId() });

  const orders: PaidOrder[] = [];
  let addedDishes = 0;
  let paidDishes = 0;
  /** Each press of "place order". */
  const presses: { cartId: string; shownTotal: number; dishes: number; person: Person }[] = [];
  /** A request has changed the cart since the app has read it. */
  let isUnseen = false;
  let meanwhile: Visit['meanwhile'];
  /** A guest becomes a member. If the app is killed meanwhile, the phone still takes them for a guest. */
  let isSigningIn = false;

  const happen = async (event: NonNullable<Visit['meanwhile']>['is']) => {
    if (event === 'sessions ended') {
      for (const email of [MEMBER.email, OTHER_MEMBER]) control.session({ email, revoke: true });
      return;
    }
    const otherPhone = createTestClient(gateway, 'other phone', 'doviks');
    await otherPhone.signIn();
    const isAdded = event === 'dish added';
    // an order that is on its way would include it, and the app could not notice
    if (isAdded && state().orderReducer.submission) return;
    const { cartId, products } = await otherPhone.fill(...(isAdded ? [CHIPS] : []));
    if (isAdded) addedDishes += 1;
    if (isAdded || products.length === 0) return;
    const { id, total } = await otherPhone.pay(cartId);
    // that phone's session can end, too
    if (!id) return;
    paidDishes += countDishes(products);
    // if the answer to a sign-in was lost, the phone still takes the member for a guest
    const isSamePerson = isSigningIn || state().userReducer.isSignInAnswerLost;
    const payer = { session: isSamePerson ? session : -1, memberId: MEMBER.id };
    orders.push({ cartId, total, shownTotals: [total], person: payer, isTold: true });
  };

  const send = globalThis.fetch;
  globalThis.fetch = async (...call) => {
    if (meanwhile && meanwhile.request-- === 0) await happen(meanwhile.is);
    const answer = await send(...call);
    const [, cartId] = /baskets\/([^/]+)\/submit/.exec(String(call[0])) ?? [];
    if (String(call[0]).includes('getorcreate')) isUnseen = false;
    else if (!cartId && isChange(call)) isUnseen = true;
    if (cartId && answer.ok) {
      const { total } = await answer.clone().json();
      const own = presses.filter((press) => press.cartId === cartId);
      // the app could not notice
      const unseenTotals = isUnseen ? [total] : [];
      const shownTotals = [...own.map(({ shownTotal }) => shownTotal), ...unseenTotals];
      orders.push({ cartId, total, person: person(), isTold: false, ...own.at(-1), shownTotals });
      paidDishes += own.at(-1)?.dishes ?? 0;
    }
    return answer;
  };

  /** The user reads that this cart was ordered. */
  const tell = (cartId = '', reader = person()) => {
    const order = orders.find((one) => one.cartId === cartId);
    expect(order && isSame(order.person, reader)).toBe(true);
    if (order) order.isTold = true;
  };
  const markShown = () => {
    const { submission } = state().orderReducer;
    app.dispatch(setSubmissionProgress({ orderId: submission?.order?.id, isShown: true }));
  };

  const add = async () => {
    if (!vxltId(state().cartReducer)) app.dispatch(setConfirmedSetup({ store: central }));
    addedDishes += 1;
    await app.dispatch(addDishToCart({ productId: CHIPS }));
  };

  /** Chooses the payment and places the order. Returns a function that shows the result. */
  const payBy = async (cardNumber: string, giftCardNumber?: string) => {
    if (state().cartReducer.products.length === 0) return;
    const form = { expiryDate: '12 / 30', cardName: 'Ada Guest', cvv: '123', zipCode: '68001', isDefault: false };
    app.dispatch(setGuestCardsList({ ...form, cardNumber }));
    if (giftCardNumber) await app.dispatch(addGiftCard(giftCardNumber, ''));
    const card = paymentForChoice('1', [], state().guestReducer.cardsList);
    const giftCards = state().userReducer.giftCardsList.filter(({ number }) => number && number === giftCardNumber);
    app.dispatch(setSelectedPaymentMethod([...(card ? [card] : []), ...giftCards.map(giftCardPayment)]));

    const { cartReducer: shownCart, orderReducer } = state();
    const { total: shownTotal } = cartWithChosenTip(shownCart.Cart, shownCart.tipAmountReducer);
    const reader = person();
    presses.push({ cartId: shownCart.cartId, shownTotal, dishes: countDishes(shownCart.products), person: reader });
    const result = await app.dispatch(checkOut(ada, shownCart, shownTotal));
    // the session may have ended meanwhile, but the same person reads the answer
    return () => {
      const isAboutEarlier = 'message' in result && result.message === t('checkout.earlierOrderPlaced');
      if (isAboutEarlier) tell(orderReducer.submission?.cartId, reader);
      else if (result.kind === 'placed' || ('message' in result && isOrderedCartRefusal(result)))
        tell(shownCart.cartId, reader);
      if (result.kind === 'placed') markShown();
    };
  };

  const signIn = async (email: string) => {
    if (!memberId()) await app.dispatch(signInUserWithMailPassword({ email, password: 'Passw0rd!' }, 'Sign In'));
  };

  const steps: Record<Visit['press'], () => Promise<undefined | (() => void)>> = {
    add: async () => void (await add()),
    'change the tip': async () => {
      const { tipPercentage } = state().cartReducer.tipAmountReducer;
      app.dispatch(ontipAdd({ tipPercentage: tipPercentage ? 0 : 20 }));
      return undefined;
    },
    'pay by card': () => payBy(VISA),
    'pay by declined card': () => payBy(DECLINED),
    'pay by gift card': () => payBy(VISA, GIFT_CARD),
    'sign in': async () => void (await signIn(MEMBER.email)),
    'sign in as another': async () => void (await signIn(OTHER_MEMBER)),
    'sign out': async () => {
      if (!memberId()) return undefined;
      return void (await app.dispatch(endSession('signOut')));
    },
  };

  let lastMemberId = memberId();
  const followSession = () => {
    const id = memberId();
    if (lastMemberId && id !== lastMemberId) session += 1;
    // what a guest has ordered belongs to the member as whom they sign in
    for (const { person } of orders) if (person.session === session) person.memberId ??= id;
    lastMemberId = id;
  };
  app.subscribe(followSession);

  const open = async (isNew: boolean) => {
    if (isNew) {
      app = await restartApp();
      app.subscribe(followSession);
      followSession();
    } else await app.dispatch(refreshOrder(startOperations));
  };

  const check = async () => {
    await settled();
    await saveStateNow();
    expect(paidDishes).toBeLessThanOrEqual(addedDishes);
    for (const { total, shownTotals } of orders) expect(shownTotals).toContain(total);
  };

  /** The app stays open for a while. Every few seconds it looks for an order that the user has not seen. */
  const wait = async () => {
    const { submission } = state().orderReducer;
    if (submission && !submission.isShown && (await app.dispatch(startOperations.recoverLostOrder()))) {
      tell(submission.cartId);
      markShown();
    }
    await check();
    expect(orders.filter((order) => !order.isTold && isSame(order.person, person()))).toEqual([]);
  };

  const goOn = async (visit: Visit) => {
    if (visit.press.startsWith('pay') && state().cartReducer.products.length === 0) await add();
    // a late order would include what is added now, and the app could not prevent it
    const isOrderLate = !visit.press.startsWith('pay') && state().orderReducer.submission !== null;
    if (!visit.late || isOrderLate) await deliverOverdue();
    meanwhile = visit.meanwhile && { ...visit.meanwhile };
    isSigningIn = visit.press.startsWith('sign in') && !memberId();
    let show: undefined | (() => void);
    const isKilled = await runWith(
      visit.trouble,
      async () => {
        show = await steps[visit.press]();
      },
      visit.late,
    );
    if (!isKilled) {
      show?.();
      await check();
    }
    if (visit.late === 'after it') await deliverOverdue();
    if (isKilled && isSigningIn) lastMemberId = undefined;
    if (!isKilled && !visit.away) return;
    const { minutes = 0, isEnded = false, trouble } = visit.away ?? {};
    if (minutes) await deliverOverdue();
    setClock(new Date(Date.now() + minutes * 60_000).toISOString());
    if (await runWith(trouble, () => open(isEnded || isKilled))) await open(true);
    await wait();
  };
  return { goOn, wait };
};

/** Stories that once went wrong. */
const examples: Visit[][] = [
  // an order that one member has not seen yet waits for them, also while others use the phone
  [
    { press: 'sign in as another' },
    { press: 'pay by card', trouble: { request: 9, is: 'lost' }, meanwhile: { request: 10, is: 'sessions ended' } },
    { press: 'pay by card' },
    { press: 'sign in' },
    { press: 'add', meanwhile: { request: 1, is: 'sessions ended' } },
    { press: 'sign in as another' },
  ],
  // the first order gets no answer, another card is declined, and then the first order is placed
  [
    { press: 'pay by card', trouble: { request: 1, is: 'overdue' } },
    { press: 'pay by declined card', late: 'after it' },
  ],
];

test(
  'a person who places an order pays once, pays what the button said, and is the only one who reads of it',
  () => {
    // the app reports what went wrong
    jest.spyOn(console, 'warn').mockImplementation();
    return fc.assert(
      fc.asyncProperty(fc.boolean(), fc.boolean(), stories, async (isMember, hasFullAnswers, story) => {
        const { goOn, wait } = await start(isMember, hasFullAnswers);
        for (const visit of story) await goOn(visit);
        await wait();
      }),
      randomCases(
        40,
        examples.map((story) => [false, false, story]),
      ),
    );
  },
  NO_TIME_LIMIT,
);
