import { render } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { Provider } from 'react-redux';
import { setBrand } from '@/config/brand';
import { resetFlags } from '@/platform/flags';
import { clearConfigCache } from '@/platform/remoteConfig';
import { initializeFeatureConfig } from '@/services/featureConfig';
import { accountChanges } from '@/services/http';
import { removeTokens } from '@/services/session/storedTokens';
import { createAppStore } from '@/store/store';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { theme } from '@/theme/theme';
import { createGateway, type Gateway } from '../../gateway/gateway.ts';

/** Noon on a Wednesday at most of the gateway's restaurants. */
export const NOON = '2025-01-08T18:00:00.000Z';

interface Options {
  brand?: 'pomelin' | 'doviks';
  now?: string;
  /** No answer repeats the one before, see `fillAnswer`. */
  hasFullAnswers?: boolean;
}

let openRequests = 0;
/** How many requests the app has sent since it started or was last `settled`. */
let requestCount = 0;
/** No press and no page needs as many. */
const MAX_REQUESTS = 1000;

/** Fails the test if the app asks the services again and again. From this limit on, it gets no answers and can stop. */
const checkRequestCount = () => {
  const count = requestCount;
  requestCount = 0;
  if (count > MAX_REQUESTS) throw new Error(`The app has sent ${count} requests without a pause`);
};

/** Makes the gateway's `fetch` reject as soon as a request is aborted, as a real one does. */
const abortable =
  (gateway: Gateway): typeof fetch =>
  async (input, init) => {
    requestCount += 1;
    if (requestCount > MAX_REQUESTS) throw new TypeError('Too many requests');
    const request = new Request(input, init);
    const aborted = new Promise<never>((_, reject) => {
      request.signal.addEventListener('abort', () => reject(request.signal.reason));
    });
    openRequests += 1;
    const answer = gateway.fetch(request).finally(() => {
      openRequests -= 1;
    });
    return Promise.race([answer, aborted]);
  };

/** Resolves when every request has been answered and no answer leads to another one. */
export const settled = async () => {
  for (let quiet = 0; quiet < 3; quiet = openRequests ? 0 : quiet + 1) await new Promise((done) => setTimeout(done));
  checkRequestCount();
};

/**
 * Starts an app for one test, with its own store, gateway, brand and clock. `control` changes what the gateway does,
 * see `gateway/control.ts`. `setClock` sets the time of the phone and of the gateway.
 */
export const startTestApp = ({ brand = 'doviks', now = NOON, hasFullAnswers }: Options = {}) => {
  const gateway = createGateway({ now, hasFullAnswers });
  const setClock = (moment: string) => {
    // only fakes the date; timers keep running
    jest.useFakeTimers({ now: Date.parse(moment), doNotFake: TIMERS });
    gateway.control.clock({ set: moment });
  };
  setClock(now);
  setBrand(brand);
  globalThis.fetch = abortable(gateway);
  requestCount = 0;
  void removeTokens();
  clearConfigCache();
  accountChanges.clear();
  void initializeFeatureConfig();

  const store = createAppStore();
  return {
    store,
    /** For other people's phones, see `gateway/testClient.ts`. */
    gateway,
    control: gateway.control,
    setClock,
    /** Renders a screen or a component inside the app's providers. */
    show: (element: ReactElement) =>
      render(element, {
        wrapper: ({ children }: PropsWithChildren) => (
          <ThemeProvider brandTheme={theme}>
            <Provider store={store}>{children}</Provider>
          </ThemeProvider>
        ),
      }),
  };
};

/** Sends the next POST request to `path` twice, as phones do when the connection breaks before the answer. */
export const sendTwice = (path: string) => {
  const send = globalThis.fetch;
  let isDue = true;
  globalThis.fetch = async (input, init) => {
    if (isDue && init?.method === 'POST' && String(input).includes(path)) {
      isDue = false;
      await send(input, init);
    }
    return send(input, init);
  };
};

/** From now on, reads of `path` are answered like the first one, as if they came from a copy that is behind. */
export const readFromOldCopy = (path: string) => {
  const send = globalThis.fetch;
  const answers = new Map<string, Promise<Response>>();
  globalThis.fetch = async (input, init) => {
    const url = String(input);
    if (init?.method !== 'GET' || !url.includes(path)) return send(input, init);
    const first = answers.get(url) ?? send(input, init);
    answers.set(url, first);
    return (await first).clone();
  };
};

const TIMERS: FakeableAPI[] = [
  'setTimeout',
  'clearTimeout',
  'setInterval',
  'clearInterval',
  'setImmediate',
  'clearImmediate',
  'nextTick',
  'queueMicrotask',
  'performance',
  'requestAnimationFrame',
  'cancelAnimationFrame',
  'requestIdleCallback',
  'cancelIdleCallback',
  'hrtime',
];

afterEach(() => {
  resetFlags();
  jest.useRealTimers();
  checkRequestCount();
});
