import { signInAPI } from '@/services/authentication';
import { profileInfo, userInfoAPI } from '@/services/user';
import { endSession } from '../endSession';
import { afterSilence, dataOf, done, operation, successOf } from '../operation';
import type { AppDispatch, RootState } from '../state';

export const signOutThunk = operation<void>('user/signOutThunk', (_, { dispatch }) => dispatch(signOut('signOut')));

/** The device forgets the member at once, whether or not the service hears of it. */
const signOut = (ending: 'signOut' | 'passwordReset') => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { token } = getState().cartReducer.user;
  await dispatch(endSession(ending));
  if (token) void signInAPI.signOut(token);
};

/** An account that the service keeps stays signed in. */
export const deleteAccountThunk = operation<void>(
  'user/deleteAccountThunk',
  async (_, { dispatch, getState, rejectWithValue }) => {
    // a session that has ended before says nothing about the account
    const known = dataOf(await profileInfo.getUserContactInfo());
    if (!known.ok) return rejectWithValue(known);
    const deleted = await afterSilence(successOf(await userInfoAPI.deleteAccount()), async () => {
      // without an account the session ends with this request
      await profileInfo.getUserContactInfo();
      return getState().cartReducer.user.token ? undefined : done(undefined);
    });
    if (!deleted.ok) return rejectWithValue(deleted);
    await dispatch(endSession('deletion'));
  },
);

/** Has a mail sent by which the password can be changed. That ends the session of whoever is signed in. */
export const userResetPassword = operation<void, string>(
  'user/userResetPassword',
  async (email, { dispatch, getState, rejectWithValue }) => {
    const sent = successOf(await signInAPI.getPasswordChangeReset(email));
    if (!sent.ok) return rejectWithValue(sent);
    if (getState().cartReducer.isLoggedIn) await dispatch(signOut('passwordReset'));
  },
);
