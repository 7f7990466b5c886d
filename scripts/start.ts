/** Starts the gateway and the app's development server, and prints the address to open. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { connect, createServer } from 'node:net';
import { startGateway } from '../gateway/serve.ts';
import { developmentSettings } from './settings.ts';

/** `GATEWAY_HOST` is this machine's address in the local network, so that phones can reach it. */
const { PORT, GATEWAY_PORT, GATEWAY_HOST, MENU_SIZE } = process.env;

const isTaken = (port: number) =>
  new Promise<boolean>((resolve) => {
    const socket = connect(port, 'localhost', () => resolve(true)).on('error', () => resolve(false));
    socket.on('connect', () => socket.destroy());
  });

/**
 * Reserves a port for the bundler, if it is free. The bundler only opens it seconds later. Until this process ends, it
 * also listens on `port + 1000`, so that a second `npm start` picks another port.
 */
const reserve = async (port: number) => {
  if (await isTaken(port)) return false;
  const guard = createServer().listen(port + 1000, '127.0.0.1');
  return once(guard, 'listening').then(
    () => true,
    () => false,
  );
};

let port = Number(PORT ?? 8081);
while (!(await reserve(port))) port++;
const address = `http://${GATEWAY_HOST ?? 'localhost'}:${port}`;

const gateway = await startGateway({
  port: Number(GATEWAY_PORT ?? 0),
  host: GATEWAY_HOST,
  menuSize: Number(MENU_SIZE) || undefined,
  isDemo: true,
  timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
});

const app = spawn('expo', ['start', '--port', `${port}`, GATEWAY_HOST ? '--lan' : '--localhost'], {
  env: {
    ...process.env,
    ...developmentSettings(gateway.origin),
    EXPO_PUBLIC_WEB_BASE_URL: address,
    REACT_NATIVE_PACKAGER_HOSTNAME: GATEWAY_HOST,
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_DEPENDENCY_VALIDATION: '1',
  },
  stdio: ['inherit', 'pipe', 'inherit'],
});
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => app.kill(signal));
app.on('exit', (code) => process.exit(code ?? 0));
app.stdout.pipe(process.stdout);

const fetchText = (path: string) =>
  fetch(address + path).then(
    (answer) => answer.text(),
    () => undefined,
  );
let page: string | undefined;
while (!page) {
  await new Promise((resolve) => setTimeout(resolve, 300));
  page = await fetchText('/');
}

/** The bundles with the screens that the first press can open. The app asks for the others in the background. */
const FIRST_SCREENS = /\/src\/app\/(BottomNavigationRoute|features\/(signIn|stores|menu))\.bundle\?[^"]+/g;

// building a bundle takes a while, so do it before printing the address
const firstScript = await fetchText(/<script src="([^"]+)/.exec(page)?.[1] ?? '/');
for (const bundle of new Set(firstScript?.match(FIRST_SCREENS))) await fetchText(bundle);
console.log(`
Open ${address}

  The restaurants are invented, like their town: share your position, or look for "Larkfield".
  The card 4111 1111 1111 1111 pays, 4000 0000 0000 0002 is declined.
  Phone numbers are American, such as 402 555 0100.
`);
