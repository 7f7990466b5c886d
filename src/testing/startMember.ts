import { serveSession } from '@/app/start';
import { allKeys, removeItem } from '@/platform/keyValueStore';
import { createPersistor } from '@/store/persistence';
import { signInUserWithMailPassword } from '@/store/user/signIn';
import { startTestApp } from './testApp';

/** What the app before this one still has to write. */
let finish = async () => {};

/** A test app that keeps its state on an empty device, and in which somebody can sign in. */
export const startMemberApp = async (options?: Parameters<typeof startTestApp>[0]) => {
  await finish();
  await Promise.all((await allKeys()).map(removeItem));
  const { store, ...app } = startTestApp(options);
  const { dispatch, getState } = store;
  const persistor = createPersistor(store);
  finish = persistor.flush;
  await persistor.restore();
  serveSession(store);
  return {
    ...app,
    store,
    dispatch,
    getState,
    flush: persistor.flush,
    user: () => getState().userReducer,
    cart: () => getState().cartReducer,
    signIn: (email = 'member@example.com') =>
      dispatch(signInUserWithMailPassword({ email, password: 'Passw0rd!' }, 'Sign In')),
  };
};
