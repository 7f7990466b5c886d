import type { PayloadAction } from '@reduxjs/toolkit';

/** The many actions that only store what they are sent: `setIsLoading: set('isLoading')`. */
export const setters = <State extends object>() => ({
  /** The payload becomes the field. */
  set:
    <Field extends keyof State>(field: Field) =>
    (state: State, { payload }: PayloadAction<State[Field]>) => {
      state[field] = payload;
    },

  /** The payload's fields become those of the same names. */
  setAll:
    <Field extends keyof State>(...fields: Field[]) =>
    (state: State, { payload }: PayloadAction<Pick<State, Field>>) => {
      for (const field of fields) state[field] = payload[field];
    },
});
