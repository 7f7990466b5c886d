import { findFirstScreen } from '@/app/findFirstScreen';
import { type AppOperations, operations } from '@/app/operations';
import { connectSessionToStore } from '@/app/start';
import { switchToOwnCart } from '@/store/cart/groupOperations';
import { giveUpGroupOrderAttempt } from '@/store/cart/groupOrderAttempt';
import { forgetLostAnswers } from '@/store/createRetryGuard';
import { createPersistor } from '@/store/persistence';
import { recoverLostOrder } from '@/store/placeOrder';
import { saveStateNow } from '@/store/saveStateNow';
import type { AppDispatch } from '@/store/state';
import { createAppStore } from '@/store/store';
import { phone } from './phone';
import { settled } from './testApp';

/**
 * Kills the app during `work`: at its first request before the service got it (`moment` 0) or afterwards (1), at the
 * second one (2 and 3), and so on. The device keeps what was stored by then. Returns false if `work` ended before.
 * `onUnsent` gets the request that the service did not get, to send it later.
 */
export const killDuring = async (
  work: () => Promise<unknown>,
  moment: number,
  onUnsent?: (request: () => Promise<unknown>) => void,
) => {
  const last = Math.floor(moment / 2);
  const send = globalThis.fetch;
  let left: typeof phone.storage | undefined;
  let count = 0;
  globalThis.fetch = async (...call) => {
    const number = count++;
    if (number < last) return send(...call);
    left ??= new Map(phone.storage);
    if (number === last && moment % 2) await send(...call);
    else if (number === last) onUnsent?.(() => send(...call));
    throw new TypeError('The app was killed');
  };
  await work();
  // in a test the process goes on: the old app must not interfere with the next one
  await settled();
  await saveStateNow();
  globalThis.fetch = send;
  if (left) phone.storage = left;
  return left !== undefined;
};

/** The app's own, but a test cannot load a module as late as the app does. */
export const startOperations: AppOperations = {
  ...operations,
  leaveGroupOrder: () => (dispatch: AppDispatch) => dispatch(switchToOwnCart()),
  recoverLostOrder: () => async (dispatch) => {
    const outcome = await dispatch(recoverLostOrder());
    return outcome.ok ? outcome.value : undefined;
  },
};

/** Starts the app with what is stored on the device, up to its first screen. */
export const restartApp = async () => {
  // what the app's modules remember ends with the app
  giveUpGroupOrderAttempt();
  forgetLostAnswers();
  const store = createAppStore();
  await createPersistor(store).restore();
  connectSessionToStore(store);
  await store.dispatch(findFirstScreen(startOperations));
  return store;
};

/** Starts the app again after it was killed during `work`. Returns undefined if `work` ended before. */
export const restartAfterKill = async (work: () => Promise<unknown>, moment: number) =>
  (await killDuring(work, moment)) ? restartApp() : undefined;
