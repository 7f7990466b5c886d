import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { createTestClient } from '../gateway/testClient.ts';
import { fillCart, openMenu, sides } from './cart.ts';
import { heard, press, told } from './controls.ts';
import { field, greeted, signIn } from './member.ts';
import { brands, openPhone } from './phone.ts';

type Phone = Awaited<ReturnType<typeof openPhone>>;

const menu = (page: Page) => page.getByRole('button', { name: /^pickup at Larkfield Central/i }).waitFor();
const sent = ({ gateway }: Phone, path: string) =>
  gateway.control.requests().filter((request) => request.method === 'POST' && request.path.endsWith(path)).length;

for (const brand of brands) {
  test(`${brand}: a member signs in after a wrong password`, async (t) => {
    const { page, shot } = await openPhone(t, { brand });
    await press(page, /^sign in$/i);
    await field(page, 'Email').waitFor();
    await shot('sign-in');
    await press(page, /^sign in$/i);
    await page.getByText('Password is required.').waitFor();
    await signIn(page, 'member@example.com', 'Passw0rd');
    await told(page, /is incorrect/);
    await shot('sign-in-wrong');
    assert.equal(await page.getByRole('button', { name: /^sign in$/i }).isEnabled(), false);
    await signIn(page);
    await greeted(page);
    await menu(page);
    await shot('signed-in');
  });

  test(`${brand}: a link to the profile asks a member to sign in, and from there they return to their restaurant`, async (t) => {
    const { page, shot } = await openPhone(t, { brand, path: '/?link=diravedovuvoz://profile' });
    await signIn(page);
    await greeted(page);
    await field(page, 'First Name').waitFor();
    await press(page, /^(back|close)$/i);
    await menu(page);
    await shot('profile-left');
  });

  test(`${brand}: a failed sign-in shows the reason, and can be repeated if that may help`, async (t) => {
    const phone = await openPhone(t, { brand });
    const { page, gateway, answer } = phone;
    await press(page, /^sign in$/i);
    await signIn(page, 'locked@example.com');
    await told(page, /temporarily locked/);

    await answer('botToken', '');
    const calls = sent(phone, '/token');
    await signIn(page);
    await told(page, /could not be completed/);
    assert.equal(sent(phone, '/token'), calls);
    await answer('botToken', 'dev-bot-bad');
    await press(page, /^sign in$/i);
    await told(page, /failure/i);
    await answer('botToken', 'dev-bot');

    await answer('facebook', null);
    await press(page, /continue with facebook/i);
    await answer('facebook', { token: 'nobody' });
    await press(page, /continue with facebook/i);
    await told(page, /something went wrong/i);

    gateway.control.answer({ method: 'POST', path: '/token', delayMs: 20_000, times: 2 });
    const button = page.getByRole('button', { name: /^sign in$/i });
    await button.dblclick();
    await page.getByRole('button', { name: /^sign in$/i, disabled: false }).waitFor({ timeout: 60_000 });
    await told(page, /something went wrong/i);
    await button.click();
    await menu(page);
  });

  test(`${brand}: a member signs in by face, and can complete an account or leave it incomplete`, async (t) => {
    const { page, answer, shot } = await openPhone(t, { brand });
    const lacking = page.getByTestId('missing-personal-info-screen');
    await press(page, /^sign in$/i);
    await page.getByRole('switch', { name: /face id/i }).click();
    await signIn(page, 'incomplete@example.com');
    await lacking.waitFor();
    await shot('details-missing');
    await press(page, /^back$/i);

    await answer('biometrics', 'cancelled');
    await press(page, /^sign in$/i);
    const face = page.getByRole('button', { name: /^use face id/i });
    await face.waitFor();
    await shot('sign-in-face');
    // it is on only for the member who turned it on
    await field(page, 'Password').fill('Passw0rd!');
    for (const email of ['member@example.com', 'incomplete@example.com']) {
      await field(page, 'Email').fill(email);
      await page.getByRole('switch', { name: /face id/i, checked: email.startsWith('incomplete') }).waitFor();
    }
    await field(page, 'Email').clear();
    await answer('biometrics', 'ok');
    await face.click();
    await lacking.waitFor();

    await press(page, /^update$/i);
    await page.getByRole('textbox', { name: /^phone/i }).fill('5550107777');
    await shot('details');
    await press(page, /^save$/i);
    await greeted(page);
    await page
      .getByRole('heading', { name: /location/i })
      .first()
      .waitFor();
  });

  test(`${brand}: the e-mail for a new password can be sent again, and is announced only if it was sent`, async (t) => {
    const phone = await openPhone(t, { brand });
    const { page, gateway, shot } = phone;
    const forgot = () => page.getByRole('link', { name: /^forgot password/i }).click();
    await press(page, /^sign in$/i);
    await field(page, 'Email').fill('member@example.com');
    await forgot();
    gateway.control.answer({ method: 'POST', path: '/password/forgot', status: 500 });
    await press(page, /^reset password$/i);
    await told(page, /something went wrong/i);
    await press(page, /^reset password$/i);
    await told(page, /will be sent to member@example.com/i);
    await shot('reset-sent');
    const before = sent(phone, '/password/forgot');
    await page.getByRole('link', { name: /resend$/i }).dblclick();
    await told(page, /will be sent to member@example.com/i);
    const resent = () => sent(phone, '/password/forgot') - before;
    assert.equal(await heard(resent, (count) => count > 0), 1);

    await press(page, /^back$/i);
    await forgot();
    await page.getByRole('link', { name: /^know your password/i }).press('Enter');
    await signIn(page);
    await menu(page);
  });
}

test('doviks: after a sign-in whose answers were lost, the guest’s dishes are found in the member’s cart', async (t) => {
  const { page, gateway, shot, tell } = await openMenu(t, 'doviks');
  await fillCart(page, ...sides.doviks);
  await tell('link', 'diravedovuvoz://signin');
  gateway.control.answer({ method: 'POST', path: '/token', drop: true, times: 2 });
  await signIn(page);
  await told(page, /something went wrong/i);
  await press(page, /^back$/i);
  await press(page, /^(plus|add one) /i);
  await page.getByText(/^Your cart may be in your account/).waitFor();
  await shot('cart-in-account');
  await press(page, /^sign in$/i);
  await signIn(page);
  await page.getByRole('group', { name: /corn chips/i }).waitFor();
});

test('doviks: a member without a restaurant finds the dishes of their cart', async (t) => {
  const { page, gateway, tell, settled } = await openPhone(t, { brand: 'doviks' });
  const other = createTestClient(gateway, 'device-2', 'doviks');
  await other.signIn();
  await other.fill('pro-221');
  await press(page, /^sign in$/i);
  await settled();
  for (const [method, path] of [
    ['POST', '/getorcreate'],
    ['GET', '/location/favourite'],
    ['GET', '/order/history'],
  ] as const)
    gateway.control.answer({ method, path, status: 503, times: 2 });
  await signIn(page);
  await page.getByRole('heading', { name: /set a location/i }).waitFor();
  await tell('link', 'diravedovuvoz://cart');
  await page.getByRole('group', { name: /corn chips/i }).waitFor();
});
