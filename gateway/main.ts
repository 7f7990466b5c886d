import { serveGateway } from './serve.ts';

const { origin } = await serveGateway({
  port: Number(process.env.GATEWAY_PORT ?? 8787),
  menuSize: Number(process.env.MENU_SIZE) || undefined,
});
console.log(`The gateway answers at ${origin}`);
