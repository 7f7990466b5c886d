/*
 * Opens product pages and reports products to analytics. `openProduct` and `reportProductList` are
 * thunks, so they must be dispatched; both build their items with `productAnalyticsItem`, which
 * takes the favourites and the restaurant from the state. Opening navigates first and reports
 * afterwards, without waiting for any answer.
 */
import { goTo } from '@/hooks/rootNavigation';
import {
  type AnalyticsItem,
  analyticsClick,
  analyticsSelectedItems,
  analyticsViewItemList,
  isGOAnalytics,
} from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import type { AppDispatch, RootState } from '@/store/state';
import { handlePublishEvent } from '@/store/userEvents';
import type { MenuProduct } from '@/types/menu';
import { isProductFavorite } from '@/utils/cartLines';
import { vxltId } from '@/utils/storeSelection';
import { hasSmallProductCard, productDestination } from './productCard';

const { screenName } = eventsConstants;

/** Opens a product's page. */
export const openProduct =
  (product: MenuProduct, categoryTitle: string) => (dispatch: AppDispatch, getState: () => RootState) => {
    const state = getState();
    goTo(productDestination(product, categoryTitle));
    // The kind of card decides what is reported. A small one skips the selected-item report,
    // counts its click under the menu screen and sends its view without a page.
    const isSmall = hasSmallProductCard(product, categoryTitle);
    if (!isSmall) analyticsSelectedItems(screenName.plp, categoryTitle, [productAnalyticsItem(product, state)]);
    analyticsClick(product.name, isSmall ? screenName.menu : screenName.pdp);
    // Product views are published only for a signed-in user.
    if (state.cartReducer.user.token) {
      const page = isSmall ? undefined : screenName.pdp;
      void dispatch(handlePublishEvent({ type: 'ProductView', page, productId: product.id }));
    }
  };

/** Reports the products of a list to analytics. */
export const reportProductList =
  (name: string, products: readonly MenuProduct[]) => (_: AppDispatch, getState: () => RootState) => {
    // Adds the list's name to the common fields. A `minQty` that is empty, zero or not a number is
    // reported as a quantity of 1.
    const items = products.map((product) => ({ ...productAnalyticsItem(product, getState()), item_list_name: name }));
    analyticsViewItemList(name, items, screenName.menu);
  };

/** A product in the form of analytics. */
export const productAnalyticsItem = (
  { id, name, cost, minQty }: Pick<MenuProduct, 'id' | 'name' | 'cost' | 'minQty'>,
  { cartReducer, cartFavouritesReducer }: RootState,
) =>
  ({
    item_name: name,
    item_id: id,
    price: Number(cost),
    quantity: Number(minQty) || 1,
    favorite: isProductFavorite(id, cartFavouritesReducer.favouriteCartList) ? 'yes' : 'no',
    re_order: 'no',
    affiliation: vxltId(cartReducer),
    group_order: isGOAnalytics(),
  }) satisfies AnalyticsItem;
