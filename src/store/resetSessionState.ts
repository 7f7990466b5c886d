import { createAction, type Middleware, type UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './state';
import type { UserState } from './user/slice';

/**
 * The person has left the app. All parts reset, except for what belongs to the device and the fields in the payload.
 */
export const resetSessionState =
  createAction<Pick<UserState, 'isBiometricsEnabled' | 'isSessionExpired'>>('sessionEnded');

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
