import { keys } from '@/config/appConstants';
import { pushTokenFields } from '@/services/authentication';
import { profileInfo } from '@/services/user';
import type { Profile, ProfileRequest, Subscriptions, UserDetails } from '@/types/session';
import { getBirthdayText, monthStrToIndex } from '@/utils/dates';
import { phoneUnmask } from '@/utils/phone';
import { getData, storeAsyncData } from '@/utils/storage';
import { afterSilence, dataOf, done, operation, outcomeOf, type Thunk } from '../operation';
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
    const { userDetails: before = {} } = getState().cartReducer.user;
    const { audience_token } = before;
    if (audience_token) {
      const complete = async () => dataOf(await profileInfo.completeProfile(request, audience_token));
      // a second time it does no harm, and brings the tokens that the first answer had
      const completed = await afterSilence(await complete(), complete);
      if (!completed.ok) return rejectWithValue(completed);
      await dispatch(startSession(completed.value));
      return;
    }
    const answer = dataOf<Profile>(await profileTurn(() => profileInfo.editProfile(request)));
    const saved = await afterSilence(answer, async () => {
      const found = dataOf(await profileTurn(() => profileInfo.getUserContactInfo()));
      return found.ok && has(found.value, request) && !has(before, request) ? found : undefined;
    });
    if (!saved.ok) return rejectWithValue(saved);
    dispatch(takeProfile(saved.value));
  },
);

/** Whether a profile says what was to be saved. */
const has = (profile: UserDetails, { firstname, lastname, phone }: ProfileRequest) =>
  profile.first_name === firstname && profile.last_name === lastname && (!phone || profile.phone === phone);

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
