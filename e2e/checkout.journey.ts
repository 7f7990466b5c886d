/*
 * Takes orders from a filled cart through contact and payment to the confirmation, and breaks the
 * way at chosen points: a declined card, a lost answer, a maintenance, a failing network, a
 * restart. Two questions recur: does the guest read what is true, and does the service hold the
 * expected number of orders? The second is answered from the requests that the gateway recorded,
 * not from the page. Answers are altered in two places: `gateway.control` changes what the service
 * does, while `page.route` changes what the browser gets to see.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import type { Page, Route } from 'playwright-core';
import { fillCart, openMenu, otherSides, sides } from './cart.ts';
import { addDishWithChoices, press } from './controls.ts';
import { payWithNewCard } from './guestOrder.ts';
import { field, fillContactForm, signIn, waitForGreeting } from './member.ts';
import { brands, type openPhone } from './phone.ts';
import { orderForTomorrow, reopenApp } from './restaurant.ts';

/**
 * Paying with the first number leads to the declined message; the second number goes through.
 */
const DECLINED = '4000 0000 0000 0002';
const VISA = '4111 1111 1111 1111';

/** From the cart to the checkout, with everything that an order needs. */
const prepareOrder = async (page: Page) => {
  await press(page, /^checkout, total/i);
  await fillContactForm(page);
  await press(page, /^select payment/i);
  await payWithNewCard(page, VISA);
};

const placeOrder = (page: Page) => press(page, /^place order/i);
const waitForConfirmation = (page: Page) => page.getByRole('heading', { name: /your order$|received/i }).waitFor();

/**
 * Waits until the centre of the button is what a tap there would hit. Being in the document is not
 * enough: in a window 568 high, a button at y 600 with height 50 has its centre at 625, where
 * `elementFromPoint` returns null and the check fails. A button covered by another element fails
 * as well. The element is looked up once, so it must not be replaced during the wait.
 */
const waitForScrollTo = async (page: Page, name: RegExp) =>
  page.waitForFunction(
    (button) => {
      const { x, y, width, height } = button.getBoundingClientRect();
      return button.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    },
    await page.getByRole('button', { name }).elementHandle(),
  );

type Gateway = Awaited<ReturnType<typeof openPhone>>['gateway'];

/**
 * The pattern asks for `baskets` because a later report to `order/submit` also ends in "submit"
 * and is not an order.
 */
const submissions = ({ control }: Gateway) => control.requests().filter(({ path }) => /baskets.*submit/.test(path));

/**
 * Attempts that were declined have another status and do not count. An order whose answer was
 * dropped does count, since the gateway records what it did and not what arrived.
 */
const countPlacedOrders = (gateway: Gateway) => submissions(gateway).filter(({ status }) => status === 200).length;

/** A dish that needs a choice, with choices. */
const dishes = {
  pomelin: { id: 'pro-101', choices: ['Large', 'Turmeric'], name: 'Amber Tide' },
  doviks: { id: 'pro-211', choices: ['Charred steak', 'Avocado'], name: 'Smoke Road Bowl' },
};

for (const brand of brands) {
  test(`${brand}: a guest orders a dish with choices, and replaces a refused card`, async (t) => {
    const { page, gateway, checkPage, checkSheet, sendEvent } = await openMenu(t, brand);
    const { id, choices, name } = dishes[brand];
    // A category button shows that the menu has loaded; the link to the dish is sent after that.
    await page
      .getByRole('button', { name: /category$/ })
      .first()
      .waitFor();
    await sendEvent('link', `diravedovuvoz://pdp/${id}`);
    await addDishWithChoices(page, choices);
    await press(page, /^checkout, total/i);

    await placeOrder(page);
    await page.getByText('Please enter a first name.').waitFor();
    await checkPage('checkout-lacks');
    await fillContactForm(page);
    await press(page, /^other amount/i);
    await page.getByRole('textbox', { name: /tip/i }).fill('$1.23');
    await checkPage('checkout-tip');
    await press(page, /^add tip$/i);
    await page.getByText(/^other amount: \$1\.23/i).waitFor();
    const size = page.viewportSize() ?? { width: 360, height: 865 };
    // In the small window the payment button is out of reach from the bottom of the page, so it
    // becomes tappable only if the app scrolls to it. The old size is restored for the page checks
    // that follow.
    await page.setViewportSize({ width: 320, height: 568 });
    await placeOrder(page);
    await page.getByText(/^please select a payment/i).waitFor();
    await waitForScrollTo(page, /^select payment/i);
    await page.setViewportSize(size);
    await press(page, /^select payment/i);
    await payWithNewCard(page, DECLINED);
    await checkPage('checkout-ready');
    // Fifteen minutes without a touch bring up the question whether the guest is still there.
    await page.clock.fastForward(900_000);
    await page.getByRole('dialog', { name: /still there/i }).waitFor();
    await checkPage('checkout-still-there');
    await press(page, /^yes, continue/i);
    await checkSheet(/taxes/i, 'checkout-taxes');
    await checkSheet(/^other amount/i, 'checkout-tip');
    await placeOrder(page);
    await page.getByRole('dialog', { name: /payment/i }).waitFor();
    await page.getByText(/^Your card was declined/).waitFor();
    await checkPage('checkout-declined');
    assert.equal(countPlacedOrders(gateway), 0);

    await press(page, /^re-?enter/i);
    await payWithNewCard(page, VISA);
    // the second tap of a double tap does not place the order, although that button is behind
    await press(page, /^other amount/i);
    await page.getByRole('button', { name: /^add tip$/i }).dblclick();
    // a message that is pressed while the order is sent does not lead to a cart that is being paid
    gateway.control.answer({ method: 'POST', path: '/submit', delayMs: 3000 });
    await placeOrder(page);
    await sendEvent('link', 'diravedovuvoz://cart');
    await checkPage('checkout-placing');
    // `isVisible` does not wait, so the heading has to be there at this moment, after the link has
    // arrived and before the delayed answer.
    assert.equal(await page.getByRole('heading', { name: /almost there/i }).isVisible(), true);
    await waitForConfirmation(page);
    await page.getByRole('group', { name }).waitFor();
    await checkPage('checkout-placed');
    assert.equal(countPlacedOrders(gateway), 1);
  });

  test(`${brand}: an order for tomorrow survives a sold-out dish and a lost answer`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand);
    const [category, dish] = sides[brand];
    await fillCart(page, category, dish, otherSides[brand]);
    await orderForTomorrow(page);
    await prepareOrder(page);

    // while the guest was typing, the dish was sold out
    const soldOut = { productId: brand === 'pomelin' ? 'pro-121' : 'pro-221', message: `${dish} is sold out.` };
    // The refusal comes from the validation that runs when the order is placed, so nothing has
    // been submitted yet.
    gateway.control.answer({
      method: 'POST',
      path: '/validate',
      status: 200,
      body: { code: '211', errors: [soldOut] },
    });
    await placeOrder(page);
    await page.getByRole('alert').getByText(soldOut.message).first().waitFor();
    await checkPage('checkout-sold-out');
    await press(page, new RegExp(`^remove this item: ${dish}`, 'i'));
    await press(page, /^yes, remove/i);
    await press(page, /^checkout, total/i);
    // The contact details survive the way back to the cart and need not be typed again.
    assert.equal(await field(page, 'First Name').inputValue(), 'Ada');

    // The service places the order, but the answer does not arrive. The app has to look the order
    // up instead of sending it again, which the count of submissions below confirms.
    gateway.control.answer({ method: 'POST', path: '/submit', drop: true });
    await placeOrder(page);
    await waitForConfirmation(page);
    await checkPage('checkout-found');
    assert.equal(countPlacedOrders(gateway), 1);
    assert.equal(submissions(gateway).length, 1, 'a lost answer is lost for the browser, too');
    await press(page, /^(close|return to home)$/i);
    await press(page, /^current order, scheduled for Jan 09 at 0?9:00 AM, view$/i);
    await waitForConfirmation(page);
  });

  test(`${brand}: a guest whose order was placed without an answer finds it after a maintenance`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand);
    const maintenancePage = page.getByTestId('maintenance-container');
    const [category, dish] = sides[brand];
    await fillCart(page, category, dish);
    await prepareOrder(page);
    gateway.control.answer({ method: 'POST', path: '/submit', drop: true });
    // With these requests failing, the app cannot look up what became of the order either, and has
    // to say that it does not know.
    await page.route(/paymentmethods/, (route) => route.abort());
    await placeOrder(page);
    await page.getByText(/^We do not know yet/).waitFor();
    await checkPage('checkout-not-known');
    gateway.control.flags({ maintenanceMode: true });
    await maintenancePage.waitFor();
    // The lookup has to work again before the maintenance ends, because that is when the app tries
    // it.
    await page.unroute(/paymentmethods/);
    gateway.control.flags({ maintenanceMode: false });
    await waitForConfirmation(page);
    await checkPage('checkout-after-maintenance');
    assert.equal(countPlacedOrders(gateway), 1);

    await press(page, /^(close|return to home)$/i);
    gateway.control.flags({ maintenanceMode: true });
    await maintenancePage.waitFor();
    gateway.control.flags({ maintenanceMode: false });
    // After this maintenance the guest passes the welcome page again, and the current order is
    // still offered.
    await press(page, /continue as guest/i);
    await press(page, /^current order.*view$/i);
    await waitForConfirmation(page);
  });
}

test('an order that is answered during a maintenance is shown when that is over', async (t) => {
  const { page, gateway, settled } = await openMenu(t, 'doviks');
  const maintenancePage = page.getByTestId('maintenance-container');
  await fillCart(page, ...sides.doviks);
  await prepareOrder(page);
  const held = Promise.withResolvers<void>();
  gateway.control.answer({ method: 'POST', path: '/submit', until: held.promise });
  const request = page.waitForRequest(/baskets.*submit$/);
  await placeOrder(page);
  // The order must have left the phone before the maintenance begins, otherwise there would be no
  // answer to arrive during it.
  await request;
  gateway.control.flags({ maintenanceMode: true });
  await maintenancePage.waitFor();
  held.resolve();
  await settled();
  // The answer has been handled by now and must not replace the maintenance page. The confirmation
  // opens when the maintenance is over.
  assert.equal(await maintenancePage.isVisible(), true);
  gateway.control.flags({ maintenanceMode: false });
  await waitForConfirmation(page);
  await page.getByRole('group', { name: sides.doviks[1] }).waitFor();
  assert.equal(countPlacedOrders(gateway), 1);
});

test('whichever answers are lost, the order is the one on the screen', async (t) => {
  const { page, gateway, checkPage } = await openMenu(t, 'doviks');
  const alert = page.getByRole('alert');
  const waitForChosen = (name: string) => page.getByRole('radio', { name, exact: true, checked: true }).waitFor();
  const choose = (name: string) => page.getByRole('radio', { name, exact: true }).click();
  await fillCart(page, ...sides.doviks);
  // a validation without a message
  gateway.control.answer({ method: 'POST', path: '/validate', status: 200, body: { code: '211' } });
  await press(page, /^checkout, total/i);
  await alert.getByText(/^Something went wrong/).waitFor();
  await prepareOrder(page);

  // the service saves each change and then fails
  const serverError = { status: 500, json: { code: '500', message: 'Internal error' } };
  // `route.fetch` lets the service carry out the change, and the browser then gets a 500 in its
  // place. The app can show the right values only by asking for the cart again.
  await page.route(/(tip|handoffmode|timewanted.*)$/, (route) => route.fetch().then(() => route.fulfill(serverError)));
  await choose('20%');
  await choose('curbside');
  await orderForTomorrow(page);
  await page.getByRole('button', { name: /Jan 09 at 09:00 AM/ }).waitFor();
  await waitForChosen('20%');
  await waitForChosen('curbside');
  // The tip of 20% on the $2.50 dish is $0.50, which is included in the $3.29. Choosing no tip
  // later leaves $2.79.
  await page.getByRole('button', { name: 'PLACE ORDER $3.29' }).waitFor();
  await checkPage('checkout-unheard');
  assert.equal(await alert.count(), 0);
  await page.unroute(/(tip|handoffmode|timewanted.*)$/);

  // Without a risk analysis the order is not submitted, so here the app can say for certain that
  // it has not been placed.
  gateway.control.answer({ method: 'POST', path: '/assess', body: { riskAnalysis: null } });
  await placeOrder(page);
  await alert.getByText(/^Your order has not been placed/).waitFor();

  // the order waits for the last change and stays visible until its confirmation opens
  const heldTip = Promise.withResolvers<void>();
  gateway.control.answer({ method: 'PUT', path: '/tip', until: heldTip.promise });
  const heldOrder = Promise.withResolvers<void>();
  // The submission is held in the browser, apart from the tip that is held at the gateway. This
  // opens a gap in which the tip is settled and the order is still under way.
  await page.route(/baskets.*submit$/, (route) => heldOrder.promise.then(() => route.continue()));
  const orderRequest = page.waitForRequest(/baskets.*submit$/);
  const orderReport = page.waitForResponse(/order\/submit$/);
  await choose('No Tip');
  // The second tap must not start a second order; the count at the end would be 2.
  await page.getByRole('button', { name: /^place order/i }).dblclick();
  heldTip.resolve();
  await orderRequest;
  await checkPage('checkout-placed-slowly');
  await page.getByRole('button', { name: 'PLACE ORDER $2.79' }).waitFor();
  await page.getByRole('button', { name: /^visa.* \$2\.79$/i }).waitFor();
  assert.equal(await page.getByText(/^please select a payment/i).count(), 0);
  heldOrder.resolve();
  await waitForConfirmation(page);
  assert.equal(countPlacedOrders(gateway), 1);
  // The report follows the order, so its body can be read from the records only after this
  // response.
  await orderReport;
  const order = gateway.control.requests().findLast(({ path }) => path.endsWith('order/submit'));
  // The time was saved although its answer was an error, so the order is still reported as
  // scheduled.
  assert.match(JSON.stringify(order?.body), /"timeMode":"schedule"/);
});

for (const isLeft of [false, true]) {
  test(`a guest who signs in by a link${isLeft ? ', leaves and is signed in late,' : ''} finds the checkout as it was`, async (t) => {
    const { page, gateway, sendEvent } = await openMenu(t, 'doviks');
    await fillCart(page, ...sides.doviks);
    await prepareOrder(page);
    await sendEvent('link', 'diravedovuvoz://signin');
    const heldSignIn = Promise.withResolvers<void>();
    if (isLeft) {
      // the cart already belongs to the member when the app gets the answer
      await page.route(/auth\/token/, async (route) => {
        const response = await route.fetch();
        await heldSignIn.promise;
        await route.fulfill({ response });
      });
    }
    // The wait starts before the sign-in, because the response may come before the later steps are
    // reached.
    const signInResponse = page.waitForResponse(/auth\/token/);
    await signIn(page);
    if (isLeft) await page.getByTestId('qelsignin/back').click();
    else await waitForGreeting(page);
    assert.equal(await field(page, 'First Name').inputValue(), 'Ada');
    // If the guest has left, the order is placed while the sign-in is unanswered, and the answer
    // is released right after. In the other case nothing waits for that promise.
    await placeOrder(page);
    heldSignIn.resolve();
    await signInResponse;
    await waitForConfirmation(page);
    assert.equal(countPlacedOrders(gateway), 1);
  });
}

test('if the network fails while an order is placed, the guest does not read that it was not', async (t) => {
  const { page, gateway, checkPage } = await openMenu(t, 'pomelin');
  await fillCart(page, ...sides.pomelin);
  await prepareOrder(page);
  const goOffline = async (route: Route) => {
    await page.context().setOffline(true);
    await route.abort();
  };
  // The first submission never reaches the service, yet the app cannot tell this from a lost
  // answer. `times: 1` lets the second attempt through, and that one makes the single order.
  await page.route(/baskets.*submit$/, goOffline, { times: 1 });
  await placeOrder(page);
  await page.getByTestId('offline-screen').waitFor();
  await page.context().setOffline(false);
  await page.getByText(/^We do not know yet/).waitFor();
  await checkPage('checkout-offline');
  await placeOrder(page);
  await waitForConfirmation(page);
  assert.equal(countPlacedOrders(gateway), 1);
});

const returns = {
  'starts again': (page: Page) => page.goto(new URL('/', page.url()).href),
  'comes to the front': reopenApp,
};

for (const [description, returnToApp] of Object.entries(returns)) {
  test(`an order whose answer was lost with the network is found when the app ${description}`, async (t) => {
    const { page, gateway } = await openMenu(t, 'doviks');
    await fillCart(page, ...sides.doviks);
    await prepareOrder(page);
    // The order is placed before the connection breaks, unlike in the test above, so a second
    // submission would be one too many.
    await page.route(/submit$/, (route) => route.fetch().then(() => route.abort()));
    await page.route(/paymentmethods/, (route) => route.abort());
    await placeOrder(page);
    await page.getByText(/^We do not know yet/).waitFor();
    // The lookup is allowed again before the app returns, since returning is what makes it search
    // for the order.
    await page.unroute(/paymentmethods/);
    await returnToApp(page);
    await waitForConfirmation(page);
    // the payment is gone before the checkout closes
    assert.doesNotMatch((await page.evaluate(() => window.toasts)).join('\n'), /^please select a payment/im);
    assert.equal(countPlacedOrders(gateway), 1);
  });
}

test('an order that turns up at the checkout of the next one is not taken for it', async (t) => {
  const { page, gateway, checkPage } = await openMenu(t, 'doviks');
  const openCheckout = async () => {
    await fillCart(page, ...sides.doviks);
    await press(page, /^checkout, total/i);
  };
  const pay = async () => {
    await press(page, /^select payment/i);
    await payWithNewCard(page, VISA);
  };
  await openCheckout();
  await fillContactForm(page);
  await pay();
  await page.route(/baskets.*submit$/, (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await page.route(/paymentmethods/, (route) => route.abort());
  const request = page.waitForRequest(/baskets.*submit$/);
  await placeOrder(page);
  // The id of the first cart is the part after `baskets/`: `baskets/abc/submit` gives `abc`. It is
  // needed to recognise that cart's lookup later.
  const [, cartId] = (await request).url().match(/baskets\/([^/]+)/) ?? [];
  await page.getByText(/^We do not know yet/).waitFor();
  await page.unroute(/paymentmethods/);
  const lookUp = new RegExp(`paymentmethods.*${cartId}`);
  // From here on only the lookup for the first cart fails. The next checkout can load its own
  // payment methods while the earlier order remains unknown.
  await page.route(lookUp, (route) => route.abort());

  await page.goto(new URL('/?link=diravedovuvoz://menu', page.url()).href);
  // The contact form is not filled again, since the details are kept from the first order.
  await openCheckout();
  await pay();
  await page.unroute(lookUp);
  // The app learns of the earlier order here, while the next one is ready to be paid.
  await page.waitForResponse(lookUp);
  await checkPage('checkout-next');
  // This press tells the guest about the earlier order and sends nothing, so the count stays at 1.
  // The next press places the new order and makes it 2.
  await placeOrder(page);
  await page.getByText(/^Your earlier order has been placed/).waitFor();
  await checkPage('checkout-earlier-order');
  assert.equal(countPlacedOrders(gateway), 1);
  await placeOrder(page);
  await waitForConfirmation(page);
  assert.equal(countPlacedOrders(gateway), 2);
});

/** The step that takes long when the app is restarted. */
const slowSteps = [
  ['the platform takes it', 'pomelin', 'POST', '/submit'],
  ['its details load', 'doviks', 'GET', '/order/'],
] as const;

for (const [moment, brand, method, path] of slowSteps) {
  test(`an order is shown after the app was closed while ${moment}`, async (t) => {
    const { page, gateway } = await openMenu(t, brand);
    const [category, dish] = sides[brand];
    await fillCart(page, category, dish);
    await prepareOrder(page);
    const slowRequest = page.waitForRequest((request) => request.method() === method && request.url().includes(path));
    // The answer comes three seconds after the request was seen, so the restart below falls into
    // the time in between. The wait for the request has to exist first, because the answer depends
    // on it.
    gateway.control.answer({ method, path, until: slowRequest.then(() => setTimeout(3000)) });
    await placeOrder(page);
    await slowRequest;
    await page.goto(new URL('/', page.url()).href);
    await waitForConfirmation(page);
    assert.equal(countPlacedOrders(gateway), 1);
    // Once the confirmation is closed, the order must also be reachable from the home page after
    // the restart.
    await press(page, /^(close|return to home)$/i);
    await press(page, /^current order.*view$/i);
    await waitForConfirmation(page);
  });
}
