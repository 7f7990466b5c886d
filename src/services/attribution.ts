/*
 * Sends three shopping events to the attribution service: adding to the cart, starting the
 * checkout and purchasing. Its events are flat, with texts and numbers only, so `eventItem`
 * renames a product's fields and `numberedFields` spreads several products over numbered names.
 * All three go through `sendEvent`, which adds the screen and the currency.
 */
import { serviceConstants } from '@/config/serviceConstants';
import { logAttributionEvent } from '@/platform/attribution';
import type { Cart, CartProduct } from '@/types/cart';
import type { BillingMethod } from '@/types/payment';
import { getFormattedStore, type StoreSelection } from '@/utils/storeSelection';
import type { AnalyticsItem } from './analytics';

type Values = Record<string, string | number>;

/** A product with the attribution service's field names. */
const eventItem = (name: string, price: number | '', id: string, quantity: number | '', category = '') => ({
  itemName: name,
  itemPrice: price,
  itemId: id,
  itemQuantity: quantity,
  itemCatgeory: category,
});

/** Puts several products into one event: "itemName_0", "itemPrice_0" … */
const numberedFields = (items: readonly ReturnType<typeof eventItem>[]): Values =>
  Object.fromEntries(
    items.flatMap((item, index) => Object.entries(item).map(([name, value]) => [`${name}_${index}`, value])),
  );

/**
 * The screen and the currency come after `values` and would win over fields of the same name.
 */
const sendEvent = (event: 'AddToCart' | 'CheckoutStart' | 'Purchase', screen_name: string, values: Values) =>
  logAttributionEvent(event, { ...values, screen_name, currency: 'USD' });

/**
 * Sends a single product with a quantity of 1, so its field names have no number, unlike in the
 * other two events.
 */
export const addToCartKochavaTrackEvent = (
  screen: string,
  productId: string,
  name: string,
  category: string,
  price: number,
) => sendEvent('AddToCart', screen, eventItem(name, price, productId, 1, category));

/**
 * `price` is the subtotal of all items, next to an `itemPrice_0`, `itemPrice_1` and so on for
 * each. Without items it is left out.
 */
export const checkoutStartKochavaTrackEvent = (screen: string, items: readonly AnalyticsItem[], subtotal: number) =>
  sendEvent('CheckoutStart', screen, {
    ...numberedFields(items.map((i) => eventItem(i.item_name, i.price, i.item_id, i.quantity, i.categoryTitle))),
    ...(items.length > 0 && { price: subtotal }),
  });

/** The part of the cart's state that a purchase event needs. */
interface OrderedCart {
  Cart: Pick<Cart, 'deliverymode' | 'discount' | 'appliedrewards' | 'taxesAndFees' | 'tip' | 'deliveryFee'>;
  products: readonly CartProduct[];
  store: StoreSelection;
  productClickFetchCategoryName: readonly { productId: string; categoryTitle: string }[];
}

export const purchaseKochavaTrackEvent = (
  screen: string,
  { Cart: cart, products, store, productClickFetchCategoryName: categories }: OrderedCart,
  orderId: string,
  accounts: readonly { billingmethod: BillingMethod }[],
) => {
  // One entry for each account, duplicates included: two accounts of the same kind appear twice in
  // `paymentMethod`.
  const methods = accounts.map(({ billingmethod }) => billingmethod);
  // The first match counts. A product without an entry gives undefined, which `eventItem` replaces
  // with its default, an empty category.
  const categoryOf = (id: string) => categories.find(({ productId }) => productId === id)?.categoryTitle;
  // Tells `getFormattedStore` which kind of order the restaurant is wanted for; without a
  // restaurant the store number is empty.
  const isDelivery = store.handoff?.handoff === serviceConstants.cart.deliveryMode;
  sendEvent('Purchase', screen, {
    ...numberedFields(
      products.map((p) => eventItem(p.name, p.basecost, p.productId, p.quantity, categoryOf(p.productId))),
    ),
    paymentMethod: methods.join(','),
    storeNumber: getFormattedStore(isDelivery, store)?.vxltId ?? '',
    handoffMode: cart.deliverymode,
    discount: cart.discount,
    ...(methods.some((method) => method === 'storedvalue' || method === 'billingaccount') && { giftCard: 'Yes' }),
    ...(cart.appliedrewards[0]?.applied && { selectedPromotion: 'points' }),
    transactionId: orderId,
    taxAndFees: cart.taxesAndFees,
    tips: cart.tip,
    deliveryFee: cart.deliveryFee,
  });
};
