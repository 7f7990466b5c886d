import { connectSessionToStore } from '@/app/start';
import { allKeys, removeItem } from '@/platform/keyValueStore';
import { forgetLostAnswers } from '@/store/createRetryGuard';
import { createPersistor } from '@/store/persistence';
import { saveStateNow } from '@/store/saveStateNow';
import { signInUserWithMailPassword } from '@/store/user/signIn';
import { startTestApp } from './testApp';

/** Starts a test app that saves its state, with empty storage. `signIn` signs a member in. */
export const startMemberApp = async (options?: Parameters<typeof startTestApp>[0]) => {
  // the previous test's app must not write later
  await saveStateNow();
  forgetLostAnswers();
  await Promise.all((await allKeys()).map(removeItem));
  const { store, ...app } = startTestApp(options);
  const { dispatch, getState } = store;
  const persistor = createPersistor(store);
  await persistor.restore();
  connectSessionToStore(store);
  return {
    ...app,
    store,
    dispatch,
    getState,
    flush: persistor.flush,
    user: () => getState().userReducer,
    cart: () => getState().cartReducer,
    signIn: (email = 'member@example.com', wantsBiometrics?: boolean) =>
      dispatch(signInUserWithMailPassword({ email, password: 'Passw0rd!' }, 'Sign In', wantsBiometrics)),
  };
};
