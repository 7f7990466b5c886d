import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { setBrand } from '@/config/brand';
import { stopFlags } from '@/platform/flags';
import { forgetConfig } from '@/platform/remoteConfig';
import { initializeFeatureConfig } from '@/services/featureConfig';
import { removeTokens } from '@/services/session/storedTokens';
import { createStore } from '@/store/store';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { theme } from '@/theme/theme';
import { createGateway, type Gateway } from '../../gateway/gateway.ts';

/** A Wednesday noon at the restaurants. */
export const NOON = '2025-01-08T18:00:00.000Z';

interface Options {
  brand?: 'pomelin' | 'doviks';
  now?: string;
}

/** The gateway's `fetch` as a network has it: an aborted request ends at once, answered or not. */
const throughNetwork =
  (gateway: Gateway): typeof fetch =>
  (input, init) => {
    const request = new Request(input, init);
    const aborted = new Promise<never>((_, reject) => {
      request.signal.addEventListener('abort', () => reject(request.signal.reason));
    });
    return Promise.race([gateway.fetch(request), aborted]);
  };

/**
 * A fresh app for one test: store, gateway, brand and clock. `control` works the gateway from outside; `setClock` moves
 * the phone's clock and the restaurants' together.
 */
export const startTestApp = ({ brand = 'doviks', now = NOON }: Options = {}) => {
  const gateway = createGateway({ now });
  const setClock = (moment: string) => {
    // only the present moment is told by the test: timers run as they do
    jest.useFakeTimers({ now: Date.parse(moment), doNotFake: REAL });
    gateway.control.clock({ set: moment });
  };
  setClock(now);
  setBrand(brand);
  globalThis.fetch = throughNetwork(gateway);
  void removeTokens();
  forgetConfig();
  void initializeFeatureConfig();

  const store = createStore();
  return {
    store,
    control: gateway.control,
    setClock,
    /** Draws a screen or a piece of one as the app would. */
    show: (element: ReactElement) =>
      render(
        <ThemeProvider brandTheme={theme}>
          <Provider store={store}>{element}</Provider>
        </ThemeProvider>,
      ),
  };
};

/** The connection breaks once after a call to `path` has arrived, and the system sends the call again by itself. */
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

const REAL: FakeableAPI[] = [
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
  stopFlags();
  jest.useRealTimers();
});
