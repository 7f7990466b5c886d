import { Hono } from 'hono';
import { success } from '../answers.ts';
import type { BrandService } from '../caller.ts';

/** Accepts the registration of phones, but never sends push messages. */
export const notificationService = new Hono<BrandService>()
  .post('/register', (c) => success(c))
  .put('/deregister', (c) => success(c));
