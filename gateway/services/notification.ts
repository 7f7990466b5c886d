import { Hono } from 'hono';
import { success } from '../answers.ts';
import type { BrandEnv } from '../caller.ts';

/** Accepts the registration of phones, but never sends push messages. */
export const notificationService = new Hono<BrandEnv>()
  .post('/register', (c) => success(c))
  .put('/deregister', (c) => success(c));
