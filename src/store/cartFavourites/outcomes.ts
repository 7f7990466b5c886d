import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { FavouriteProduct } from '@/types/customer';
import type { RecentOrder } from '@/types/order';
import { type Dish, dishOf, findFavourite, isSameDish } from '@/utils/favourites';
import { isRefused } from '../operation';
import {
  addCartFavouriteListItem,
  getMenuFavouriteByLocationIDThunk,
  getMenuRecentProductThunk,
  removeCartFavouriteListItem,
} from './operations';

/** The member's saved and past dishes at one restaurant. Menu and cart use them to mark products. */
export interface FavouriteAndRecentDishesState {
  /** The restaurant that was last requested. */
  locationId: string;
  favouriteCartList: FavouriteProduct[];
  /** The newest first. */
  recentproducts: RecentOrder[];
  /** Whether each list has been loaded. Only then does an empty list mean that there is nothing. */
  hasFavourites: boolean;
  hasRecents: boolean;
  /** Hearts that were pressed and not yet answered by the service. */
  changes: HeartChange[];
  /** The latest request for favourites, and what has changed since it was sent. */
  latestRequestId: string;
  added: FavouriteProduct[];
  removed: string[];
}

interface HeartChange {
  requestId: string;
  dish: Dish;
  isFavourite: boolean;
}

const initialState: FavouriteAndRecentDishesState = {
  locationId: '',
  favouriteCartList: [],
  recentproducts: [],
  hasFavourites: false,
  hasRecents: false,
  changes: [],
  latestRequestId: '',
  added: [],
  removed: [],
};

/** The heart to show for a dish: the last press if it is still under way, otherwise what the list says. */
export const favouriteDishState = (
  { favouriteCartList, changes }: Pick<FavouriteAndRecentDishesState, 'favouriteCartList' | 'changes'>,
  dish: Dish,
) => {
  const favourite = findFavourite(dish, favouriteCartList);
  const change = changes.find((one) => isSameDish(one.dish, dish));
  return { favourite, isFavourite: change?.isFavourite ?? favourite !== undefined, isChanging: change !== undefined };
};

/** A failed load keeps the previous list. */
export const cartFavouritesReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getMenuFavouriteByLocationIDThunk.pending, (state, { meta }) => {
      const isHere = meta.arg === state.locationId;
      return {
        ...(isHere ? state : { ...initialState, changes: state.changes, locationId: meta.arg }),
        latestRequestId: meta.requestId,
        added: [],
        removed: [],
      };
    })
    .addCase(getMenuRecentProductThunk.pending, (state, { meta }) => {
      if (meta.arg !== state.locationId) return { ...initialState, changes: state.changes, locationId: meta.arg };
    })
    .addCase(getMenuFavouriteByLocationIDThunk.fulfilled, (state, { meta, payload }) => {
      if (meta.requestId !== state.latestRequestId) return;
      const { added, removed } = state;
      const isNew = ({ id }: FavouriteProduct) => payload.every((listed) => listed.id !== id);
      state.favouriteCartList = [...added.filter(isNew), ...payload].filter(({ id }) => !removed.includes(id));
      state.hasFavourites = true;
    })
    .addCase(getMenuRecentProductThunk.fulfilled, (state, { meta, payload }) => {
      if (meta.arg !== state.locationId) return;
      state.recentproducts = payload;
      state.hasRecents = true;
    })
    .addCase(addCartFavouriteListItem.pending, ({ changes }, { meta: { arg, requestId } }) => {
      changes.push({ requestId, dish: arg.product, isFavourite: true });
    })
    .addCase(removeCartFavouriteListItem.pending, ({ changes }, { meta: { arg, requestId } }) => {
      changes.push({ requestId, dish: dishOf(arg), isFavourite: false });
    })
    .addCase(addCartFavouriteListItem.fulfilled, (state, { meta, payload }) => {
      if (meta.arg.locationId !== state.locationId) return;
      state.added.push(payload);
      if (state.favouriteCartList.every(({ id }) => id !== payload.id)) state.favouriteCartList.unshift(payload);
    })
    .addCase(removeCartFavouriteListItem.fulfilled, (state, { meta }) => {
      state.removed.push(meta.arg.id);
      state.favouriteCartList = state.favouriteCartList.filter(({ id }) => id !== meta.arg.id);
    })
    .addMatcher(
      isAnyOf(addCartFavouriteListItem.rejected, removeCartFavouriteListItem.rejected),
      (state, { payload }) => {
        // the answer was lost: the list must be loaded again
        if (!payload || !isRefused(payload)) state.hasFavourites = false;
      },
    )
    .addMatcher(
      isAnyOf(
        addCartFavouriteListItem.fulfilled,
        addCartFavouriteListItem.rejected,
        removeCartFavouriteListItem.fulfilled,
        removeCartFavouriteListItem.rejected,
      ),
      (state, { meta }) => {
        state.changes = state.changes.filter(({ requestId }) => requestId !== meta.requestId);
      },
    ),
);
