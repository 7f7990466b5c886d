import { Hono } from 'hono';
import type { World } from '../world.ts';

/** Feature flags, remote configuration, and the service that returns the phone's public address. */
export const settingsServices = (current: { world: World }) =>
  new Hono()
    .post('/flags', (c) => c.json({ version: 1, flags: current.world.flags }))
    .get('/config', (c) => c.json(current.world.configuration))
    .get('/ip', (c) => c.text('127.0.0.1'));
