import { createAsyncThunk } from '@reduxjs/toolkit';
import { requestLimits } from '@/config/requests';
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import type { ApiResponse, ApiStatus } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import { goneCartRefusal, isCartGone } from './cart/cartRefusals';
import type { AppDispatch, RootState } from './state';

/*
 * Most operations are a single request:
 *
 *     export const getVehicle = requestOperation('vehicle/getVehicle', () => vehicalInfo.getVehicle());
 *
 * Longer ones are a sequence of steps that ends with an `Outcome`:
 *
 *     export const resetPassword = operation<void, string>('user/resetPassword', (email) => async (dispatch) => {
 *       const sent = successOrRefusal(await signInAPI.resetPassword(email));
 *       if (sent.ok) await dispatch(signOut());
 *       return sent;
 *     });
 *
 * `cartOperation` makes those that change the cart, `listChangeOperation` those that change a member's list, and
 * `createRetryGuard` is for any other change that must not be made twice. What a finished operation changes in the state
 * is in `outcomes.ts` beside it, or dispatched as one of its steps.
 * `await dispatch(getVehicle())` returns the outcome. Screens call operations through a hook, such as `useUser`.
 */

/** Why an operation failed: the service's code, and a message for the user. */
export interface Refusal {
  code: string;
  message: string;
}

/** A sequence of steps. */
export type Thunk<T = void> = (dispatch: AppDispatch, getState: () => RootState) => Promise<Outcome<T>>;

export const success = <T>(value: T): Outcome<T> => ({ ok: true, value });

const createThunk = createAsyncThunk.withTypes<{ state: RootState; dispatch: AppDispatch; rejectValue: Refusal }>();

/** An argument that may be undefined can be left out. */
type Arguments<Argument> = undefined extends Argument ? [argument?: Argument] : [argument: Argument];

/**
 * Makes an operation from its steps. The parts of the store can react to its start, success and failure. Dispatching it
 * never throws: after a crash the outcome is a refusal with the general message.
 */
export const operation = <T, Argument = void>(type: string, steps: (argument: Argument) => Thunk<T>) => {
  const start = createThunk<T, Argument>(type, async (argument, { dispatch, getState, rejectWithValue }) => {
    const outcome = await steps(argument)(dispatch, getState);
    if (outcome.ok) return outcome.value;
    return rejectWithValue(isCartGone(outcome) ? goneCartRefusal(outcome, getState()) : outcome);
  });
  const run =
    (...[argument]: Arguments<Argument>): Thunk<T> =>
    async (dispatch) => {
      try {
        const settled = await dispatch(start(argument as Argument & undefined));
        return 'error' in settled ? { ...refusalOf(), ...settled.payload } : success(settled.payload);
      } catch {
        // a part of the store failed to handle the answer
        return refusalOf();
      }
    };
  const { pending, fulfilled, rejected } = start;
  return Object.assign(run, { pending, fulfilled, rejected });
};

type Answer<T> = Promise<ApiResponse<T> | undefined> | undefined;

/** Makes an operation from a single request; its value is the answer's data. */
export const requestOperation = <T, Argument = void>(
  type: string,
  send: (argument: Argument, getState: () => RootState) => Answer<T>,
) => operation<T, Argument>(type, (argument) => async (_, getState) => dataOf(await send(argument, getState)));

/** The data of an answer. An answer without `data` is a refusal. */
export const dataOf = <T>(answer: ApiResponse<T> | undefined): Outcome<T> =>
  answer?.data === undefined ? refusalOf(answer) : success(answer.data);

/** Whether the answer reports success, with or without data. */
export const successOrRefusal = (answer: ApiResponse<unknown> | undefined): Outcome =>
  answer?.code === serviceConstants.response.successCode ? success(undefined) : refusalOf(answer);

/**
 * The refusal for a failed answer, with the service's message or, if it has none, the general one. A success whose data
 * is missing counts as a lost answer.
 */
export const refusalOf = (answer: Partial<Pick<ApiStatus, 'code' | 'message' | 'errors'>> = {}) => {
  const isLost = answer.code === serviceConstants.response.successCode;
  const { code = '', message = '', errors = [] } = isLost ? {} : answer;
  const [first] = errors;
  const text = (typeof first === 'string' ? first : first?.message) || message;
  const isMeant = isRefused({ code }) || text === requestLimits.timeoutErrorMessage;
  return { ok: false, code, message: (isMeant && text) || t('serviceErrorMessages.somethingWentWrong') } as const;
};

/**
 * Whether the service has definitely made no change: it refused the request, or the request was never sent. After a
 * lost answer or a code from 500 on, the change may have been made.
 */
export const isRefused = ({ code }: Pick<Refusal, 'code'>) =>
  /^[1-4]/.test(code) || code === serviceConstants.response.unprovenCode;

/** Whether the service has ended the member's session. Another request would be a guest's. */
export const hasSessionEnded = ({ code }: Pick<Refusal, 'code'>) => code === serviceConstants.response.sessionEndedCode;

/** Whether no answer came, not even a failure. The service may still be making the change. */
export const isUnanswered = ({ code }: Pick<Refusal, 'code'>) => /^E[A-Z]/.test(code);

/**
 * The outcome of a change, certain even if the answer was lost. In that case `find` reads the data again and returns
 * what the change would have returned if it was made:
 *
 *     const removed = successOrRefusal(await addressAPI.deleteAddress(id));
 *     return resolveLostAnswer(removed, async () => {
 *       const left = dataOf(await addressAPI.getSavedAddress());
 *       return left.ok && !left.value.some((address) => address.id === id) ? success(undefined) : undefined;
 *     });
 */
export const resolveLostAnswer = async <T>(
  ended: Outcome<T>,
  find: () => Promise<Outcome<T> | undefined>,
): Promise<Outcome<T>> => (ended.ok || isRefused(ended) ? ended : ((await find()) ?? ended));
