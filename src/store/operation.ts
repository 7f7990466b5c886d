import { createAsyncThunk } from '@reduxjs/toolkit';
import { t } from '@/i18n/translate';
import type { Outcome } from '@/types/outcome';
import type { AppDispatch, RootState } from './state';

/** What an operation is rejected with: the service's code, and the message that the guest is told. */
export interface Refusal {
  code: string;
  message: string;
}

/** Makes an operation whose course the parts of the store can follow. */
export const operation = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: Refusal;
}>();

/** A sequence of operations, dispatched like one. */
export type Thunk<T = void> = (dispatch: AppDispatch, getState: () => RootState) => Promise<Outcome<T>>;

export const done = <T>(value: T): Outcome<T> => ({ ok: true, value });

type Settled<T> = { payload: T } | { payload?: Refusal; error: unknown };

/** How a dispatched operation ended. One that broke off without a refusal has the general message. */
export const outcomeOf = async <T>(
  dispatched: Promise<Settled<NoInfer<T>>> & { unwrap: () => Promise<T> },
): Promise<Outcome<T>> => {
  const settled = await dispatched;
  if (!('error' in settled)) return done(settled.payload);
  return { ok: false, code: '', message: t('serviceErrorMessages.somethingWentWrong'), ...settled.payload };
};
