import { keys } from '@/config/appConstants';
import { pushTokenFields } from '@/services/authentication';
import { profileInfo } from '@/services/user';
import type { ProfileRequest, Subscriptions } from '@/types/session';
import { getBirthdayText, monthStrToIndex } from '@/utils/dates';
import { phoneUnmask } from '@/utils/phone';
import { getData, storeAsyncData } from '@/utils/storage';
import { dataOf, done, operation, outcomeOf, type Thunk } from '../operation';
import { profileTurn, takeProfile } from './profile';
import { startSession } from './startSession';

export interface ProfileChange {
  firstName: string;
  lastName: string;
  /** However it is written. */
  phone?: string;
  /** "March 07"; it can be set only once. */
  birthday?: string;
  referralCode?: string;
  /** Only for an account that has none. */
  email?: string;
  /** Which marketing messages the member wants. */
  subscriptions?: Subscriptions;
}

/** Saves the member's details. With them an account that lacked some is complete, and its session begins. */
export const editUserProfileThunk = operation<void, ProfileChange>(
  'user/editUserProfileThunk',
  async (change, { dispatch, getState, rejectWithValue }) => {
    const request = await profileRequest(change);
    const { audience_token } = getState().cartReducer.user.userDetails ?? {};
    if (audience_token) {
      const completed = dataOf(await profileInfo.completeProfile(request, audience_token));
      if (!completed.ok) return rejectWithValue(completed);
      await dispatch(startSession(completed.value));
      return;
    }
    const saved = dataOf(await profileTurn(() => profileInfo.editProfile(request)));
    if (!saved.ok) return rejectWithValue(saved);
    dispatch(takeProfile(saved.value));
  },
);

/** Sends the profile as it is, once after each sign-in and each new push token: the service learns of the phone by it. */
export const pnProfileUpdate = (): Thunk => async (dispatch, getState) => {
  const { token, userDetails = {} } = getState().cartReducer.user;
  if (!token || (await getData(keys.profileUpdate)) === 'true') return done(undefined);
  const { first_name: firstName = '', last_name: lastName = '', phone, birthday = '' } = userDetails;
  const profile = { firstName, lastName, phone, birthday: getBirthdayText(birthday) };
  const sent = await outcomeOf(dispatch(editUserProfileThunk(profile)));
  if (sent.ok) await storeAsyncData(keys.profileUpdate, 'true');
  return sent;
};

const profileRequest = async (change: ProfileChange): Promise<ProfileRequest> => {
  const [month = '', day] = change.birthday?.split(' ') ?? [];
  const birthmonth = monthStrToIndex(month) + 1;
  const pushToken = await pushTokenFields();
  return {
    firstname: change.firstName,
    lastname: change.lastName,
    ...(change.phone && { phone: phoneUnmask(change.phone) }),
    ...(birthmonth && day && { birthmonth: String(birthmonth).padStart(2, '0'), birthday: day }),
    ...(change.referralCode && { referral_code: change.referralCode }),
    ...(change.email && { email: change.email }),
    ...(change.subscriptions && { subscriptions: change.subscriptions }),
    ...pushToken,
    ...(pushToken.gcm_token && { fcm_token: pushToken.gcm_token }),
  };
};
