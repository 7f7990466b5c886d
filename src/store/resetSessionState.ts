import { createAction, type Middleware, type UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './state';

/** How a member's session ends. "expired": the services no longer accept it. */
export type Ending = 'signOut' | 'passwordReset' | 'deletion' | 'expired';

/**
 * The person has left the app. All parts reset, except for what belongs to the device. A guest, who has no session that
 * could end, also keeps the last order.
 */
export const resetSessionState = createAction<{ isBiometricsEnabled: boolean; ending?: Ending }>('sessionEnded');

/**
 * Stops operations that were waiting for an answer when the session ended, so that a late answer cannot restore the
 * member's data. The operation that ended the session continues.
 */
export const stopOutdatedOperations: Middleware<object, RootState> = ({ dispatch, getState }) => {
  let session = 0;
  return (next) => (action) => {
    if (resetSessionState.match(action)) session += 1;
    if (typeof action !== 'function') return next(action);

    let own = session;
    const dispatchInTime = (step: UnknownAction | Sequence): unknown => {
      if (typeof step === 'function') return step(dispatchInTime, getState);
      if (resetSessionState.match(step)) own = session + 1;
      return own < session ? step : dispatch(step);
    };
    return action(dispatchInTime, getState);
  };
};

type Sequence = (dispatch: (step: UnknownAction | Sequence) => unknown, getState: () => RootState) => unknown;
