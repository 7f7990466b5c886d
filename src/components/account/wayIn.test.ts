/*
 * Checks where `wayIn` sends somebody after a sign-in, and that the place to return to travels
 * along. The third row is also new, which proves that missing details come before the tour.
 */
import type { UserDetails } from '@/types/session';
import { type Entry, wayIn } from './wayIn';

const returnTo = { route: 'QELStoreSearch' } as const;
const member = { phone: '5550100001' };

test.each<[string, UserDetails, Entry, string | undefined]>([
  ['a member goes on', member, {}, undefined],
  ['one whom Facebook knows, too', member, { loginType: 'facebook' }, undefined],
  ['details are missing', { audience_token: 'x', phone: '' }, { isNew: true }, 'QELConfirmPersonal'],
  ['Facebook told no phone number', { phone: '' }, { loginType: 'facebook' }, 'QELOneLastThing'],
  ['the account is new', member, { isNew: true }, 'QELOnboarding'],
  ['it was made after an order', member, { isNew: true, isInformed: true }, undefined],
])('%s', (_, user, entry, route) => {
  // Without a route the `&&` yields undefined, so the same line also expects that there is no
  // destination.
  expect(wayIn(user, { ...entry, returnTo })).toEqual(
    route && { route, params: expect.objectContaining({ returnTo }) },
  );
});
