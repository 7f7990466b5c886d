import { type AsyncThunkPayloadCreator, createAsyncThunk } from '@reduxjs/toolkit';
import { requestLimits } from '@/config/links';
import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import type { ApiPlain, ApiResponse } from '@/types/envelope';
import type { Outcome } from '@/types/outcome';
import { explainLoss, isCartGone } from './cart/lostCart';
import type { AppDispatch, RootState } from './state';

/*
 * An operation that is one call: `request` for what has an answer, `command` for what only succeeds.
 *
 *     export const getVehicles = request('user/getVehicles', () => vehicalInfo.getVehicle());
 *     export const removeCard = command('user/removeCard', (cardId: string) => cardAPI.removeCard(cardId));
 *
 * One with a story of its own is written out with `operation`, `dataOf` and `successOf`. All are awaited through
 * `outcomeOf(dispatch(getVehicles()))`. What changes the cart is a `cartOperation`.
 */

/** What an operation is rejected with: the service's code, and the message that the guest is told. */
export interface Refusal {
  code: string;
  message: string;
}

export interface Config {
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: Refusal;
}

const createOperation = createAsyncThunk.withTypes<Config>();

/** Makes an operation whose course the parts of the store can follow. */
export const operation = <T, Argument = void>(type: string, run: AsyncThunkPayloadCreator<T, Argument, Config>) =>
  createOperation<T, Argument>(type, (argument, api) => {
    const rejectWithValue = (refusal: Refusal) =>
      api.rejectWithValue(isCartGone(refusal) ? explainLoss(refusal, api.getState()) : refusal);
    return run(argument, { ...api, rejectWithValue });
  });

/** A sequence of operations, dispatched like one. */
export type Thunk<T = void> = (dispatch: AppDispatch, getState: () => RootState) => Promise<Outcome<T>>;

export const done = <T>(value: T): Outcome<T> => ({ ok: true, value });

type Settled<T> = { payload: T } | { payload?: Refusal; error: unknown };

/** How a dispatched operation ended; it never fails. One that broke off without a refusal has the general message. */
export const outcomeOf = async <T>(
  dispatched: Promise<Settled<NoInfer<T>>> & { unwrap: () => Promise<T> },
): Promise<Outcome<T>> => {
  // what an answer does to the state can fail, too
  const settled = await dispatched.catch((error: unknown) => ({ error, payload: undefined }));
  if (!('error' in settled)) return done(settled.payload);
  return { ok: false, code: '', message: t('serviceErrorMessages.somethingWentWrong'), ...settled.payload };
};

type Answer<T> = Promise<ApiResponse<T> | undefined> | undefined;

/** An operation that is one call, and whose value is what the service answers. */
export const request = <T, Argument = void>(
  type: string,
  send: (argument: Argument, getState: () => RootState) => Answer<T>,
) =>
  operation<T, Argument>(type, async (argument, { getState, rejectWithValue }) => {
    const outcome = dataOf(await send(argument, getState));
    return outcome.ok ? outcome.value : rejectWithValue(outcome);
  });

/** What an answer brings; one without `data` is a refusal. */
export const dataOf = <T>(answer: ApiResponse<T> | undefined): Outcome<T> =>
  answer?.data === undefined ? refusalOf(answer) : done(answer.data);

/** Whether an answer is a success, whatever it brings. */
export const successOf = (answer: ApiResponse<unknown> | undefined): Outcome =>
  answer?.code === serviceConstants.response.successCode ? done(undefined) : refusalOf(answer);

/** What the guest is told of a refusal: the service's words, or the general message where it has none. */
export const refusalOf = (answer: Partial<Pick<ApiPlain, 'code' | 'message' | 'errors'>> = {}) => {
  const { code = '', message = '', errors = [] } = answer;
  const [first] = errors;
  const said = (typeof first === 'string' ? first : first?.message) || message;
  const isMeant = isAnswered({ code }) || said === requestLimits.timeoutErrorMessage;
  return { ok: false, code, message: (isMeant && said) || t('serviceErrorMessages.somethingWentWrong') } as const;
};

/**
 * Whether it is sure that nothing was done: the service refused, or was never asked. After silence, or a code from 500 on,
 * nobody knows.
 */
export const isAnswered = ({ code }: Pick<Refusal, 'code'>) =>
  /^[1-4]/.test(code) || code === serviceConstants.response.unprovenCode;

/**
 * How a change has ended, for whoever is told of it. After silence `find` first reads the thing itself again, and gives what
 * the change would have given if it was made after all:
 *
 *     const removed = successOf(await addressAPI.deleteAddress(id));
 *     return afterSilence(removed, async () => {
 *       const left = dataOf(await addressAPI.getSavedAddress());
 *       return left.ok && !left.value.some((address) => address.id === id) ? done(undefined) : undefined;
 *     });
 */
export const afterSilence = async <T>(
  ended: Outcome<T>,
  find: () => Promise<Outcome<T> | undefined>,
): Promise<Outcome<T>> => (ended.ok || isAnswered(ended) ? ended : ((await find()) ?? ended));
