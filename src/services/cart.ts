import type { Cart, CartRewards, CheckedCart, TransferredCart, ValidationAnswer } from '@/types/cart';
import type {
  AddProductRequest,
  DeliveryAddressRequest,
  EditProductRequest,
  PromoCodeRequest,
} from '@/types/cartRequests';
import type { FavouriteProduct, FavouriteProductRequest } from '@/types/customer';
import type { GroupAvailabilityRequest, GroupCart } from '@/types/groupOrder';
import type { PaymentMethods, StoreRequest } from '@/types/store';
import { configuration } from './configuration';
import { endpoints } from './endpoints';
import { get, post, put, remove } from './ownServices';

export const cartListAPI = {
  getCartListBasedOnLocationId: (cartId: string, locationId?: string) =>
    get<Cart | GroupCart>(endpoints.getCartById(cartId, locationId)),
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
      ? post<CheckedCart | GroupCart>(url, timeBody, token)
      : get<CheckedCart | GroupCart>(url, token);
  },
  getAvailableBillingSchemes: (cartId: string, locationId: string, token?: string) =>
    get<PaymentMethods>(endpoints.availableBillingSchemesUrl(locationId, cartId), token),
};

/**
 * During a group order the three calls for lines change the group's cart; `endpoints` sees to that. None waits for ever,
 * because the next change of the cart waits for it.
 */
export const cartAPI = {
  /** The member's cart, wherever it was used last. */
  getCurrentCart: (token?: string) => get<Cart | GroupCart>(endpoints.cartEndpoint(), token),
  getOrCreateCart: (store: Partial<StoreRequest>, token?: string) =>
    post<Cart | GroupCart>(endpoints.getOrCreateCart(), store, token),
  addProduct: (cartId: string, product: AddProductRequest, token?: string) =>
    post<Cart | GroupCart>(endpoints.addCartToProduct(cartId), product, token),
  modifyProduct: (cartId: string, lineId: string | number, product: EditProductRequest, token?: string) =>
    put<Cart | GroupCart>(endpoints.modifyProductFromCart(cartId, lineId), product, token),
  removeProduct: (cartId: string, lineId: string | number, locationId: string, token?: string) =>
    remove<Cart | GroupCart>(endpoints.removeProductFromCart(cartId, lineId, locationId), token),
  /** The whole answer when the cart was judged, whatever the verdict; else the refusal. */
  validateCart: (cartId: string, locationId: string, token?: string) =>
    configuration.postMethodValidate<ValidationAnswer>(endpoints.validateCartId(cartId, locationId), {}, token),
  updateDeliveryAddress: (cartId: string, address: DeliveryAddressRequest, token?: string) =>
    put<Cart>(endpoints.updateCartDeliveryAddrUpdate(cartId), address, token),
  transferCart: (cartId: string, store: StoreRequest, token?: string) =>
    put<TransferredCart>(endpoints.transferCartAPI(cartId), store, token),
  getRewards: (cartId: string, token?: string) => get<CartRewards>(endpoints.getAvailableDeals(cartId), token),
  applyPromoCode: (cartId: string, promo: PromoCodeRequest, token?: string) =>
    put<Cart>(endpoints.getPromoCodeUrl(cartId), promo, token),
  removePromoCode: (cartId: string, locationId: string, token?: string) =>
    remove<Cart>(endpoints.removeRedeemable(cartId, locationId), token),
};

export const cartFavourite = {
  getCartFavourite: (locationId: string, token?: string, limit?: number, offset?: number) =>
    get<FavouriteProduct[]>(endpoints.getFavouriteProducts(locationId, limit, offset), token),
  addCartFavourite: (product: FavouriteProductRequest, token?: string) =>
    post<FavouriteProduct>(endpoints.modifyFavrProduct(), product, token),
  removeCartFavourite: (favouriteId: string, token?: string) =>
    remove(endpoints.removeFavouriteProduct(favouriteId), token),
};
