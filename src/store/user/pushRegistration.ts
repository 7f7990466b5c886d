import { pushRegistrationAPI } from '@/services/notification';
import { getDevicePushToken, getDeviceToken, pushTokenKey } from '@/services/pushToken';
import { storeAsyncData } from '@/utils/storage';
import type { AppDispatch, RootState } from '../state';
import { setEmailToRegisterForPush } from './slice';

/** Registers the phone for push messages to this member. Until the service has answered, each start repeats it. */
export const registerForPush =
  (email = '') =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    dispatch(setEmailToRegisterForPush(email));
    const token = await getDeviceToken();
    // the member may have signed out meanwhile
    if (!token || !email || getState().userReducer.emailToRegisterForPush !== email) return;
    await storeAsyncData(pushTokenKey(), token);
    if (await pushRegistrationAPI.register({ token, email })) dispatch(setEmailToRegisterForPush(''));
  };

/** Removes the phone. This uses the last stored token, because a phone that signs out gives up its own. */
export const removeFromPush =
  (email = '') =>
  async (dispatch: AppDispatch) => {
    dispatch(setEmailToRegisterForPush(''));
    const token = await getDevicePushToken();
    if (token && email) await pushRegistrationAPI.deregister({ token, email });
  };

/** Repeats what the service has not answered since the last start. */
export const repeatPushRegistration = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  await pushRegistrationAPI.retryRemovals();
  const { emailToRegisterForPush: email } = getState().userReducer;
  if (email) await dispatch(registerForPush(email));
};
