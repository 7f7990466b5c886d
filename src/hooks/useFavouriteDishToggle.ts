/*
 * Turns presses on favourites into store operations and hands the resulting text to the caller's
 * callbacks. Adding and removing both ask the store first whether the dish is still changing, then
 * dispatch and wait for the outcome. The heart is derived from the same part of the store by the
 * same function as that check, so the two agree.
 */
import { t } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { addCartFavouriteListItem, removeCartFavouriteListItem } from '@/store/cartFavourites/operations';
import { favouriteDishState } from '@/store/cartFavourites/outcomes';
import type { AppDispatch, RootState } from '@/store/state';
import type { FavouriteProduct } from '@/types/customer';
import { type Dish, dishOf, nameInSentence } from '@/utils/favourites';
import { vxltId } from '@/utils/storeSelection';
import { useAppDispatch, useAppSelector } from './store';

/**
 * A press that gets an outcome calls one of these; an ignored press calls neither.
 */
interface Messages {
  showSuccess: (message: string) => void;
  showRefusal: (message: string) => void;
}

/**
 * Adds dishes to the favourites or removes them, and shows the result. A heart changes at once. Until the service has
 * answered, further presses on it are ignored.
 */
export const useFavouriteDishToggle = ({ showSuccess, showRefusal }: Messages) => {
  const dispatch = useAppDispatch();
  const favouriteCartList = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.favouriteCartList);
  const changes = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.changes);
  // Asks the store at the moment of the press. The selected `changes` date from the last render,
  // and a second press can come before the next one.
  const isIdle = (dish: Dish) => dispatch(isUnchanging(dish));
  return {
    heart: (dish: Dish) => favouriteDishState({ favouriteCartList, changes }, dish),
    /** Returns whether the dish is a favourite now. */
    add: async (product: Dish & { quantity?: number }, name: string) => {
      // False here means only that the press was ignored: the dish may already be a favourite.
      if (!isIdle(product)) return false;
      const outcome = await dispatch(addFavourite(product, name));
      if (outcome.ok) showSuccess(nameInSentence(name) + t('favoritesToast.add'));
      else showRefusal(outcome.message);
      return outcome.ok;
    },
    remove: async (favourite: FavouriteProduct) => {
      // The check works on dishes, so the favourite is converted for it, while the removal takes
      // the favourite itself.
      if (!isIdle(dishOf(favourite))) return;
      const outcome = await dispatch(removeCartFavouriteListItem(favourite));
      if (outcome.ok) showSuccess(nameInSentence(favourite.name) + t('favoritesToast.remove'));
      else showRefusal(outcome.message);
    },
  };
};

/** Reports a press on a heart to analytics. */
export const reportFavouritePress = (wasFavourite: boolean, screenName: string = eventsConstants.screenName.favorite) =>
  analyticsClick(wasFavourite ? 'Favorite' : 'Unfavorite', screenName);

/**
 * A thunk that changes nothing; it is dispatched only to get at the latest state, and its answer
 * comes back synchronously.
 */
const isUnchanging = (dish: Dish) => (_: AppDispatch, getState: () => RootState) =>
  !favouriteDishState(getState().cartFavouritesReducer, dish).isChanging;

/**
 * Reads the location from the cart when the press is handled, so a store chosen since the last
 * render counts.
 */
const addFavourite = (product: Dish, name: string) => (dispatch: AppDispatch, getState: () => RootState) =>
  dispatch(addCartFavouriteListItem({ locationId: vxltId(getState().cartReducer), product, name }));
