import fc from 'fast-check';
import { refreshOrder } from '@/app/refreshOrder';
import { setupProblem } from '@/components/orderSetup/draft';
import { cartAPI } from '@/services/cart';
import { groupOrderAPI } from '@/services/groupOrder';
import { locationAllAPI } from '@/services/location';
import { NO_TIME_LIMIT, randomCases } from '@/testing/randomCases';
import { restartApp, startOperations } from '@/testing/restart';
import { startMemberApp } from '@/testing/startMember';
import { settled } from '@/testing/testApp';
import { runWith, type Trouble, troublesAt } from '@/testing/trouble';
import type { Cart } from '@/types/cart';
import type { GroupCart } from '@/types/groupOrder';
import { formatandSplitDate } from '@/utils/orderTime';
import { addMinutes, parseTime, timeAtStore } from '@/utils/storeClock';
import { createTestClient } from '../../../gateway/testClient.ts';
import { operationOutcome } from '../operation';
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
} from './groupOperations';
import { giveUpGroupOrderAttempt } from './groupOrderAttempt';
import { addDishToCart } from './operations';
import { confirmedSelection, type OrderSetupValues, setConfirmedSetup, setupFromSelection } from './selection';
import { resetTimeIfPast, setUpOrder } from './setUpOrder';

/*
 * Plays random stories with the real store and gateway. After each visit to the app, the order must be due where, how
 * and when the person confirmed it last.
 */

/** The person presses something, and may then put the phone away until the next visit. */
interface Visit {
  /** Where they have just planned group orders. They left each page before the answer. */
  planned?: Setup[];
  press: Setup | 'add' | 'join' | 'leave' | 'leave with dishes' | 'done';
  trouble?: Trouble;
  away?: Away;
}

interface Away {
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
// no app can know what a request still changes after it was repeated
const trouble = troublesAt(fc.nat(5)).filter((one) => one?.is !== 'delayed');
const stories = fc.array(
  fc.record<Visit>({
    planned: maybe(fc.array(fc.record({ store, street }), { maxLength: 2 })),
    press: fc.oneof<fc.Arbitrary<Visit['press']>[]>(
      fc.record({
        store,
        street,
        minutes: fc.constantFrom(0, 30, 360),
        isGroup,
      }),
      fc.constantFrom('add', 'add', 'join', 'leave', 'leave with dishes', 'done'),
    ),
    trouble,
    away: maybe(
      fc.record({
        minutes: fc.constantFrom(0, 50, 400),
        elsewhere: maybe(fc.record({ store, street, minutes: fc.constantFrom(180, 420), isGroup })),
        isEnded: fc.boolean(),
        trouble,
      }),
    ),
  }),
  { maxLength: 8 },
);

const add: Visit = { press: 'add' };
const killed: Trouble = { request: 0, is: 'killed after' };

/** Stories that once went wrong. */
const examples: Visit[][] = [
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
    { ...add, away: { elsewhere: { store: 0, minutes: 180 }, trouble: { request: 0, is: 'offline' } } },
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
      away: { trouble: { request: 0, is: 'offline' } },
    },
    add,
  ],
  [add, { press: { store: 0, street: '9 Elm Road', minutes: 360 }, trouble: { request: 1, is: 'offline' } }, add],
  ...['', '9 Elm Road'].map((street): Visit[] => [
    add,
    {
      press: { store: 0, street, isGroup: true },
      trouble: { request: 0, is: 'killed before' },
      away: { elsewhere: { store: 0, minutes: 180 } },
    },
  ]),
];

test(
  'an order is due where, how and when it was confirmed last',
  () =>
    fc.assert(
      fc.asyncProperty(fc.boolean(), stories, async (isMember, story) => {
        const visit = await start(isMember);
        for (const one of story) await visit(one);
      }),
      { ...randomCases(50), examples: examples.map((story) => [true, story]) },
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

const HOST_STREET = '77 Secret Lane';
const town = { city: 'Larkfield', postalCode: '68001', building: '' };

const start = async (isMember: boolean) => {
  const { store: firstStore, gateway, control, setClock, signIn } = await startMemberApp();
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const otherPhone = createTestClient(gateway, 'other phone', 'doviks');
  const host = createTestClient(gateway, 'host', 'doviks');
  // the session does not have to be renewed, which can take seconds
  control.session({ email: 'member@example.com', accessSeconds: 1_000_000 });
  if (isMember) await Promise.all([signIn(), otherPhone.signIn()]);
  firstStore.dispatch(setConfirmedSetup({ store: stores[0] }));

  let app = firstStore;
  const cartState = () => app.getState().cartReducer;
  const groupOrderId = () => cartState().groupOrder.groupOrderId;
  const timeIn = (minutes = 0) => (minutes ? addMinutes(timeAtStore(stores[0] ?? {}), minutes) : '');

  /** Reading the cart has failed: the next step reads it first. */
  const isCartUnread = () => cartState().unsettled !== null;
  const shownDue = () => dueOfSetup(setupFromSelection(confirmedSelection(cartState().store)));

  await settled();
  await saveStateNow();
  /** What may be due: usually what was confirmed last. Undefined if the service decides. */
  let confirmed: Due[] | undefined = [shownDue()];
  /** What the person is confirming, what was due before, and whether this phone showed that. */
  let unsent: { setup: OrderSetupValues; before?: Due[]; isSeen: boolean } | undefined;
  /** The same for the group order that the user hosts. */
  let groupDue: Due | undefined;

  const setupOf = ({ store, street = '', minutes }: Setup): OrderSetupValues => ({
    handoff: street ? 2 : 1,
    store: stores[store],
    address: { line: street && `${street}, Larkfield, NE 68001`, building: '', saved: null },
    time: timeIn(minutes),
  });

  const isOffered = (setup: OrderSetupValues) =>
    (setup.handoff === 1 || setup.store?.deliveryOptions.length !== 0) && !setupProblem(setup);

  const order = { orderName: 'Lunch', hostName: 'Ada', suggestedTime: '', orderLimit: 0 };

  const confirm = async ({ isGroup, ...choice }: Setup) => {
    const setup = setupOf(choice);
    if (groupOrderId() || !isOffered(setup)) return;
    // a guest can only join one
    if (isGroup) return isMember ? startGroup(setup) : undefined;
    const before = confirmed;
    unsent = { setup, before, isSeen: before?.length === 1 && !isCartUnread() };
    const { ok } = await operationOutcome(app.dispatch(setUpOrder(setup)));
    const due = dueOfSetup(setup);
    // one that was started on another phone may have opened meanwhile
    if (groupOrderId()) groupDue = ok ? due : undefined;
    // a refusal says what the order is now, but if its answer was lost, the service may have it
    else confirmed = ok ? [due] : before?.concat(shownDue(), due);
  };

  /** The host sets up a group order, and starts it at once. */
  const startGroup = async (setup: OrderSetupValues) => {
    await plan();
    const { ok } = await operationOutcome(app.dispatch(setUpOrder(setup)));
    // one that was started on another phone opens instead
    if (ok && !groupOrderId()) {
      const created = await operationOutcome(app.dispatch(createGroupOrderCartThunk(order)));
      const isOwn = cartState().groupOrder.groupName === order.orderName;
      if (isOwn || !created.ok) groupDue = created.ok ? dueOfSetup(setup) : undefined;
    }
    if (!groupOrderId()) app.dispatch(cancelGroupSetup());
  };

  const plan = () => {
    // if this phone could not read what another one has changed, it returns to the cart that it knows
    if (isCartUnread()) confirmed?.push(shownDue());
    // the page offers no setup before
    return app.dispatch(beginGroupSetup());
  };

  /** The host leaves the page before the answer. */
  const planAndLeave = async (choice: Setup) => {
    const setup = setupOf(choice);
    if (!isMember || groupOrderId() || !isOffered(setup)) return;
    await plan();
    void app.dispatch(setUpOrder(setup));
    void app.dispatch(cancelGroupSetup());
  };

  const join = async () => {
    const invitation = { ...order, locationId: stores[0]?.vxltId };
    const { groupOrderId, groupBasketId } = (await host.call<GroupCart>('POST', 'cart/group', invitation)).data;
    await host.call('PUT', `cart/${groupBasketId}/deliveryaddress`, { ...town, address1: HOST_STREET });
    await app.dispatch(joinGroupOrderThunk({ groupOrderId, name: 'Ben' }));
    giveUpGroupOrderAttempt();
  };

  const presses = {
    add: () => app.dispatch(addDishToCart({ productId: 'pro-221' })),
    join: async () => groupOrderId() || join(),
    leave: async () => {
      if (cartState().groupOrder.isHost) await app.dispatch(deleteGroupOrderById());
      else if (groupOrderId()) await app.dispatch(leaveGroupOrder({ moveItems: false }));
    },
    'leave with dishes': async () => {
      if (!cartState().groupOrder.isGOMember) return;
      await app.dispatch(leaveGroupOrder({ moveItems: true }));
      confirmed = undefined;
    },
    done: async () => {
      if (!cartState().groupOrder.isGOMember) return;
      await app.dispatch(confirmMemberGroupOrderThunk('COMPLETED'));
      await app.dispatch(leaveGroupIfMemberFinished());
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
    const dish = { locationId, productId: 'pro-221', quantity: 1, itemModifiers: [] };
    if (!found.products.length) await call('POST', `cart/${cartId}/product`, dish);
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

  /** A time that has passed may have become "as soon as possible". */
  const expectOneOf = (possible: Due[], due: Due) =>
    expect(possible.map((one) => (!due.time && one.time < timeIn(1) ? { ...one, time: '' } : one))).toContainEqual(due);

  const check = async () => {
    await saveStateNow();
    const groupId = groupOrderId();
    if (groupId) {
      const group = cartState().groupOrder.isHost && (await groupOrderAPI.getGroupOrder(groupId))?.data;
      if (group && groupDue) expectOneOf([groupDue], dueOf(group));
      return;
    }
    expect(JSON.stringify(cartState().store).includes(HOST_STREET) && 'the address of the host').toBe(false);
    if (isCartUnread()) return;
    const due = shownDue();
    if (confirmed) expectOneOf(confirmed, due);
    // without a cart, this phone has not seen what another one has confirmed
    if (cartState().cartId) confirmed = [due];
    const cart = (await cartAPI.getOrCreateCart({}))?.data;
    if (cart?.cartId === cartState().cartId) expect(dueOf(cart)).toEqual(due);
  };

  const comeBack = async ({ minutes = 0, elsewhere, isEnded, trouble }: Away) => {
    setClock(new Date(Date.now() + minutes * 60_000).toISOString());
    // the cart expires before this phone has read it
    if (minutes === 400 && isCartUnread()) confirmed?.push(shownDue());
    if (unsent) {
      // the next start finishes the setup, but never replaces what another phone has changed unnoticed
      const { setup, before, isSeen } = unsent;
      const isFinished = !setupProblem(setup) && !trouble && !elsewhere?.isGroup && isSeen;
      confirmed = isFinished ? [dueOfSetup(setup)] : before?.concat(dueOfSetup(setup));
      unsent = undefined;
    }
    const changed = elsewhere && isMember ? await changeElsewhere(elsewhere) : undefined;
    if (await runWith(trouble, () => open(isEnded))) await open(true);
    if (changed?.groupOrderId) groupDue = dueOf(changed);
    else if (changed?.cartId === cartState().cartId) confirmed = [dueOf(changed)];
    // this phone has another cart, or none
    else if (changed) confirmed?.push(dueOf(changed));
    await check();
  };

  return async ({ planned = [], press, trouble, away }: Visit) => {
    const isKilled = await runWith(trouble, async () => {
      for (const one of planned) await planAndLeave(one);
      return typeof press === 'object' ? confirm(press) : presses[press]();
    });
    if (isKilled) return comeBack({ ...away, isEnded: true });
    unsent = undefined;
    await check();
    if (away) await comeBack(away);
  };
};
