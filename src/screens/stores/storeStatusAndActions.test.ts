/*
 * Checks which status, obstacle and actions a restaurant gets, depending on the time and on
 * whether the user can order at once. The first test takes restaurants from the test app by name,
 * changes some of their fields and evaluates each one twice, for a guest and for a member. The
 * second replaces the working hours, so that no day has a time at which the restaurant opens.
 */
import { locationAllAPI } from '@/services/location';
import { startTestApp } from '@/testing/testApp';
import type { StoreLocation } from '@/types/store';
import { storeStatusAndActions } from './storeStatusAndActions';

/**
 * For restaurants that are out of service. Their details are hidden too, unlike those of one that
 * only takes no online orders.
 */
const SHUT = { isClosed: true, hasDetails: false, actions: [] };

test('finds the status and actions of a restaurant for guests and members', async () => {
  startTestApp();
  const stores = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  const named = (name: string) => stores.find(({ locationName }) => locationName === name);
  // a Wednesday at noon; North is open from 11 to 9, and Stonebrook Hill is closed on Mondays
  const noon = Date.parse('2025-01-08T18:00:00Z');
  // Moves the clock from Wednesday noon: 8.5 is 20:30, shortly before closing, -2 is 10:00, before
  // opening, 10 is 22:00, and -48 is noon on Monday.
  const hours = (count: number) => noon + count * 3_600_000;
  // Name, time, changed fields, then what is expected for a guest and for a member. Being closed
  // is no obstacle: a guest can still select the restaurant, and a member loses only 'orderNow'.
  const cases: [string, number, Partial<StoreLocation>, object, object][] = [
    [
      'Larkfield North',
      noon,
      {},
      { isClosed: false, actions: ['selectLocation'] },
      { actions: ['orderAhead', 'orderNow'] },
    ],
    ['Larkfield North', hours(8.5), {}, { isClosed: false }, { actions: ['orderAhead', 'orderNow'] }],
    ['Larkfield North', hours(-2), {}, { isClosed: true, actions: ['selectLocation'] }, { actions: ['orderAhead'] }],
    ['Larkfield North', hours(10), {}, { isClosed: true, actions: ['selectLocation'] }, { actions: ['orderAhead'] }],
    ['Larkfield Yard', noon, {}, { ...SHUT, canBeSaved: false, obstacle: 'temporarilyClosed' }, SHUT],
    ['Old Larkfield', noon, {}, { ...SHUT, canBeSaved: true, obstacle: 'permanentlyClosed' }, SHUT],
    ['Old Larkfield', noon, { onlineAvailable: false }, { canBeSaved: false }, { obstacle: 'permanentlyClosed' }],
    [
      'Stonebrook',
      noon,
      {},
      { isClosed: false, hasDetails: true, obstacle: 'onlineOrderUnavailable' },
      { actions: [] },
    ],
    [
      'Stonebrook Hill',
      hours(-48),
      {},
      { isClosed: true, actions: ['selectLocation'] },
      { obstacle: undefined, actions: ['orderAhead'] },
    ],
  ];
  for (const [name, now, changes, forGuest, forMember] of cases) {
    const store = named(name);
    if (!store) throw new Error(`${name} is needed`);
    // toMatchObject compares only the fields that a row names, but a list of actions must match
    // completely, in its order.
    expect(storeStatusAndActions({ ...store, ...changes }, false, now)).toMatchObject(forGuest);
    expect(storeStatusAndActions({ ...store, ...changes }, true, now)).toMatchObject(forMember);
  }
});

test('a restaurant that never opens offers nothing', async () => {
  startTestApp();
  const [store] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  if (!store) throw new Error('A restaurant is needed');
  // The day is not marked as closed; it only has no opening times.
  const never = { openIntervals: [], isClosed: false };
  const workingHours = {
    monday: never,
    tuesday: never,
    wednesday: never,
    thursday: never,
    friday: never,
    saturday: never,
    sunday: never,
  };
  const expected = { isClosed: true, obstacle: 'temporarilyClosed', actions: [] };
  // No time is passed, because without opening times the result is the same at any moment.
  for (const canOrder of [false, true])
    expect(storeStatusAndActions({ ...store, workingHours }, canOrder)).toMatchObject(expected);
});
