import type { StoreLocation } from '@/types/store';
import { fetchTimeZone, formattedStoreValue, vxltId } from './storeSelection';

const day = { openIntervals: [], isClosed: true };
const store: StoreLocation = {
  vxltId: 'lab-1',
  locationId: '10001',
  locationName: '',
  locationURL: '',
  address: '',
  city: '',
  state: '',
  zipCode: '',
  countryCode: 'US',
  geoCoordinates: { latitude: 41, longitude: -99 },
  contactNumber: '',
  distance: '',
  workingHours: { monday: day, tuesday: day, wednesday: day, thursday: day, friday: day, saturday: day, sunday: day },
  timeZone: 'America/Chicago',
  timeZoneUtcOffset: '-06:00',
  closed: false,
  temporarilyClosed: false,
  isAvailable: true,
  onlineAvailable: true,
  orderTypes: [],
  pickupOptions: [],
  deliveryOptions: [],
  sId: '',
  terminalId: '',
  esKey: '',
  labels: [],
};

test('a delivery for later is restored with its address and its time', () => {
  const deliveryAddress = { address: '12 Main Street', city: 'Larkfield', postalCode: '68001', building: '4B' };
  const selection = formattedStoreValue(
    { deliverymode: 'dispatch', deliveryAddress, timemode: 'schedule', desiredTime: '20250108 12:15' },
    store,
  );
  expect(selection).toMatchObject({
    handoff: { handoff: 2, modifiedHandoff: 2, previousHandoff: 2 },
    pickup: null,
    delivery: { store, deliveryAddress: '12 Main Street, Larkfield, 68001', additionalAddress: '4B' },
    schedule: { date: '2025-01-08T12:15', orderType: 2 },
  });
  expect(vxltId({ store: selection })).toBe('lab-1');
  expect(vxltId({ store: selection, groupOrder: { locationId: 'lab-2' } })).toBe('lab-2');
  expect(fetchTimeZone(selection)).toMatchObject({ timeZone: 'America/Chicago' });
});

test('a pickup for now has neither; without a store nothing is asked for', () => {
  const selection = formattedStoreValue({ deliverymode: 'curbside', timemode: 'asap' }, store);
  expect(selection).toMatchObject({
    handoff: { handoff: 1 },
    pickup: { store },
    delivery: null,
    schedule: { date: '' },
  });
  expect([vxltId({ store: {} }), fetchTimeZone({})]).toEqual(['', {}]);
});
