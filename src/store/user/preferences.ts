import { pushTokenFields } from '@/services/authentication';
import { pushRegistrationAPI } from '@/services/notification';
import { getDevicePushToken, getDeviceToken, pushTokenKey } from '@/services/pushToken';
import { notificationAPI, profileInfo, userAPI } from '@/services/user';
import type { Allergen } from '@/types/customer';
import type { Profile, Subscriptions } from '@/types/session';
import { inTurn } from '@/utils/inTurn';
import { storeAsyncData } from '@/utils/storage';
import { applyAllergens } from '../cart/slice';
import { afterSilence, dataOf, done, operation, outcomeOf, request, successOf, type Thunk } from '../operation';
import { getLoggedInUserContactInfo, profileTurn, takeProfile } from './profile';

/** Which marketing messages the member wants. Whoever wants all of them has the phone on their list, whoever wants none off it. */
export const updateNotificationPreferences = operation<void, Subscriptions>(
  'user/updateNotificationPreferences',
  async (subscriptions, { dispatch, getState, rejectWithValue }) => {
    const { first_name = '', last_name = '' } = getState().cartReducer.user.userDetails ?? {};
    const body = { firstname: first_name, lastname: last_name, subscriptions, ...(await pushTokenFields()) };
    const answer = dataOf<Profile>(await profileTurn(() => notificationAPI.putPushNotification(body)));
    const saved = await afterSilence(answer, async () => {
      const found = dataOf(await profileTurn(() => profileInfo.getUserContactInfo()));
      return found.ok && hasWishes(found.value, subscriptions) ? found : undefined;
    });
    if (!saved.ok) return rejectWithValue(saved);
    dispatch(takeProfile(saved.value));
    const { email, push } = subscriptions;
    if (email === push) void registerForPush(saved.value.communicable_email, push);
  },
);

const hasWishes = (profile: Profile, { email, push }: Subscriptions) =>
  profile.marketing_email_subscription === email && profile.marketing_pn_subscription === push;

/** Turns push messages on; by e-mail the member hears as much as they have agreed to. */
export const turnPushOn = (): Thunk => async (dispatch, getState) => {
  const known = await dispatch(getLoggedInUserContactInfo());
  const { marketing_email_subscription: email } = getState().cartReducer.user.userDetails ?? {};
  return email === undefined ? known : outcomeOf(dispatch(updateNotificationPreferences({ email, push: true })));
};

/**
 * Puts the phone on the list for messages to this member, or takes it off; that by the token last kept, since a phone
 * that is being signed out gives its own back.
 */
export const registerForPush = async (email: string | undefined, isWanted = true) => {
  const token = await (isWanted ? getDeviceToken() : getDevicePushToken());
  if (!token || !email) return;
  if (isWanted) await storeAsyncData(pushTokenKey(), token);
  await (isWanted ? pushRegistrationAPI.register : pushRegistrationAPI.deregister)({ token, email });
};

/** One after another, so that no late list replaces a newer one. */
const turn = inTurn();

/** A guest gets them too, none of them chosen. */
export const getAllPrefernces = request('user/getAllPrefernces', () => turn(() => userAPI.getPrefernences()));

/** The menu marks what the member avoids. When that does not come, nothing is known, rather than what a guest has chosen. */
export const markAllergens = (): Thunk => async (dispatch) => {
  const avoided = await outcomeOf(dispatch(getAllPrefernces()));
  dispatch(applyAllergens(avoided.ok ? avoided.value : []));
  return avoided.ok ? done(undefined) : avoided;
};

/** Saves which allergens the member avoids; the menu marks them from now on. */
export const setAllergenceThunk = operation<void, Allergen[]>(
  'user/setAllergenceThunk',
  async (allergens, { dispatch, rejectWithValue }) => {
    const allergenData = allergens.map(({ id, enable }) => ({ allergenId: id, enable }));
    const saved = await afterSilence(successOf(await turn(() => userAPI.setAllergens({ allergenData }))), async () => {
      const found = dataOf(await turn(() => userAPI.getPrefernences()));
      return found.ok && hasSame(found.value, allergens) ? done(undefined) : undefined;
    });
    if (!saved.ok) return rejectWithValue(saved);
    dispatch(applyAllergens(allergens));
  },
);

const hasSame = (found: readonly Allergen[], wanted: readonly Allergen[]) =>
  wanted.every(({ id, enable }) => found.some((allergen) => allergen.id === id && allergen.enable === enable));
