import { Clock } from './clock.ts';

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

const seedFlags = (): Record<string, unknown> => ({
  fpConsumerWallet: true,
  isNewLoyalty: true,
  maintenanceMode: false,
  maintenanceLoyalty: false,
  enableHumanCheck: false,
  enableErrorBoundary: false,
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
  menuSize?: number;
}

/** Everything the gateway remembers. A reset makes a new one. */
export const createWorld = ({ now, menuSize }: WorldOptions) => ({
  clock: new Clock(now),
  menuSize,
  flags: seedFlags(),
  configuration: seedConfiguration(),
  answers: [] as PreparedAnswer[],
  requests: [] as ReceivedRequest[],
});

export type World = ReturnType<typeof createWorld>;
