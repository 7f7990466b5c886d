import { useIsFocused } from '@react-navigation/native';
import type { AsyncThunkAction } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { getMenuFavouriteByLocationIDThunk, getMenuRecentProductThunk } from '@/store/cartFavourites/operations';
import type { Config } from '@/store/operation';
import { latest } from '@/utils/latest';
import { vxltId } from '@/utils/storeSelection';
import { useAppSelector } from './store';
import { useOutcomes } from './useOutcomes';

/** The products that the member has saved at the selected restaurant. */
export const useMenuFavourites = () => {
  const favourites = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.favouriteCartList);
  const isKnown = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.hasFavourites);
  return { favourites, isKnown, ...useLoading(getMenuFavouriteByLocationIDThunk) };
};

/** The member's last orders at the selected restaurant. */
export const useMenuRecents = () => {
  const recents = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.recentproducts);
  const isKnown = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.hasRecents);
  return { recents, isKnown, ...useLoading(getMenuRecentProductThunk) };
};

/** Reads a list when the screen comes into focus, and when the person or the restaurant changes under it. */
const useLoading = <Entry>(operation: (locationId: string) => AsyncThunkAction<Entry[], string, Config>) => {
  const load = useOutcomes()(operation);
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const token = useAppSelector(({ cartReducer }) => Boolean(cartReducer.user.token));
  const isFocused = useIsFocused();
  const [ask] = useState(latest);
  const [failure, setFailure] = useState('');

  const reload = async () => {
    const isLatest = ask();
    setFailure('');
    const answer = await load(locationId);
    if (isLatest() && !answer.ok) setFailure(answer.message);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list begins when one of these changes
  useEffect(() => {
    if (isFocused && token && locationId) void reload();
  }, [isFocused, token, locationId]);
  return {
    /** Why the list did not come, in words for the guest. */
    failure,
    reload: () => void reload(),
  };
};
