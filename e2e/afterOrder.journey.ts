/*
 * Checks how a guest who has just ordered gets an account without losing sight of the order. Both
 * tests place the order and start the sign-up through `orderAndStartSignUp`, then part: one
 * creates a new account, the other finds the email address taken and signs in. Both end by
 * following the order with `followOrder`, which needs the confirmation on the screen.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { createPhoneClient } from './cart.ts';
import { press } from './controls.ts';
import { guestSteps } from './guestOrder.ts';
import { field } from './member.ts';
import { type Brand, brands, openPhone } from './phone.ts';
import { reopenApp } from './restaurant.ts';

type Phone = Awaited<ReturnType<typeof openPhone>>;

/**
 * The second test also signs in with it, so it must be the password that `signUp` of the phone
 * client gives the account.
 */
const PASSWORD = 'Passw0rd!';
/** The number of another member. */
const TAKEN_PHONE = '5550100001';

const createAccount = (page: Page) => press(page, /^create account$/i);

/** Ada has ordered as a guest, wants the points, and has entered a password. */
const orderAndStartSignUp = async ({ page }: Phone, brand: Brand, password = PASSWORD) => {
  await page.context().setGeolocation({ latitude: 41, longitude: -99 });
  // Leaves out `home`, so that the run stops where "sign up now" can still be pressed.
  for (const [name, runStep] of guestSteps(brand)) if (name !== 'home') await runStep(page);
  await press(page, /^sign up now$/i);
  await field(page, 'Password').fill(password);
  await field(page, 'Confirm Password').fill(password);
};

/** The order is shown again, and its status is updated, also on other screens. */
const followOrder = async ({ page, gateway }: Phone) => {
  await page.getByText('Scheduled', { exact: true }).waitFor();
  // The id is taken from the app's own latest status request. The pattern wants exactly 36
  // letters, digits, hyphens or underscores at the end, so a path such as "/order/vehicle" does
  // not count.
  const statusRequest = gateway.control.requests().findLast(({ path }) => /\/order\/[\w-]{36}$/.test(path));
  gateway.control.order({ orderId: statusRequest?.path.split('/').at(-1) ?? '' });
  // The new status must show after the app is reopened, and again when the order is opened from
  // another screen.
  await reopenApp(page);
  await page.getByText('In Progress').waitFor();
  await press(page, /^close$/i);
  await press(page, /^current order.*view$/i);
  await page.getByText('In Progress').waitFor();
};

for (const brand of brands) {
  test(`${brand}: a guest who signs up after an order returns to it and gets its points`, async (t) => {
    const phone = await openPhone(t, { brand });
    const { page, checkPage } = phone;
    await orderAndStartSignUp(phone, brand);
    await checkPage('after-order');

    // The first number belongs to another member and is refused. The form stays usable, so a free
    // number can be entered and sent.
    await press(page, /^edit$/i);
    await field(page, /^phone/i).fill(TAKEN_PHONE);
    await createAccount(page);
    await page.getByText(/^the phone number you entered cannot be used/i).waitFor();
    await checkPage('after-order-phone');
    await field(page, /^phone/i).fill('5550100009');
    await createAccount(page);
    await page.getByText(/^you earned$/i).waitFor();
    await followOrder(phone);
    await page.getByText(/^you earned$/i).waitFor();

    const member = await createPhoneClient(phone, brand);
    await member.signIn('ada@example.com');
    const { data } = await member.call<{ points: { available: number } }>('GET', 'rewards/balance');
    // Without this, an account with no points would pass, as the page could show "0 pts".
    assert.notEqual(data.points.available, 0);
    await page.getByText(`${data.points.available} pts`).waitFor();
  });

  test(`${brand}: a guest who already has an account signs in instead and returns to the order`, async (t) => {
    const phone = await openPhone(t, { brand });
    const { page, checkPage } = phone;
    // The account has to exist before the order, or the sign-up below would succeed instead of
    // being refused.
    await (await createPhoneClient(phone, brand)).signUp();
    // Differs from the account's password, so only the one typed into the sheet later can sign in.
    await orderAndStartSignUp(phone, brand, 'An0ther!');
    await createAccount(page);
    const sheet = page.getByRole('dialog', { name: /sign in instead/i });
    const refusal = page.getByText('Your email ada@example.com is already registered.');
    await refusal.waitFor();
    await checkPage('after-order-known');

    await sheet.getByRole('link', { name: /^forgot password/i }).click();
    await page.getByRole('heading', { name: /^reset password$/i }).waitFor();
    // The sheet must make way for the page that resets the password and be there again after going
    // back, as the next field is looked for inside it.
    await sheet.waitFor({ state: 'hidden' });
    await press(page, /^back$/i);
    await field(sheet, 'Password').fill(PASSWORD);
    await refusal.waitFor({ state: 'hidden' });
    await press(page, /^sign in$/i);
    await sheet.waitFor({ state: 'hidden' });
    await checkPage('after-order-signed-in');
    await followOrder(phone);
    // the points were not earned by this account
    assert.equal(await page.getByText(/^(you earned|sign up now)$/i).count(), 0);
  });
}
