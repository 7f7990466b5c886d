import type { PayloadAction } from '@reduxjs/toolkit';

/** Helpers for actions that only store their payload: `setIsLoading: set('isLoading')`. */
export const createFieldSetters = <State extends object>() => ({
  /** Stores the payload in the field. */
  set:
    <Field extends keyof State>(field: Field) =>
    (state: State, { payload }: PayloadAction<State[Field]>) => {
      state[field] = payload;
    },

  /** Stores the payload's fields under their own names. */
  setAll:
    <Field extends keyof State>(...fields: Field[]) =>
    (state: State, { payload }: PayloadAction<Pick<State, Field>>) => {
      for (const field of fields) state[field] = payload[field];
    },
});
