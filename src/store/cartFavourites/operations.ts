import { serviceConst } from '@/config/serviceConst';
import { cartFavourite } from '@/services/cart';
import { orderInfoAPI } from '@/services/order';
import type { CartProduct } from '@/types/cart';
import type { FavouriteProduct } from '@/types/customer';
import type { RecentOrder } from '@/types/order';
import { formatProductsList } from '@/utils/cartLines';
import { inTurn } from '@/utils/inTurn';
import { dataOf, operation, request, successOf, type Thunk } from '../operation';
import { asListed, ifFound, ifMade } from '../savedList';

/** One after another, so that no late list replaces a newer one. */
const [turn, recentsTurn] = [inTurn(), inTurn()];

/** A page of a member's list at a restaurant, counted from 0. */
export interface ListPage {
  locationId: string;
  page: number;
}

/** How many entries a page has. */
export const PAGE = serviceConst.defaultLimit;

export const getMenuFavouriteByLocationIDThunk = request<FavouriteProduct[], ListPage>(
  'cartFavourites/getMenuFavouriteByLocationIDThunk',
  ({ locationId, page }) => turn(() => cartFavourite.getCartFavourite(locationId, undefined, PAGE, page)),
);

export const getMenuRecentProductThunk = request<RecentOrder[], ListPage>(
  'cartFavourites/getMenuRecentProductThunk',
  ({ locationId, page }) => recentsTurn(() => orderInfoAPI.getRecentProducts(undefined, PAGE, page, locationId)),
);

/** A product as it was put together, in a cart or in an order. */
export type ProductToKeep = Pick<CartProduct, 'productId' | 'selections'> & Partial<Pick<CartProduct, 'quantity'>>;

export const addCartFavouriteListItem = operation<
  FavouriteProduct,
  { locationId: string; product: ProductToKeep; name: string }
>(
  'cartFavourites/addCartFavouriteListItem',
  async ({ locationId, product, name }, { dispatch, getState, rejectWithValue }) => {
    const answer = dataOf(
      await turn(() => cartFavourite.addCartFavourite(formatProductsList(product, name, locationId))),
    );
    const known = getState().cartFavouritesReducer.favouriteCartList.map(({ id }) => id);
    const isIt = (one: FavouriteProduct) =>
      !known.includes(one.id) && one.name === name && one.productId === product.productId;
    const added = await dispatch(asListed(answer, readKnown(locationId), (list) => ifFound(list.find(isIt))));
    return added.ok ? added.value : rejectWithValue(added);
  },
);

export const removeCartFavouriteListItem = operation<void, string>(
  'cartFavourites/removeCartFavouriteListItem',
  async (favouriteId, { dispatch, getState, rejectWithValue }) => {
    const answer = successOf(await turn(() => cartFavourite.removeCartFavourite(favouriteId)));
    const { locationId } = getState().cartFavouritesReducer;
    const removed = await dispatch(
      asListed(answer, readKnown(locationId), (list) => ifMade(list.every(({ id }) => id !== favouriteId))),
    );
    return removed.ok ? undefined : rejectWithValue(removed);
  },
);

/** The list as far as it is known here, and one more: the newest comes first. */
const readKnown =
  (locationId: string): Thunk<FavouriteProduct[]> =>
  async (_, getState) => {
    const { length } = getState().cartFavouritesReducer.favouriteCartList;
    return dataOf(await turn(() => cartFavourite.getCartFavourite(locationId, undefined, length + 1, 0)));
  };
