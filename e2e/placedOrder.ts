/*
 * Prepares a guest who has already ordered, without pressing through the checkout. The order is
 * made by direct calls to the gateway, then written into the app's local storage, and the menu is
 * loaded again so that the app starts with it.
 */
import { createPhoneClient } from './cart.ts';
import { type Brand, openPhone } from './phone.ts';
import { findRestaurant } from './restaurant.ts';

const MENU = '/?link=diravedovuvoz://menu';
/** A dish that was ordered twice. */
export const ordered = { pomelin: ['pro-121', 'Oat Square'], doviks: ['pro-221', 'Corn Chips'] } as const;
/** The other dish of the order. */
export const otherDishes = { pomelin: ['pro-122', 'Seed Cracker'], doviks: ['pro-231', 'Lime Water'] } as const;

/** Opens the menu of a guest who has placed an order on this phone. */
export const openAfterOrder = async (t: Parameters<typeof openPhone>[0], brand: Brand) => {
  const phone = await openPhone(t, { brand, path: MENU });
  const { page, gateway } = phone;
  await page.getByRole('heading', { name: /set a location/i }).waitFor();
  await findRestaurant(page);
  await page
    .getByRole('button', { name: /category$/ })
    .first()
    .waitFor();
  const guest = await createPhoneClient(phone, brand);
  const [productId] = ordered[brand];
  const { cartId, locationId, products } = await guest.fill(otherDishes[brand][0], productId);
  // The change below needs the id of the cart's line, which is looked up by the product's id.
  const line = products.find((one) => one.productId === productId);
  const change = { locationId, productId, quantity: 2, itemModifiers: [], options: '' };
  // Raises the first product to two, while the other dish stays as `fill` added it.
  await guest.call('PUT', `cart/${cartId}/product/${line?.id}`, change);
  const { id: orderId } = await guest.pay(cartId);
  const { data: order } = await guest.call<{ locationId: string }>('GET', `order/${orderId}`);
  const placed = { ...order, confirmationOrderId: orderId, confirmationLocationId: order.locationId };
  await page.evaluate((recentlyPlacedOrder) => {
    localStorage.setItem('root/orderReducer', JSON.stringify({ version: 1, state: { recentlyPlacedOrder } }));
  }, placed);
  // The running app has not read the new entry; a fresh load makes it start from the storage.
  await page.goto(gateway.origin + MENU);
  return { ...phone, orderId };
};
