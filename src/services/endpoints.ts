/*
 * Builds the addresses of requests as plain texts; nothing is sent here. Tags made with `below`
 * join a base address, fixed path parts and encoded values, and an id that cannot stand as a
 * single path part gives an empty address. The HTTP method is not part of an address, so several
 * entries share one. Some results also depend on current state, such as the active member in
 * `sessionValues` or the brand, so an address should be built when its request is made and not
 * stored.
 */
import { brandName } from '@/config/brand';
import { gatewayBase, serviceBase, webBase } from '@/config/environment';
import { sessionValues } from '@/config/sessionValues';
import { settings } from '@/config/settings';
import type { LoyaltyType } from '@/types/order';
import type { SearchHandoff } from '@/types/store';
import { below } from './addressTemplate';

/**
 * The tag gets a function instead of a text, so the base is looked up while an address is built.
 * This lets `setEnvironment('stag')` take effect although the tags already exist by then.
 */
const location = below(() => serviceBase('location'));
const user = below(() => serviceBase('user'));
const auth = below(() => serviceBase('auth'));
const cart = below(() => serviceBase('cart'));
const order = below(() => serviceBase('order'));
const menu = below(() => serviceBase('menu'));
const content = below(() => serviceBase('content'));
const payment = below(() => serviceBase('payment'));
const rewards = below(() => serviceBase('rewards'));
const notification = below(() => serviceBase('notification'));
/** These have a version in their path even in the staging environment. */
const versioned = below(() => `${gatewayBase()}/${settings.API_VERSION}`);

/**
 * This base and the next three come straight from `settings`, without `serviceBase`. Where such a
 * service has a version in its path, the entry itself spells it out, as in `/v1.1/baskets`.
 */
const platform = below(() => settings.oloBaseUrl);
const processor = below(() => settings.freedompay_cwallet);
const botCheck = below(() => settings.botCheckUrl);
const places = below(() => settings.placesUrl);

/** The member of a group order whose lines a request changes. */
export interface GroupMember {
  groupOrderId: string;
  memberId: string;
}

/**
 * Adds the active member of the session to the address. Without one, `locationId` is dropped as
 * well: for order `g` and location `7` the path is `/group/g`, and with member `m` it is
 * `/group/g?memberId=m&locationId=7`.
 */
const groupOrderById = (groupOrderId: string, locationId?: string) => {
  const memberId = sessionValues.activeMemberId;
  if (!memberId) return cart`/group/${groupOrderId}`;
  // Two templates are needed so that a missing location leaves out the whole parameter, not just
  // its value.
  return locationId
    ? cart`/group/${groupOrderId}?memberId=${memberId}&locationId=${locationId}`
    : cart`/group/${groupOrderId}?memberId=${memberId}`;
};

/**
 * With an owner, `cartId` is ignored and the line goes to that member's part of the group cart.
 * The same holds for the next two functions.
 */
const addCartToProduct = (cartId: string, owner?: GroupMember) =>
  owner ? cart`/group/${owner.groupOrderId}/product/${owner.memberId}` : cart`/${cartId}/product`;

const modifyProductFromCart = (cartId: string, lineId: string | number, owner?: GroupMember) =>
  owner ? cart`/group/${owner.groupOrderId}/product/${lineId}` : cart`/${cartId}/product/${lineId}`;

/**
 * `locationId` is sent in both cases, and a group order needs the member in the path too.
 */
const removeProductFromCart = (cartId: string, lineId: string | number, locationId: string, owner?: GroupMember) =>
  owner
    ? cart`/group/${owner.groupOrderId}/member/${owner.memberId}/product/${lineId}?locationId=${locationId}`
    : cart`/${cartId}/product/${lineId}?locationId=${locationId}`;

const neayByLocation = (
  latitude: number | string,
  longitude: number | string,
  radius: number,
  handoff: SearchHandoff,
  limit: number,
  offset: number,
  isCurrentlyOpen?: boolean,
) => {
  const address = location`/nearby?lat=${latitude}&long=${longitude}&radius=${radius}&handoff=${handoff}&limit=${limit}&offset=${offset}`;
  // Compares with undefined because `false` is a real filter value and must be sent. A boolean
  // needs no encoding, so it can be appended directly.
  return isCurrentlyOpen === undefined ? address : `${address}&iscurrentlyopen=${isCurrentlyOpen}`;
};

/** The addresses of all requests. They are functions because environment, brand and group order can change. */
export const endpoints = {
  neayByLocation,
  searchByText: (query: string, handoff: SearchHandoff, limit: number) =>
    location`/search?query=${query}&handoff=${handoff}&limit=${limit}`,
  allLocation: () => location`/all`,
  // The empty template gives the address of the location service itself. The ids to look up travel
  // in the body of the POST.
  getLocationbyID: () => location``,
  availableBillingSchemesUrl: (locationId: string, cartId: string) =>
    location`/${locationId}/paymentmethods?cartId=${cartId}`,

  favouriteLocation: () => user`/location/favourite`,
  removeStoreFavouriteLocation: (locationId: string) => user`/location/favourite/${locationId}`,
  recent: () => user`/location/recent`,
  addAddress: () => user`/address`,
  modifyAddress: (addressId: string) => user`/address/${addressId}`,
  deleteAddress: (addressId: string) => user`/address/${addressId}`,
  vehicle: () => user`/vehicle`,
  modifyVehicle: (vehicleId: string) => user`/vehicle/${vehicleId}`,
  deleteVehicle: (vehicleId: string) => user`/vehicle/${vehicleId}`,
  modifyFavrProduct: () => user`/favorite/product`,
  // Without paging arguments this asks for the first ten favourites.
  getFavouriteProducts: (locationId: string, limit = 10, offset = 0) =>
    user`/favorite/product?locationId=${locationId}&limit=${limit}&offset=${offset}`,
  removeFavouriteProduct: (favouriteId: string) => user`/favorite/product/${favouriteId}`,
  editProfile: () => user`/profile`,
  getContactInfo: () => user`/profile`,
  // The address is that of the user service itself and names no account or id.
  deleteAccount: () => user``,
  getCards: (limit: number, offset: number) => user`/wallet?limit=${limit}&offset=${offset}`,
  // Uses `versioned`, so the path keeps its version in staging, where the other wallet addresses
  // have none.
  getUserOloCreditCards: (cartId: string) => versioned`/user/wallet?cartId=${cartId}&paymentMethod=ext1`,
  addCard: () => user`/wallet/token`,
  removeCards: (cardId: string) => user`/wallet/token/${cardId}`,
  // The same address as `removeCards`; only the method and body of the request tell the two apart.
  editWalletDefaultUser: (cardId: string) => user`/wallet/token/${cardId}`,
  // An empty `cartId` counts as missing, so no blank parameter is sent.
  getGiftCards: (cartId?: string) => (cartId ? user`/wallet/giftcard?cartId=${cartId}` : user`/wallet/giftcard`),
  removeGiftCard: (giftCardId: string | number) => user`/wallet/gift/${giftCardId}`,
  getSuggestedCellAPI: () => user`/suggestions`,
  publishUserEvent: () => user`/event`,
  getPrefernences: () => versioned`/user/preferences/allergens`,
  setAllergens: () => versioned`/user/preferences/allergens`,

  // Every kind of sign-in and the refresh share this address, so what the caller sends must say
  // which one is meant.
  signInWithEmailPasswordUrl: () => auth`/token`,
  signInWithFacebook: () => auth`/token`,
  signInWithApple: () => auth`/token`,
  refreshToken: () => auth`/token`,
  getPasswordChange: () => auth`/password/forgot`,
  signUpUrl: () => auth`/register`,
  signOut: () => auth`/logout`,

  getOrCreateCart: () => cart`/getorcreate`,
  addCartToProduct,
  modifyProductFromCart,
  removeProductFromCart,
  // The pattern in `http.ts` that detects cart changes skips `/validate` after a cart id, as well
  // as `getorcreate`. Renaming these paths here would make such requests count as changes.
  validateCartId: (cartId: string, locationId: string) =>
    cart`/${cartId}/validate?checkupsell=true&locationId=${locationId}`,
  // A non-empty `groupOrderId` takes precedence, and `cartId` is then unused. `http.ts` looks for
  // `/checkavailability` in the address to treat even a GET as a change of the cart.
  cartCheckAvailability: (cartId: string, locationId: string, groupOrderId?: string) =>
    groupOrderId
      ? cart`/group/${groupOrderId}/checkavailability?locationId=${locationId}`
      : cart`/${cartId}/checkavailability?locationId=${locationId}`,
  updateCartDeliveryAddrUpdate: (cartId: string) => cart`/${cartId}/deliveryaddress`,
  transferCartAPI: (cartId: string) => cart`/${cartId}/transfer`,
  // The plural `rewards` lists what is available, while applying and removing use the singular
  // `reward`.
  getAvailableDeals: (cartId: string) => cart`/${cartId}/rewards`,
  applyRewards: (cartId: string) => cart`/${cartId}/reward`,
  removeRewards: (cartId: string, rewardId: string | number, locationId: string) =>
    cart`/${cartId}/reward/${rewardId}?locationId=${locationId}`,
  getPromoCodeUrl: (cartId: string) => cart`/${cartId}/redeemable`,
  removeRedeemable: (cartId: string, locationId: string) => cart`/${cartId}/redeemable?locationId=${locationId}`,
  createGroupOrderCart: () => cart`/group`,
  joinGroupOrder: () => cart`/group/join`,
  groupOrderById,
  // The plain address of the order, without the member and location that `groupOrderById` may add.
  updateGroupOrderCart: (groupOrderId: string) => cart`/group/${groupOrderId}`,
  confirmMemberOrder: (groupOrderId: string, memberId: string) => cart`/group/${groupOrderId}/member/${memberId}`,

  orderHistory: (limit: number, offset: number) => order`/history?limit=${limit}&offset=${offset}`,
  orderHistoryById: (orderId: string, isGroupOrder?: boolean) =>
    isGroupOrder ? order`/group/${orderId}` : order`/${orderId}`,
  // The arguments start with `limit` and `offset`, although the query starts with the location.
  getRecentProducts: (limit: number, offset: number, locationId: string) =>
    order`/recent/orders?locationId=${locationId}&limit=${limit}&offset=${offset}`,
  handOffMode: (cartId: string) => order`/${cartId}/handoffmode`,
  timeWanted: (cartId: string, timeMode: 'asap' | 'schedule') => order`/${cartId}/timewanted/${timeMode}`,
  selectVehicleForOrder: () => order`/vehicle`,
  updateTipsAmount: (cartId: string) => order`/${cartId}/tip`,
  postOrderSuccessUrl: () => order`/submit`,

  getMenuCategories: (locationId: string) => menu`/${locationId}/categories`,
  getMenuCategoryProducts: (locationId: string, productId: string) => menu`/${locationId}/product/${productId}`,
  // The typed text is a path part here, not a query value as in `searchByText`. An empty text or
  // one of just `.` or `..` therefore gives an empty address.
  getMenuSearchUrl: (searchText: string, locationId: string) =>
    menu`/${locationId}/product/typeaheadsearch/${searchText}`,

  getHomePageTemplate: (locationId: string) => content`/template/homepage?locationId=${locationId}`,
  getLastUpdated: () => content`/template/homepage/lastupdated`,
  // The inner template joins brand and suffix first, so the tag handles the name as one value.
  getMenuModules: () => content`/template/${`${brandName()}-menu-app`}`,
  // The fallback applies only if the setting is null or undefined; an empty text would be used as
  // it is.
  getHowItWorks: () => content`/template/${settings.APPSCAN ?? 'doviks-app-scan-v2'}`,

  addNewCard: () => payment`/consumer/token`,
  getPaymentTokenUrl: () => payment`/token`,

  getBalance: () => rewards`/balance`,
  getApplyCurrency: () => rewards`/apply/currency`,
  getEarnPoints: () => rewards`/earn/barcode`,
  // The template starts with the query, so it is added to the base of the rewards service without
  // a further path. Here `offset` comes before `limit`, unlike in the order functions.
  getLoyalty: (eventFilter: LoyaltyType, offset: number, limit: number) =>
    rewards`?event_filter=${eventFilter}&offset=${offset}&limit=${limit}`,
  getLoyaltyRedeemable: () => rewards`/redeemable`,
  applyPromoCode: () => rewards`/unlock`,

  registerNotification: () => notification`/register`,
  deregisterNotification: () => notification`/deregister`,

  getOloSubmitOrderUrl: (basketId: string) => platform`/v1.1/baskets/${basketId}/submit`,
  submitWithSeveralPayments: (basketId: string) => platform`/v1.1/baskets/${basketId}/submit/multiplepayments`,
  validateGiftCardPin: (schemeId: string) => platform`/v1.1/billingschemes/${schemeId}/binvalidation`,
  retriveGiftCardBalance: (basketId: string, schemeId: string) =>
    platform`/v1.1/baskets/${basketId}/billingschemes/${schemeId}/retrievebalance`,

  processorCards: () => processor`/TokenService/api/v1/consumers/tokens`,
  processorCard: (cardToken: string) => processor`/TokenService/api/v1/consumers/tokens/${cardToken}`,

  validateReCAPTCHA: (apiKey: string) => botCheck`/projects/${settings.projectId}/assessments?key=${apiKey}`,

  placesByText: (input: string) => places`/place/autocomplete/json?input=${input}&key=${settings.googleMapKeys}`,
  placeById: (placeId: string) => places`/place/details/json?place_id=${placeId}&key=${settings.googleMapKeys}`,
  // Both coordinates form one query value, latitude first: 41 and -99 are joined to `41,-99`
  // before the tag encodes them.
  placesByPosition: (latitude: number, longitude: number) =>
    places`/geocode/json?latlng=${`${latitude},${longitude}`}&key=${settings.googleMapKeys}`,
};

/** The web address of a group order's invitation. */
export const groupMemberLink = (groupOrderId: string) => below(webBase)`/group-order/${groupOrderId}/join`;
