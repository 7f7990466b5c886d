/*
 * Tests `groupView` on carts that have passed through the real reducer, so the state has the form
 * the screens get. The same sample order is seen by its host and by another participant, and the
 * clock is an argument, which makes the deadline testable to the minute.
 */
import { onUpdateCarts } from '@/store/cart/slice';
import { getGOCartList, goaddproductmock } from '@/testing/samples/groupOrders';
import { startTestApp } from '@/testing/testApp';
import type { GroupCart } from '@/types/groupOrder';
import { groupView } from './groupView';

const central = { timeZone: 'America/Chicago' };
/**
 * 18:00 UTC is 12:00 in Chicago, which is six hours behind in January.
 */
const noon = Date.parse('2025-01-08T18:00:00Z');

const viewOf = (cart: GroupCart, now = noon) => {
  const { store } = startTestApp();
  store.dispatch(onUpdateCarts(cart));
  return groupView(store.getState().cartReducer, central, now);
};
/** The same group order as another participant sees it. */
const seenBy = (name: string): GroupCart => ({
  ...goaddproductmock,
  participants: goaddproductmock.participants.map((one) => ({ ...one, isMine: one.name === name })),
});

test('a host sees who has joined, what each has chosen, and whether the order is large enough', () => {
  // `toMatchObject` compares arrays with their length, so `members: []` demands an empty list and
  // the two names below allow no third.
  expect(viewOf(getGOCartList)).toMatchObject({ hasNoMembers: true, missedMinimum: 25, members: [], isLate: false });
  expect(viewOf(goaddproductmock)).toMatchObject({
    hasNoMembers: false,
    missedMinimum: undefined,
    memberCount: 2,
    doneCount: 1,
    members: [{ name: 'Ben' }, { name: 'Cy' }],
  });
  // Everybody but the host leaves. They stay in the list as CANCELLED, and the group must still
  // count as having no members.
  const participants = goaddproductmock.participants.map((one) =>
    one.isMine ? one : { ...one, memberStatus: 'CANCELLED' as const },
  );
  expect(viewOf({ ...goaddproductmock, participants }).hasNoMembers).toBe(true);
});

test('a member sees who is done, and the deadline in the restaurant’s time zone', () => {
  expect(viewOf(seenBy('Cy'))).toMatchObject({ isMember: true, missedMinimum: undefined, members: [{ name: 'Ben' }] });
  // The sample's deadline lies between these two moments, 12:29 and 12:31 in Chicago.
  expect([noon + 29 * 60_000, noon + 31 * 60_000].map((now) => viewOf(seenBy('Cy'), now).isLate)).toEqual([
    false,
    true,
  ]);
});
