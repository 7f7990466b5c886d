import fc from 'fast-check';
import { refreshOrder } from '@/app/refreshOrder';
import { confirmSetup } from '@/components/orderSetup/confirmSetup';
import { setupProblem } from '@/components/orderSetup/draft';
import { cartAPI } from '@/services/cart';
import { groupOrderAPI } from '@/services/groupOrder';
import { locationAllAPI } from '@/services/location';
import { NO_TIME_LIMIT, randomCases } from '@/testing/randomCases';
import { restartApp, startOperations } from '@/testing/restart';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import {
  deliverOverdue,
  type OverdueMoment,
  overdueMoments,
  runWith,
  storiesOf,
  type Trouble,
  troublesAt,
} from '@/testing/trouble';
import type { Cart, CartProduct } from '@/types/cart';
import type { GroupCart } from '@/types/groupOrder';
import type { Outcome } from '@/types/outcome';
import { formatandSplitDate } from '@/utils/orderTime';
import { addMinutes, parseTime, timeAtStore } from '@/utils/storeClock';
import { vxltId } from '@/utils/storeSelection';
import { createTestClient } from '../../../gateway/testClient.ts';
import { saveStateNow } from '../saveStateNow';
import {
  beginGroupSetup,
  cancelGroupSetup,
  confirmMemberGroupOrderThunk,
  createGroupOrderCartThunk,
  deleteGroupOrderById,
  joinGroupOrderThunk,
  leaveGroupIfMemberFinished,
  leaveGroupOrder,
  switchToOwnCart,
} from './groupOperations';
import { giveUpGroupOrderAttempt } from './groupOrderAttempt';
import { addDishToCart, changeQuantityBy, deleteProductFromCartThunk, refreshCartQuietly } from './operations';
import { type OrderSetupValues, setConfirmedSetup, shownSetup } from './selection';
import { resetTimeIfPast, setUpOrder } from './setUpOrder';
import { markChangeRead } from './slice';

/*
 * Plays random stories with the real store and gateway. The phone shows what the cart has. The person is
 * told about every change and lost dish. And a press succeeds when nothing can go wrong.
 */

/** The person presses something, and may then put the phone away until the next visit. */
interface Visit {
  /** Where they have just planned group orders. They left each page before the answer. */
  planned?: Setup[];
  press:
    | Setup
    | 'add'
    | 'add twice'
    | 'add a dip'
    | 'one more'
    | 'remove'
    | 'join'
    | 'leave'
    | 'leave with dishes'
    | 'done';
  /** They add a dish while their own cart loads after a group order. */
  isHasty?: boolean;
  trouble?: Trouble;
  /** When the services get late requests of earlier visits. Without it, they get them before this press. */
  late?: OverdueMoment;
  away?: Away;
}

interface Away {
  /** Without any, the services get late requests only after the person has returned. */
  minutes?: number;
  /** What a member confirms meanwhile with another phone. */
  elsewhere?: Setup;
  /** The app ends in the background. */
  isEnded?: boolean;
  /** When the person returns. */
  trouble?: Trouble;
}

/** The person confirms how, where and when they order. */
interface Setup {
  /** The index of a restaurant. */
  store: number;
  /** Without it, it is a pickup. */
  street?: string;
  /** From now. Without it, the order is due as soon as possible. */
  minutes?: number;
  /** It is for a group order that the person starts. */
  isGroup?: boolean;
}

const maybe = <T>(value: fc.Arbitrary<T>) => fc.option(value, { nil: undefined, freq: 2 });
const store = fc.nat(2);
const street = fc.constantFrom('', '12 Alder Street', '9 Elm Road');
const isGroup = fc.constantFrom(false, false, true);
const request = fc.nat(5);
const trouble = fc.oneof(
  { arbitrary: troublesAt(request), weight: 3 },
  fc.record<Trouble>({
    request,
    is: fc.constantFrom('overdue', 'overdue', 'killed before'),
    overdue: fc.record({ isRepeated: fc.boolean(), is504: fc.boolean(), isOffline: fc.boolean() }),
  }),
);
const visit = fc.record<Visit>({
  planned: maybe(fc.array(fc.record({ store, street }), { maxLength: 2 })),
  press: fc.oneof<fc.Arbitrary<Visit['press']>[]>(
    fc.record({
      store,
      street,
      minutes: fc.constantFrom(0, 30, 360),
      isGroup,
    }),
    fc.constantFrom(
      'add',
      'add twice',
      'add a dip',
      'one more',
      'remove',
      'join',
      'leave',
      'leave with dishes',
      'done',
    ),
  ),
  isHasty: fc.boolean(),
  trouble,
  late: maybe(overdueMoments),
  away: maybe(
    fc.record({
      minutes: fc.constantFrom(0, 3, 50, 400),
      elsewhere: maybe(fc.record({ store, street, minutes: fc.constantFrom(180, 420), isGroup })),
      isEnded: fc.boolean(),
      trouble,
    }),
  ),
});
const stories = storiesOf(visit, { maxLength: 8 });

const add: Visit = { press: 'add' };
/** As a first visit: there is a cart then, so the first request of a later `add` sends the dish. */
const dip: Visit = { press: 'add a dip' };
const killed: Trouble = { request: 0, is: 'killed after' };
const overdue: Trouble = { request: 0, is: 'overdue' };
const offline: Trouble = { request: 0, is: 'offline' };

/** Stories of guests that once went wrong. */
const guestExamples: Visit[][] = [
  [dip, { ...add, trouble: overdue }, { ...add, late: 'before its change' }],
  [dip, { ...add, trouble: overdue }, { press: { store: 1 }, late: 'before its change' }],
  [
    { press: 'add twice', trouble: overdue },
    { press: 'remove', late: 'before its change' },
  ],
  [
    { press: 'add twice', trouble: { request: 1, is: 'overdue' } },
    { press: 'add twice', late: 'after it' },
    { press: { store: 0, minutes: 0 }, trouble: overdue },
    { press: { store: 0, minutes: 0 }, late: 'before its change' },
  ],
  [
    { ...add, trouble: { request: 2, is: 'killed before', overdue: {} }, away: { trouble: offline } },
    { press: { store: 0, minutes: 30 }, away: {} },
  ],
  [
    dip,
    { ...add, trouble: overdue },
    { press: { store: 0, minutes: 360 }, trouble: { ...overdue, overdue: { isOffline: true } } },
  ],
  [dip, { ...add, trouble: overdue }, { press: { store: 0, minutes: 30 }, late: 'after it', away: { minutes: 50 } }],
  [add, { ...add, trouble: overdue, away: { minutes: 400 } }, add],
];

/** The same with members. */
const examples: Visit[][] = [
  [
    { press: { store: 0, isGroup: true }, trouble: { request: 1, is: 'killed before', overdue: {} } },
    { ...add, trouble: overdue, late: 'after it' },
    { planned: [{ store: 0 }, { store: 0 }], press: 'done' },
  ],
  [
    {
      press: 'leave with dishes',
      away: { elsewhere: { store: 0, minutes: 180 }, isEnded: true, trouble: { request: 2, is: 'lost' } },
    },
    { press: { store: 0, minutes: 0 }, trouble: overdue },
  ],
  [
    { press: { store: 0, minutes: 0, isGroup: true }, trouble: { request: 1, is: 'killed before' } },
    { ...add, trouble: overdue },
    { planned: [{ store: 0 }, { store: 0 }], press: { store: 0, minutes: 0 } },
  ],
  [
    { press: 'join', trouble: { request: 0, is: 'failing' } },
    {
      ...add,
      away: {
        elsewhere: { store: 0, minutes: 180, isGroup: true },
        trouble: offline,
      },
    },
    { planned: [{ store: 0 }, { store: 0 }], press: { store: 0, minutes: 0, isGroup: true } },
  ],
  [add, { ...add, away: { elsewhere: { store: 0, minutes: 180 }, trouble: offline } }, { press: { store: 1 } }],
  [dip, { ...add, trouble: overdue }, add],
  [dip, { ...add, trouble: overdue, away: {} }, add],
  [dip, { ...add, trouble: overdue, away: { minutes: 1 } }, add, add],
  [dip, { ...add, trouble: overdue }, { ...add, late: 'after it' }, add, add],
  [dip, { ...add, trouble: { ...overdue, overdue: { is504: true } } }, add],
  [dip, { press: 'add twice', trouble: overdue }, add],
  [dip, { ...add, trouble: { request: 0, is: 'killed before', overdue: {} } }, add],
  [
    { ...add, away: { minutes: 400, trouble: offline } },
    { press: 'add twice', trouble: { request: 5, is: 'killed after' } },
  ],
  [{ press: 'join' }, { press: 'leave', trouble: offline }, add],
  [{ press: { store: 1 } }, { press: 'join' }, { press: 'leave with dishes', isHasty: true }],
  [{ press: 'join' }, add, { press: 'leave with dishes', isHasty: true }],
  [
    { press: { store: 0, minutes: 360 }, away: { minutes: 400, elsewhere: { store: 0, minutes: 180, isGroup: true } } },
    { press: 'leave', isHasty: true },
  ],
  [
    { ...add, away: { minutes: 400, trouble: { request: 1, is: 'offline' } } },
    { press: { store: 0 }, planned: [{ store: 0 }], trouble: { request: 3, is: 'killed after' } },
  ],
  [add, { press: { store: 0, minutes: 30 }, trouble: killed, away: { minutes: 50 } }],
  [{ press: 'join' }, { press: 'leave' }],
  [
    add,
    { press: { store: 0, minutes: 30 }, away: { minutes: 50, elsewhere: { store: 0, minutes: 420 }, isEnded: true } },
  ],
  [
    add,
    { press: { store: 0, minutes: 30 } },
    { press: { store: 0, minutes: 360 }, trouble: killed, away: { minutes: 50 } },
  ],
  [add, { press: { store: 2 }, trouble: killed, away: { elsewhere: { store: 1, minutes: 420 } } }],
  [add, { press: { store: 2 }, trouble: killed, away: { elsewhere: { store: 0, minutes: 180, isGroup: true } } }],
  [{ ...add, away: { elsewhere: { store: 1, minutes: 180 }, trouble: { request: 2, is: 'failing' } } }, add],
  [
    add,
    { press: { store: 2 }, trouble: { request: 1, is: 'offline' }, away: { elsewhere: { store: 0, minutes: 180 } } },
  ],
  [
    { press: { store: 0, street: '9 Elm Road', minutes: 30 } },
    { ...add, away: { minutes: 50, elsewhere: { store: 1, minutes: 180 } } },
  ],
  [
    add,
    { press: { store: 0 }, away: { elsewhere: { store: 0, minutes: 180 }, trouble: { request: 1, is: 'lost' } } },
    { press: { store: 0 }, trouble: killed },
  ],
  [add, { press: { store: 0, street: '9 Elm Road', isGroup: true }, trouble: { request: 1, is: 'offline' } }, add],
  [
    add,
    {
      press: { store: 2, street: '9 Elm Road' },
      trouble: { request: 3, is: 'offline' },
      away: { elsewhere: { store: 1, minutes: 180 } },
    },
  ],
  [
    { ...add, away: { elsewhere: { store: 0, minutes: 180 }, trouble: offline } },
    { press: { store: 0, isGroup: true } },
    { press: 'leave', trouble: { request: 1, is: 'failing' } },
  ],
  [{ press: { store: 2 }, away: { elsewhere: { store: 2, street: '9 Elm Road', minutes: 420 } } }],
  [
    { ...add, away: { elsewhere: { store: 0, minutes: 180 } } },
    { ...add, away: { minutes: 400, elsewhere: { store: 0, minutes: 180 } } },
  ],
  [add, { ...add, planned: [{ store: 0, street: '9 Elm Road' }] }],
  [
    {
      ...add,
      planned: [
        { store: 0, street: '9 Elm Road' },
        { store: 0, street: '9 Elm Road' },
      ],
    },
  ],
  [
    add,
    {
      press: { store: 2, minutes: 360 },
      trouble: { request: 1, is: 'killed after' },
      away: { trouble: offline },
    },
    add,
  ],
  [add, { press: { store: 0, street: '9 Elm Road', minutes: 360 }, trouble: { request: 1, is: 'offline' } }, add],
  [add, { press: 'add a dip' }, { press: { store: 2, minutes: 360 }, trouble: { request: 1, is: 'killed after' } }],
  ...['', '9 Elm Road'].map((street): Visit[] => [
    add,
    {
      press: { store: 0, street, isGroup: true },
      trouble: { request: 0, is: 'killed before' },
      away: { elsewhere: { store: 0, minutes: 180 } },
    },
  ]),
  [
    { ...add, away: { elsewhere: { store: 1, minutes: 180 }, trouble: { request: 1, is: 'lost' } } },
    { press: 'join' },
    { press: 'join' },
    { press: 'leave with dishes' },
  ],
  [
    { press: 'join', trouble: overdue },
    { press: { store: 0, isGroup: true }, trouble: overdue },
    { press: { store: 0, minutes: 360, isGroup: true } },
  ],
  [
    { press: { store: 0, isGroup: true } },
    { press: 'leave', trouble: overdue },
    { press: 'add twice', trouble: { request: 1, is: 'overdue' }, late: 'after its change' },
  ],
  [
    { press: { store: 0 } },
    { press: { store: 0, street: '12 Alder Street' }, trouble: { request: 1, is: 'offline' } },
    { press: 'remove', away: { elsewhere: { store: 0, minutes: 180, isGroup: true } } },
    add,
    { press: 'leave' },
  ],
  [
    { press: { store: 1, isGroup: true }, trouble: overdue },
    { press: { store: 0, minutes: 360, isGroup: true }, trouble: overdue },
    { press: 'join' },
  ],
];

test(
  'the phone shows what the cart has, and tells what it did not show',
  () =>
    fc.assert(
      fc.asyncProperty(fc.boolean(), fc.boolean(), stories, async (isMember, hasFullAnswers, story) => {
        const visit = await start(isMember, hasFullAnswers);
        for (const one of story) await visit(one);
      }),
      randomCases(30, [
        ...guestExamples.map((story): [boolean, boolean, Visit[]] => [false, false, story]),
        ...examples.map((story): [boolean, boolean, Visit[]] => [true, false, story]),
      ]),
    ),
  NO_TIME_LIMIT,
);

/** Where, how and when an order is due. Without a street it is a pickup, without a time as soon as possible. */
interface Due {
  locationId?: string;
  street?: string;
  time: string;
}

const dueOf = ({ locationId, deliverymode, deliveryAddress, desiredTime }: Cart): Due => ({
  locationId,
  street: deliverymode === 'dispatch' ? deliveryAddress?.address : '',
  time: parseTime(desiredTime),
});

const dueOfSetup = ({ handoff, store, address, time }: OrderSetupValues): Due => ({
  locationId: store?.vxltId,
  street: handoff === 2 ? address.line.split(',')[0] : '',
  time,
});

/** The names of the dishes, once for each piece. The services may sort, join and renumber the lines. */
const dishesIn = (lines: readonly CartProduct[]) =>
  lines.flatMap(({ name, quantity }) => Array<string>(quantity).fill(name)).sort();

/** What a press has asked for, and what the person reads. */
interface Answer {
  isDone: boolean;
  /** The dishes that were added or removed, as the app says. */
  added?: string[];
  removed?: string[];
  /** The person expects more dishes, such as those from a group order. */
  isMixed?: boolean;
  /** The services carried out a late request during this press. */
  isOvertaken?: boolean;
  /** All messages, with the names of lost dishes. */
  text?: string;
  /** Where, how and when the changed order is due. */
  due?: Due;
}

const answerOf = (outcome: Outcome<unknown>): Answer => ({
  isDone: outcome.ok,
  text: outcome.ok ? '' : outcome.message,
});

const CHANGED = 'Your cart has been updated.';
const EXPIRED = 'Your cart has expired.';
const CHIPS = 'Corn Chips';
/** The mill does not sell it. */
const DIP = 'Red Pot Dip';
const productIds = { [CHIPS]: 'pro-221', [DIP]: 'pro-222' };
const HOST_STREET = '77 Secret Lane';
const town = { city: 'Larkfield', postalCode: '68001', building: '' };

const start = async (isMember: boolean, hasFullAnswers: boolean) => {
  // requests of the last story
  await deliverOverdue();
  const { store: firstStore, gateway, control, setClock, signIn } = await startMemberApp({ hasFullAnswers });
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const otherPhone = createTestClient(gateway, 'other phone', 'doviks');
  const host = createTestClient(gateway, 'host', 'doviks');
  // the session does not have to be renewed, which can take seconds
  control.session({ email: 'member@example.com', accessSeconds: 1_000_000 });
  if (isMember) await Promise.all([signIn(), otherPhone.signIn()]);
  firstStore.dispatch(setConfirmedSetup({ store: stores[0] }));

  let app = firstStore;
  const cartState = () => app.getState().cartReducer;
  /** The current order, and one's own if that waits. */
  const orders = () => [cartState(), cartState().ownOrder];
  const groupOrderId = () => cartState().groupOrder.groupOrderId;
  const timeIn = (minutes = 0) => (minutes ? addMinutes(timeAtStore(stores[0] ?? {}), minutes) : '');

  /** One's own order, as the phone shows it. */
  const view = () => ({
    cartId: cartState().cartId,
    due: dueOfSetup(shownSetup(cartState().store)),
    dishes: dishesIn(cartState().products),
  });

  await settled();
  await saveStateNow();
  let own = view();
  /** The order that the member has changed with another phone, if this one has not read it since. */
  let known: Cart | undefined;
  /** A request may have got no answer, and the app has not checked since whether its change was made. */
  let isWeak = false;
  /** The person has read it since the last check, perhaps before the app ended. */
  let expiryMessage = '';
  /** How many dishes were chosen, with any phone. */
  let pressed = 0;
  /** Dishes that the person has tried to remove. They may go late, without a word. */
  const removing: string[] = [];
  /** When the order of the group that the user hosts is due. */
  let groupDue: Due | undefined;
  /** The number of dishes before an "add" that failed. If the person retries, they want one more in all. */
  let countBefore: number | undefined;

  const setupOf = ({ store, street = '', minutes }: Setup): OrderSetupValues => ({
    handoff: street ? 2 : 1,
    store: stores[store],
    address: { line: street && `${street}, Larkfield, NE 68001`, building: '', saved: null },
    time: timeIn(minutes),
  });

  const isOffered = (setup: OrderSetupValues) =>
    (setup.handoff === 1 || setup.store?.deliveryOptions.length !== 0) && !setupProblem(setup);

  const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 };

  const confirm = async ({ isGroup, ...choice }: Setup): Promise<Answer | undefined> => {
    const setup = setupOf(choice);
    if (groupOrderId() || !isOffered(setup)) return undefined;
    // a guest can only join one
    if (isGroup) return isMember ? startGroup(setup) : undefined;
    const { refusal, removedNames } = await app.dispatch(confirmSetup(setup));
    const text = [refusal, ...removedNames].join(' ');
    return refusal ? { isDone: false, text } : { isDone: true, text, due: dueOfSetup(setup) };
  };

  /** The host sets up a group order, and starts it at once. */
  const startGroup = async (setup: OrderSetupValues) => {
    await app.dispatch(beginGroupSetup());
    // they find the group order that they have started on their other phone
    if (groupOrderId()) return undefined;
    await app.dispatch(setUpOrder(setup));
    const created = await app.dispatch(createGroupOrderCartThunk(order));
    const isOwn = cartState().groupOrder.groupName === order.orderName;
    if (isOwn || !created.ok) groupDue = created.ok ? dueOfSetup(setup) : undefined;
    if (!groupOrderId()) await app.dispatch(cancelGroupSetup());
    return answerOf(created);
  };

  /** The host leaves the page before the answer. */
  const planAndLeave = async (choice: Setup) => {
    const setup = setupOf(choice);
    if (!isMember || groupOrderId() || !isOffered(setup)) return;
    await app.dispatch(beginGroupSetup());
    if (groupOrderId()) return;
    void app.dispatch(setUpOrder(setup));
    void app.dispatch(cancelGroupSetup());
  };

  const join = async () => {
    const invitation = { ...order, locationId: stores[0]?.vxltId };
    const { groupOrderId, groupBasketId } = (await host.call<GroupCart>('POST', 'cart/group', invitation)).data;
    await host.call('PUT', `cart/${groupBasketId}/deliveryaddress`, { ...town, address1: HOST_STREET });
    const joined = await app.dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
    giveUpGroupOrderAttempt();
    return answerOf(joined);
  };

  const add = async (dish: keyof typeof productIds) => {
    pressed += 1;
    const answer = answerOf(await app.dispatch(addDishToCart({ productId: productIds[dish] })));
    if (answer.text?.startsWith(EXPIRED)) expiryMessage = answer.text;
    return { ...answer, due: own.due, added: answer.isDone && !groupOrderId() ? [dish] : [] };
  };

  /** While `work` leaves a group order, the person adds a dish as soon as they see their own cart. */
  const addHastily = async (work: () => Promise<Answer | undefined>): Promise<Answer | undefined> => {
    if (!groupOrderId()) return work();
    let seen = view();
    let hasty: ReturnType<typeof add> | undefined;
    const stop = app.subscribe(() => {
      if (groupOrderId()) return;
      hasty ??= Promise.resolve().then(() => {
        seen = view();
        return add(CHIPS);
      });
    });
    const left = await work();
    stop();
    const dish = await hasty;
    if (!dish) return left;
    // it is refused if their order moves meanwhile, or gets the dishes from the group
    const { due: dueNow } = view();
    const isMoved = JSON.stringify(orAsap(seen.due, dueNow)) !== JSON.stringify(dueNow);
    const isChanged = isMoved || view().dishes.length !== seen.dishes.length + dish.added.length;
    const isDone = dish.isDone !== isChanged && left?.isDone !== false;
    // some of the group's dishes may have come along
    const isMixed = left?.due !== undefined || isChanged;
    const { due, added } = isMixed ? { due: dueNow, added: undefined } : dish;
    return { isDone, text: [left?.text, dish.text].join(' '), due, added, isMixed };
  };

  const presses: Record<Exclude<Visit['press'], Setup>, () => Promise<Answer | undefined>> = {
    add: () => add(CHIPS),
    'add twice': async () => {
      const answers = await Promise.all([add(CHIPS), add(CHIPS)]);
      const isDone = answers.every((answer) => answer.isDone);
      return {
        isDone,
        // a dish that seemed to fail can come with the other one
        isMixed: !isDone,
        text: answers.map(({ text }) => text).join(' '),
        due: own.due,
        added: answers.flatMap(({ added }) => added),
      };
    },
    'add a dip': async () => (vxltId(cartState()) === stores[2]?.vxltId ? undefined : add(DIP)),
    'one more': async () => {
      const [line] = cartState().products;
      if (!line || groupOrderId()) return undefined;
      pressed += 1;
      const answer = answerOf(await app.dispatch(changeQuantityBy({ lineId: line.id, by: 1 })));
      return { ...answer, due: own.due, added: answer.isDone ? [line.name] : [] };
    },
    remove: async () => {
      const [line] = cartState().products;
      if (!line || groupOrderId()) return undefined;
      const answer = answerOf(await app.dispatch(deleteProductFromCartThunk(line.id)));
      if (!answer.isDone) removing.push(line.name);
      return { ...answer, due: own.due, removed: answer.isDone ? dishesIn([line]) : [] };
    },
    join: async () => (groupOrderId() ? undefined : join()),
    leave: async () => {
      if (cartState().groupOrder.isHost) return answerOf(await app.dispatch(deleteGroupOrderById()));
      return groupOrderId() ? answerOf(await app.dispatch(leaveGroupOrder({ moveItems: false }))) : undefined;
    },
    'leave with dishes': async () => {
      if (!cartState().groupOrder.isGOMember) return undefined;
      const left = await app.dispatch(leaveGroupOrder({ moveItems: true }));
      return { ...answerOf(left), due: view().due, isMixed: true };
    },
    done: async () => {
      if (!cartState().groupOrder.isGOMember) return undefined;
      const done = await app.dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
      await app.dispatch(leaveGroupIfMemberFinished());
      return answerOf(done);
    },
  };

  /** With another phone, a member sets up their order and fills it if it is empty, or starts a group order. */
  const changeElsewhere = async ({ isGroup, ...choice }: Setup) => {
    const { store, street } = choice;
    const locationId = stores[store]?.vxltId ?? '';
    const call = async (method: string, path: string, body: object) => (await otherPhone.call(method, path, body)).data;
    const current = await call('POST', 'cart/getorcreate', {});
    if (current?.groupOrderId || !isOffered(setupOf(choice))) return undefined;
    const path = isGroup ? 'cart/group' : 'cart/getorcreate';
    const isKept = !isGroup && current?.products.length;
    const { cartId, ...found } = isKept
      ? current
      : await call('POST', path, { ...order, orderName: 'Dinner', locationId });
    if (found.locationId !== locationId) await call('PUT', `cart/${cartId}/transfer`, { locationId });
    const dish = { locationId, productId: productIds[CHIPS], quantity: 1, itemModifiers: [] };
    if (!found.products.length) {
      pressed += 1;
      await call('POST', `cart/${cartId}/product`, dish);
    }
    if (street) await call('PUT', `cart/${cartId}/deliveryaddress`, { ...town, address1: street });
    else await call('PUT', `order/${cartId}/handoffmode`, { mode: 'pickup' });
    await call('PUT', `order/${cartId}/timewanted/schedule`, formatandSplitDate(timeIn(choice.minutes), locationId));
    return call('POST', 'cart/getorcreate', {});
  };

  const open = async (isEnded?: boolean) => {
    if (isEnded) app = await restartApp();
    else void app.dispatch(refreshOrder(startOperations));
    // what the home page does
    void app.dispatch(resetTimeIfPast());
    await settled();
  };

  /** The same as `due`, but a time that has passed may have become "as soon as possible". */
  const orAsap = (due: Due, now: Due) => (!now.time && due.time < timeIn(1) ? { ...due, time: '' } : due);

  /** After each press and each return. Returns whether the person has read that their order has changed. */
  const check = async (answer: Partial<Answer> = {}) => {
    // the host's cart page reads again now and then, and so finds what has come late
    if (cartState().groupOrder.isHost && cartState().lostChangeAt !== null) await app.dispatch(refreshCartQuietly());
    const read = await readMessages(answer);
    const isTold = read.includes(CHANGED);
    const groupId = groupOrderId();
    if (groupId) {
      if (isTold && groupDue) groupDue = view().due;
      const group = cartState().groupOrder.isHost && (await groupOrderAPI.getGroupOrder(groupId))?.data;
      if (group && groupDue) expect(dueOf(group)).toEqual(orAsap(groupDue, dueOf(group)));
      return isTold;
    }
    const before = own;
    own = view();
    checkDishes(before, read, answer);
    checkDue(before, isTold, answer);
    if (!cartState().unsettled) await checkCart();
    return isTold;
  };

  /** All that the person reads since the last check. A press that fails has a message. */
  const readMessages = async ({ isDone, text = '' }: Partial<Answer>) => {
    const { groupOrderStatus } = cartState();
    if (isDone === false) expect(text + groupOrderStatus).not.toBe('');
    // the person reads how it ended
    if (groupOrderStatus) await app.dispatch(switchToOwnCart());
    const { unreadChange, cartLoss } = cartState();
    const read = [text, expiryMessage, unreadChange && CHANGED, ...(unreadChange ?? []), cartLoss?.message].join(' ');
    app.dispatch(markChangeRead());
    await saveStateNow();
    expiryMessage = '';
    return read;
  };

  /** The order has the dishes that it had, and those of the press. The person reads of any other, and which ones are lost. */
  const checkDishes = (before: typeof own, read: string, { added = [], removed = [], isMixed }: Partial<Answer>) => {
    expect(own.dishes.length).toBeLessThanOrEqual(pressed);
    const wanted = [...before.dishes, ...added];
    for (const name of removed) wanted.splice(wanted.indexOf(name), 1);
    // a member without a cart can find the one that they have filled with another phone
    const isSameCart = !known && [own.cartId, isMember ? undefined : ''].includes(before.cartId);
    if (isSameCart && !isMixed && !read.includes(CHANGED))
      expect(own.dishes).toEqual(wanted.filter((name) => own.dishes.includes(name)).sort());

    const isExpired = before.cartId !== own.cartId && read.includes(EXPIRED);
    if (known || isExpired || (own.dishes.length === 0 && read.trim() !== '')) return;
    for (const name of wanted) if (![...own.dishes, ...removing].includes(name)) expect(read).toContain(name);
  };

  /** A press is carried out only on the order that was shown. The person reads if it is due in another way. */
  const checkDue = (before: typeof own, isTold: boolean, { isDone, due, isOvertaken }: Partial<Answer>) => {
    expect(JSON.stringify(cartState().store).includes(HOST_STREET) && 'the address of the host').toBe(false);
    const isMade = isDone && due !== undefined && !isOvertaken;
    if (isMade && !isWeak && known?.cartId === before.cartId)
      expect([before.due, due]).toContainEqual(orAsap(dueOf(known), due));
    if (isMade || !(known || isTold)) expect(own.due).toEqual(orAsap(due ?? before.due, own.due));
  };

  /** The phone shows what the cart has, unless the services may still change it. */
  const checkCart = async () => {
    known = undefined;
    const { lostChangeAt } = cartState();
    const cart = isWeak && lostChangeAt !== null ? undefined : (await cartAPI.getOrCreateCart({}))?.data;
    if (cart?.cartId !== own.cartId) return;
    expect(dueOf(cart)).toEqual(own.due);
    if (lostChangeAt === null) expect(dishesIn(cart.products)).toEqual(own.dishes);
  };

  const comeBack = async ({ minutes = 0, elsewhere, isEnded, trouble }: Away, isMixed?: boolean) => {
    if (minutes) await deliverOverdue();
    setClock(new Date(Date.now() + minutes * 60_000).toISOString());
    const changed = elsewhere && isMember ? await changeElsewhere(elsewhere) : undefined;
    known = changed ?? known;
    isWeak ||= trouble !== undefined;
    const canChange = isWeak || isMixed || known !== undefined || cartState().lostPress !== null;
    if (await runWith(trouble, () => open(isEnded))) await open(true);
    if (changed?.groupOrderId) groupDue = dueOf(changed);
    const isTold = await check({ isMixed });
    if (!canChange) expect(isTold && 'a notice without a cause').toBe(false);
  };

  return async ({ planned = [], press, isHasty, trouble, late, away }: Visit) => {
    // a late start of an earlier group order would replace the new one
    const isGroupStart = typeof press === 'object' && press.isGroup;
    if (!late || isGroupStart) await deliverOverdue();
    const seen = own;
    // they may repeat a press that was carried out late
    const isRetry = orders().some((order) => order?.lostPress);
    const wasInGroup = groupOrderId() !== undefined;
    const canFail = trouble !== undefined || isWeak || cartState().unsettled || isRetry;
    let answer: Answer | undefined;
    const isKilled = await runWith(
      trouble,
      async () => {
        for (const one of planned) await planAndLeave(one);
        const work = () => (typeof press === 'object' ? confirm(press) : presses[press]());
        answer = await (isHasty ? addHastily(work) : work());
      },
      late,
    );
    isWeak = trouble !== undefined || (isWeak && orders().some((order) => order && order.lostChangeAt !== null));
    if (isKilled) {
      countBefore = undefined;
      // of two dishes, the person may have seen the first one
      return comeBack({ ...away, isEnded: true }, isHasty || press === 'add twice');
    }
    if (!canFail) expect([press, answer]).toEqual([press, answer && { ...answer, isDone: true }]);
    const isTold = await check({ ...answer, isOvertaken: late !== undefined && late !== 'after it' });
    if (!canFail && !answer?.isMixed) expect(isTold && 'a notice without a cause').toBe(false);
    if (press === 'add' && answer && !groupOrderId() && [own.cartId, ''].includes(seen.cartId)) {
      const isChanged = answer.text?.includes(CHANGED);
      if (answer.isDone && !isTold) expect(own.dishes.length).toBe((countBefore ?? seen.dishes.length) + 1);
      if (isChanged && !isRetry && !wasInGroup) expect(own).not.toEqual(seen);
      countBefore = answer.isDone || isChanged ? undefined : (countBefore ?? seen.dishes.length);
    } else countBefore = undefined;
    if (late === 'after it') await deliverOverdue();
    if (away) await comeBack(away);
    if (away?.elsewhere || away?.isEnded || !own.cartId) countBefore = undefined;
  };
};
