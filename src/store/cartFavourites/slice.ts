/*
 * Keeps the saved products in one list, with actions to replace it, to add or remove one product
 * and to reset it. Products are told apart by `id` alone.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { FavouriteProduct } from '@/types/customer';
import { setters } from '../setters';

/** The products that a member has saved, by which the cart marks its lines. */
export interface CartFavouritesState {
  favouriteCartList: FavouriteProduct[];
}

const initialState: CartFavouritesState = { favouriteCartList: [] };

const cartFavourites = createSlice({
  name: 'cartFavourites',
  initialState,
  reducers: {
    setFavouriteCartList: setters<CartFavouritesState>().set('favouriteCartList'),
    // Drops an entry with the same id before putting the new one in front, so adding a product
    // again moves it to the top and replaces its data instead of listing it twice.
    addFavouriteCartItem: (state, { payload }: PayloadAction<FavouriteProduct>) => {
      state.favouriteCartList = [payload, ...state.favouriteCartList.filter(({ id }) => id !== payload.id)];
    },
    // Takes the id, not the product. An unknown id leaves the entries as they are.
    removeFavouriteCartItem: (state, { payload }: PayloadAction<FavouriteProduct['id']>) => {
      state.favouriteCartList = state.favouriteCartList.filter(({ id }) => id !== payload);
    },
    resetCartFavouriteToInitialState: () => initialState,
  },
});

export const { setFavouriteCartList, addFavouriteCartItem, removeFavouriteCartItem, resetCartFavouriteToInitialState } =
  cartFavourites.actions;
export const cartFavouritesReducer = cartFavourites.reducer;
