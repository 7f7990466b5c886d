import { createReducer } from '@reduxjs/toolkit';
import { getMenuTemplateData } from './operations';
import { homepageReducer as homepage, initialState } from './slice';

export const homepageReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getMenuTemplateData.fulfilled, (state, { payload }) => {
      state.module = payload;
    })
    .addDefaultCase(homepage),
);
