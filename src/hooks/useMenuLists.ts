import { vxltId } from '@/utils/storeSelection';
import { useAppSelector } from './store';
import { useLoadOnVisit } from './useLoadOnVisit';
import { useMenuOperations } from './useMenuOperations';

/** The member's favourite products at the selected restaurant. */
export const useFavouriteDishList = () => {
  const favourites = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.favouriteCartList);
  const isKnown = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.hasFavourites);
  const { getMenuFavouriteByLocationIDThunk: getFavouriteDishes } = useMenuOperations();
  const locationId = useMemberStoreId();
  return { favourites, isKnown, ...useLoadOnVisit(() => getFavouriteDishes(locationId), locationId) };
};

/** The member's last orders at the selected restaurant. */
export const useRecentOrders = () => {
  const recents = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.recentproducts);
  const isKnown = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.hasRecents);
  const { getMenuRecentProductThunk: getRecentOrders } = useMenuOperations();
  const locationId = useMemberStoreId();
  return { recents, isKnown, ...useLoadOnVisit(() => getRecentOrders(locationId), locationId) };
};

/** The selected restaurant's id; empty for guests, who have no lists. */
const useMemberStoreId = () => useAppSelector(({ cartReducer }) => (cartReducer.user.token ? vxltId(cartReducer) : ''));
