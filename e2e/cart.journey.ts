/*
 * Leads a guest through the cart, from the first dish to the point where the checkout opens, and
 * in one case on to a placed order. The tests act through roles and visible texts, while
 * `gateway.control` decides what the service answers and when. An answer has to be arranged before
 * the press that causes the request. Where a moment in between matters, a promise holds the answer
 * back until the page has been checked, and the test then resolves it. Carts are changed behind
 * the app's back in the same way, by expiring them or closing the restaurant.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { addDish, createPhoneClient, fillCart, openMenu, sides } from './cart.ts';
import { addDishWithChoices, closeToast, press } from './controls.ts';
import { fillContactForm } from './member.ts';
import { brands } from './phone.ts';
import { reopenApp } from './restaurant.ts';

/** The checkout opens only if the order is valid. */
const openCheckout = async (page: Page) => {
  // The press alone proves nothing, because the cart can refuse and stay open; the place order
  // button exists at the checkout. Tests that expect a refusal therefore press the button
  // themselves.
  await press(page, /^checkout, total/i);
  await page.getByRole('button', { name: /^place order/i }).waitFor();
};
const line = (page: Page, name: string) => page.getByRole('group', { name });
/**
 * A name given as a string matches without regard to case and also as a part of a longer name, so
 * the same text fits brands that write the label differently.
 */
const checkoutButton = (page: Page, total: string) => page.getByRole('button', { name: `checkout, total ${total}` });

for (const brand of brands) {
  test(`${brand}: a guest fills the cart, changes it and empties it`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand);
    const [category, dish] = sides[brand];
    await fillCart(page, category, dish);
    const dishLine = line(page, dish);
    await dishLine.getByText('$2.50').waitFor();
    await checkPage('cart-one');

    // quantity and price change before the service answers, and the old total is hidden
    const heldChange = Promise.withResolvers<void>();
    gateway.control.answer({ method: 'PUT', path: '/product/', until: heldChange.promise });
    const moreButton = page.getByRole('button', { name: new RegExp(`^(plus|add one) ${dish}`, 'i') });
    // Three presses raise the quantity from 1 to 4, and 4 × $2.50 gives the $10.00 expected next,
    // although the service has not answered.
    for (const key of ['Enter', 'Enter', 'Enter']) await moreButton.press(key);
    await dishLine.getByText('$10.00').waitFor();
    // The `$` at the end of the pattern is essential: it matches the label only while no amount
    // follows "total". Without it a stale total would pass.
    await page.getByRole('button', { name: /^checkout, total$/i }).waitFor();
    await checkPage('cart-changing');
    heldChange.resolve();
    // The total comes back once the answer is released, now with $1.13 on top of the $10.00 for
    // the dishes.
    await checkoutButton(page, '$11.13').waitFor();

    await press(page, new RegExp(`^remove this item: ${dish}`, 'i'));
    await checkPage('cart-remove');
    await press(page, /^nevermind/i);

    // a refusal is shown on the page to which the guest has gone
    const heldRefusal = Promise.withResolvers<void>();
    const refusal = { code: '400.20', errors: [{ message: 'It is on the grill already.' }] };
    gateway.control.answer({ method: 'DELETE', path: '/product/', body: refusal, until: heldRefusal.promise });
    await press(page, new RegExp(`^remove this item: ${dish}`, 'i'));
    await press(page, /^yes, remove/i);
    await press(page, 'close');
    // The cart icon shows that the guest is back on the menu. Releasing the refusal earlier could
    // show the alert while the cart is still open, and the test would prove less.
    await page.getByRole('button', { name: /^cart icon/ }).waitFor();
    heldRefusal.resolve();
    await page.getByRole('alert').getByText('It is on the grill already.').waitFor();
    await press(page, /^cart icon/);
    // The refused dish must still be in the cart, so it can be removed a second time, now with the
    // regular answer.
    await press(page, new RegExp(`^remove this item: ${dish}`, 'i'));
    await press(page, /^yes, remove/i);
    await page.getByText('Your cart is empty.').waitFor();
    await checkPage('cart-empty');
    await press(page, /^order now/i);
    await page.getByRole('button', { name: new RegExp(`^${dish}, `) }).waitFor();
  });

  test(`${brand}: the cart explains what prevents the checkout, and the guest fixes it`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand);
    // Product and restaurant ids start with a digit for the brand: `pro-191` and `10001` for
    // pomelin, `pro-291` and `20001` for doviks.
    const digit = brand === 'pomelin' ? 1 : 2;
    const pressCheckout = () => press(page, /^checkout, total/i);
    const waitForText = (text: RegExp) => page.getByRole('alert').getByText(text).first().waitFor();
    // One dish is added twice although a single one is left, and another is sold out. The cart
    // accepts them, and the checkout then names the problems one after the other, the sold-out
    // dish first.
    await fillCart(page, 'Test Shelf', 'Last One Left', 'Last One Left', 'Sold Out Later');

    await pressCheckout();
    await waitForText(/Sold Out Later is sold out/);
    await checkPage('cart-sold-out');
    await press(page, /^remove this item: Sold Out Later/i);
    await press(page, /^yes, remove/i);
    await line(page, 'Sold Out Later').waitFor({ state: 'hidden' });

    await pressCheckout();
    await waitForText(/Only 1 Last One Left/);
    await checkPage('cart-too-many');
    await press(page, /^(minus|remove one) Last One Left/i);
    await checkoutButton(page, '$5.56').waitFor();

    const needsChoice = { productId: `pro-${digit}91`, message: 'Last One Left needs a choice.' };
    const body = { code: '251', errors: [needsChoice] };
    // This refusal comes with status 200, so the app has to read the code and the errors in the
    // body. The product id ties the message to the dish that gets the edit button.
    gateway.control.answer({ method: 'POST', path: '/validate', status: 200, body });
    await pressCheckout();
    await waitForText(/needs a choice/);
    // The button stays disabled until the dish is edited, unlike after the earlier refusals, where
    // the guest could press it again.
    await page.getByRole('button', { name: 'checkout, total $5.56', disabled: true }).waitFor();
    await checkPage('cart-needs-choice');
    await press(page, /^edit order/i);
    await page.getByRole('checkbox', { name: /^Honey/ }).click();
    await checkPage('cart-edit');
    await press(page, /^update/i);
    await page.getByText('Item updated!').waitFor();
    // The choice adds 28 cents to the total, from $5.56 to $5.84, and the button works again.
    await page.getByRole('button', { name: 'checkout, total $5.84', disabled: false }).waitFor();
    await press(page, /^duplicate this item: Last One Left/i);
    // Both lines have the same name, so the copy is recognised by being the second match, with
    // index 1.
    await line(page, 'Last One Left').nth(1).waitFor();
    await closeToast(page);

    await press(page, /^pickup at Larkfield Central/i);
    await page.getByRole('radio', { name: /^later/i }).click();
    await press(page, /^confirm$/i);
    await page.getByRole('button', { name: /^pickup at Larkfield Central, Scheduled/i }).waitFor();
    // The clock jumps past the chosen pickup time, and reopening the app makes it notice. Changing
    // the clock alone would leave the page as it was.
    await page.clock.setFixedTime('2025-01-08T20:00:00.000Z');
    await reopenApp(page);
    await waitForText(/time no longer available/);
    await pressCheckout();
    await press(page, /^change time/i);
    await page.getByRole('radio', { name: /^asap/i }).click();
    await press(page, /^confirm$/i);
    await page.getByRole('button', { name: /^pickup at Larkfield Central, ASAP/i }).waitFor();

    // The restaurant closes after the page has loaded it, so the app finds out when the checkout
    // is pressed.
    gateway.control.store({ locationId: `${digit}0001`, set: { temporarilyClosed: true } });
    await pressCheckout();
    await page.getByRole('heading', { name: /temporarily closed/i }).waitFor();
    await checkPage('cart-closed');
    await press(page, /^find new location/i);
    await press(page, /^order now/i);
    await page.getByRole('button', { name: /^pickup at Larkfield North/i }).waitFor();
    await checkPage('cart-elsewhere');
    await openCheckout(page);
  });
}

test('a smoothie paid with a wallet comes with the chosen number of straws, a spoon and a bag', async (t) => {
  const { page, checkPage, gateway } = await openMenu(t, 'pomelin');
  await press(page, 'Smoothies category');
  await press(page, /^Amber Tide, /);
  await addDishWithChoices(page, ['Large', 'Turmeric']);
  for (const name of [/a straw/i, /utensils/i, /a bag/i]) await page.getByRole('switch', { name }).click();
  await press(page, /^select number of straws/i);
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: /^(plus|add one) /i }).click();
  await checkPage('cart-straws');
  await press(page, /^confirm$/i);
  await page.getByText('2 straws').waitFor();
  await press(page, /^checkout, total/i);
  await page.getByTestId('qelincludedwithorder/2 straws').waitFor();
  await checkPage('checkout-included');
  await fillContactForm(page);
  await press(page, /^select payment/i);
  await page.getByRole('radio', { name: /^google pay/i }).click();
  await press(page, /^use this payment/i);
  await press(page, /^place order/i);
  // Requests are counted after the button has gone, when the order has been sent and no extra can
  // still be on its way.
  await page.getByRole('button', { name: /^place order/i }).waitFor({ state: 'hidden' });
  const addRequests = gateway.control
    .requests()
    .filter(({ method, path }) => method === 'POST' && /product$/.test(path));
  // One request each for the smoothie, the straws, the utensils and the bag. Two straws are one
  // request with a quantity; a request per straw would make five.
  assert.equal(addRequests.length, 4);
  // The extras do not count as items, so the order still has one.
  await page.getByText('(1 item)').waitFor();
});

test('an expired cart says so, and a cart that fails to load can be loaded again', async (t) => {
  const { page, gateway, checkPage, settled } = await openMenu(t, 'doviks');
  await fillCart(page, 'Dips & Sides', 'Corn Chips');
  // Expires the cart that was used last. It waits for open requests first, so that the latest
  // addition is on record, and takes the id from its path: `cart/abc/product` gives `abc`.
  // Searching from the end matters on the second call, when the guest has a new cart.
  const expire = async () => {
    await settled();
    const addRequest = gateway.control.requests().findLast(({ path }) => path.endsWith('/product'));
    const [, cartId = ''] = /cart\/([^/]+)\/product/.exec(addRequest?.path ?? '') ?? [];
    gateway.control.cart({ cartId, expire: true });
  };
  await line(page, 'Corn Chips').waitFor();
  await expire();
  // Here the app learns of the expiry from the answer to a change; further down it learns of it on
  // being reopened.
  await press(page, /^plus Corn Chips/i);
  await page.getByText(/^Your cart has expired/).waitFor();
  await checkPage('cart-expired');
  await press(page, /^order now/i);

  await addDish(page, 'Corn Chips');
  await page.getByRole('button', { name: /^cart icon 1 item/ }).waitFor();
  await expire();
  await reopenApp(page);
  await page.getByText(/^Your cart has expired/).waitFor();
  await checkPage('cart-expired-meanwhile');

  // the cart does not claim to be empty while a dish is being added
  const heldDish = Promise.withResolvers<void>();
  gateway.control.answer({ method: 'POST', path: '/product', until: heldDish.promise });
  await press(page, /^Corn Chips, /);
  await press(page, /^add to cart, \$/i);
  await press(page, /^cart$/);
  await page.getByTestId('qelcart/shimmer').waitFor();
  heldDish.resolve();
  await press(page, /^remove this item/i);
  await press(page, /^yes, remove/i);
  await press(page, /^order now/i);
  gateway.control.answer({ method: 'POST', path: '/getorcreate', status: 500 });
  // Opening the cart requests it again, which meets the arranged failure. The retry below gets its
  // own held answer, so that the loading state can be seen.
  await press(page, /^cart$/);
  await page.getByRole('button', { name: /^try again/i }).waitFor();
  const heldCart = Promise.withResolvers<void>();
  gateway.control.answer({ method: 'POST', path: '/getorcreate', until: heldCart.promise });
  await press(page, /^try again/i);
  await page.getByTestId('qelcart/shimmer').waitFor();
  await checkPage('cart-loading');
  heldCart.resolve();
  await page.getByText('Your cart is empty.').waitFor();
});

test('shortly before closing a guest orders for the next day', async (t) => {
  const { page, checkPage } = await openMenu(t, 'doviks', { now: '2025-01-09T05:20:00.000Z' });
  await fillCart(page, 'Dips & Sides', 'Corn Chips');
  await press(page, /^checkout, total/i);
  await page.getByRole('heading', { name: /order time unavailable/i }).waitFor();
  await checkPage('cart-closing');
  await press(page, /^order ahead/i);
  await page.getByRole('radio', { name: /^later/i }).waitFor();
  await checkPage('cart-ahead');
  // The earliest pickup is chosen from the next day's times; the leading zero is optional in the
  // pattern.
  await page.getByRole('radio', { name: /^0?8:00 AM/ }).click();
  await press(page, /^confirm$/i);
  await page.getByRole('button', { name: /Larkfield Central, .*8:00 AM/i }).waitFor();
  await openCheckout(page);
});

test('after changing the restaurant a guest reads which dish and which discount are gone', async (t) => {
  const phone = await openMenu(t, 'doviks');
  const { page, checkPage } = phone;
  await fillCart(page, 'Dips & Sides', 'Corn Chips', 'Red Pot Dip');
  // The client uses the device id of this phone, so the service takes it for the same guest and
  // the code lands in the cart that is on the screen.
  const guest = await createPhoneClient(phone, 'doviks');
  const { cartId, locationId } = await guest.fill();
  await guest.call('PUT', `cart/${cartId}/redeemable`, { code: 'SAVE2', locationId });
  // The page knows nothing of the discount yet. The answer to this change brings the cart with it,
  // and the $2.00 appear.
  await press(page, /^plus Corn Chips/i);
  await page.getByText('-$2.00').waitFor();
  await closeToast(page);

  await press(page, /^pickup at Larkfield Central/i);
  await page.getByRole('radio', { name: /^Larkfield Mill/ }).click();
  const heldMove = Promise.withResolvers<void>();
  // The move is held so that the guest can leave the sheet and press checkout before the app knows
  // what the new restaurant lacks.
  phone.gateway.control.answer({ method: 'PUT', path: '/transfer', until: heldMove.promise });
  await press(page, /^confirm$/i);
  // a guest in a hurry does not wait for the answer
  await press(page, /^back$/i);
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await press(page, /^checkout, total/i);
  heldMove.resolve();
  const updateSheet = page.getByRole('dialog', { name: /your cart was updated/i });
  for (const name of ['Red Pot Dip', 'SAVE2: $2 off']) await updateSheet.getByText(name).waitFor();
  await checkPage('cart-losses');
  await press(page, /^ok$/i);
  // Closing the sheet continues to the checkout that was pressed before, without a second press.
  await page.getByRole('button', { name: 'place order $6.31' }).waitFor();
});
