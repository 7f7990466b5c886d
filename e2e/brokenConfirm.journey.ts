/*
 * Starts a move of the cart to another restaurant, leaves the page while the answer is
 * outstanding, and checks that the newly started app reports the new place by itself. The
 * restaurant sheet must not be open again.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fillCart, openMenu, sides } from './cart.ts';
import { press, waitForMessage } from './controls.ts';
import { brands } from './phone.ts';

for (const brand of brands) {
  test(`${brand}: a guest whose app ended while a restaurant was confirmed reads where the order is now`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand);
    const [category, side] = sides[brand];
    await fillCart(page, category, side);
    await press(page, /^pickup at/i);
    await page.getByRole('radio', { name: /^larkfield mill/i }).click();
    // A minute is far longer than the steps up to the reload, so the running app never hears the
    // answer.
    gateway.control.answer({ method: 'PUT', path: '/transfer', delayMs: 60_000 });
    const sent = page.waitForRequest(/\/transfer/);
    await press(page, /^confirm$/i);
    // Without this wait the page could be left before the request was sent.
    await sent;
    await page.goto(new URL('/', page.url()).href);

    await waitForMessage(page, /^Your cart has been updated\. Pickup at Larkfield Mill · /i);
    await page.getByRole('button', { name: /^pickup at larkfield mill/i }).waitFor();
    assert.equal(await page.getByRole('heading', { name: /^order info$/i }).count(), 0);
    await checkPage('order-moved');
  });
}
