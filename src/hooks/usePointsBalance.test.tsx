/*
 * Renders `usePointsBalance` for a signed-in member of the test app, renews the session's token,
 * and counts the requests for the balance.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { onLoginSessionUpdate } from '@/store/cart/slice';
import { startMemberApp } from '@/testing/startMember';
import { usePointsBalance } from './usePointsBalance';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The hook is rendered without a navigator, so focus has to be supplied here.
  useIsFocused: () => true,
}));

test('a renewed token does not reload the points', async () => {
  const { store, dispatch, cart, control, signIn } = await startMemberApp();
  await signIn();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = await renderHook(usePointsBalance, { wrapper });
  // Waits for the first load to finish, so that the count below can't miss it.
  await waitFor(() => expect(result.current.available).toBe(1250));
  const { refresh_token: refreshToken = '' } = cart().user;
  await act(async () => dispatch(onLoginSessionUpdate({ accessToken: 'renewed', refreshToken })));
  // Exactly one: the load after signing in, and none for the new token.
  expect(control.requests().filter(({ path }) => path.endsWith('rewards/balance'))).toHaveLength(1);
});
