/*
 * Connects heart buttons to the favourites in the store. A press first asks the store whether that
 * dish still has a change under way; if not, the matching operation is dispatched, and its outcome
 * reaches the caller's `succeed` or `refuse` as a message. `heartOf` derives a heart's state from
 * the list together with `changes`, both for drawing and for this check.
 */
import { t } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { addCartFavouriteListItem, removeCartFavouriteListItem } from '@/store/cartFavourites/operations';
import { heartOf } from '@/store/cartFavourites/outcomes';
import { outcomeOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import type { FavouriteProduct } from '@/types/customer';
import { type Dish, dishOf, spokenName } from '@/utils/favourites';
import { vxltId } from '@/utils/storeSelection';
import { useAppDispatch, useAppSelector } from './store';

interface Teller {
  succeed: (message: string) => void;
  refuse: (message: string) => void;
}

/**
 * Adds dishes to the favourites or removes them, and shows the result. A heart changes at once. Until the service has
 * answered, further presses on it are ignored.
 */
export const useHearts = ({ succeed, refuse }: Teller) => {
  const dispatch = useAppDispatch();
  const favouriteCartList = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.favouriteCartList);
  const changes = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.changes);
  // Dispatched as a thunk so that it reads the store at the moment of the press. `changes` above
  // dates from the last render, so a quick second press could slip past it.
  const isFree = (dish: Dish) => dispatch(isAtRest(dish));
  return {
    heart: (dish: Dish) => heartOf({ favouriteCartList, changes }, dish),
    /** Returns whether the dish is a favourite now. */
    add: async (product: Dish & { quantity?: number }, name: string) => {
      // An ignored press also gives false, but without a message; only a failed request calls
      // `refuse`.
      if (!isFree(product)) return false;
      const added = await dispatch(save(product, name));
      if (added.ok) succeed(spokenName(name) + t('favoritesToast.add'));
      else refuse(added.message);
      return added.ok;
    },
    remove: async (favourite: FavouriteProduct) => {
      if (!isFree(dishOf(favourite))) return;
      const removed = await outcomeOf(dispatch(removeCartFavouriteListItem(favourite)));
      if (removed.ok) succeed(spokenName(favourite.name) + t('favoritesToast.remove'));
      else refuse(removed.message);
    },
  };
};

/** Reports a press on a heart to analytics. */
export const reportHeart = (wasFavourite: boolean, screenName: string = eventsConstants.screenName.favorite) =>
  analyticsClick(wasFavourite ? 'Favorite' : 'Unfavorite', screenName);

const isAtRest = (dish: Dish) => (_: AppDispatch, getState: () => RootState) =>
  !heartOf(getState().cartFavouritesReducer, dish).isChanging;

/**
 * Reads the restaurant from the store when the dish is saved, so callers need not pass it.
 */
const save = (product: Dish, name: string) => (dispatch: AppDispatch, getState: () => RootState) =>
  outcomeOf(dispatch(addCartFavouriteListItem({ locationId: vxltId(getState().cartReducer), product, name })));
