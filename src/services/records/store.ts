/*
 * Reads restaurants and the ways to pay. `storeLocation` checks the fields, and `store` then fills
 * a missing name or id from another field, so lists must be built on `store` to get both steps.
 */
import type { PaymentMethods, StoreLocation } from '@/types/store';
import { hour, list, number, type Reader, record, text } from './read';

/**
 * An interval needs both its start and its end. A day without readable intervals has an empty
 * list, but is not marked as closed.
 */
const day = { openIntervals: [{ start: hour, end: hour }], isClosed: false } as const;

/**
 * Besides `vxltId`, both coordinates are required: a restaurant without them is left out.
 */
const storeLocation = record<StoreLocation>({
  vxltId: text,
  locationId: '',
  locationName: '',
  locationURL: '',
  address: '',
  city: '',
  state: '',
  zipCode: '',
  countryCode: '',
  geoCoordinates: { latitude: number, longitude: number },
  contactNumber: '',
  distance: '',
  workingHours: {
    monday: day,
    tuesday: day,
    wednesday: day,
    thursday: day,
    friday: day,
    saturday: day,
    sunday: day,
  },
  timeZone: '',
  timeZoneUtcOffset: '',
  closed: false,
  temporarilyClosed: false,
  isAvailable: true,
  onlineAvailable: true,
  orderTypes: [text],
  pickupOptions: [text],
  deliveryOptions: [text],
  sId: '',
  terminalId: '',
  esKey: '',
  labels: [{ key: text, value: text }],
});

/** A restaurant without a name gets its address as one. If it has only an ordering id, that is its other id too. */
export const store: Reader<StoreLocation> = (value) => {
  const location = storeLocation(value);
  if (typeof location !== 'object') return location;
  // A missing text has been read as '', which `??=` would keep.
  location.locationName ||= location.address;
  location.locationId ||= location.vxltId;
  return location;
};

export const stores = list(store);

export const paymentMethods = record<PaymentMethods>({ schemes: list({ id: text, type: text, name: text }) });
