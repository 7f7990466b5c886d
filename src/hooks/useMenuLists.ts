import { hasJustChangedAccount } from '@/services/http';
import { success } from '@/store/operation';
import { vxltId } from '@/utils/storeSelection';
import { useAppSelector } from './store';
import { useLoadOnVisit } from './useLoadOnVisit';
import { useMenuOperations } from './useMenuOperations';

/** The member's favourite products at the selected restaurant. */
export const useFavouriteDishList = () => {
  const locationId = useMemberStoreId();
  const favourites = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.favouriteCartList);
  const isKnown = useAppSelector(
    ({ cartFavouritesReducer: known }) => known.hasFavourites && known.locationId === locationId,
  );
  const { getMenuFavouriteByLocationIDThunk: getFavouriteDishes } = useMenuOperations();
  // the heart may have been pressed on the page before
  const load = async () =>
    isKnown && hasJustChangedAccount('/favorite') ? success(favourites) : getFavouriteDishes(locationId);
  return { favourites, isKnown, ...useLoadOnVisit(load, locationId) };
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
