import type { Account } from './accounts/accounts.ts';
import { seedAccounts } from './accounts/seeds.ts';
import { type CartDatabase, createCartDatabase } from './carts/cartDatabase.ts';
import { Clock } from './clock.ts';
import { type BrandMenu, createMenu } from './menu/brandMenu.ts';
import { HOME } from './stores/geo.ts';
import { createPlaces } from './stores/places.ts';
import { createStores, type Store } from './stores/stores.ts';

/** How to answer the next calls with this method whose path contains `path`. */
export interface PreparedAnswer {
  method: string;
  path: string;
  /** How many calls it applies to; default 1. */
  times?: number;
  status?: number;
  body?: unknown;
  /** Delays the answer. The call takes effect at once. */
  delayMs?: number;
  /** Holds the call back until this is settled. For tests in the gateway's own process. */
  until?: Promise<unknown>;
  /** Loses the answer on its way. Without `status` and `body`, the call itself still takes effect. */
  drop?: boolean;
}

interface ReceivedRequest {
  method: string;
  path: string;
  headers: Record<string, string>;
  body: unknown;
  status: number;
}

export type BrandName = 'pomelin' | 'doviks';

/** The data of one brand. The brands share none of it. */
export interface BrandState {
  name: BrandName;
  clock: Clock;
  /** The time zone of most restaurants. */
  timeZone: string;
  /** The dates of the example data are relative to this moment. */
  startedAt: number;
  stores: Store[];
  menu: BrandMenu;
  accounts: Account[];
  /** Carts, group orders and placed orders. */
  database: CartDatabase;
  /** Codes of receipts that already earned their points. */
  usedReceipts: Set<string>;
}

const createBrandState = (
  name: BrandName,
  clock: Clock,
  { storeCount, menuSize, isDemo, timeZone = 'America/Chicago' }: StateOptions,
): BrandState => {
  const stores = createStores(name, clock, { timeZone, count: storeCount });
  const menu = createMenu(name, clock, { size: menuSize, hasTestProducts: !isDemo });
  const accounts = seedAccounts(name, clock, menu);
  return {
    name,
    clock,
    timeZone,
    startedAt: clock.now(),
    stores,
    menu,
    accounts,
    database: createCartDatabase(name, clock, { stores, menu, accounts }),
    usedReceipts: new Set(),
  };
};

const seedFlags = (): Record<string, unknown> => ({
  fpConsumerWallet: true,
  isNewLoyalty: true,
  maintenanceMode: false,
  maintenanceLoyalty: false,
  loyaltyMaintenanceDate: '',
  enableHumanCheck: false,
  enableErrorBoundary: true,
  forceupdate: [],
});

const seedConfiguration = (): Record<string, unknown> => ({
  reCaptchaScore: '0.5',
  humanCheckAllUrls: 'false',
  humanCheckUrls: '{"urls":[]}',
  apiVersionMapping: '{"default":{"versionId":"v1"}}',
  orderAheadTime: '15',
});

export interface StateOptions {
  /** Stops the clock at this moment. Without it, the clock runs with the system's. */
  now?: string;
  /** The least number of products. More are invented if needed. */
  menuSize?: number;
  /** The least number of restaurants. */
  storeCount?: number;
  /** The time zone of most restaurants; default "America/Chicago". */
  timeZone?: string;
  /** For trying out the app: restaurants are near the user, and there are no products that cause errors. */
  isDemo?: boolean;
}

/** Creates the gateway's whole state, with its example data. */
export const createState = (options: StateOptions) => {
  const clock = new Clock(options.now);
  return {
    clock,
    brands: {
      pomelin: createBrandState('pomelin', clock, options),
      doviks: createBrandState('doviks', clock, options),
    },
    isDemo: options.isDemo ?? false,
    /** The restaurants and addresses are placed around this position. */
    home: HOME,
    places: createPlaces(),
    flags: seedFlags(),
    configuration: seedConfiguration(),
    preparedAnswers: [] as PreparedAnswer[],
    requests: [] as ReceivedRequest[],
  };
};

export type GatewayState = ReturnType<typeof createState>;

/** Lets `control.reset` replace the state. */
export interface CurrentState {
  state: GatewayState;
}
