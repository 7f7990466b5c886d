/*
 * Reports what happens in the cart to analytics, attribution and the user events. Apart from the
 * plain click, the reports are thunks, so they must be dispatched and then read the state of that
 * moment. Dish reports share one builder for the item, and add or override what differs.
 */
import {
  type AnalyticsItem,
  analyticsAddToCart,
  analyticsBeginCheckout,
  analyticsClick,
  analyticsUtensilsAdd,
  isGOAnalytics,
} from '@/services/analytics';
import { checkoutStartKochavaTrackEvent } from '@/services/attribution';
import { eventsConstants } from '@/services/eventsConstants';
import { findUtensil } from '@/store/menu/products';
import type { AppDispatch, RootState } from '@/store/state';
import { handlePublishEvent } from '@/store/userEvents';
import type { CartProduct } from '@/types/cart';
import { isProductFavorite } from '@/utils/cartLines';
import { vxltId } from '@/utils/storeSelection';

const { checkout, cartPage } = eventsConstants.screenName;
/**
 * Taken from the analytics function's own parameter, so the allowed values cannot drift apart.
 */
type AddMethod = Parameters<typeof analyticsAddToCart>[0]['add_to_cart_method'];

export const reportClick = (element: string) => analyticsClick(element, cartPage);

/** Reports that one more of a dish was added. */
export const reportAddedDish =
  (line: CartProduct, price: number, add_to_cart_method: AddMethod) => (_: AppDispatch, getState: () => RootState) => {
    // The overrides must follow the spread, because the builder fills in the whole line. If a
    // third tea at 2.00 is added to a line, the line has quantity 3, but the report says quantity
    // 1 and price 2.00.
    const item = { ...analyticsItemOf(line, getState()), price, quantity: 1 };
    analyticsAddToCart({ ...item, screen_name: cartPage, item_category: '', add_to_cart_method });
  };

/** Reports a press on the checkout button, and which utensils are wanted. */
export const reportCheckoutPress = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const { cartReducer, menuReducer } = getState();
  // A switch may still be on from an earlier menu, so the wish alone is not enough for the report.
  const isOnMenu = (name: Parameters<typeof findUtensil>[1]) => !!findUtensil(menuReducer.categories, name);
  const { isIncludeStraws, isIncludeBags, isIncludeUtensils } = cartReducer;
  analyticsUtensilsAdd(
    isIncludeStraws && isOnMenu('Straw'),
    (isIncludeBags || isIncludeUtensils) && (isOnMenu('Bag') || isOnMenu('Spoon')),
  );
  // Sent without waiting, so the checkout is not held up by it.
  void dispatch(handlePublishEvent({ type: 'Checkout', page: checkout }));
};

/** The cart can be ordered, and its checkout opens. */
export const reportCheckoutOpened = () => (_: AppDispatch, getState: () => RootState) => {
  const { Cart: cart, products, productClickFetchCategoryName: categories } = getState().cartReducer;
  const items = products.map((line): AnalyticsItem => {
    // A dish may have been opened from several categories, and findLast takes the entry nearest to
    // the end of the list. Without an entry, the item carries no category key at all.
    const category = categories.findLast(({ productId }) => productId === line.productId);
    return { ...analyticsItemOf(line, getState()), ...(category && { categoryTitle: category.categoryTitle }) };
  });
  // Both services get the same items and subtotal, so their figures can be compared.
  analyticsBeginCheckout(cartPage, items, cart.subTotal);
  checkoutStartKochavaTrackEvent(cartPage, items, cart.subTotal);
};

/**
 * The price is the total of the line, not that of a single dish. The satisfies check keeps the
 * exact type of the object while still comparing it with AnalyticsItem.
 */
const analyticsItemOf = (
  { name, productId, totalcost, quantity }: CartProduct,
  { cartReducer, cartFavouritesReducer }: RootState,
) =>
  ({
    item_name: name,
    item_id: productId,
    price: totalcost,
    quantity,
    favorite: isProductFavorite(productId, cartFavouritesReducer.favouriteCartList) ? 'yes' : 'no',
    re_order: 'no',
    affiliation: vxltId(cartReducer),
    group_order: isGOAnalytics(),
  }) satisfies AnalyticsItem;
