import { keys } from '@/config/appConstants';
import { profileInfo } from '@/services/user';
import { getData, storeAsyncData } from '@/utils/storage';
import { dataOf, isRefused, operation, resolveLostAnswer, success, type Thunk } from '../operation';
import { changeProfile, type ProfileChange, profileRequest } from './profile';
import { setSignInAnswerLost } from './slice';
import { startSession } from './startSession';

/** Saves the member's details. If the account lacked some, it is complete now and its session starts. */
export const editUserProfileThunk = operation<void, ProfileChange>(
  'user/editUserProfileThunk',
  (change) => async (dispatch, getState) => {
    const { userDetails = {} } = getState().cartReducer.user;
    const { audience_token } = userDetails;
    if (!audience_token) {
      const saved = await dispatch(changeProfile(change));
      return saved.ok ? success(undefined) : saved;
    }
    const request = await profileRequest(change, userDetails);
    const complete = async () => dataOf(await profileInfo.completeProfile(request, audience_token));
    // sending it twice does no harm, and returns the tokens of a lost answer
    const completed = await resolveLostAnswer(await complete(), complete);
    if (!completed.ok) {
      if (!isRefused(completed)) dispatch(setSignInAnswerLost(true));
      return completed;
    }
    await dispatch(startSession(completed.value));
    return success(undefined);
  },
);

/** Sends the phone's push token with the profile, after each sign-in and for each new token. */
export const pnProfileUpdate = (): Thunk => async (dispatch, getState) => {
  const { token } = getState().cartReducer.user;
  if (!token || (await getData(keys.profileUpdate)) === 'true') return success(undefined);
  const sent = await dispatch(changeProfile({}));
  if (!sent.ok) return sent;
  await storeAsyncData(keys.profileUpdate, 'true');
  return success(undefined);
};
