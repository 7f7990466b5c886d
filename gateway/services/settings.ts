import { Hono } from 'hono';
import type { World } from '../world.ts';

/** The outside services that answer with one value: flags, remote configuration, public address. */
export const settingsServices = (current: { world: World }) =>
  new Hono()
    // the same for everybody
    .post('/flags', (c) => c.json({ version: 1, flags: current.world.flags }))
    .get('/config', (c) => c.json(current.world.configuration))
    .get('/ip', (c) => c.text('127.0.0.1'));
