import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { FavouriteProduct } from '@/types/customer';
import type { RecentOrder } from '@/types/order';
import {
  addCartFavouriteListItem,
  getMenuFavouriteByLocationIDThunk,
  getMenuRecentProductThunk,
  removeCartFavouriteListItem,
} from './operations';

/** What a member has saved and ordered at a restaurant. Menu and cart mark their products by it. */
export interface CartFavouritesState {
  /** The restaurant whose lists these are, or are to be: the one that was asked for last. */
  locationId: string;
  favouriteCartList: FavouriteProduct[];
  /** The last orders, the newest first. */
  recentproducts: RecentOrder[];
}

const initialState: CartFavouritesState = { locationId: '', favouriteCartList: [], recentproducts: [] };

/** A load that fails, or that brings no list, leaves the one that was there. */
export const cartFavouritesReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getMenuFavouriteByLocationIDThunk.fulfilled, (state, { meta, payload }) => {
      if (meta.arg.locationId !== state.locationId || !Array.isArray(payload)) return;
      const before = meta.arg.page > 0 ? state.favouriteCartList : [];
      // after a removal the pages have moved up
      const isNew = ({ id }: FavouriteProduct) => before.every((known) => known.id !== id);
      state.favouriteCartList = [...before, ...payload.filter(isNew)];
    })
    .addCase(getMenuRecentProductThunk.fulfilled, (state, { meta, payload }) => {
      if (meta.arg.locationId !== state.locationId || !Array.isArray(payload)) return;
      state.recentproducts = [...(meta.arg.page > 0 ? state.recentproducts : []), ...payload];
    })
    .addCase(addCartFavouriteListItem.fulfilled, (state, { meta, payload }) => {
      if (meta.arg.locationId === state.locationId) state.favouriteCartList.unshift(payload);
    })
    .addCase(removeCartFavouriteListItem.fulfilled, (state, { meta }) => {
      state.favouriteCartList = state.favouriteCartList.filter(({ id }) => id !== meta.arg);
    })
    .addMatcher(
      isAnyOf(getMenuFavouriteByLocationIDThunk.pending, getMenuRecentProductThunk.pending),
      (state, { meta }) => {
        if (meta.arg.locationId !== state.locationId) return { ...initialState, locationId: meta.arg.locationId };
      },
    ),
);
