/*
 * Runs readLegacyEmail twice on a fresh store for each stored profile text, and checks both
 * answers and whether another read is still allowed.
 */
import { createAppStore } from '../store';
import { readLegacyEmail } from './legacyProfile';

let mockProfile = '';
jest.mock('@/platform/earlierApp', () => ({ readEarlierProfile: async () => mockProfile }));

test.each([
  ['nothing', '', ['', '']],
  ['what cannot be read', '{"Email":', ['', '']],
  ['a profile', '{"Email":"ada@example.com"}', ['ada@example.com', '']],
  ['one that belongs to Apple', '{"Email":"ada@example.com","AppleUserId":"1"}', ['', '']],
])('reads the address of the earlier app’s member, known by %s, once', async (_, profile, emails) => {
  mockProfile = profile;
  const { dispatch, getState } = createAppStore();
  expect([await dispatch(readLegacyEmail()), await dispatch(readLegacyEmail())]).toEqual(emails);
  // Only the readable profiles end in a brace. The Apple one uses up the read too, although its
  // address is withheld.
  expect(getState().userReducer.legacyData.canFetch).toBe(!profile.endsWith('}'));
});
