import { serviceConst } from '@/config/serviceConst';
import { cartFavourite } from '@/services/cart';
import { orderInfoAPI } from '@/services/order';
import type { CartProduct } from '@/types/cart';
import type { FavouriteProduct } from '@/types/customer';
import type { RecentOrder } from '@/types/order';
import { formatProductsList } from '@/utils/cartLines';
import { inTurn } from '@/utils/inTurn';
import { command, request } from '../operation';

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

export const addCartFavouriteListItem = request<
  FavouriteProduct,
  { locationId: string; product: ProductToKeep; name: string }
>('cartFavourites/addCartFavouriteListItem', ({ locationId, product, name }) =>
  turn(() => cartFavourite.addCartFavourite(formatProductsList(product, name, locationId))),
);

export const removeCartFavouriteListItem = command(
  'cartFavourites/removeCartFavouriteListItem',
  (favouriteId: string) => turn(() => cartFavourite.removeCartFavourite(favouriteId)),
);
