import type { Account } from './accounts/accounts.ts';
import { seedAccounts } from './accounts/seeds.ts';
import { type CartBook, createCartBook } from './carts/cartBook.ts';
import { Clock } from './clock.ts';
import { type BrandMenu, createMenu } from './menu/brandMenu.ts';
import { HOME } from './stores/geo.ts';
import { createPlaces } from './stores/places.ts';
import { createStores, type Store } from './stores/stores.ts';

/** A prepared answer: the next calls whose path contains `path` get it. */
export interface PreparedAnswer {
  method: string;
  path: string;
  times?: number;
  status?: number;
  body?: unknown;
  delayMs?: number;
  /** The call takes effect, but its answer is lost. */
  drop?: boolean;
}

export interface ReceivedRequest {
  method: string;
  path: string;
  headers: Record<string, string>;
  body: unknown;
  status: number;
}

export type BrandName = 'pomelin' | 'doviks';

/** What one brand has; the brands share nothing. */
export interface BrandWorld {
  name: BrandName;
  clock: Clock;
  /** The moment from which the dates of the seeds count. */
  startedAt: number;
  stores: Store[];
  menu: BrandMenu;
  accounts: Account[];
  /** Carts, group orders and placed orders. */
  book: CartBook;
  /** Codes of the receipts that have brought their points. */
  usedReceipts: Set<string>;
}

const createBrand = (name: BrandName, clock: Clock, { storeCount, menuSize, isDemo }: WorldOptions): BrandWorld => {
  const stores = createStores(name, clock, storeCount);
  const menu = createMenu(name, clock, { size: menuSize, hasTestProducts: !isDemo });
  const accounts = seedAccounts(name, clock, menu);
  return {
    name,
    clock,
    startedAt: clock.now(),
    stores,
    menu,
    accounts,
    book: createCartBook(name, clock, { stores, menu, accounts }),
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

export interface WorldOptions {
  /** The clock stands here; without it, it follows the system's. */
  now?: string;
  /** So many products and stores at least. */
  menuSize?: number;
  storeCount?: number;
  /** For whoever tries the app, wherever they are: without the products that misbehave. */
  isDemo?: boolean;
}

/** Everything the gateway remembers. A reset makes a new one. */
export const createWorld = (options: WorldOptions) => {
  const clock = new Clock(options.now);
  return {
    clock,
    brands: {
      pomelin: createBrand('pomelin', clock, options),
      doviks: createBrand('doviks', clock, options),
    },
    isDemo: options.isDemo ?? false,
    /** The middle of the map. */
    home: HOME,
    places: createPlaces(),
    flags: seedFlags(),
    configuration: seedConfiguration(),
    answers: [] as PreparedAnswer[],
    requests: [] as ReceivedRequest[],
  };
};

export type World = ReturnType<typeof createWorld>;
