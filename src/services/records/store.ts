import type { PaymentMethods, StoreLocation } from '@/types/store';
import { hour, list, record, text } from './read';

const day = { openIntervals: [{ start: hour, end: hour }], isClosed: false } as const;

export const store = record<StoreLocation>({
  vxltId: text,
  locationId: text,
  locationName: '',
  locationURL: '',
  address: '',
  city: '',
  state: '',
  zipCode: '',
  countryCode: '',
  geoCoordinates: { latitude: 0, longitude: 0 },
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

export const stores = list(store);

export const paymentMethods = record<PaymentMethods>({ schemes: list({ id: text, type: text, name: text }) });
