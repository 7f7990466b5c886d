import { keys } from '@/config/appConstants';
import { allKeys, removeItem } from '@/platform/keyValueStore';
import { analyticsLoyaltyCheck, analyticsLoyaltyUserId } from '@/services/analytics';
import { updateContext } from '@/services/featureConfig';
import { setSplunkUserId } from '@/services/monitoring';
import { unRegisterRemoteMessages } from '@/services/push';
import { clearRequestLog } from '@/services/requestLog';
import { clearSession } from '@/services/session/session';
import { onLogin } from './cart/slice';
import { persistedParts, storageKeyOf } from './persisted';
import { type Ending, resetSessionState } from './resetSessionState';
import { waitForSignIn } from './signInGate';
import type { AppDispatch, RootState } from './state';
import { hashEmail, removeBiometricCredentials } from './user/credentials';
import { removeFromPush } from './user/pushRegistration';

/**
 * Ends a member's session and removes everything of theirs from memory and device, even if single steps fail. After a
 * sign-out the member can return by face or fingerprint. Another member's sign-in by face or fingerprint always stays.
 */
export const endSession = (ending: Ending) => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { token, userDetails } = getState().cartReducer.user;
  if (!token && userDetails?.audience_token) {
    // the account lacked details, so no session had begun. Everything in the app is still the guest's
    dispatch(onLogin({}));
    return;
  }
  // do this first, while member and push token are known
  void dispatch(removeFromPush(userDetails?.email));
  const { biometricsOwner, isBiometricsEnabled: wasEnabled } = getState().userReducer;
  const isOthers = biometricsOwner !== hashEmail(userDetails?.email);
  const isBiometricsEnabled = wasEnabled && (ending === 'signOut' || isOthers);
  // the persistor then updates the stored state and the stored secrets
  dispatch(resetSessionState({ isBiometricsEnabled, ending }));
  analyticsLoyaltyCheck('disabled');
  analyticsLoyaltyUserId('null');
  setSplunkUserId('');
  void updateContext();
  clearRequestLog();
  const steps = [
    clearSession(),
    isBiometricsEnabled || removeBiometricCredentials(),
    removeStoredData(ending),
    unRegisterRemoteMessages(),
  ];
  for (const { status } of await Promise.allSettled(steps)) {
    // do not log the reason: it may contain a secret
    if (status === 'rejected') console.warn('Something of the session could not be removed');
  }
};

/** Lets a guest start again. Does nothing for a member, who may have signed in a moment ago. */
export const resetGuestState = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  await waitForSignIn();
  const { cartReducer, userReducer } = getState();
  if (cartReducer.user.userDetails) return;
  dispatch(resetSessionState({ isBiometricsEnabled: userReducer.isBiometricsEnabled }));
};

/** Entries that belong to the device: a tester's settings, and the stored state, which has just been reset. */
const keptForDevice: readonly string[] = [keys.enviornment, keys.brand, ...persistedParts.map(storageKeyOf)];

/** What the phone's owner has already seen. It is removed only with the account. */
const keptForOwner: readonly string[] = [keys.lastClosedDate, keys.lastPromoModalUpdated];

/** Removes everything else that the app has stored on the device. */
const removeStoredData = async (ending: Ending) => {
  const kept = ending === 'deletion' ? keptForDevice : [...keptForDevice, ...keptForOwner];
  const keysToRemove = (await allKeys()).filter((key) => !kept.includes(key));
  await Promise.all(keysToRemove.map(removeItem));
};
