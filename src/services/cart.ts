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
import { endpoints } from './endpoints';
import { get, post, put, remove } from './ownServices';
import { anyCart, anyCheckedCart, cart, cartRewards, transferredCart, validation } from './records/cart';
import { favouriteProduct, favouriteProducts } from './records/customer';
import { read, readValue } from './records/read';
import { paymentMethods } from './records/store';

export const cartListAPI = {
  getCartListBasedOnLocationId: (cartId: string, locationId?: string) =>
    read(anyCart, get(endpoints.getCartById(cartId, locationId))),
  /** In a group order the lines are checked for a time, else for the cart's own. */
  checkCartAvailabilityBasedOnCartLocation: (
    cartId: string,
    locationId: string,
    token?: string,
    groupId?: string,
    timeBody?: GroupAvailabilityRequest,
  ) => {
    const url = endpoints.cartCheckAvailability(cartId, locationId, groupId);
    return groupId && timeBody
      ? read(anyCheckedCart, post(url, timeBody, token))
      : read(anyCheckedCart, get(url, token));
  },
  getAvailableBillingSchemes: (cartId: string, locationId: string, token?: string) =>
    read(paymentMethods, get(endpoints.availableBillingSchemesUrl(locationId, cartId), token)),
};

/**
 * During a group order the three calls for lines change the group's cart; `endpoints` sees to that. None waits for ever,
 * because the next change of the cart waits for it.
 */
export const cartAPI = {
  getOrCreateCart: (store: Partial<StoreRequest>, token?: string) =>
    read(anyCart, post(endpoints.getOrCreateCart(), store, token)),
  addProduct: (cartId: string, product: AddProductRequest, token?: string) =>
    read(anyCart, post(endpoints.addCartToProduct(cartId), product, token)),
  modifyProduct: (cartId: string, lineId: string | number, product: EditProductRequest, token?: string) =>
    read(anyCart, put(endpoints.modifyProductFromCart(cartId, lineId), product, token)),
  removeProduct: (cartId: string, lineId: string | number, locationId: string, token?: string) =>
    read(anyCart, remove(endpoints.removeProductFromCart(cartId, lineId, locationId), token)),
  /** The verdict on the cart, whatever it is, or why there is none. */
  validateCart: async (cartId: string, locationId: string, token?: string) => {
    const url = endpoints.validateCartId(cartId, locationId);
    const answer = await configuration.postMethodValidate<ValidationAnswer>(url, {}, token);
    if (!('status' in answer)) return { refusal: answer };
    const verdict = readValue(validation, answer.data);
    return verdict ? { verdict } : { refusal: undefined };
  },
  updateDeliveryAddress: (cartId: string, address: DeliveryAddressRequest, token?: string) =>
    read(cart, put(endpoints.updateCartDeliveryAddrUpdate(cartId), address, token)),
  transferCart: (cartId: string, store: StoreRequest, token?: string) =>
    read(transferredCart, put(endpoints.transferCartAPI(cartId), store, token)),
  getRewards: (cartId: string, token?: string) => read(cartRewards, get(endpoints.getAvailableDeals(cartId), token)),
  applyPromoCode: (cartId: string, promo: PromoCodeRequest, token?: string) =>
    read(cart, put(endpoints.getPromoCodeUrl(cartId), promo, token)),
  removePromoCode: (cartId: string, locationId: string, token?: string) =>
    read(cart, remove(endpoints.removeRedeemable(cartId, locationId), token)),
};

export const cartFavourite = {
  getCartFavourite: (locationId: string, token?: string, limit?: number, offset?: number) =>
    read(favouriteProducts, get(endpoints.getFavouriteProducts(locationId, limit, offset), token)),
  addCartFavourite: (product: FavouriteProductRequest, token?: string) =>
    read(favouriteProduct, post(endpoints.modifyFavrProduct(), product, token)),
  removeCartFavourite: (favouriteId: string, token?: string) =>
    remove(endpoints.removeFavouriteProduct(favouriteId), token),
};
