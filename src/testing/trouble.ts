import fc from 'fast-check';
import { killDuring } from './restart';
import { settled } from './testApp';

/** What goes wrong while the app works. */
export interface Trouble {
  /** The number of the request that it hits. "overdue" counts only those that change something. */
  request: number;
  /**
   * "lost": the service got the request, but its answer was lost. "offline": the same, and no later request gets through.
   * "delayed": the service gets it when the app no longer waits. "overdue": it gets it when `deliverOverdue` is called.
   */
  is: 'late' | 'failing' | 'lost' | 'offline' | 'delayed' | 'overdue' | 'killed before' | 'killed after';
  /** For "overdue". With "killed before", the service gets the request late instead of never. */
  overdue?: {
    /** The service gets it before the app repeats it. */
    isRepeated?: boolean;
    /** A proxy answers that it takes too long. */
    is504?: boolean;
    /** From then on no request gets through. */
    isOffline?: boolean;
  };
}

let overdueRequests: (() => Promise<unknown>)[] = [];

/** The services get the overdue requests now. */
export const deliverOverdue = async () => {
  const due = overdueRequests;
  overdueRequests = [];
  for (const deliver of due) await deliver();
};

/** Often none. `request` says which requests to hit. */
export const troublesAt = (request: fc.Arbitrary<number>) =>
  fc.option(
    fc.record<Trouble>({
      request,
      is: fc.constantFrom('late', 'failing', 'lost', 'offline', 'delayed', 'killed before', 'killed after'),
    }),
    { nil: undefined, freq: 2 },
  );

/**
 * Runs `work` until the app has all its answers. Returns whether the app was killed meanwhile. The services can get the
 * overdue requests right before or right after the next change that the app sends.
 */
export const runWith = async (
  trouble: Trouble | undefined,
  work: () => Promise<unknown>,
  overdueAre?: OverdueMoment,
) => {
  const send = globalThis.fetch;
  globalThis.fetch = async (...call) => {
    const isDue = isChange(call);
    if (isDue && overdueAre === 'before its change') await deliverOverdue();
    const answer = await send(...call);
    if (isDue && overdueAre === 'after its change') await deliverOverdue();
    return answer;
  };
  const isKilled = await disturb(trouble, work);
  globalThis.fetch = send;
  return isKilled;
};

/** When the services get overdue requests of earlier presses: while the app changes something, or after that press. */
export type OverdueMoment = 'before its change' | 'after its change' | 'after it';

/** Whether the request changes the cart or the order, or places it. The app has read the cart before. */
const isChange = ([url, options]: Parameters<typeof fetch>) =>
  options?.method !== 'GET' && /\/(cart|order)\/(?!getorcreate)|\/submit/.test(String(url));

const disturb = async (trouble: Trouble | undefined, work: () => Promise<unknown>) => {
  if (trouble?.is === 'killed before')
    return killDuring(work, trouble.request * 2, (request) => trouble.overdue && overdueRequests.push(request));
  if (trouble?.is === 'killed after') return killDuring(work, trouble.request * 2 + 1);
  const { isRepeated, is504, isOffline = trouble?.is === 'offline' } = trouble?.overdue ?? {};
  const send = globalThis.fetch;
  let left = trouble?.request ?? 0;
  let isHit = false;
  let delay: Promise<unknown> | undefined;
  let overdue = '';
  globalThis.fetch = async (...call) => {
    if (isRepeated && textOf(call) === overdue) await deliverOverdue();
    if (isHit && isOffline) throw new TypeError('No connection');
    if (!trouble || isHit || (trouble.is === 'overdue' && !isChange(call)) || left-- > 0) return send(...call);
    isHit = true;
    if (trouble.is === 'failing') throw new TypeError('No connection');
    if (trouble.is === 'delayed' || trouble.is === 'overdue') {
      overdue = textOf(call);
      overdueRequests.push(() => send(...call));
      if (is504) return new Response('', { status: 504 });
      throw new TypeError('No answer in time');
    }
    const answer = await send(...call);
    if (trouble.is !== 'late') throw new TypeError('The connection was lost');
    delay = new Promise((done) => setTimeout(done, 50));
    await delay;
    return answer;
  };
  await work();
  await settled();
  await delay;
  await settled();
  if (trouble?.is === 'delayed') await deliverOverdue();
  globalThis.fetch = send;
  return false;
};

const textOf = ([url, options]: Parameters<typeof fetch>) => [options?.method, url, options?.body].join(' ');
