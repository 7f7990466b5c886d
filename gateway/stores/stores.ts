import type { StoreLabel, StoreLocation, Weekday, WorkingHours } from '../../src/types/store.ts';
import type { Clock } from '../clock.ts';
import { locationId } from '../ids.ts';
import type { BrandName } from '../state.ts';
import { milesBetween, type Position, pointAt } from './geo.ts';
import { PORT_AMSEL } from './places.ts';
import { offsetAt } from './storeTime.ts';

export interface Store extends StoreLocation {
  takesTips: boolean;
  /** Tests set this to simulate a restaurant that does not answer the ordering platform. */
  unreachable?: boolean;
  /** Ids of products, or of a bag, that a check of a cart finds to be sold out. */
  soldOut?: string[];
}

interface StoreOptions {
  /** The time zone of all restaurants that have no other one of their own. */
  timeZone: string;
  /** The least number of restaurants. */
  count?: number;
}

export const createStores = (brand: BrandName, clock: Clock, { timeZone, count = 0 }: StoreOptions): Store[] =>
  [...seeds, ...inventStores(count - seeds.length)].map((seed, index) =>
    createStore({ timeZone, ...seed }, index + 1, brand, clock),
  );

/** More restaurants for performance tests, spread around the first one. */
const inventStores = (count: number) =>
  Array.from(
    { length: Math.max(0, count) },
    (_, index): StoreSeed => ({
      name: `Larkfield ${index + 1}`,
      address: `${index + 1} Long Road`,
      at: [1 + index / 12, (index * 137.5) % 360],
      open: '07:00',
      close: '22:00',
      set: index % 3 ? {} : withDelivery,
    }),
  );

/** Finds a restaurant by its ordering id (`vxltId`) or its location id. */
export const findStore = (stores: Store[], id: string | undefined) =>
  stores.find((store) => store.vxltId === id || store.locationId === id);

/** The restaurant as the location service sends it, with its distance from `from`. */
export const storeRecord = ({ takesTips, unreachable, soldOut, ...store }: Store, from?: Position): StoreLocation =>
  from ? { ...store, distance: milesBetween(from, store.geoCoordinates).toFixed(2) } : store;

interface StoreSeed {
  name: string;
  address: string;
  city?: string;
  state?: string;
  zipCode?: string;
  /** Distance and direction from the first restaurant, see `pointAt`. */
  at: [miles: number, direction: number];
  open: string;
  close: string;
  /** A closed day that still lists its hours. */
  closedOn?: Weekday;
  timeZone?: string;
  /** The end of the ordering id. Without it, the ordering id is the location id. */
  orderingId?: string;
  set?: Partial<Store>;
}

const withDelivery = { deliveryOptions: ['Delivery'] } satisfies Partial<Store>;
const withWalletPayments = { sId: 'dev-sid', terminalId: 'dev-terminal', esKey: 'dev-es' } satisfies Partial<Store>;

/** A town whose restaurants are open at night. */
const amselHeights = {
  city: 'Amsel Heights',
  state: 'CA',
  zipCode: '95002',
  timeZone: 'America/Los_Angeles',
  set: { pickupOptions: ['Pickup'] },
} satisfies Partial<StoreSeed>;

const seeds: StoreSeed[] = [
  {
    name: 'Larkfield Central',
    address: '1 Market Square',
    at: [0, 0],
    open: '00:00',
    close: '23:45',
    set: { ...withDelivery, ...withWalletPayments, pickupOptions: ['CurbSide'], takesTips: true },
  },
  {
    name: 'Larkfield North',
    address: '118 Orchard Avenue',
    at: [3, 330],
    open: '11:00',
    close: '21:00',
    set: { pickupOptions: ['Pickup', 'Drivethru'] },
  },
  {
    name: 'Larkfield Mill',
    address: '30 Mill Row',
    at: [6, 0],
    open: '06:00',
    close: '22:00',
    orderingId: 'lab-003',
    set: { ...withDelivery, ...withWalletPayments, pickupOptions: ['CurbSide'], takesTips: true },
  },
  {
    name: 'Larkfield Yard',
    address: '9 Signal Yard',
    at: [8, 250],
    open: '11:00',
    close: '21:00',
    set: { temporarilyClosed: true, isAvailable: false },
  },
  {
    name: 'Old Larkfield',
    address: '4 Chapel Steps',
    at: [9, 160],
    open: '11:00',
    close: '21:00',
    set: { closed: true },
  },
  {
    name: 'Stonebrook',
    address: '77 Quarry Road',
    city: 'Stonebrook',
    zipCode: '68020',
    at: [12, 75],
    open: '11:00',
    close: '21:00',
    set: { onlineAvailable: false },
  },
  {
    name: 'Stonebrook Hill',
    address: '210 Upper Terrace',
    city: 'Stonebrook',
    zipCode: '68020',
    at: [15, 60],
    open: '11:00',
    close: '21:00',
    closedOn: 'monday',
    set: { pickupOptions: ['Pickup', 'CurbSide'] },
  },
  {
    name: 'Port Amsel',
    address: '5 Harbour Walk',
    city: 'Port Amsel',
    state: 'CA',
    zipCode: '95001',
    at: [...PORT_AMSEL],
    open: '07:00',
    close: '20:00',
    timeZone: 'America/Los_Angeles',
    set: { ...withDelivery, pickupOptions: ['Pickup'] },
  },
  { ...amselHeights, name: 'Lantern Lane', address: '14 Lantern Lane', at: [1203, 262], open: '16:00', close: '02:00' },
  {
    ...amselHeights,
    name: 'Heights Station',
    address: '1 Station Road',
    at: [1205, 262],
    open: '00:00',
    close: '23:59',
  },
];

const labels: StoreLabel[] = [
  { key: 'thanks_counterpickup_instructions', value: 'Your order waits on the shelf by the door.' },
  { key: 'thanks_curbsidepickup_instructions', value: 'Park in a marked bay. We bring your order to the car.' },
  { key: 'thanks_drivethru_instructions', value: 'Give your name at the window.' },
  { key: 'thanks_delivery_instructions', value: 'Keep your phone near: the driver may call.' },
  { key: 'thanks_dispatch_instructions', value: 'Keep your phone near: the driver may call.' },
];

const everyDay = (start: string, end: string): WorkingHours => {
  const hours = () => ({ openIntervals: [{ start, end }], isClosed: false });
  return {
    monday: hours(),
    tuesday: hours(),
    wednesday: hours(),
    thursday: hours(),
    friday: hours(),
    saturday: hours(),
    sunday: hours(),
  };
};

/** The restaurants' pictures. Pomelin begins with those that show fruit, Dovik with a tomato, corn and a lime. */
const buildingNumbers = { pomelin: [1, 2, 3, 4, 5, 6, 7, 8], doviks: [7, 3, 6, 5, 8, 4, 2, 1] };

const createStore = (
  { timeZone, ...seed }: StoreSeed & { timeZone: string },
  number: number,
  brand: BrandName,
  clock: Clock,
): Store => {
  const id = locationId(brand, number);
  const workingHours = everyDay(seed.open, seed.close);
  if (seed.closedOn) workingHours[seed.closedOn].isClosed = true;
  return {
    vxltId: seed.orderingId ? `${brand}-${seed.orderingId}` : id,
    locationId: id,
    locationName: seed.name,
    locationURL: `/img/store-${buildingNumbers[brand][(number - 1) % 8]}.svg`,
    address: seed.address,
    city: seed.city ?? 'Larkfield',
    state: seed.state ?? 'NE',
    zipCode: seed.zipCode ?? '68001',
    countryCode: 'US',
    geoCoordinates: pointAt(...seed.at),
    contactNumber: `55501${String(number).padStart(5, '0')}`,
    distance: seed.at[0].toFixed(2),
    workingHours,
    timeZone,
    // depends on daylight saving time, and tests change the clock
    get timeZoneUtcOffset() {
      return offsetAt(timeZone, clock.now());
    },
    closed: false,
    temporarilyClosed: false,
    isAvailable: true,
    onlineAvailable: true,
    orderTypes: ['PickUp'],
    pickupOptions: [],
    deliveryOptions: [],
    sId: '',
    terminalId: '',
    esKey: '',
    labels,
    takesTips: false,
    ...seed.set,
  };
};
