import { userAPI } from '@/services/user';
import type { Allergen } from '@/types/customer';
import type { Outcome } from '@/types/outcome';
import type { Subscriptions } from '@/types/session';
import { type AllergenChanges, applyAllergenChanges, enabledById } from '@/utils/allergens';
import { createQueue } from '@/utils/queue';
import { applyAllergens } from '../cart/slice';
import { hasAllValuesOf } from '../listChangeOperation';
import {
  dataOf,
  operation,
  requestOperation,
  resolveLostAnswer,
  success,
  successOrRefusal,
  type Thunk,
} from '../operation';
import { changeProfile } from './profile';
import { registerForPush, removeFromPush } from './pushRegistration';

/**
 * Changes which marketing messages the member gets. The phone is registered for push messages if all are on, and
 * removed if none is.
 */
export const updateNotificationPreferences = operation<void, Partial<Subscriptions>>(
  'user/updateNotificationPreferences',
  (subscriptions) => async (dispatch) => {
    const saved = await dispatch(changeProfile({ subscriptions }));
    if (!saved.ok) return saved;
    const { marketing_email_subscription: email, marketing_pn_subscription: push, communicable_email } = saved.value;
    if (email === push) void dispatch((push ? registerForPush : removeFromPush)(communicable_email));
    return success(undefined);
  },
);

/** Requests run one after another, so no late list replaces a newer one. */
const inQueue = createQueue();

/** Loads the allergens and marks those that the member avoids. Guests get the list too, with nothing selected. */
export const getAllPrefernces = requestOperation('user/getAllPrefernces', () =>
  inQueue(() => userAPI.getPrefernences()),
);

/**
 * Applies the member's allergens to the menu. If they cannot be loaded, the menu marks nothing instead of the guest's
 * choice. What was chosen in the menu meanwhile stays.
 */
export const loadMenuAllergenFilter = (): Thunk => async (dispatch, getState) => {
  const { allergens } = getState().cartReducer;
  const preferences = await dispatch(getAllPrefernces());
  if (getState().cartReducer.allergens === allergens) dispatch(applyAllergens(preferences.ok ? preferences.value : []));
  return preferences.ok ? success(undefined) : preferences;
};

/**
 * Saves changes to the member's allergens. The service takes only complete lists. The menu uses the new list from then
 * on.
 */
export const setAllergenceThunk = operation<Allergen[], AllergenChanges>(
  'user/setAllergenceThunk',
  (changes) => async (dispatch) => {
    const saved = await inQueue(async (): Promise<Outcome<Allergen[]>> => {
      const latest = dataOf(await userAPI.getPrefernences());
      if (!latest.ok) return latest;
      const allergens = applyAllergenChanges(latest.value, changes);
      const allergenData = allergens.map(({ id, enable }) => ({ allergenId: id, enable }));
      const sent = await resolveLostAnswer(successOrRefusal(await userAPI.setAllergens({ allergenData })), async () => {
        const found = dataOf(await userAPI.getPrefernences());
        return found.ok && hasAllValuesOf(enabledById(found.value), changes) ? success(undefined) : undefined;
      });
      return sent.ok ? success(allergens) : sent;
    });
    if (saved.ok) dispatch(applyAllergens(saved.value));
    return saved;
  },
);
