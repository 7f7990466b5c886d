/** The restaurants. */

export type Weekday = 'monday' | 'tuesday' | 'wednesday' | 'thursday' | 'friday' | 'saturday' | 'sunday';

export interface DayHours {
  /** "HH:mm" on the store's clock; only the first interval counts. */
  openIntervals: { start: string; end: string }[];
  /** Holds even when an interval is listed. */
  isClosed: boolean;
}

export type WorkingHours = Record<Weekday, DayHours>;

/** What a store search asks for. */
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
  /** The ordering id: carts, orders and comparisons name a store by it. */
  vxltId: string;
  locationId: string;
  locationName: string;
  /** Address of the store's picture. */
  locationURL: string;
  address: string;
  city: string;
  state: string;
  zipCode: string;
  countryCode: string;
  geoCoordinates: { latitude: number; longitude: number };
  /** Ten digits. */
  contactNumber: string;
  /** Miles with two decimals: "6.00". */
  distance: string;
  workingHours: WorkingHours;
  /** "America/Chicago" */
  timeZone: string;
  /** "-06:00", as of today. */
  timeZoneUtcOffset: string;
  /** For good. */
  closed: boolean;
  temporarilyClosed: boolean;
  isAvailable: boolean;
  onlineAvailable: boolean;
  orderTypes: SearchHandoff[];
  pickupOptions: PickupOption[];
  deliveryOptions: 'Delivery'[];
  /** The store's ids at the payment processor; empty when it does not use one. */
  sId: string;
  terminalId: string;
  esKey: string;
  labels: StoreLabel[];
}

/** A way to pay that a store accepts for a cart. */
export interface BillingScheme {
  id: string;
  type: 'creditcard' | 'giftcard' | 'ApplePay' | 'GooglePay';
  name: string;
}

export interface PaymentMethods {
  schemes: BillingScheme[];
}

/** Asks for stores by either of their ids. */
export interface StoreLookupRequest {
  locationIds: string[];
}

/** Names the store that a call is about. */
export interface StoreRequest {
  locationId: string;
}
