import { connectSessionToStore } from '@/app/start';
import { allKeys, removeItem } from '@/platform/keyValueStore';
import { createPersistor } from '@/store/persistence';
import { signInUserWithMailPassword } from '@/store/user/signIn';
import { startTestApp } from './testApp';

/** Writes the pending changes of the previous test's app. */
let flushPrevious = async () => {};

/** Starts a test app that saves its state, with empty storage. `signIn` signs a member in. */
export const startMemberApp = async (options?: Parameters<typeof startTestApp>[0]) => {
  await flushPrevious();
  await Promise.all((await allKeys()).map(removeItem));
  const { store, ...app } = startTestApp(options);
  const { dispatch, getState } = store;
  const persistor = createPersistor(store);
  flushPrevious = persistor.flush;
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
