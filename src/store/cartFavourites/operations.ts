/*
 * Loads a restaurant's favourites and recent orders, and saves or removes a favourite. The reducer
 * stores what the loads return, and the changes read `hasFavourites` and `locationId` back from
 * that state. When the answer to a change leaves its outcome open, the favourites are loaded again
 * and the list decides.
 */
import { serviceConst } from '@/config/serviceConst';
import { cartFavourite } from '@/services/cart';
import { orderInfoAPI } from '@/services/order';
import type { FavouriteProduct } from '@/types/customer';
import type { RecentOrder } from '@/types/order';
import { formatProductsList } from '@/utils/cartLines';
import { type Dish, findFavourite } from '@/utils/favourites';
import { doneOrUndefined, resolveFailedListChange, successOrUndefined } from '../listChangeOperation';
import { dataOf, operation, requestOperation, successOrRefusal } from '../operation';

/** Lists show ten, but the hearts need all of them. */
const ALL = 100;

/** Both lists belong to one restaurant. */
export const getMenuFavouriteByLocationIDThunk = requestOperation<FavouriteProduct[], string>(
  'cartFavourites/getMenuFavouriteByLocationIDThunk',
  (locationId) => cartFavourite.getCartFavourite(locationId, ALL, 0),
);

export const getMenuRecentProductThunk = requestOperation<RecentOrder[], string>(
  'cartFavourites/getMenuRecentProductThunk',
  (locationId) => orderInfoAPI.getRecentProducts(serviceConst.defaultLimit, 0, locationId),
);

interface NewFavourite {
  locationId: string;
  product: Dish & { quantity?: number };
  name: string;
}

/** Saves a dish as the member's favourite. The cart stays as it is. */
export const addCartFavouriteListItem = operation<FavouriteProduct, NewFavourite>(
  'cartFavourites/addCartFavouriteListItem',
  ({ locationId, product, name }) =>
    async (dispatch, getState) => {
      // Looks for the dish without regard to the requested `name`: a dish that is already saved is
      // returned as it is, and the new name is not sent.
      const find = (list: readonly FavouriteProduct[]) => successOrUndefined(findFavourite(product, list));
      // it may be saved already, perhaps by a press whose answer was lost
      const before = getState().cartFavouritesReducer.hasFavourites
        ? undefined
        : await dispatch(getMenuFavouriteByLocationIDThunk(locationId));
      // `before` is undefined if the list was loaded earlier, and the save goes ahead. A failed
      // load is itself the result, so nothing is saved without knowing the list.
      const found = before?.ok ? find(before.value) : before;
      if (found) return found;

      const answer = dataOf(await cartFavourite.addCartFavourite(formatProductsList(product, name, locationId)));
      return dispatch(resolveFailedListChange(answer, getMenuFavouriteByLocationIDThunk(locationId), find));
    },
);

export const removeCartFavouriteListItem = operation<void, FavouriteProduct>(
  'cartFavourites/removeCartFavouriteListItem',
  ({ id }) =>
    async (dispatch, getState) => {
      // Read before the request, so the check uses the restaurant that was current when the
      // removal began.
      const { locationId } = getState().cartFavouritesReducer;
      const answer = successOrRefusal(await cartFavourite.removeCartFavourite(id));
      // A missing id proves the removal. An empty list counts as well, since `every` is true for
      // it.
      const isGone = (list: readonly FavouriteProduct[]) => doneOrUndefined(list.every((other) => other.id !== id));
      return dispatch(resolveFailedListChange(answer, getMenuFavouriteByLocationIDThunk(locationId), isGone));
    },
);
