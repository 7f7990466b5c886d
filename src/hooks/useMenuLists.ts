import { vxltId } from '@/utils/storeSelection';
import { useAppSelector } from './store';
import { useLoader } from './useLoader';
import { useMenuOperations } from './useMenuOperations';

/** The member's favourite products at the selected restaurant. */
export const useMenuFavourites = () => {
  const favourites = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.favouriteCartList);
  const isKnown = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.hasFavourites);
  const { getMenuFavouriteByLocationIDThunk: getFavouriteDishes } = useMenuOperations();
  const locationId = useMemberStoreId();
  return { favourites, isKnown, ...useLoader(() => getFavouriteDishes(locationId), locationId) };
};

/** The member's last orders at the selected restaurant. */
export const useMenuRecents = () => {
  const recents = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.recentproducts);
  const isKnown = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.hasRecents);
  const { getMenuRecentProductThunk: getRecentDishes } = useMenuOperations();
  const locationId = useMemberStoreId();
  return { recents, isKnown, ...useLoader(() => getRecentDishes(locationId), locationId) };
};

/** The selected restaurant's id; empty for guests, who have no lists. */
const useMemberStoreId = () => useAppSelector(({ cartReducer }) => (cartReducer.user.token ? vxltId(cartReducer) : ''));
