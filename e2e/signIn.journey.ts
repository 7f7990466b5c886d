/*
 * Covers signing in by password, by Facebook and by face, with the ways in which it can fail and
 * the repeat that follows. Tests set the phone's answers through setPhoneAnswer and the service's
 * answers through the gateway, in both cases before the press that needs them. Success is read
 * from the greeting, the menu or the cart. Where a request must be sent once or not at all, the
 * gateway's log is counted. The last two tests follow the cart: dishes must be found again after
 * lost answers or failed reads.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { createTestClient } from '../gateway/testClient.ts';
import { fillCart, openMenu, sides } from './cart.ts';
import { press, waitForMessage, waitForValue } from './controls.ts';
import { field, signIn, waitForGreeting } from './member.ts';
import { brands, openPhone } from './phone.ts';

/**
 * Derived from openPhone, so the helpers here follow a change of what it returns.
 */
type Phone = Awaited<ReturnType<typeof openPhone>>;

/**
 * The button names the restaurant, so this also proves that the member's own restaurant was
 * selected.
 */
const waitForMenu = (page: Page) => page.getByRole('button', { name: /^pickup at Larkfield Central/i }).waitFor();
/**
 * Counts POST requests since the gateway started, including failed ones. A test that cares about
 * one step has to compare with an earlier count.
 */
const countRequests = ({ gateway }: Phone, path: string) =>
  gateway.control.requests().filter((request) => request.method === 'POST' && request.path.endsWith(path)).length;

for (const brand of brands) {
  test(`${brand}: a member signs in after a wrong password`, async (t) => {
    const { page, checkPage } = await openPhone(t, { brand });
    await press(page, /^sign in$/i);
    await field(page, 'Email').waitFor();
    await checkPage('sign-in');
    // Only the e-mail page has been opened and no password typed, so the form must refuse by
    // itself.
    await press(page, /^sign in$/i);
    await page.getByText('Password is required.').waitFor();
    await signIn(page, 'member@example.com', 'Passw0rd');
    await waitForMessage(page, /is incorrect/);
    await checkPage('sign-in-wrong');
    // isEnabled answers at once and does not wait, so the message has to be there first. A refused
    // entry cannot be sent again unchanged.
    assert.equal(await page.getByRole('button', { name: /^sign in$/i }).isEnabled(), false);
    await signIn(page);
    await waitForGreeting(page);
    await waitForMenu(page);
    await checkPage('signed-in');
  });

  test(`${brand}: a link to the profile asks a member to sign in, and from there they return to their restaurant`, async (t) => {
    const { page, checkPage } = await openPhone(t, { brand, path: '/?link=diravedovuvoz://profile' });
    await signIn(page);
    await waitForGreeting(page);
    await field(page, 'First Name').waitFor();
    // The profile was opened by a link and has no page of the app before it; leaving it must still
    // lead to the menu with the restaurant.
    await press(page, /^(back|close)$/i);
    await waitForMenu(page);
    await checkPage('profile-left');
  });

  test(`${brand}: a failed sign-in shows the reason, and can be repeated if that may help`, async (t) => {
    const phone = await openPhone(t, { brand });
    const { page, gateway, setPhoneAnswer } = phone;
    await press(page, /^sign in$/i);
    await signIn(page, 'locked@example.com');
    await waitForMessage(page, /temporarily locked/);

    await setPhoneAnswer('botToken', '');
    // The sign-in with the locked account is already in the log, so the number is noted before the
    // next try and compared after it.
    const calls = countRequests(phone, '/token');
    await signIn(page);
    await waitForMessage(page, /could not be completed/);
    // Equal counts show that the app gave up on the phone's answer before it asked the service for
    // a token.
    assert.equal(countRequests(phone, '/token'), calls);
    await setPhoneAnswer('botToken', 'dev-bot-bad');
    // A press without typing again is enough here, which shows that the form kept its entries.
    await press(page, /^sign in$/i);
    await waitForMessage(page, /failure/i);
    await setPhoneAnswer('botToken', 'dev-bot');

    // With null no message is awaited; it only matters that the button can be pressed again at
    // once. The next answer holds a token that the service refuses, and that one does bring a
    // message.
    await setPhoneAnswer('facebook', null);
    await press(page, /continue with facebook/i);
    await setPhoneAnswer('facebook', { token: 'nobody' });
    await press(page, /continue with facebook/i);
    await waitForMessage(page, /something went wrong/i);

    // Both answers come late, so a repeated request is delayed as well. Even one after the other
    // they take 2 × 20 = 40 seconds, which is within the 60 seconds allowed below.
    gateway.control.answer({ method: 'POST', path: '/token', delayMs: 20_000, times: 2 });
    const button = page.getByRole('button', { name: /^sign in$/i });
    await button.dblclick();
    // Matches only an enabled button, so the wait lasts until the attempt is over and the form can
    // be used again.
    await page.getByRole('button', { name: /^sign in$/i, disabled: false }).waitFor({ timeout: 60_000 });
    await waitForMessage(page, /something went wrong/i);
    await button.click();
    await waitForMenu(page);
  });

  test(`${brand}: a member signs in by face, and can complete an account or leave it incomplete`, async (t) => {
    const { page, setPhoneAnswer, checkPage } = await openPhone(t, { brand });
    const missingDetailsPage = page.getByTestId('missing-personal-info-screen');
    await press(page, /^sign in$/i);
    // The switch has to be on before the sign-in, which links the face to the account that signs
    // in next.
    await page.getByRole('switch', { name: /face id/i }).click();
    await signIn(page, 'incomplete@example.com');
    await missingDetailsPage.waitFor();
    await checkPage('details-missing');
    await press(page, /^back$/i);

    // Set before the sign-in page opens, so that a question for the face cannot succeed there
    // while the form is being checked.
    await setPhoneAnswer('biometrics', 'cancelled');
    await press(page, /^sign in$/i);
    const faceIdButton = page.getByRole('button', { name: /^use face id/i });
    await faceIdButton.waitFor();
    await checkPage('sign-in-face');
    // it is on only for the member who turned it on
    await field(page, 'Password').fill('Passw0rd!');
    for (const email of ['member@example.com', 'incomplete@example.com']) {
      await field(page, 'Email').fill(email);
      await page.getByRole('switch', { name: /face id/i, checked: email.startsWith('incomplete') }).waitFor();
    }
    // With the e-mail empty, the face alone must lead to the right account, here the one with
    // missing details.
    await field(page, 'Email').clear();
    await setPhoneAnswer('biometrics', 'ok');
    await faceIdButton.click();
    await missingDetailsPage.waitFor();

    // This time the account is completed: after the phone number is saved, the member is greeted
    // and goes on to choose a location.
    await press(page, /^update$/i);
    await page.getByRole('textbox', { name: /^phone/i }).fill('5550107777');
    await checkPage('details');
    await press(page, /^save$/i);
    await waitForGreeting(page);
    await page
      .getByRole('heading', { name: /location/i })
      .first()
      .waitFor();
  });

  test(`${brand}: the e-mail for a new password can be sent again, and is announced only if it was sent`, async (t) => {
    const phone = await openPhone(t, { brand });
    const { page, gateway, checkPage } = phone;
    const openPasswordReset = () => page.getByRole('link', { name: /^forgot password/i }).click();
    await press(page, /^sign in$/i);
    await field(page, 'Email').fill('member@example.com');
    await openPasswordReset();
    // Makes the first press fail. The second one, with the same e-mail, has to succeed and only
    // then announce the message.
    gateway.control.answer({ method: 'POST', path: '/password/forgot', status: 500 });
    await press(page, /^reset password$/i);
    await waitForMessage(page, /something went wrong/i);
    await press(page, /^reset password$/i);
    await waitForMessage(page, /will be sent to member@example.com/i);
    await checkPage('reset-sent');
    // The log already holds the earlier requests of this test, so only the difference shows what
    // the resend link sent.
    const countBefore = countRequests(phone, '/password/forgot');
    await page.getByRole('link', { name: /resend$/i }).dblclick();
    await waitForMessage(page, /will be sent to member@example.com/i);
    const countResent = () => countRequests(phone, '/password/forgot') - countBefore;
    // The text about the e-mail may still be on the page from the first time and proves no new
    // request. The count is therefore polled until it rises, and the double click may raise it by
    // 1 only.
    assert.equal(await waitForValue(countResent, (count) => count > 0), 1);

    await press(page, /^back$/i);
    await openPasswordReset();
    // Uses the keyboard, because the link has to work without a pointer too.
    await page.getByRole('link', { name: /^know your password/i }).press('Enter');
    await signIn(page);
    await waitForMenu(page);
  });
}

test('doviks: after a sign-in whose answers were lost, the guest’s dishes are found in the member’s cart', async (t) => {
  const { page, gateway, checkPage, sendEvent } = await openMenu(t, 'doviks');
  await fillCart(page, ...sides.doviks);
  await sendEvent('link', 'diravedovuvoz://signin');
  // Drops the answers of two token requests, so a single repeat by the app does not hide the loss.
  gateway.control.answer({ method: 'POST', path: '/token', drop: true, times: 2 });
  await signIn(page);
  await waitForMessage(page, /something went wrong/i);
  await press(page, /^back$/i);
  // The guest's page still shows the dish, but its cart may by now belong to the member. The press
  // must explain this instead of failing without a word.
  await press(page, /^(plus|add one) /i);
  await page.getByText(/^Your cart may be in your account/).waitFor();
  await checkPage('cart-in-account');
  await press(page, /^sign in$/i);
  await signIn(page);
  await page.getByRole('group', { name: /corn chips/i }).waitFor();
});

test('doviks: a member without a restaurant finds the dishes of their cart', async (t) => {
  const { page, gateway, sendEvent, settled } = await openPhone(t, { brand: 'doviks' });
  // A second device on the same gateway, without a browser. It puts the dish into the member's
  // cart before the phone signs in.
  const otherPhone = createTestClient(gateway, 'device-2', 'doviks');
  await otherPhone.signIn();
  await otherPhone.fill('pro-221');
  await press(page, /^sign in$/i);
  // Lets the requests of the start finish first, so that they do not use up the failures prepared
  // next.
  await settled();
  // The cart, the favourite restaurants and the order history all fail, so the app has nothing
  // from which to select a restaurant. The const assertion keeps the methods as the exact words
  // 'POST' and 'GET' and not as any string.
  for (const [method, path] of [
    ['POST', '/getorcreate'],
    ['GET', '/location/favourite'],
    ['GET', '/order/history'],
  ] as const)
    gateway.control.answer({ method, path, status: 503, times: 2 });
  await signIn(page);
  await page.getByRole('heading', { name: /set a location/i }).waitFor();
  // The cart could not be read during the sign-in, so opening it has to fetch it again, even
  // without a restaurant.
  await sendEvent('link', 'diravedovuvoz://cart');
  await page.getByRole('group', { name: /corn chips/i }).waitFor();
});
