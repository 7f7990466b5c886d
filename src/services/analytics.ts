/*
 * Defines the app's analytics events and sends them through `logEvent`. Most are made by
 * `eventLogger`, which turns a list of field names into a typed function with its arguments in the
 * same order; events with computed values call `logEvent` directly. Names and repeated values come
 * from `eventsConstants`. The group order state is read from `sessionValues` at the moment of the
 * event, so it must be up to date by then.
 */
import { sessionValues } from '@/config/sessionValues';
import { logEvent, setUserId, setUserProperty } from '@/platform/analyticsClient';
import { eventsConstants } from './eventsConstants';

/** A product in an ordering event. */
export interface AnalyticsItem {
  item_name: string;
  item_id: string;
  price: number | '';
  quantity: number | '';
  favorite: YesNo;
  re_order: YesNo;
  /** The `vxltId` of the selected restaurant. */
  affiliation: string;
  /**
   * Has a third value, unlike the other flags, because `isGOAnalytics` also reports that group
   * orders are turned off.
   */
  group_order: YesNo | 'na';
  item_list_name?: string;
  categoryTitle?: string;
}

/** Whether the event is about a group order; "na" while group orders are turned off. */
export const isGOAnalytics = () =>
  sessionValues.groupOrderFlag ? yesNo(sessionValues.activeGroupOrderId !== '') : 'na';

type YesNo = 'yes' | 'no';
type SwitchStatus = 'enabled' | 'disabled';

/** The values that events can have. None of them identifies the person or their payment. */
interface EventValues {
  screen_name: string;
  /** The pressed element. */
  element_name: string;
  login_method: 'email' | 'apple' | 'facebook';
  /**
   * The start and the choice of a method are fixed in their event functions; success and failure
   * are passed by the caller.
   */
  login_step: 'start' | 'method select' | 'success' | 'failure';
  sign_up_method: 'email' | 'apple' | 'facebook';
  sign_up_step: 'start' | 'sign_up_method_start' | 'success' | 'partial' | 'failure';
  notifications_changed: 'push' | 'email';
  notification_status: SwitchStatus;

  handoff_mode: string;
  store_id: string;
  search_term: string;
  subcategory_viewed: string;

  currency: 'USD';
  items: readonly AnalyticsItem[];
  item_list_name: string;
  /** The subtotal. */
  value: number;
  leave_order_choice: 'leave_order' | 'move_to_my_cart';
  update_option: YesNo;
}

/**
 * These constants are set while the module loads. `isGOAnalytics` above can use `yesNo` because it
 * reads it only when called.
 */
const { eventNames, eventParams, screenName } = eventsConstants;
const { usd: currency } = eventParams;
const yesNo = (flag: boolean): YesNo => (flag ? eventParams.yes : eventParams.no);
const switchStatus = (isOn: boolean): SwitchStatus => (isOn ? eventParams.enabled : eventParams.disabled);

/** Makes an event function that takes these values in this order and always adds `fixed`. */
const eventLogger =
  <const Fields extends readonly (keyof EventValues)[]>(
    name: string,
    fields: Fields,
    fixed: Partial<EventValues> = {},
  ) =>
  (...values: { [Index in keyof Fields]: EventValues[Fields[Index]] }) =>
    logEvent(name, { ...fixed, ...Object.fromEntries(fields.map((field, index) => [field, values[index]])) });

/**
 * With ('Sign in', 'Welcome') it sends element_name "Sign in" and screen_name "Welcome". Both are
 * plain strings, so the compiler does not notice if they are swapped.
 */
export const analyticsClick = eventLogger(eventNames.click, ['element_name', 'screen_name']);

/**
 * The sign-in steps share one event name and differ in `login_step`.
 */
export const analyticsSignInStart = eventLogger(eventNames.login, ['screen_name'], { login_step: 'start' });
export const analyticsSignInMethod = eventLogger(eventNames.login, ['login_method', 'screen_name'], {
  login_step: 'method select',
});
/**
 * Not exported, so that callers go through the function below, which also updates the loyalty
 * status.
 */
const signInEnd = eventLogger(eventNames.login, ['login_method', 'login_step', 'screen_name']);
/**
 * Has the type of `signInEnd`, so a change to that event's fields changes these parameters too.
 */
export const analyticsSignInSuccessFailure: typeof signInEnd = (method, step, screen) => {
  signInEnd(method, step, screen);
  // A failed sign-in leaves the loyalty status as it was.
  if (step === eventParams.success) analyticsLoyaltyCheck(eventParams.enabled);
};
export const analyticsSignUp = eventLogger(eventNames.signUp, ['screen_name'], { sign_up_step: 'start' });
export const analyticsSignUpMethod = eventLogger(eventNames.signUp, ['sign_up_method', 'screen_name'], {
  sign_up_step: eventParams.signUpStart,
});
/**
 * Takes the step before the method, the other way round from the sign-in event. The two types
 * share no value, so a mix-up does not compile.
 */
export const analyticsSignUpMethodSuccessFailure = eventLogger(eventNames.signUp, [
  'sign_up_step',
  'sign_up_method',
  'screen_name',
]);
/**
 * Has no fields: the function takes no arguments and sends an empty set of values.
 */
export const analyticsSignOut = eventLogger('sign_out', []);
export const updateNotificationSetting = eventLogger('notification_settings', [
  'screen_name',
  'notifications_changed',
  'notification_status',
]);

/** Sets whether the user is a member. */
export const analyticsLoyaltyCheck = (status: SwitchStatus) => setUserProperty(eventNames.loyaltyStatus, status);

/** Sets the member's loyalty number; "null" for a guest. */
export const analyticsLoyaltyUserId = (id: string) => setUserId(id);

export const analyticsOrderInfo = eventLogger(eventNames.orderInfo, ['handoff_mode', 'store_id']);
export const analyticsSearchMenu = eventLogger(eventNames.search, ['search_term']);
export const analyticsSubCategorySelect = eventLogger('subcategory_view', ['subcategory_viewed']);
export const analyticsPromoCode = eventLogger(eventNames.addCode, []);

/**
 * Each list becomes one text: ['milk', 'soy'] is sent as "milk,soy", and an empty list as an empty
 * text.
 */
export const analyticsAllergenUser = (enabled: readonly string[], disabled: readonly string[]) =>
  logEvent(eventNames.changeAllergens, {
    allergens_enabled: enabled.join(','),
    allergens_disabled: disabled.join(','),
  });

export const analyticsSubstitutionSave = (
  change: Pick<AnalyticsItem, 'item_id' | 'item_name' | 'item_list_name' | 'quantity' | 'price'> &
    /** Comma-separated names. */
    Record<'ingredients_removed' | 'ingredients_added', string>,
) => logEvent('substitutions', change);

export const analyticsUtensilsAdd = (hasStraw: boolean, hasUtensils: boolean) =>
  logEvent(eventNames.utensilsClick, { straw: yesNo(hasStraw), utensils: yesNo(hasUtensils) });

/**
 * The currency and the group order status are added here and are not part of `item`, so callers
 * cannot forget them.
 */
export const analyticsAddToCart = (
  item: Pick<
    AnalyticsItem,
    'item_id' | 'item_name' | 'price' | 'quantity' | 're_order' | 'favorite' | 'affiliation'
  > & {
    screen_name: string;
    item_category: string;
    /**
     * Accepts the values of `addToCartMethods`, not its keys; a new method there is allowed here
     * at once.
     */
    add_to_cart_method: (typeof eventsConstants.addToCartMethods)[keyof typeof eventsConstants.addToCartMethods];
  },
) => logEvent(eventNames.addToCart, { ...item, currency, group_order: isGOAnalytics() });

export const analyticsViewItem = eventLogger(eventNames.viewItem, ['screen_name', 'items'], { currency });
/**
 * Starts with the list's name and ends with the screen, while the neighbouring events start with
 * the screen. Both are strings, so only the order tells them apart.
 */
export const analyticsViewItemList = eventLogger(eventNames.viewItemList, ['item_list_name', 'items', 'screen_name']);
export const analyticsSelectedItems = eventLogger(eventNames.selectItem, ['screen_name', 'item_list_name', 'items'], {
  currency,
});
/**
 * `value` is the subtotal, in the currency that is added here.
 */
export const analyticsBeginCheckout = eventLogger(eventNames.beginCheckout, ['screen_name', 'items', 'value'], {
  currency,
});

/** A placed order. The last four values are missing until its details have loaded. */
interface Purchase {
  locationId: string;
  timeMode: string;
  deliveryMode: string;
  /**
   * One entry for each payment. The types are joined with commas, so an order paid in two ways
   * sends both in one text.
   */
  payments: readonly { paymentType: string }[];
  /**
   * Sent as "yes" or "no", like the other flags.
   */
  giftCardUsed: boolean;
  discount: number;
  /** The order number that the guest sees. */
  externalId: string;
  subTotal: number;
  tip: number;
  items?: readonly AnalyticsItem[];
  selectedPromotion?: 'points' | 'rewards' | 'none';
  taxesAndFees?: number;
  deliveryFees?: number;
}

/**
 * Renames the order's fields to those of the event. For `pickup_mode`, "dispatch" is kept and
 * every other delivery mode becomes "pickup". Values that have not loaded are passed on as
 * undefined.
 */
export const analyticsPurchaseInfo = (order: Purchase) =>
  logEvent('purchase', {
    items: order.items,
    store_number: order.locationId,
    handoff_mode: order.timeMode,
    pickup_mode: order.deliveryMode === 'dispatch' ? 'dispatch' : 'pickup',
    payment_method: order.payments.map(({ paymentType }) => paymentType).join(','),
    discount: order.discount,
    selected_promotion: order.selectedPromotion,
    gift_card: yesNo(order.giftCardUsed),
    transaction_id: order.externalId,
    value: order.subTotal,
    tax_and_fees: order.taxesAndFees,
    tip: order.tip,
    delivery_fee: order.deliveryFees,
    currency,
  });

/** A switch in the group order setup. */
export const analyticsLimitandTimeClick = (name: 'set_order_limit' | 'set_order_by_time', isOn: boolean) =>
  logEvent(name, {
    [name === eventNames.set_order_by_time ? 'order_by_toggle' : 'limit_toggle']: switchStatus(isOn),
    screen_name: screenName.groupOrderInfo,
  });
/**
 * The screen is fixed, so the caller passes only the choice.
 */
export const analyticsLeaveGroupOrder = eventLogger(eventNames.leaveGroupOrder, ['leave_order_choice'], {
  screen_name: screenName.groupOrderInfo,
});
export const analyticsUpdateGroupOrder = eventLogger(eventNames.updateGroupOrder, ['update_option', 'screen_name']);
