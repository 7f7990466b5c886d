import { signInAPI } from '@/services/authentication';
import { profileInfo, userInfoAPI } from '@/services/user';
import { endSession } from '../endSession';
import { afterSilence, dataOf, done, operation, successOf } from '../operation';
import type { AppDispatch, RootState } from '../state';

export const signOutThunk = operation<void>('user/signOutThunk', (_, { dispatch }) => dispatch(signOut('signOut')));

/** The phone signs the member out at once, even if the service cannot be reached. */
const signOut = (ending: 'signOut' | 'passwordReset') => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { token } = getState().cartReducer.user;
  await dispatch(endSession(ending));
  if (token) void signInAPI.signOut(token);
};

/**
 * The member whose deletion had no answer, and neither had the look at the profile after it. If their session has ended
 * at the next try, the account is gone.
 */
let unheard: string | undefined;

/** If the service does not delete the account, the member stays signed in. */
export const deleteAccountThunk = operation<void>(
  'user/deleteAccountThunk',
  async (_, { dispatch, getState, rejectWithValue }) => {
    const { email } = getState().cartReducer.user.userDetails ?? {};
    const hasEnded = () => !getState().cartReducer.user.token;
    // if the session has ended elsewhere, the refusal that follows would look like a deleted account
    const known = dataOf(await profileInfo.getUserContactInfo());
    const isGone = !known.ok && hasEnded() && email !== undefined && email === unheard;
    if (!known.ok && !isGone) return rejectWithValue(known);
    unheard = undefined;
    const deleted = await afterSilence(
      isGone ? done(undefined) : successOf(await userInfoAPI.deleteAccount()),
      async () => {
        // if the account is gone, this request ends the session
        const found = dataOf(await profileInfo.getUserContactInfo());
        if (hasEnded()) return done(undefined);
        if (!found.ok) unheard = email;
      },
    );
    if (!deleted.ok) return rejectWithValue(deleted);
    await dispatch(endSession('deletion'));
  },
);

/** Sends an e-mail with which the member can change the password. This ends the current session. */
export const userResetPassword = operation<void, string>(
  'user/userResetPassword',
  async (email, { dispatch, getState, rejectWithValue }) => {
    const sent = successOf(await signInAPI.getPasswordChangeReset(email));
    if (!sent.ok) return rejectWithValue(sent);
    if (getState().cartReducer.isLoggedIn) await dispatch(signOut('passwordReset'));
  },
);
