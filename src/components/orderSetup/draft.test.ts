/*
 * Tests the times on offer and the rules that turn a draft of the order sheet into a setup that
 * can be confirmed. Most cases take restaurants from the test app and pass a fixed moment on
 * Wednesday, 8 January 2025, so that results depend on opening hours and not on the real clock.
 * The draft tests also dispatch confirmed setups, to see which values follow the order and which
 * stay with the draft.
 */
import { locationAllAPI } from '@/services/location';
import { type OrderSetupValues, setConfirmedSetup } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import type { StoreLocation } from '@/types/store';
import { deadlineTimes, nearestTime, orderTimes } from '@/utils/timeSlots';
import { canChooseAsap, losesMondayDeal, setupOfDraft, setupProblem, startSetupDraft } from './draft';

const LEAD = 15;
/** A time on that Wednesday, at the restaurants. */
const at = (time: string) => Date.parse(`2025-01-08T${time}:00-06:00`);

/** Larkfield North is open from 11 to 9. */
const startDay = async () => {
  // Starts the app before the restaurants are requested, and returns it so that tests can dispatch
  // to the same store.
  const { store: app } = startTestApp();
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const named = (name: string) => {
    const store = stores.find(({ locationName }) => locationName === name);
    if (!store) throw new Error(`${name} is needed`);
    return store;
  };
  return { app, named, north: named('Larkfield North') };
};

test('times on offer start after the next free one, follow the opening hours and end after a week', async () => {
  const { north, named } = await startDay();
  const late: StoreLocation['workingHours'][keyof StoreLocation['workingHours']] = {
    openIntervals: [{ start: '18:00', end: '00:45' }],
    isClosed: false,
  };
  // Both days get hours that run past midnight. At 23:40 on Wednesday the first times, 00:15 and
  // 00:30, already carry Thursday's date but belong to Wednesday's interval; 11:15 then comes from
  // Thursday's own hours.
  const bar = { ...north, workingHours: { ...north.workingHours, tuesday: late, wednesday: late } };
  // Each case is a restaurant, the current time and the first times expected. At 11:07 the list
  // starts at 11:45, although 11:30 is more than the 15 minutes of lead time away. Before opening
  // it starts at 11:15, not at 11:00.
  const cases: [StoreLocation, string, string[]][] = [
    [north, '11:07', ['2025-01-08T11:45', '2025-01-08T12:00']],
    [north, '07:20', ['2025-01-08T11:15', '2025-01-08T11:30']],
    [north, '22:00', ['2025-01-09T11:15', '2025-01-09T11:30']],
    [bar, '23:40', ['2025-01-09T00:15', '2025-01-09T00:30', '2025-01-09T11:15']],
  ];
  for (const [store, now, first] of cases)
    expect(orderTimes(store, LEAD, at(now)).slice(0, first.length)).toEqual(first);
  // The week counts today, so it ends on Tuesday the 14th, a quarter of an hour before closing at
  // 21:00.
  expect(orderTimes(north, LEAD, at('12:00')).at(-1)).toBe('2025-01-14T20:45');

  const hill = orderTimes(named('Stonebrook Hill'), LEAD, at('12:00'));
  // 13 January is a Monday, on which this restaurant offers no times.
  expect(hill.filter((time) => time.startsWith('2025-01-13'))).toEqual([]);
  expect(nearestTime(hill, '2025-01-10T18:15')).toBe('2025-01-10T18:15');
  // A time that has already passed moves up to one on offer, while the one above is on offer and
  // stays as it is.
  expect(nearestTime(hill, '2025-01-08T11:15')).toBe('2025-01-08T12:45');
});

test('a group’s deadline can be within the next quarter hours, even before the restaurant opens', async () => {
  const { north } = await startDay();
  // Each case is the current time, the order's time, and the first and last deadline. Without an
  // order time the list ends at 23:45 today; with one it ends at 23:45 on the order's day, even
  // though the order is for noon.
  const cases = [
    ['09:07', '', '2025-01-08T09:30', '2025-01-08T23:45'],
    ['12:00', '', '2025-01-08T12:15', '2025-01-08T23:45'],
    ['12:00', '2025-01-10T12:00', '2025-01-08T12:15', '2025-01-10T23:45'],
  ] as const;
  for (const [now, orderTime, first, last] of cases) {
    const times = deadlineTimes(north, orderTime, at(now));
    expect([times[0], times.at(-1)]).toEqual([first, last]);
  }
});

test('an order is for now if possible, otherwise scheduled, and a chosen time is kept', async () => {
  const { app, named, north } = await startDay();
  app.dispatch(setConfirmedSetup({ store: named('Larkfield Central') }));
  const { cartReducer: order } = app.getState();
  // `changedAt` is the moment at which `setupOfDraft` checks opening hours. It replaces the real
  // time that `startSetupDraft` puts in.
  const draft = { ...startSetupDraft(order), changedAt: at('09:00') };
  const timeOf = (changes: object) => setupOfDraft(order.store, { ...draft, ...changes }, LEAD).time;
  expect(timeOf({})).toBe('');
  // North is still closed at 09:00, so an empty time becomes its first one. At 11:30 it is open
  // and the time stays empty.
  expect(timeOf({ pickupStore: north })).toBe('2025-01-08T11:15');
  expect(timeOf({ pickupStore: north, changedAt: at('11:30') })).toBe('');
  expect(timeOf({ pickupStore: north, time: '2025-01-08T18:00' })).toBe('2025-01-08T18:00');
  // 22:00 is after closing, so the time moves back to the last one that day.
  expect(timeOf({ pickupStore: north, time: '2025-01-08T22:00' })).toBe('2025-01-08T20:45');
});

test('what the guest has not chosen follows the order, but one that moves keeps its time', async () => {
  const { app, named, north } = await startDay();
  const selection = () => app.getState().cartReducer.store;
  app.dispatch(setConfirmedSetup({ store: named('Larkfield Central'), time: '2025-01-08T18:00' }));
  const draft = startSetupDraft(app.getState().cartReducer);
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  // another phone changes the time
  for (const time of ['2025-01-08T19:00', '']) {
    app.dispatch(setConfirmedSetup({ time }));
    // The order itself is still at the first restaurant; only the draft names another. That does
    // not count as a move, so the draft takes over the order's time, even an empty one.
    expect(setupOfDraft(selection(), { ...draft, pickupStore: north }, LEAD)).toMatchObject({ store: north, time });
  }
  // it makes it a delivery from another restaurant, and the cart loses its time
  app.dispatch(setConfirmedSetup({ handoff: 2, store: north, address, time: '' }));
  // Now the order's restaurant differs from the one in `initial` and its time is empty, so the
  // time from when the draft began comes back.
  expect(setupOfDraft(selection(), draft, LEAD)).toEqual({
    handoff: 2,
    store: north,
    address,
    time: '2025-01-08T18:00',
  });
});

test('finds what prevents a confirmation', async () => {
  const { north, named } = await startDay();
  const address = { line: '12 Alder Street, Larkfield, NE 68001', building: '', saved: null };
  const setup: OrderSetupValues = { handoff: 1, store: north, address, time: '' };
  const noon = at('12:00');
  const closed = 'This location is currently closed.';
  // Each case is a change to the setup, the current time and the message. The closed check applies
  // only without a time, so at 21:01 a time tomorrow is accepted. A restaurant that takes no
  // orders is refused even with a time. 21:00 itself, the closing time, cannot be ordered.
  const cases: [Partial<OrderSetupValues>, number, string][] = [
    [{}, noon, ''],
    [{}, at('21:01'), `${closed} Select a different location, or schedule an order for later at this location.`],
    [{}, at('20:40'), 'This location isn’t accepting online orders at this time.'],
    [{ time: '2025-01-09T11:15' }, at('21:01'), ''],
    [{ time: '2025-01-08T12:00' }, noon, 'Pickup time no longer available. Please select a new time.'],
    [{ time: '2025-01-09T21:00' }, noon, 'Pickup time no longer available. Please select a new time.'],
    [{ handoff: 2, time: '2025-01-08T11:15' }, noon, 'Delivery time no longer available. Please select a new time'],
    [
      { store: named('Larkfield Yard'), time: '2025-01-09T12:00' },
      noon,
      `${closed} Please select a different location.`,
    ],
    [{ store: undefined }, noon, 'Select Restaurant'],
    [{ handoff: 2, address: { ...address, line: '' } }, noon, 'Please enter an address to continue.'],
  ];
  // The changes are part of the comparison so that a failure shows which case it was.
  for (const [changes, now, text] of cases)
    expect([changes, setupProblem({ ...setup, ...changes }, now)]).toEqual([changes, text]);

  const soonClosed = at('20:40');
  // Twenty minutes before closing, "as soon as possible" is withheld only from an order that is
  // scheduled.
  expect([false, true].map((isAhead) => canChooseAsap(north, isAhead, soonClosed))).toEqual([true, false]);

  const monday = [{ fineprint: 'Dovik Monday only: valid for orders on a Monday.' }];
  // An empty time counts as `noon`, a Wednesday, so the deal is lost. The 13th is a Monday and
  // keeps it, the 14th loses it, and without rewards there is nothing to lose.
  const loses = (time: string, rewards = monday) => losesMondayDeal(rewards, { ...setup, time }, noon);
  expect([loses(''), loses('2025-01-13T12:00'), loses('2025-01-14T12:00'), loses('', [])]).toEqual([
    true,
    false,
    true,
    false,
  ]);
});
