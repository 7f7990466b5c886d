/*
 * Starts the gateway with settings from the environment, on port 8787 by default, and prints its
 * origin.
 */
import { startGateway } from './serve.ts';

const { GATEWAY_PORT, GATEWAY_HOST, MENU_SIZE, STORE_COUNT } = process.env;
const { origin } = await startGateway({
  port: Number(GATEWAY_PORT ?? 8787),
  host: GATEWAY_HOST,
  menuSize: Number(MENU_SIZE) || undefined,
  storeCount: Number(STORE_COUNT) || undefined,
});
console.log(`The gateway answers at ${origin}`);
