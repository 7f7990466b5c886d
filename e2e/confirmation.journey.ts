/*
 * Drives a browser, with a gateway that the test controls, through what a user sees of an order
 * after it has been placed. In the first journey the gateway changes the order's status while the
 * guest is elsewhere in the app, and the guest then reorders into a new cart. In the second the
 * session ends between the submission and its answer, and the account that signs in next decides
 * whether the order appears. Each step starts from the page and gateway state that the steps
 * before have left, so their order matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fillCart, openMenu, sides } from './cart.ts';
import { press, waitForHeading, waitForMessage } from './controls.ts';
import { payWithNewCard } from './guestOrder.ts';
import { signIn, waitForGreeting } from './member.ts';
import { brands } from './phone.ts';
import { openAfterOrder, ordered, otherDishes } from './placedOrder.ts';
import { findRestaurant } from './restaurant.ts';

for (const brand of brands) {
  test(`${brand}: a guest follows an order, and after its cancellation orders the available dishes again`, async (t) => {
    const { page, gateway, orderId, checkPage } = await openAfterOrder(t, brand);
    const [, dish] = ordered[brand];
    await press(page, /view$/i);
    await page.getByRole('heading', { name: /your order$/ }).waitFor();
    await page.getByRole('group', { name: dish }).waitFor();
    await page.getByText('Larkfield Central').waitFor();
    await checkPage('confirmation');

    // a user who returns to the app sees the current status at once
    gateway.control.order({ orderId });
    await findRestaurant(page);
    await page.getByText('In Progress').waitFor();
    await checkPage('confirmation-in-progress');
    await press(page, 'close');
    await page.getByRole('tab', { name: /home/i }).click();
    await press(page, /view$/i);
    await page.getByText('In Progress').waitFor();
    await press(page, 'close');
    await checkPage('home');

    // a user who returns to a cancelled order sees that at once
    gateway.control.order({ orderId, status: 'Canceled' });
    await findRestaurant(page);
    await page.getByRole('dialog', { name: /your order was canceled/ }).waitFor();
    await checkPage('confirmation-cancelled');
    // With times: 1 the failure is used up by the first press of Reorder. The error has to appear
    // inside the dialog, which must stay open because the second press needs its button.
    gateway.control.answer({ method: 'POST', path: '/product', status: 500, times: 1 });
    await press(page, /^reorder$/i);
    await page
      .getByRole('dialog')
      .getByText(/^something went wrong/i)
      .waitFor();
    // one of its dishes has been sold out since
    const refusal = { code: '400.20', message: 'This product is not available.' };
    // The refusal has to meet the request for otherDishes[brand][1], while the dish from
    // ordered[brand] still gets into the cart. That is why a checkout button with $5.56 is
    // expected and not an empty cart.
    gateway.control.answer({ method: 'POST', path: '/product', body: refusal });
    await press(page, /^reorder$/i);
    await page.getByText(`${otherDishes[brand][1]}: This item is no longer available`).waitFor();
    await page.getByRole('button', { name: 'checkout, total $5.56' }).waitFor();
    await page.getByRole('group', { name: dish }).waitFor();
    await checkPage('confirmation-again');
  });
}

for (const [brand, email, result] of [
  ['pomelin', 'member@example.com', 'finds it'],
  ['doviks', 'member@example.com', 'finds it'],
  ['doviks', 'gold@example.com', 'does not see it'],
] as const) {
  test(`${brand}: a session expires before an order is shown; ${email} signs in and ${result}`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand);
    const [category, dish] = sides[brand];
    await press(page, /^account menu$/i);
    await press(page, /^sign in$/i);
    await signIn(page);
    await waitForGreeting(page);
    await press(page, /^(back|close)$/i);
    await fillCart(page, category, dish);
    await press(page, /^checkout, total/i);
    await press(page, /^select payment/i);
    await payWithNewCard(page);
    // The submission reaches the gateway first, then the session is revoked, and then the page
    // gets the answer. Revoking before the fetch could make the submission itself fail, and there
    // would be no order to look for.
    await page.route(/baskets.*submit$/, async (route) => {
      const response = await route.fetch();
      gateway.control.session({ email: 'member@example.com', revoke: true });
      await route.fulfill({ response });
    });
    await press(page, /^place order/i);
    await waitForMessage(page, /^your session has expired. please log in to see your order/i);
    // a guest does not see it
    await page.waitForTimeout(6000);
    await checkPage(`expired-order-${email[0]}`);
    await press(page, /^sign in$/i);
    await signIn(page, email);
    if (result === 'finds it') {
      await waitForHeading(page, /your order$/);
      await press(page, 'close');
      await page.getByRole('button', { name: /^current order.*view$/i }).waitFor();
      return checkPage('expired-order-seen');
    }
    await waitForGreeting(page);
    await page.waitForTimeout(6000);
    await checkPage('expired-order-unseen');
    // count() looks once and does not wait, so the six seconds above give a late order the time to
    // show up and fail the test.
    assert.equal(await page.getByText(/your order$|current order/i).count(), 0);
  });
}
