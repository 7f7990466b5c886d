/*
 * Stores the loaded menu module, keeping the old object if nothing has changed, and passes other
 * actions on to the slice's reducer.
 */
import { createReducer } from '@reduxjs/toolkit';
import { newUnlessSame } from '@/utils/unlessSame';
import { getMenuTemplateData } from './operations';
import { homepageReducer as homepage, initialState } from './slice';

export const homepageReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getMenuTemplateData.fulfilled, (state, { payload }) => {
      state.module = newUnlessSame(payload, state.module);
    })
    .addDefaultCase(homepage),
);
