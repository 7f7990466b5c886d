/*
 * Follows one member through two deliveries on two phones that share a gateway. The first phone
 * saves a note and a default card; the second orders from a cart that a test client has filled,
 * while the saved addresses are still on their way. The second half therefore depends on what the
 * first left in the account. What was really sent is read from the requests that the gateway
 * recorded, not from the screen.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createTestClient } from '../gateway/testClient.ts';
import { fillCart, openMenu, sides } from './cart.ts';
import { press, waitForHeading, waitForMessage, waitForValue } from './controls.ts';
import { enterCard, field, signIn, waitForGreeting } from './member.ts';
import { brands, openPhone } from './phone.ts';
import { ordered } from './placedOrder.ts';

for (const brand of brands) {
  const [category, side] = sides[brand];
  test(`${brand}: a member saves the driver’s note with an address and a card in the account, replaces an expired card, and orders on a new phone`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand);
    await press(page, /^account menu$/i);
    await press(page, /^sign in$/i);
    await signIn(page);
    await waitForGreeting(page);
    await press(page, /^(back|close)$/i);
    await press(page, /^pickup at/i);
    // No address is typed in, so the delivery has to go to one that the member has saved.
    await page.getByRole('radio', { name: /^delivery/i }).click();
    await press(page, /^confirm$/i);
    await fillCart(page, category, side);
    // a delivery needs at least ten dollars
    await press(page, /^checkout, total/i);
    await page.getByText(/^only orders above .* can be delivered/i).waitFor();
    await checkPage('member-too-little');
    await press(page, /^add (an )?item/i);
    await press(page, /^cart icon/);
    // One dish and four presses make five, enough for the minimum. The count is awaited before the
    // checkout, so that it starts with the full amount.
    for (let more = 0; more < 4; more++) await press(page, /^(plus|add one) /i);
    await page.getByText('5 items').first().waitFor();
    await press(page, /^checkout, total/i);
    await field(page, 'Add Note').fill('Ring twice');
    // The note is for this order alone unless the box is ticked, and the second phone needs it
    // from the account.
    await page.getByRole('checkbox', { name: /^save this information/i }).click();
    await checkPage('member-note');

    await press(page, /^select payment/i);
    await press(page, /^(click here to view the tooltip|shows more)/i);
    await page.getByText(/to remove this expired card/i).waitFor();
    await checkPage('member-expired-card');
    await page.keyboard.press('Escape');
    // The function runs when the fields are filled in but the card is not yet added, the only
    // moment at which the switch can be set.
    await enterCard(page, '4111 1111 1111 1111', async () => {
      await page.getByRole('switch', { name: /^set as default/i }).click();
      await checkPage('member-card');
    });
    await press(page, /^use this payment/i);
    await press(page, /^place order/i);
    await page.getByRole('heading', { name: /your order$|received|submitted/i }).waitFor();
    // A function, because the request may come after the confirmation and has to be looked for
    // repeatedly. It takes the latest match, and gives undefined as long as there is none.
    const savedAddress = () =>
      JSON.stringify(gateway.control.requests().findLast(({ path }) => /user\/address/.test(path))?.body);
    assert.match(await waitForValue(savedAddress, (body) => /Ring twice/.test(body)), /Ring twice/);
    // the menu is behind the confirmation. It mentions the order when the member is back
    assert.doesNotMatch(await page.evaluate(() => window.toasts.join()), /active order/i);
    await press(page, /^(close|return to home)$/i);
    await page.getByTestId(brand === 'pomelin' ? 'menu' : 'Menu').click();
    await press(page, /^back$/i);
    await waitForMessage(page, /^active order/i);

    await press(page, /^account menu$/i);
    await press(page, /^your account/i);
    await press(page, /^payment methods/i);
    // The brands may put the card's last digits before or after the word default.
    await page.getByText(/1111.*default|default.*1111/i).waitFor();
    // The second phone pays without choosing a card, so the removal must not take the new default
    // one.
    await page
      .getByRole('button', { name: /^remove, /i })
      .last()
      .click();
    await checkPage('member-gift-card-removal');
    await press(page, /^yes, /i);
    await page
      .getByRole('alert')
      .getByText(/removed/i)
      .waitFor();

    // the member orders the next delivery on a new phone, before it has loaded the saved addresses
    const oldPhone = createTestClient(gateway, 'device-2', brand);
    await oldPhone.signIn();
    // The same product five times, which again passes the minimum for a delivery.
    const { cartId } = await oldPhone.fill(...Array(5).fill(ordered[brand][0]));
    // The address has no note. If the last request contains one, the phone has added it from the
    // account.
    const address = { address1: '12 Alder Street', city: 'Larkfield', postalCode: '68001', building: '' };
    await oldPhone.call('PUT', `cart/${cartId}/deliveryaddress`, address);
    const { page: newPhone } = await openPhone(t, { brand, gateway });
    await press(newPhone, /^sign in$/i);
    await signIn(newPhone);
    await waitForGreeting(newPhone);
    await press(newPhone, /^cart icon/);
    // Each answer takes three seconds, up to nine times, so asking again doesn't bring the
    // addresses sooner. The presses below have to overtake them.
    gateway.control.answer({ method: 'GET', path: 'user/address', delayMs: 3000, times: 9 });
    for (const button of [/^checkout, total/i, /^select payment/i, /^use this payment/i, /^place order/i])
      await press(newPhone, button);
    await waitForHeading(newPhone, /your order$|received|submitted/i);
    // The test client has sent an address too, but earlier and without a note. If the phone sent
    // none, that one would be found and the assertion would fail.
    const sent = gateway.control.requests().findLast(({ path }) => path.includes('deliveryaddress'));
    assert.match(JSON.stringify(sent?.body), /leave at door\. Ring twice/i);
  });
}
