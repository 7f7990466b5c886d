import { t } from '@/i18n/translate';
import { pushTokenFields } from '@/services/authentication';
import { hasJustChangedAccount } from '@/services/http';
import { profileInfo } from '@/services/user';
import type { Profile, ProfileRequest, Subscriptions, UserDetails } from '@/types/session';
import { getBirthdayText, monthStrToIndex } from '@/utils/dates';
import { phoneUnmask } from '@/utils/phone';
import { createQueue } from '@/utils/queue';
import { onUpdateUserDetails } from '../cart/slice';
import { hasAllValuesOf } from '../listChangeOperation';
import { dataOf, resolveLostAnswer, success, type Thunk } from '../operation';
import { setUserContactData } from '../rewards/slice';
import type { AppDispatch, RootState } from '../state';

/** Requests run one after another, so no late profile replaces a newer one. */
const inQueue = createQueue();

const fetchProfile = async () => dataOf(await profileInfo.getUserContactInfo());

const refreshProfile = (): Thunk<UserDetails> => async (dispatch, getState) => {
  const { userDetails } = getState().cartReducer.user;
  const isCurrent = userDetails?.user_code && hasJustChangedAccount('/profile');
  const profile = isCurrent ? success(userDetails) : await fetchProfile();
  if (profile.ok) dispatch(storeProfile(profile.value));
  return profile;
};

/** Loads the member's profile. */
export const getLoggedInUserContactInfo = (): Thunk<UserDetails> => (dispatch) =>
  inQueue(() => dispatch(refreshProfile()));

const storeProfile = (profile: UserDetails) => (dispatch: AppDispatch, getState: () => RootState) => {
  const { user } = getState().cartReducer;
  dispatch(onUpdateUserDetails({ ...user, userDetails: { ...user.userDetails, ...profile } }));
  const { user_code, referral_code } = profile;
  dispatch(setUserContactData({ contactData: { user_code, referral_code } }));
};

/** The fields to change. The others stay as the service has them. */
export interface ProfileChange {
  firstName?: string;
  lastName?: string;
  /** In any format. */
  phone?: string;
  /** "March 07"; it can be set only once. */
  birthday?: string;
  referralCode?: string;
  /** Only for an account without an address. */
  email?: string;
  /** Which marketing messages the member gets. */
  subscriptions?: Partial<Subscriptions>;
}

/**
 * Changes the member's profile. Each request carries the names, and either both subscriptions or none. So this reads
 * the profile first: another phone may have changed them.
 */
export const changeProfile =
  (change: ProfileChange): Thunk<Profile> =>
  (dispatch) =>
    inQueue(async () => {
      const latest = await dispatch(refreshProfile());
      if (!latest.ok) return latest;
      const before = savedFields(latest.value);
      const wanted = changedFields(change, latest.value);
      if (before.birthday && !hasAllValuesOf(before, birthdayFields(change.birthday)))
        return { ok: false, code: 'birthday', message: t('personalInfoPage.birthdayInfo') };

      const answer = dataOf(await profileInfo.editProfile(await profileRequest(change, latest.value)));
      const saved = await resolveLostAnswer(answer, async () => {
        const found = await fetchProfile();
        // if the profile already had these values, it cannot show whether the request arrived
        return found.ok && hasAllValuesOf(savedFields(found.value), wanted) && !hasAllValuesOf(before, wanted)
          ? found
          : undefined;
      });
      if (saved.ok) dispatch(storeProfile(saved.value));
      return saved;
    });

/** The request that changes the `known` profile. */
export const profileRequest = async (change: ProfileChange, known: UserDetails): Promise<ProfileRequest> => {
  const pushToken = await pushTokenFields();
  return {
    ...changedFields(change, known),
    ...(change.referralCode && { referral_code: change.referralCode }),
    ...(change.email && { email: change.email }),
    ...pushToken,
    ...(pushToken.gcm_token && { fcm_token: pushToken.gcm_token }),
  };
};

/** The changed fields that can be checked in the profile afterwards. */
const changedFields = ({ firstName, lastName, phone, birthday, subscriptions }: ProfileChange, known: UserDetails) => {
  const { firstname, lastname, subscriptions: before } = savedFields(known);
  return {
    firstname: firstName ?? firstname,
    lastname: lastName ?? lastname,
    ...(phone && { phone: phoneUnmask(phone) }),
    ...birthdayFields(birthday),
    ...(subscriptions && { subscriptions: { ...before, ...subscriptions } }),
  };
};

/** The profile with the field names of a request. */
const savedFields = (profile: UserDetails) => ({
  firstname: profile.first_name ?? '',
  lastname: profile.last_name ?? '',
  phone: profile.phone,
  ...birthdayFields(getBirthdayText(profile.birthday ?? '')),
  subscriptions: {
    email: profile.marketing_email_subscription ?? false,
    push: profile.marketing_pn_subscription ?? false,
  },
});

const birthdayFields = (text = ''): Pick<ProfileRequest, 'birthday' | 'birthmonth'> => {
  const [month = '', day] = text.split(' ');
  const birthmonth = monthStrToIndex(month) + 1;
  return birthmonth && day ? { birthmonth: String(birthmonth).padStart(2, '0'), birthday: day } : {};
};
