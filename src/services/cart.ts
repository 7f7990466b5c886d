/*
 * Changes and checks the cart, applies promo codes and manages favourite products. Most methods
 * take an address from `endpoints`, send the request through `ownServices` and pass the pending
 * answer to `read` with the record that describes the expected content. Changes to the cart are
 * read with the same `cart` record, so callers can treat their results alike. Validation takes its
 * own path, because its caller must tell a verdict from a refusal.
 */
import type { ValidationAnswer } from '@/types/cart';
import type {
  AddProductRequest,
  DeliveryAddressRequest,
  EditProductRequest,
  PromoCodeRequest,
} from '@/types/cartRequests';
import type { FavouriteProductRequest } from '@/types/customer';
import type { GroupAvailabilityRequest } from '@/types/groupOrder';
import type { StoreRequest } from '@/types/store';
import { configuration } from './configuration';
import { endpoints, type GroupMember } from './endpoints';
import { get, post, put, remove } from './ownServices';
import { cart, validation } from './records/cart';
import { favouriteProduct, favouriteProducts } from './records/customer';
import { read, readValue } from './records/read';
import { paymentMethods } from './records/store';

export const cartListAPI = {
  /** With a group and a time, checks the lines for that time; otherwise for the cart's own time. */
  checkCartAvailabilityBasedOnCartLocation: (
    cartId: string,
    locationId: string,
    groupId?: string,
    timeBody?: GroupAvailabilityRequest,
  ) => {
    const url = endpoints.cartCheckAvailability(cartId, locationId, groupId);
    // Both the group and the time are needed for a POST. With a group but no time this is a GET,
    // although the group is still passed to the address.
    return read(cart, groupId && timeBody ? post(url, timeBody) : get(url));
  },
  // The endpoint takes the location before the cart, the reverse of this method's order. Both are
  // strings, so the type check would not notice a swap.
  getAvailableBillingSchemes: (cartId: string, locationId: string) =>
    read(paymentMethods, get(endpoints.availableBillingSchemesUrl(locationId, cartId))),
};

/** The requests for lines change a group's cart if they get the line's `owner`. */
export const cartAPI = {
  getOrCreateCart: (store: Partial<StoreRequest>) => read(cart, post(endpoints.getOrCreateCart(), store)),
  addProduct: (cartId: string, product: AddProductRequest, owner?: GroupMember) =>
    read(cart, post(endpoints.addCartToProduct(cartId, owner), product)),
  modifyProduct: (cartId: string, lineId: string | number, product: EditProductRequest, owner?: GroupMember) =>
    read(cart, put(endpoints.modifyProductFromCart(cartId, lineId, owner), product)),
  removeProduct: (cartId: string, lineId: string | number, locationId: string, owner?: GroupMember) =>
    read(cart, remove(endpoints.removeProductFromCart(cartId, lineId, locationId, owner))),
  /** Returns the result of the validation, or the refusal if there is none. */
  validateCart: async (cartId: string, locationId: string) => {
    // This calls `configuration` directly because `postMethodValidate` returns the whole response
    // on success and only the body or an error otherwise. The presence of `headers` therefore
    // separates the two cases.
    const url = endpoints.validateCartId(cartId, locationId);
    const answer = await configuration.postMethodValidate<ValidationAnswer>(url, {});
    if (!('headers' in answer)) return { refusal: answer };
    const verdict = readValue(validation, answer.data);
    // A successful answer that `validation` cannot read gives neither a verdict nor a refusal
    // body, so callers must allow for an undefined `refusal`.
    return verdict ? { verdict } : { refusal: undefined };
  },
  updateDeliveryAddress: (cartId: string, address: DeliveryAddressRequest) =>
    read(cart, put(endpoints.updateCartDeliveryAddrUpdate(cartId), address)),
  transferCart: (cartId: string, store: StoreRequest) => read(cart, put(endpoints.transferCartAPI(cartId), store)),
  applyPromoCode: (cartId: string, promo: PromoCodeRequest) =>
    read(cart, put(endpoints.getPromoCodeUrl(cartId), promo)),
  removePromoCode: (cartId: string, locationId: string) =>
    read(cart, remove(endpoints.removeRedeemable(cartId, locationId))),
};

export const cartFavourite = {
  getCartFavourite: (locationId: string, limit?: number, offset?: number) =>
    read(favouriteProducts, get(endpoints.getFavouriteProducts(locationId, limit, offset))),
  addCartFavourite: (product: FavouriteProductRequest) =>
    read(favouriteProduct, post(endpoints.modifyFavrProduct(), product)),
  // The answer is passed on as it arrives, without a record to read it.
  removeCartFavourite: (favouriteId: string) => remove(endpoints.removeFavouriteProduct(favouriteId)),
};
