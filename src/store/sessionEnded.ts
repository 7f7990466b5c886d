import { createAction, type Middleware, type UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './state';
import type { UserState } from './user/slice';

/** Whoever used the app is gone. All parts begin anew, but for what belongs to the device and what is said here. */
export const sessionEnded = createAction<Pick<UserState, 'isBiometricsEnabled' | 'isSessionExpired'>>('sessionEnded');

/**
 * A sequence that is still waiting for an answer when the session ends changes the state no more, or a late answer would
 * bring the member back. The one that ended the session goes on.
 */
export const stopOutlived: Middleware<object, RootState> = ({ dispatch, getState }) => {
  let session = 0;
  return (next) => (action) => {
    if (sessionEnded.match(action)) session += 1;
    if (typeof action !== 'function') return next(action);

    let own = session;
    const dispatchInTime = (step: UnknownAction | Sequence): unknown => {
      if (typeof step === 'function') return step(dispatchInTime, getState);
      if (sessionEnded.match(step)) own = session + 1;
      return own < session ? step : dispatch(step);
    };
    return action(dispatchInTime, getState);
  };
};

type Sequence = (dispatch: (step: UnknownAction | Sequence) => unknown, getState: () => RootState) => unknown;
