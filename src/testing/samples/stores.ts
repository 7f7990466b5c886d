/*
 * Provides restaurants as variants of one sample, `storeData`, whose hours are put together by
 * `openFrom` and `everyDay`. The lists are cut from `savedListMockData` by position, so its order
 * must stay as it is. Its first four entries share their ids, so a search by id finds the first of
 * them.
 */
import type { DayHours, StoreLocation, WorkingHours } from '@/types/store';

export const openFrom = (start: string, end: string): DayHours => ({
  openIntervals: [{ start, end }],
  isClosed: false,
});

/** A closed day that still lists its hours. */
export const markedClosed: DayHours = { ...openFrom('11:00', '21:00'), isClosed: true };

/**
 * `others` come last and replace single days. The remaining days share one object, so changing one
 * in place changes them all.
 */
export const everyDay = (day: DayHours, others: Partial<WorkingHours> = {}): WorkingHours => ({
  ...{ monday: day, tuesday: day, wednesday: day, thursday: day, friday: day, saturday: day, sunday: day },
  ...others,
});

/**
 * Closed on Thursdays, although that day lists hours from 11:00 to 21:00.
 */
export const storeData: StoreLocation = {
  vxltId: 'dovik-men-003',
  locationId: '99591',
  locationName: "Dovik's",
  locationURL: '',
  address: '7 Quarry Road',
  city: 'Stonebrook',
  state: 'NE',
  zipCode: '06802',
  countryCode: 'US',
  geoCoordinates: { latitude: 41, longitude: -99 },
  contactNumber: '5550100003',
  distance: '0.01',
  workingHours: everyDay(openFrom('11:00', '21:00'), { thursday: markedClosed }),
  timeZone: 'America/New_York',
  timeZoneUtcOffset: '-05:00',
  closed: false,
  temporarilyClosed: false,
  isAvailable: true,
  onlineAvailable: true,
  orderTypes: ['PickUp'],
  pickupOptions: [],
  deliveryOptions: [],
  sId: '',
  terminalId: 'test',
  esKey: 'test',
  labels: [],
};

/** Its distance is unknown. */
export const storeDataNew: StoreLocation = { ...storeData, distance: '' };

/**
 * Open on all seven days, Thursday included, but from 11:00 to 21:00 and not around the clock.
 */
const alwaysOpen = everyDay(openFrom('11:00', '21:00'));

/** In this order: open, without online ordering, open, permanently closed, without ids. */
export const savedListMockData: readonly StoreLocation[] = [
  storeData,
  { ...storeData, locationName: 'Fire Grill', onlineAvailable: false, workingHours: alwaysOpen },
  { ...storeData, locationName: 'Stonebrook', workingHours: alwaysOpen },
  { ...storeData, locationName: 'Stonebrook', closed: true, workingHours: alwaysOpen },
  { ...storeData, vxltId: '', locationId: '' },
];

/** Only the one without ids. */
export const savedListMockDataOne = savedListMockData.slice(4);

/** Restaurants that the guest has visited. */
export const RecentsListMockData = savedListMockData.slice(0, 4).map((store) => ({ ...store, vxltId: '' }));
