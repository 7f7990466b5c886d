/*
 * Joins the services into one router, which first reads the caller and turns thrown errors into
 * answers, and mounts it under three prefixes. The handlers are therefore the same at each
 * address.
 */
import { Hono } from 'hono';
import { answerApiError } from '../apiError.ts';
import { type BrandEnv, readCaller } from '../caller.ts';
import type { CurrentState } from '../state.ts';
import { authService } from './auth.ts';
import { cartService } from './cart.ts';
import { contentService } from './content.ts';
import { groupService } from './group.ts';
import { locationService } from './location.ts';
import { menuService } from './menu.ts';
import { notificationService } from './notification.ts';
import { orderService } from './order.ts';
import { paymentService } from './payment.ts';
import { rewardsService } from './rewards.ts';
import { userService } from './user.ts';

/** The brands' own services. Each has several addresses: `/v1/cart`, `/v2/cart`, `/ps/cart` and `/ps/v1/cart`. */
export const brandServices = (current: CurrentState) => {
  // `readCaller` must come before the routes, because Hono runs handlers in the order in which
  // they were added.
  const services = new Hono<BrandEnv>().onError(answerApiError).use(readCaller(current));
  // Must stay before `/cart`, whose `/:cartId/...` patterns would otherwise be tried first and
  // could take "group" for a cart id.
  services.route('/cart/group', groupService);
  services.route('/cart', cartService);
  services.route('/order', orderService);
  services.route('/auth', authService);
  services.route('/notification', notificationService);
  services.route('/payment', paymentService);
  services.route('/rewards', rewardsService);
  services.route('/user', userService);
  services.route('/location', locationService);
  services.route('/menu', menuService);
  services.route('/content', contentService);
  return new Hono().route('/:version{v\\d+}', services).route('/ps/:version{v\\d+}', services).route('/ps', services);
};
