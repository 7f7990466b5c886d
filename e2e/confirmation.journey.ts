import { test } from 'node:test';
import { callAs } from './cart.ts';
import { press } from './controls.ts';
import { type Brand, brands, openPhone } from './phone.ts';
import { findRestaurant } from './restaurant.ts';

const MENU = '/?link=diravedovuvoz://menu';
const sides = { pomelin: ['pro-121', 'Oat Square'], doviks: ['pro-221', 'Corn Chips'] } as const;
/** What else was ordered. */
const others = { pomelin: ['pro-122', 'Seed Cracker'], doviks: ['pro-231', 'Lime Water'] } as const;

/** Somebody at the menu who is waiting for an order that this phone placed before. */
const openAfterOrder = async (t: Parameters<typeof openPhone>[0], brand: Brand) => {
  const phone = await openPhone(t, { brand, path: MENU });
  const { page, gateway } = phone;
  await page.getByRole('heading', { name: /set a location/i }).waitFor();
  await findRestaurant(page);
  await page
    .getByRole('button', { name: /category$/ })
    .first()
    .waitFor();
  const person = await callAs(phone, brand);
  const [productId] = sides[brand];
  const { cartId, locationId, products } = await person.fill(others[brand][0], productId);
  const two = { locationId, productId, quantity: 2, itemModifiers: [], options: '' };
  await person.call('PUT', `cart/${cartId}/product/${products[1]?.id}`, two);
  const { id: orderId } = await person.pay(cartId);
  const { data: order } = await person.call<{ locationId: string }>('GET', `order/${orderId}`);
  const placed = { ...order, confirmationOrderId: orderId, confirmationLocationId: order.locationId };
  await page.evaluate((recentlyPlacedOrder) => {
    localStorage.setItem('root/orderReducer', JSON.stringify({ version: 1, state: { recentlyPlacedOrder } }));
  }, placed);
  await page.goto(gateway.origin + MENU);
  return { ...phone, orderId };
};

for (const brand of brands) {
  test(`${brand}: a guest follows an order; when it is cancelled, a press orders again what can be had`, async (t) => {
    const { page, gateway, orderId, shot } = await openAfterOrder(t, brand);
    const [, dish] = sides[brand];
    await press(page, /view$/i);
    await page.getByRole('heading', { name: /your order$/ }).waitFor();
    await page.getByRole('group', { name: dish }).waitFor();
    await page.getByText('Larkfield Central').waitFor();
    await shot('confirmation');

    // whoever comes back to the app sees at once how far the order is
    gateway.control.order({ orderId });
    await findRestaurant(page);
    await page.getByText('In Progress').waitFor();
    await shot('confirmation-in-progress');
    await press(page, 'close');
    await page.getByRole('tab', { name: /home/i }).click();
    await press(page, /view$/i);
    await page.getByText('In Progress').waitFor();
    await press(page, 'close');
    await shot('home');

    // whoever comes back to a cancelled order is told so at once
    gateway.control.order({ orderId, status: 'Canceled' });
    await findRestaurant(page);
    await page.getByRole('dialog', { name: /your order was canceled/ }).waitFor();
    await shot('confirmation-cancelled');
    // one of its dishes has sold out since
    const refusal = { code: '400.20', message: 'This product is not available.' };
    gateway.control.answer({ method: 'POST', path: '/product', body: refusal });
    await press(page, /^reorder$/i);
    await page.getByText(`${others[brand][1]}: This item is no longer available`).waitFor();
    await page.getByRole('button', { name: 'checkout, total $5.56' }).waitFor();
    await page.getByRole('group', { name: dish }).waitFor();
    await shot('confirmation-again');
  });
}
