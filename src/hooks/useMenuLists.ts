import { useIsFocused } from '@react-navigation/native';
import type { AsyncThunkAction } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import {
  addCartFavouriteListItem,
  getMenuFavouriteByLocationIDThunk,
  getMenuRecentProductThunk,
  type ListPage,
  PAGE,
  type ProductToKeep,
  removeCartFavouriteListItem,
} from '@/store/cartFavourites/operations';
import type { Config } from '@/store/operation';
import { latest } from '@/utils/latest';
import { vxltId } from '@/utils/storeSelection';
import { useAppSelector } from './store';
import { useOutcomes } from './useOutcomes';

/** The products that the member has saved at the selected restaurant. */
export const useMenuFavourites = () => {
  const outcome = useOutcomes();
  const favourites = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.favouriteCartList);
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const add = outcome(addCartFavouriteListItem);
  return {
    favourites,
    ...usePages(getMenuFavouriteByLocationIDThunk, favourites.length),
    /** Saves a product as it was put together, under a name. */
    addFavourite: (product: ProductToKeep, name: string) => add({ locationId, product, name }),
    removeFavourite: outcome(removeCartFavouriteListItem),
  };
};

/** The member's last orders at the selected restaurant. */
export const useMenuRecents = () => {
  const recents = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.recentproducts);
  return { recents, ...usePages(getMenuRecentProductThunk, recents.length) };
};

const idle = { isLoading: false, isComplete: false, failure: '' };

/** Loads a list's first page when the screen comes into focus, and when the person or the restaurant changes under it. */
const usePages = <Entry>(operation: (page: ListPage) => AsyncThunkAction<Entry[], ListPage, Config>, count: number) => {
  const load = useOutcomes()(operation);
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const token = useAppSelector(({ cartReducer }) => Boolean(cartReducer.user.token));
  const isFocused = useIsFocused();
  const [ask] = useState(latest);
  const [{ isLoading, isComplete, failure }, setProgress] = useState(idle);

  const loadPage = async (page: number) => {
    const isLatest = ask();
    setProgress({ ...idle, isLoading: true });
    const answer = await load({ locationId, page });
    if (isLatest()) {
      setProgress(
        answer.ok ? { ...idle, isComplete: answer.value.length < PAGE } : { ...idle, failure: answer.message },
      );
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list begins when one of these changes
  useEffect(() => {
    if (isFocused && token && locationId) void loadPage(0);
  }, [isFocused, token, locationId]);
  return {
    isLoading,
    /** Why the last page did not come, in words for the guest. */
    failure,
    loadMore: () => {
      if (!isLoading && !isComplete) void loadPage(Math.floor(count / PAGE));
    },
  };
};
