import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { FavouriteProduct } from '@/types/customer';
import type { RecentOrder } from '@/types/order';
import { type Dish, dishOf, findFavourite, isSameDish } from '@/utils/favourites';
import { isAnswered } from '../operation';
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
  /** Whether the service has told each list: only then an empty one says that there is nothing. */
  hasFavourites: boolean;
  hasRecents: boolean;
  /** Hearts that were pressed, until the service has answered. */
  changes: HeartChange[];
  /** The request for favourites that counts, and what has changed since it was sent. */
  asked: string;
  added: FavouriteProduct[];
  removed: string[];
}

interface HeartChange {
  requestId: string;
  dish: Dish;
  isFavourite: boolean;
}

const initialState: CartFavouritesState = {
  locationId: '',
  favouriteCartList: [],
  recentproducts: [],
  hasFavourites: false,
  hasRecents: false,
  changes: [],
  asked: '',
  added: [],
  removed: [],
};

/** The heart of a dish: as it was pressed last, else as the list has it. */
export const heartOf = (
  { favouriteCartList, changes }: Pick<CartFavouritesState, 'favouriteCartList' | 'changes'>,
  dish: Dish,
) => {
  const favourite = findFavourite(dish, favouriteCartList);
  const change = changes.find((one) => isSameDish(one.dish, dish));
  return { favourite, isFavourite: change?.isFavourite ?? favourite !== undefined, isChanging: change !== undefined };
};

/** A load that fails leaves the list that was there. */
export const cartFavouritesReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(getMenuFavouriteByLocationIDThunk.pending, (state, { meta }) => {
      const isHere = meta.arg === state.locationId;
      return {
        ...(isHere ? state : { ...initialState, changes: state.changes, locationId: meta.arg }),
        asked: meta.requestId,
        added: [],
        removed: [],
      };
    })
    .addCase(getMenuRecentProductThunk.pending, (state, { meta }) => {
      if (meta.arg !== state.locationId) return { ...initialState, changes: state.changes, locationId: meta.arg };
    })
    .addCase(getMenuFavouriteByLocationIDThunk.fulfilled, (state, { meta, payload }) => {
      if (meta.requestId !== state.asked) return;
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
        // nobody knows what became of the change
        if (!payload || !isAnswered(payload)) state.hasFavourites = false;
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
