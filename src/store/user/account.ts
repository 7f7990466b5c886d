import { signInAPI } from '@/services/authentication';
import { userInfoAPI } from '@/services/user';
import { endSession } from '../endSession';
import { isRefused, operation, resolveLostAnswer, success, successOrRefusal } from '../operation';
import { saveStateNow } from '../saveStateNow';
import type { AppDispatch, RootState } from '../state';
import { getLoggedInUserContactInfo } from './profile';
import { setDeletionAnswerLost } from './slice';

export const signOutThunk = operation<void>('user/signOutThunk', (_, { dispatch }) =>
  dispatch(signOutAtOnce('signOut')),
);

/** The phone signs the member out at once, even if the service cannot be reached. */
const signOutAtOnce =
  (ending: 'signOut' | 'passwordReset') => async (dispatch: AppDispatch, getState: () => RootState) => {
    const { token } = getState().cartReducer.user;
    await dispatch(endSession(ending));
    if (token) void signInAPI.signOut(token);
  };

/** If the service does not delete the account, the member stays signed in. */
export const deleteAccountThunk = operation<void>(
  'user/deleteAccountThunk',
  async (_, { dispatch, getState, rejectWithValue }) => {
    const { isDeletionAnswerLost } = getState().userReducer;
    const hasEnded = () => !getState().cartReducer.user.token;
    // if the session has ended elsewhere, the refusal that follows would look like a deleted account
    const profile = await dispatch(getLoggedInUserContactInfo());
    const isGone = !profile.ok && hasEnded() && isDeletionAnswerLost;
    if (!profile.ok && !isGone) return rejectWithValue(profile);
    dispatch(setDeletionAnswerLost(true));
    await saveStateNow();
    const deleted = await resolveLostAnswer(
      isGone ? success(undefined) : successOrRefusal(await userInfoAPI.deleteAccount()),
      async () => {
        // if the account is gone, this request ends the session
        await dispatch(getLoggedInUserContactInfo());
        return hasEnded() ? success(undefined) : undefined;
      },
    );
    if (!deleted.ok) {
      if (isRefused(deleted)) dispatch(setDeletionAnswerLost(false));
      return rejectWithValue(deleted);
    }
    await dispatch(endSession('deletion'));
  },
);

/** Sends an e-mail with which the member can change the password. This ends the current session. */
export const userResetPassword = operation<void, string>(
  'user/userResetPassword',
  async (email, { dispatch, getState, rejectWithValue }) => {
    const sent = successOrRefusal(await signInAPI.getPasswordChangeReset(email));
    if (!sent.ok) return rejectWithValue(sent);
    if (getState().cartReducer.isLoggedIn) await dispatch(signOutAtOnce('passwordReset'));
  },
);
