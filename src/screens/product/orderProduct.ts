/*
 * Sends a product with its choices to the cart, and reports views and additions to analytics.
 * Adding and editing follow the same path: toCartRequest turns the selection into a request, a
 * cart operation sends it, and the outcome is returned to the caller instead of being thrown. A
 * refusal first passes through withClearMessage, so that the guest can read what went wrong.
 */
import { t } from '@/i18n/translate';
import { analyticsAddToCart, analyticsViewItem, isGOAnalytics } from '@/services/analytics';
import { addToCartKochavaTrackEvent } from '@/services/attribution';
import { eventsConstants } from '@/services/eventsConstants';
import { addDishToCart, editProductToCartThunk } from '@/store/cart/operations';
import { onProductClickFetchCategoryName, setIsSmoothie } from '@/store/cart/slice';
import { success, type Thunk } from '@/store/operation';
import type { RootState } from '@/store/state';
import type { CartProduct } from '@/types/cart';
import type { Outcome } from '@/types/outcome';
import type { ProductDetail } from '@/types/product';
import { isProductFavorite, readableMessage } from '@/utils/cartLines';
import { vxltId } from '@/utils/storeSelection';
import { toCartRequest } from './cartRequest';
import type { ProductChoices } from './productChoices';

const { screenName, addToCartMethods } = eventsConstants;

/** Adds the product with its choices. Without choices it increases an existing line. */
export const addChosenProduct =
  (selection: ProductChoices, price: number, categoryTitle = '', fromSuggestedCell = false): Thunk =>
  async (dispatch, getState) => {
    const { product, straws } = selection.detail;
    const line = {
      ...toCartRequest(selection),
      productPrice: price,
      screenName: screenName.cartPage,
      fromSuggestedCell,
    };
    const outcome = await dispatch(addDishToCart(line));
    // Nothing below may run for a refused dish, or the analytics and the smoothie mark would count
    // a product that is not in the cart.
    if (!outcome.ok) return withClearMessage(outcome, selection.detail);
    // Read after the request, so that entries added while it was running are kept.
    const { productClickFetchCategoryName: categories } = getState().cartReducer;
    dispatch(onProductClickFetchCategoryName([...categories, { categoryTitle, productId: product.id }]));
    if (straws.length > 0) dispatch(setIsSmoothie({ productId: product.id, smoothieStatus: true }));
    analyticsAddToCart({
      ...analyticsItemOf(selection.detail, price, getState()),
      screen_name: screenName.pdp,
      item_category: categoryTitle,
      add_to_cart_method: addToCartMethods.pdp,
    });
    addToCartKochavaTrackEvent(screenName.pdp, product.id, product.name, categoryTitle, price);
    return success(undefined);
  };

/** Saves the choices of a cart line. */
export const saveLine =
  (selection: ProductChoices, line: CartProduct): Thunk =>
  async (dispatch) => {
    // The product's id is not needed here, because the line already says what is edited.
    const { itemModifiers } = toCartRequest(selection);
    const outcome = await dispatch(editProductToCartThunk({ line, itemModifiers }));
    return outcome.ok ? success(undefined) : withClearMessage(outcome, selection.detail, 'productUpdateError');
  };

/** Reports that a product was opened. */
export const reportView =
  (detail: ProductDetail, price: number, item_list_name = '') =>
  (_: unknown, getState: () => RootState) =>
    analyticsViewItem(screenName.pdp, [
      { ...analyticsItemOf(detail, price, getState()), item_list_name, group_order: isGOAnalytics() },
    ]);

/**
 * The quantity is the product's minimum: "2" gives 2, while a missing, zero or unreadable value
 * gives 1.
 */
const analyticsItemOf = (
  { product }: ProductDetail,
  price: number,
  { cartReducer, cartFavouritesReducer }: RootState,
) =>
  ({
    item_id: product.id,
    item_name: product.name,
    price,
    quantity: Number(product.minQty) || 1,
    favorite: isProductFavorite(product.id, cartFavouritesReducer.favouriteCartList) ? 'yes' : 'no',
    re_order: 'no',
    affiliation: vxltId(cartReducer),
  }) as const;

/**
 * A more specific message than the general one. It also names a sold-out choice, for which the service sends only an
 * id.
 */
const withClearMessage = (
  refusal: Extract<Outcome, { ok: false }>,
  { product, itemModifiers }: ProductDetail,
  messageKey: 'productDetailError' | 'productUpdateError' = 'productDetailError',
) => {
  // The general failure is recognised by its translated text. If the operations took that text
  // from another key, this case would no longer match and the general message would stay.
  if (refusal.message === t('serviceErrorMessages.somethingWentWrong'))
    return { ...refusal, message: t(`orderinfooverlay.${messageKey}`) };
  // Brings the choices into the form of a cart line, from which readableMessage takes the names.
  // An id in a refusal can so become "Unable to find Charred steak of Ember Trio".
  const choices = Object.values(itemModifiers).map(({ id, name }) => ({ choiceId: id, name }));
  return { ...refusal, message: readableMessage(refusal.message, [{ name: product.name, itemModifiers: choices }]) };
};
