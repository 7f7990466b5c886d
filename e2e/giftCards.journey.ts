/*
 * Pays for one order with two means, a gift card and a credit card for the rest, and checks that
 * no card digits stay in the browser's storage. A gift card number that is refused comes first,
 * and the same form must then accept another. The gift card has to remain selected while the
 * credit card is added, because the order is placed with both.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fillCart, openMenu, sides } from './cart.ts';
import { press } from './controls.ts';
import { enterCard, field, fillContactForm } from './member.ts';
import { brands } from './phone.ts';

const names = { pomelin: 'Pomelin Gift Card Number', doviks: "Dovik's Gift Card Number" };

for (const brand of brands) {
  test(`${brand}: a guest pays with a gift card, and with a card for the rest`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand);
    const [category, side] = sides[brand];
    await fillCart(page, category, side);
    // Each press waits for its new count, so two presses cannot blur into one. The gift card holds
    // $5.00, and the cart must cost more for a rest to remain.
    for (const quantity of [2, 3]) {
      await press(page, /^(plus|add one) /i);
      await page.getByText(`${quantity} items`).first().waitFor();
    }
    await press(page, /^checkout, total \$/i);
    await fillContactForm(page);
    await press(page, /^select payment/i);
    await press(page, /^add gift card/i);

    // one press is enough, even if the app is still checking whether the card needs a PIN
    await field(page, names[brand]).fill('6000100010009999');
    await press(page, /^add card/i);
    await page.getByText('Gift card number is invalid.').waitFor();
    await checkPage('gift-card-refused');
    await field(page, names[brand]).fill('6000100010002001');
    await press(page, /^add card/i);
    await page.getByText('Your gift card has been added!').waitFor();
    const gift = page.getByRole('checkbox', { name: /^gift card, ending in 2001, \$5\.00/i, checked: true });
    await gift.waitFor();
    await enterCard(page, '4111 1111 1111 1111');
    await page.getByText('Your card has been added').waitFor();
    // The same checkbox is awaited a second time, since adding the credit card must not deselect
    // the gift card.
    await gift.waitFor();
    await checkPage('payment-gift-card');
    await press(page, /^use this payment/i);
    await checkPage('checkout-gift-card');
    await press(page, /^place order/i);
    await page.getByRole('heading', { name: /your order$/ }).waitFor();
    const [submitted] = gateway.control.requests().filter(({ path }) => /submit/.test(path));
    assert.equal(submitted?.status, 200);
    // The pattern covers the end of the gift card number, the start of the credit card number and
    // the start of both gift card numbers. A storage entry that does not exist counts as empty
    // text.
    assert.equal(
      await page.evaluate(() => /2001|4111|6000/.test(localStorage.getItem('root/userReducer') ?? '')),
      false,
    );
  });
}
