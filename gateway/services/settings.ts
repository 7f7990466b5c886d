import { Hono } from 'hono';
import type { CurrentState } from '../state.ts';

/** Feature flags, remote configuration, and the service that returns the phone's public address. */
export const settingsServices = (current: CurrentState) =>
  new Hono()
    .post('/flags', (c) => c.json({ version: 1, flags: current.state.flags }))
    .get('/config', (c) => c.json(current.state.configuration))
    .get('/ip', (c) => c.text('127.0.0.1'));
