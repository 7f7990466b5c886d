import { Hono } from 'hono';
import { success } from '../answers.ts';
import type { BrandService } from '../caller.ts';

/** Push messages cannot come from here: a phone only hears that it is on the list, or off it. */
export const notificationService = new Hono<BrandService>()
  .post('/register', (c) => success(c))
  .put('/deregister', (c) => success(c));
