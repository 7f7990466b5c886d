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

/** When the services get the overdue requests of earlier visits: while the app changes something, or after that press. */
export type OverdueMoment = 'before its change' | 'after its change' | 'after it';
export const overdueMoments = fc.constantFrom<OverdueMoment[]>('before its change', 'after its change', 'after it');

/**
 * Stories of several visits. In some, the services take too long: the person reads an error and presses again, or something
 * else, and the services carry out the first press meanwhile.
 */
export const storiesOf = <Visit extends { press: unknown; trouble?: Trouble; late?: OverdueMoment; away?: object }>(
  visit: fc.Arbitrary<Visit>,
  length: fc.ArrayConstraints,
) => {
  const slowVisits = fc
    .record({ first: visit, request: fc.nat(2), next: visit, isRetry: fc.boolean(), late: overdueMoments })
    .map(({ first, request, next, isRetry, late }): Visit[] => [
      { ...first, trouble: { request, is: 'overdue' }, away: undefined },
      { ...next, press: isRetry ? first.press : next.press, late },
    ]);
  const visits = fc.oneof({ arbitrary: visit.map((one) => [one]), weight: 3 }, slowVisits);
  return fc.array(visits, length).map((story) => story.flat());
};

/**
 * Runs `work` until the app has all its answers. Returns whether the app was killed meanwhile. The services can get the
 * overdue requests right before or right after the next change that the app sends.
 */
export const runWith = async (trouble: Trouble | undefined, work: () => Promise<unknown>, late?: OverdueMoment) => {
  const send = globalThis.fetch;
  globalThis.fetch = async (...call) => {
    if (late === 'before its change' && isChange(call)) await deliverOverdue();
    const answer = await send(...call);
    if (late === 'after its change' && isChange(call)) await deliverOverdue();
    return answer;
  };
  const isKilled = await disturb(trouble, work);
  globalThis.fetch = send;
  return isKilled;
};

/** Whether the request changes the cart or the order, or places it. The app has read the cart before. */
export const isChange = ([url, options]: Parameters<typeof fetch>) =>
  options?.method !== 'GET' && /\/(cart|order)\/(?!getorcreate|[^/]+\/validate)|\/submit/.test(String(url));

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
