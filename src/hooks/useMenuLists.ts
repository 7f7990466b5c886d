import { getMenuFavouriteByLocationIDThunk, getMenuRecentProductThunk } from '@/store/cartFavourites/operations';
import { vxltId } from '@/utils/storeSelection';
import { useAppSelector } from './store';
import { useOutcomes } from './useOutcomes';
import { useReading } from './useReading';

/** The member's favourite products at the selected restaurant. */
export const useMenuFavourites = () => {
  const favourites = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.favouriteCartList);
  const isKnown = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.hasFavourites);
  const load = useOutcomes()(getMenuFavouriteByLocationIDThunk);
  const locationId = useMemberPlace();
  return { favourites, isKnown, ...useReading(() => load(locationId), locationId) };
};

/** The member's last orders at the selected restaurant. */
export const useMenuRecents = () => {
  const recents = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.recentproducts);
  const isKnown = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.hasRecents);
  const load = useOutcomes()(getMenuRecentProductThunk);
  const locationId = useMemberPlace();
  return { recents, isKnown, ...useReading(() => load(locationId), locationId) };
};

/** The selected restaurant's id; empty for guests, who have no lists. */
const useMemberPlace = () => useAppSelector(({ cartReducer }) => (cartReducer.user.token ? vxltId(cartReducer) : ''));
