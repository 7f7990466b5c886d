import { signInAPI } from '@/services/authentication';
import { userInfoAPI } from '@/services/user';
import { endSession } from '../endSession';
import { isRefused, operation, resolveLostAnswer, success, successOrRefusal, type Thunk } from '../operation';
import { saveStateNow } from '../saveStateNow';
import { getLoggedInUserContactInfo } from './profile';
import { setDeletionAnswerLost } from './slice';

export const signOutThunk = operation('user/signOutThunk', () => signOutAtOnce('signOut'));

/** The phone signs the member out at once, even if the service cannot be reached. */
const signOutAtOnce =
  (ending: 'signOut' | 'passwordReset'): Thunk =>
  async (dispatch, getState) => {
    const { token } = getState().cartReducer.user;
    await dispatch(endSession(ending));
    if (token) void signInAPI.signOut(token);
    return success(undefined);
  };

/** If the service does not delete the account, the member stays signed in. */
export const deleteAccountThunk = operation<void>('user/deleteAccountThunk', () => async (dispatch, getState) => {
  const { isDeletionAnswerLost } = getState().userReducer;
  const hasEnded = () => !getState().cartReducer.user.token;
  // if the session has ended elsewhere, the refusal that follows would look like a deleted account
  const profile = await dispatch(getLoggedInUserContactInfo(true));
  const isGone = !profile.ok && hasEnded() && isDeletionAnswerLost;
  if (!profile.ok && !isGone) return profile;
  dispatch(setDeletionAnswerLost(true));
  await saveStateNow();
  const deleted = await resolveLostAnswer(
    isGone ? success(undefined) : successOrRefusal(await userInfoAPI.deleteAccount()),
    async () => {
      // if the account is gone, this request ends the session
      await dispatch(getLoggedInUserContactInfo(true));
      return hasEnded() ? success(undefined) : undefined;
    },
  );
  if (deleted.ok) await dispatch(endSession('deletion'));
  else if (isRefused(deleted)) dispatch(setDeletionAnswerLost(false));
  return deleted;
});

/** Sends an e-mail with which the member can change the password. This ends the current session. */
export const userResetPassword = operation<void, string>(
  'user/userResetPassword',
  (email) => async (dispatch, getState) => {
    const sent = successOrRefusal(await signInAPI.getPasswordChangeReset(email));
    if (sent.ok && getState().cartReducer.isLoggedIn) await dispatch(signOutAtOnce('passwordReset'));
    return sent;
  },
);
