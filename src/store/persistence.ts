import { brandName } from '@/config/brand';
import { appState } from '@/platform/appState';
import { getItem, setItem } from '@/platform/keyValueStore';
import { readValue } from '@/services/records/read';
import { endSession } from './endSession';
import {
  type PersistedPartName,
  persistedFieldReaders,
  persistedFields,
  persistedParts,
  storageKeyOf,
  withOwnOrder,
} from './persisted';
import { connectSaveStateNow, saveStateNow } from './saveStateNow';
import { readStoredGiftCards, restoreTokens, stateWithoutSecrets, writeStateSecrets } from './secrets';
import type { RootState } from './state';
import { type AppStore, setRestoredState } from './store';
import { removeBiometricCredentials } from './user/credentials';
import { setIsSessionExpired } from './user/slice';

/** Milliseconds in which several changes are written together. */
const DELAY = 100;

/** Records of other versions are ignored. */
const VERSION = 1;

/** Stores the persisted parts of the state: one entry for each, written when that part has changed. */
export const createPersistor = (store: AppStore) => {
  let currentState = store.getState();
  /** The state as last written. */
  let written = currentState;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let work = Promise.resolve();

  const inQueue = (step: () => Promise<void>) => {
    clearTimeout(timer);
    timer = undefined;
    // the next change writes what is missing
    work = work.then(step).catch((error) => console.warn('The state cannot be kept', error));
    return work;
  };

  const write = async () => {
    const state = store.getState();
    const plain = stateWithoutSecrets(state);
    await writeStateSecrets(state, written);
    const hasSignedIn = state.cartReducer.isLoggedIn && !written.cartReducer.isLoggedIn;
    const parts = hasSignedIn ? [...persistedParts].reverse() : persistedParts;
    for (const part of parts) {
      if (hasChanged(part, written, state)) await setItem(storageKeyOf(part), textOf(part, plain));
    }
    written = state;
  };

  const follow = () => {
    const state = store.getState();
    const isToWrite = persistedParts.some((part) => hasChanged(part, currentState, state));
    currentState = state;
    if (!isToWrite) return;
    timer ??= setTimeout(saveStateNow, DELAY);
    // Android stops the timers of an app in the background, and may end the app there
    if (appState() !== 'active') void saveStateNow();
  };

  /** Writes pending changes now. */
  const flush = async () => {
    if (timer !== undefined) await inQueue(write);
  };

  return {
    flush,

    /** Restores the state, then writes every change from then on. */
    restore: async () => {
      store.dispatch(setRestoredState(await readBack(store.getState())));
      currentState = store.getState();
      written = currentState;
      store.subscribe(follow);
      connectSaveStateNow(flush);
      // the app was killed while the session ended, or the phone lost the tokens. An order is kept for its owner
      const { isLoggedIn, token, userDetails } = currentState.cartReducer.user;
      if (!isLoggedIn || token || userDetails?.audience_token) return;
      await store.dispatch(endSession('expired'));
      // no sheet is open that would have to close
      store.dispatch(setIsSessionExpired(false));
    },
  };
};

const hasChanged = <Part extends PersistedPartName>(part: Part, before: RootState, after: RootState) =>
  persistedFields[part].some((field) => before[part][field] !== after[part][field]);

const textOf = <Part extends PersistedPartName>(part: Part, state: RootState) =>
  JSON.stringify({
    version: VERSION,
    brand: brandName(),
    state: Object.fromEntries(persistedFields[part].map((field) => [field, state[part][field]])),
  });

const readBack = async (start: RootState): Promise<Pick<RootState, PersistedPartName>> => {
  const read = <Part extends PersistedPartName>(part: Part) => readPart(part, start[part]);
  const cart = await read('cartReducer');
  const user = await read('userReducer');
  const signedIn = await restoreTokens(cart.user);
  // they may be left over, like tokens
  if (!user.isBiometricsEnabled) await removeBiometricCredentials().catch(() => {});
  return {
    maintenanceReducer: await read('maintenanceReducer'),
    menuReducer: await read('menuReducer'),
    orderReducer: await read('orderReducer'),
    rewardReducer: await read('rewardReducer'),
    loyaltyReducer: await read('loyaltyReducer'),
    userReducer: { ...user, giftCardsList: await readStoredGiftCards(user.giftCardsList) },
    cartReducer: {
      ...cart,
      user: signedIn,
      isLoggedIn: signedIn.isLoggedIn ?? false,
      // another phone may have changed it since, or the app ended before it had an answer
      unsettled: cart.cartId !== '',
    },
  };
};

/** The stored part, or the initial one if there is no valid record. */
const readPart = async <Part extends PersistedPartName>(
  part: Part,
  start: RootState[Part],
): Promise<RootState[Part]> => {
  try {
    const { version, brand = brandName(), ...stored } = JSON.parse((await getItem(storageKeyOf(part))) ?? '{}');
    // a tester who switches brands starts fresh
    if (version !== VERSION || brand !== brandName()) return start;
    const state = part === 'cartReducer' ? withOwnOrder(stored.state) : stored.state;
    const fields = persistedFields[part].map((field) => [field, readField(field, start[field], state[field])]);
    return { ...start, ...Object.fromEntries(fields.filter(([, value]) => value !== undefined)) };
  } catch {
    return start;
  }
};

/** Undefined if the stored value cannot be used. */
const readField = (field: string | number | symbol, start: unknown, value: unknown) => {
  const reader = persistedFieldReaders[String(field)];
  if (!isLike(start, value)) return undefined;
  return reader ? readValue(reader, value) : value;
};

/** Whether a stored value has the type of the initial one. */
const isLike = (start: unknown, value: unknown) => {
  if (value === undefined || start === undefined || start === null) return value !== undefined;
  return value !== null && typeof value === typeof start && Array.isArray(value) === Array.isArray(start);
};
