/*
 * Adds a dish through addDishToCart and, only if that succeeds, reports it to analytics and
 * dispatches markIfSmoothie for the product. The caller's `from` picks the entry of `sources` that
 * names the screen for both the cart call and the report. A refusal goes back to the caller with
 * its message reworded for this dish. reorder awaits this thunk for one dish after another and
 * reads the returned outcome to decide whether to go on.
 */
import { analyticsAddToCart } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import type { OrderProduct } from '@/types/order';
import { isProductFavorite, readableMessage } from '@/utils/cartLines';
import { convertModifiers } from '@/utils/modifierTree';
import { vxltId } from '@/utils/storeSelection';
import { addDishToCart } from '../cart/operations';
import { markIfSmoothie } from '../cart/smoothies';
import type { AnyCart } from '../cart/state';
import type { Thunk } from '../operation';
import type { AppDispatch, RootState } from '../state';

export type DishToAddAgain = Pick<OrderProduct, 'chainproductId' | 'selections' | 'itemName'>;

const { screenName, addToCartMethods } = eventsConstants;

/** The screens from which a dish can be added again, with their names in analytics. */
const sources = {
  home: { screen_name: screenName.home, add_to_cart_method: addToCartMethods.recentsModuleQuickAdd },
  favorites: { screen_name: screenName.favorite, add_to_cart_method: addToCartMethods.favorite },
  recents: { screen_name: screenName.recentMenu, add_to_cart_method: addToCartMethods.recent },
  order: { screen_name: screenName.reOrder, add_to_cart_method: addToCartMethods.account },
} as const;

/**
 * Adds a dish from a past order or from the favourites, with its choices. A refusal without a message needs none: the
 * group order has ended, and the app already says so.
 */
export const addPastOrFavouriteDish =
  (dish: DishToAddAgain, from: keyof typeof sources = 'home', quantity = 1): Thunk<AnyCart> =>
  async (dispatch) => {
    const { chainproductId: productId, selections, itemName } = dish;
    const line = { productId, quantity, itemModifiers: convertModifiers(selections) };
    const added = await dispatch(addDishToCart({ ...line, screenName: sources[from].screen_name }));
    if (!added.ok) {
      const itemModifiers = selections.map(({ itemModifier }) => itemModifier);
      // The spread keeps the refusal's other fields, because reorder passes this object to
      // isRefused and isCartChangedRefusal. Only the message is replaced.
      return { ...added, message: readableMessage(added.message, [{ name: itemName, itemModifiers }]) };
    }
    dispatch(report(dish, from, quantity));
    // Not awaited, so the caller has its result before this is done, and its outcome does not
    // change what is returned.
    void dispatch(markIfSmoothie(productId));
    return added;
  };

const report =
  ({ chainproductId, itemName }: DishToAddAgain, from: keyof typeof sources, quantity: number) =>
  (_: AppDispatch, getState: () => RootState) => {
    const { cartReducer, menuReducer, cartFavouritesReducer } = getState();
    // The price is that of one dish, not multiplied by `quantity`: two dishes at 3.50 give price
    // 3.5 and quantity 2. A product that the loaded menu lacks is reported with price 0.
    analyticsAddToCart({
      ...sources[from],
      item_id: chainproductId,
      item_name: itemName,
      item_category: from === 'recents' ? itemName : '',
      price: Number(menuReducer.categories.products[chainproductId]?.product.cost ?? 0),
      quantity,
      re_order: from === 'home' ? 'yes' : 'no',
      favorite: isProductFavorite(chainproductId, cartFavouritesReducer.favouriteCartList) ? 'yes' : 'no',
      affiliation: vxltId(cartReducer),
    });
  };
