import fc from 'fast-check';
import { killDuring } from './restart';
import { settled } from './testApp';

/** What goes wrong while the app works. */
export interface Trouble {
  /** The number of the request that it hits. */
  request: number;
  /**
   * "lost": the service got the request, but its answer was lost. "offline": and from then on no request gets through.
   * "delayed": the service gets it when the app no longer waits.
   */
  is: 'late' | 'failing' | 'lost' | 'offline' | 'delayed' | 'killed before' | 'killed after';
}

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
  if (trouble?.is === 'killed before') return killDuring(work, trouble.request * 2);
  if (trouble?.is === 'killed after') return killDuring(work, trouble.request * 2 + 1);
  const send = globalThis.fetch;
  let count = 0;
  let delay: Promise<unknown> | undefined;
  let deliver: (() => Promise<unknown>) | undefined;
  globalThis.fetch = async (...call) => {
    const number = count++;
    const isOver = trouble?.is === 'offline' && number > trouble.request;
    if (isOver || (trouble?.is === 'failing' && number === trouble.request)) throw new TypeError('No connection');
    if (trouble?.is === 'delayed' && number === trouble.request) {
      deliver = () => send(...call);
      throw new TypeError('No answer in time');
    }
    const answer = await send(...call);
    if (number !== trouble?.request) return answer;
    if (trouble.is !== 'late') throw new TypeError('The connection was lost');
    delay = new Promise((done) => setTimeout(done, 50));
    await delay;
    return answer;
  };
  await work();
  await settled();
  await delay;
  await settled();
  await deliver?.();
  globalThis.fetch = send;
  return false;
};
