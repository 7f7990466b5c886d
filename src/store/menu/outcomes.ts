/*
 * Follows a menu load from start to end in the state. `categoriesLoader` holds the restaurant
 * asked for last, by which `ensureMenu` avoids a second request.
 */
import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import { getMenuCategoriesByLocationIDThunk } from './operations';
import { emptyMenu, initialState } from './slice';

/** The previous restaurant's menu stays until the new one has loaded or failed. */
export const menuReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getMenuCategoriesByLocationIDThunk.pending, (state, { meta }) => {
      state.categoriesLoader = meta.arg;
    })
    .addCase(getMenuCategoriesByLocationIDThunk.fulfilled, (state, { payload }) => {
      // Another restaurant was selected meanwhile, so this answer must not touch its menu.
      if (!payload) return;
      state.categories = payload.categories;
      state.categoriesLoadedAt = payload.categoriesLoadedAt;
      state.categoriesError = '';
    })
    .addCase(getMenuCategoriesByLocationIDThunk.rejected, (state, { meta, payload }) => {
      // A failed refresh keeps the outdated menu of the same restaurant and sets no error.
      if (state.categories.locationId === meta.arg) return;
      state.categories = emptyMenu;
      state.categoriesError = payload?.message ?? '';
    })
    .addMatcher(
      isAnyOf(getMenuCategoriesByLocationIDThunk.fulfilled, getMenuCategoriesByLocationIDThunk.rejected),
      (state, { meta }) => {
        // If a load for another restaurant began later, the loader holds that id and must stay.
        if (state.categoriesLoader === meta.arg) state.categoriesLoader = '';
      },
    ),
);
