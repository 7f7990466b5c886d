import fc from 'fast-check';
import { killDuring } from './restart';
import { settled } from './testApp';

/** What goes wrong while the app works. */
export interface Trouble {
  /** The number of the request that it hits. */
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

/** Runs `work` until the app has all its answers. Returns whether the app was killed meanwhile. */
export const runWith = async (trouble: Trouble | undefined, work: () => Promise<unknown>) => {
  if (trouble?.is === 'killed before')
    return killDuring(work, trouble.request * 2, (request) => trouble.overdue && overdueRequests.push(request));
  if (trouble?.is === 'killed after') return killDuring(work, trouble.request * 2 + 1);
  const { isRepeated, is504, isOffline = trouble?.is === 'offline' } = trouble?.overdue ?? {};
  const send = globalThis.fetch;
  let count = 0;
  let delay: Promise<unknown> | undefined;
  let overdue = '';
  globalThis.fetch = async (...call) => {
    const number = count++;
    if (isRepeated && textOf(call) === overdue) await deliverOverdue();
    if (isOffline && number > (trouble?.request ?? 0)) throw new TypeError('No connection');
    if (number !== trouble?.request) return send(...call);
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
