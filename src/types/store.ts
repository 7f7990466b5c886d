/** Restaurants. */

export type Weekday = 'monday' | 'tuesday' | 'wednesday' | 'thursday' | 'friday' | 'saturday' | 'sunday';

export interface DayHours {
  /** "HH:mm" in the restaurant's time zone. Only the first interval is used. */
  openIntervals: { start: string; end: string }[];
  /** Overrides the intervals. */
  isClosed: boolean;
}

export type WorkingHours = Record<Weekday, DayHours>;

/** The filter of a restaurant search. */
export type SearchHandoff = 'PickUp' | 'Delivery';

export type PickupOption = 'Pickup' | 'CurbSide' | 'Drivethru';

export interface StoreLabel {
  key:
    | 'thanks_counterpickup_instructions'
    | 'thanks_curbsidepickup_instructions'
    | 'thanks_drivethru_instructions'
    | 'thanks_delivery_instructions'
    | 'thanks_dispatch_instructions';
  value: string;
}

export interface StoreLocation {
  /** The id that carts and orders use. Compare restaurants by it. */
  vxltId: string;
  locationId: string;
  locationName: string;
  /** The address of the restaurant's picture. */
  locationURL: string;
  address: string;
  city: string;
  state: string;
  zipCode: string;
  countryCode: string;
  geoCoordinates: { latitude: number; longitude: number };
  /** Ten digits. */
  contactNumber: string;
  /** In miles, with two decimals: "6.00". */
  distance: string;
  workingHours: WorkingHours;
  /** "America/Chicago" */
  timeZone: string;
  /** Today's offset: "-06:00". */
  timeZoneUtcOffset: string;
  /** Permanently. */
  closed: boolean;
  temporarilyClosed: boolean;
  isAvailable: boolean;
  onlineAvailable: boolean;
  orderTypes: SearchHandoff[];
  pickupOptions: PickupOption[];
  deliveryOptions: 'Delivery'[];
  /** The restaurant's ids at the payment processor, or empty. */
  sId: string;
  terminalId: string;
  esKey: string;
  labels: StoreLabel[];
}

/** A way to pay that the restaurant accepts for a cart. */
export interface BillingScheme {
  id: string;
  type: 'creditcard' | 'giftcard' | 'ApplePay' | 'GooglePay';
  name: string;
}

export interface PaymentMethods {
  schemes: BillingScheme[];
}

/** Both kinds of ids work. */
export interface StoreLookupRequest {
  locationIds: string[];
}

/** The restaurant that a request is about. */
export interface StoreRequest {
  locationId: string;
}
