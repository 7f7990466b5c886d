import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import { getHomePageTemplate, getMenuTemplateData } from './operations';
import { homepageReducer as homepage, initialState } from './slice';

export const homepageReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getHomePageTemplate.pending, (state) => {
      state.templateLoader = true;
    })
    .addCase(getMenuTemplateData.fulfilled, (state, { payload }) => {
      state.module = payload;
    })
    .addMatcher(isAnyOf(getHomePageTemplate.fulfilled, getHomePageTemplate.rejected), (state) => {
      state.templateLoader = false;
    })
    .addDefaultCase(homepage),
);
