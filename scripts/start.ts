/** Starts the gateway and the app's development server, and prints the address to open. */
import { spawn } from 'node:child_process';
import { serveGateway } from '../gateway/serve.ts';
import { developmentSettings } from './settings.ts';

const port = process.env.PORT ?? '8081';
const gateway = await serveGateway({
  port: Number(process.env.GATEWAY_PORT ?? 0),
  menuSize: Number(process.env.MENU_SIZE) || undefined,
});

const app = spawn('expo', ['start', '--port', port], {
  env: {
    ...process.env,
    ...developmentSettings(gateway.origin),
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_DEPENDENCY_VALIDATION: '1',
  },
  stdio: ['inherit', 'pipe', 'inherit'],
});
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => app.kill(signal));
app.on('exit', (code) => process.exit(code ?? 0));
app.stdout.pipe(process.stdout);

const address = `http://localhost:${port}`;
const answers = () =>
  fetch(address).then(
    (answer) => answer.ok,
    () => false,
  );
while (!(await answers())) await new Promise((resolve) => setTimeout(resolve, 300));
console.log(`\nOpen ${address}    (the gateway answers at ${gateway.origin})\n`);
