import { getMenuFavouriteByLocationIDThunk, getMenuRecentProductThunk } from '@/store/cartFavourites/operations';
import { vxltId } from '@/utils/storeSelection';
import { useAppSelector } from './store';
import { useBindOperation } from './useBindOperation';
import { useLoader } from './useLoader';

/** The member's favourite products at the selected restaurant. */
export const useMenuFavourites = () => {
  const favourites = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.favouriteCartList);
  const isKnown = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.hasFavourites);
  const load = useBindOperation()(getMenuFavouriteByLocationIDThunk);
  const locationId = useMemberStoreId();
  return { favourites, isKnown, ...useLoader(() => load(locationId), locationId) };
};

/** The member's last orders at the selected restaurant. */
export const useMenuRecents = () => {
  const recents = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.recentproducts);
  const isKnown = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.hasRecents);
  const load = useBindOperation()(getMenuRecentProductThunk);
  const locationId = useMemberStoreId();
  return { recents, isKnown, ...useLoader(() => load(locationId), locationId) };
};

/** The selected restaurant's id; empty for guests, who have no lists. */
const useMemberStoreId = () => useAppSelector(({ cartReducer }) => (cartReducer.user.token ? vxltId(cartReducer) : ''));
