import { pushRegistrationAPI } from '@/services/notification';
import { getDevicePushToken, getDeviceToken, pushTokenKey } from '@/services/pushToken';
import { userAPI } from '@/services/user';
import type { Allergen } from '@/types/customer';
import type { Outcome } from '@/types/outcome';
import type { Subscriptions } from '@/types/session';
import { type AllergenChanges, enabledById, withChanges } from '@/utils/allergens';
import { inTurn } from '@/utils/inTurn';
import { storeAsyncData } from '@/utils/storage';
import { applyAllergens } from '../cart/slice';
import { afterSilence, dataOf, done, operation, outcomeOf, request, successOf, type Thunk } from '../operation';
import { hasAll } from '../savedList';
import { changeProfile } from './profile';

/**
 * Changes which marketing messages the member gets. The phone is registered for push messages if all are on, and
 * removed if none is.
 */
export const updateNotificationPreferences = operation<void, Partial<Subscriptions>>(
  'user/updateNotificationPreferences',
  async (subscriptions, { dispatch, rejectWithValue }) => {
    const saved = await dispatch(changeProfile({ subscriptions }));
    if (!saved.ok) return rejectWithValue(saved);
    const { marketing_email_subscription: email, marketing_pn_subscription: push, communicable_email } = saved.value;
    if (email === push) void registerForPush(communicable_email, push);
  },
);

/**
 * Registers the phone for push messages to this member, or removes it. Removing uses the last stored token, because a
 * phone that signs out gives up its own.
 */
export const registerForPush = async (email: string | undefined, isWanted = true) => {
  const token = await (isWanted ? getDeviceToken() : getDevicePushToken());
  if (!token || !email) return;
  if (isWanted) await storeAsyncData(pushTokenKey(), token);
  await (isWanted ? pushRegistrationAPI.register : pushRegistrationAPI.deregister)({ token, email });
};

/** Requests run one after another, so no late list replaces a newer one. */
const turn = inTurn();

/** Guests get the list too, with nothing selected. */
export const getAllPrefernces = request('user/getAllPrefernces', () => turn(() => userAPI.getPrefernences()));

/**
 * Applies the member's allergens to the menu. If they cannot be loaded, the menu marks nothing instead of the guest's
 * choice. What was chosen in the menu meanwhile stays.
 */
export const markAllergens = (): Thunk => async (dispatch, getState) => {
  const { allergens } = getState().cartReducer;
  const avoided = await outcomeOf(dispatch(getAllPrefernces()));
  if (getState().cartReducer.allergens === allergens) dispatch(applyAllergens(avoided.ok ? avoided.value : []));
  return avoided.ok ? done(undefined) : avoided;
};

/**
 * Saves changes to the member's allergens. The service takes only complete lists. The menu uses the new list from then
 * on.
 */
export const setAllergenceThunk = operation<Allergen[], AllergenChanges>(
  'user/setAllergenceThunk',
  async (changes, { dispatch, rejectWithValue }) => {
    const saved = await turn(async (): Promise<Outcome<Allergen[]>> => {
      const latest = dataOf(await userAPI.getPrefernences());
      if (!latest.ok) return latest;
      const allergens = withChanges(latest.value, changes);
      const allergenData = allergens.map(({ id, enable }) => ({ allergenId: id, enable }));
      const sent = await afterSilence(successOf(await userAPI.setAllergens({ allergenData })), async () => {
        const found = dataOf(await userAPI.getPrefernences());
        return found.ok && hasAll(enabledById(found.value), changes) ? done(undefined) : undefined;
      });
      return sent.ok ? done(allergens) : sent;
    });
    if (!saved.ok) return rejectWithValue(saved);
    dispatch(applyAllergens(saved.value));
    return saved.value;
  },
);
