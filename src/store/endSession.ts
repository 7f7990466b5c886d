import { keys } from '@/config/appConstants';
import { allKeys, removeItem } from '@/platform/keyValueStore';
import { analyticsLoyaltyCheck, analyticsLoyaltyUserId } from '@/services/analytics';
import { updateContext } from '@/services/featureConfig';
import { setSplunkUserId } from '@/services/monitoring';
import { unRegisterRemoteMessages } from '@/services/push';
import { forgetSession } from '@/services/session/session';
import { onLogin } from './cart/slice';
import { entryOf, persistedParts } from './persisted';
import { sessionEnded } from './sessionEnded';
import type { AppDispatch, RootState } from './state';
import { removeCredentials } from './user/credentials';
import { registerForPush } from './user/preferences';

/** How a member's session comes to its end; "expired" when the services no longer know it. */
type Ending = 'signOut' | 'passwordReset' | 'deletion' | 'expired';

/**
 * The one end of a member's session: nothing of the member stays in memory or on the device, whichever step fails. Only
 * whoever signs out can come back by face or fingerprint.
 */
export const endSession = (ending: Ending) => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { token, userDetails } = getState().cartReducer.user;
  if (!token && userDetails?.audience_token) {
    // the account lacked details, and no session had begun: all that is in the app is still the guest's
    dispatch(onLogin({}));
    return;
  }
  // first, as long as member and push token are known; nobody waits for the answer
  void registerForPush(getState().cartReducer.user.userDetails?.email, false);
  const isBiometricsEnabled = ending === 'signOut' && getState().userReducer.isBiometricsEnabled;
  // the persistor brings the device's copy of the state, and of its secrets, up to date
  dispatch(sessionEnded({ isBiometricsEnabled, isSessionExpired: ending === 'expired' }));
  analyticsLoyaltyCheck('disabled');
  analyticsLoyaltyUserId('null');
  setSplunkUserId('');
  // the flags may take their time
  void updateContext();
  const steps = [
    forgetSession(),
    isBiometricsEnabled || removeCredentials(),
    forgetNotes(ending),
    unRegisterRemoteMessages(),
  ];
  for (const { status } of await Promise.allSettled(steps)) {
    // the reason may quote a secret
    if (status === 'rejected') console.warn('Something of the session could not be removed');
  }
};

/** The same for a guest, who has no session. */
export const forgetPerson = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { isBiometricsEnabled } = getState().userReducer;
  dispatch(sessionEnded({ isBiometricsEnabled, isSessionExpired: false }));
};

/** A tester's choices are the device's; the parts of the state have been written anew. */
const ofDevice: readonly string[] = [keys.enviornment, keys.brand, ...persistedParts.map(entryOf)];

/** What the phone's owner has seen, whoever was signed in: it goes only with the account. */
const ofOwner: readonly string[] = [keys.lastClosedDate, keys.lastPromoModalUpdated];

/** Removes all else that the app has noted on the device beside its state. */
const forgetNotes = async (ending: Ending) => {
  const kept = ending === 'deletion' ? ofDevice : [...ofDevice, ...ofOwner];
  const notes = (await allKeys()).filter((key) => !kept.includes(key));
  await Promise.all(notes.map(removeItem));
};
