/*
 * Plays members and guests through the account screens and checks what the app shows, stores and
 * sends. Two tests run for each brand and one for pomelin alone. Within a test the steps build on
 * one another: a name saved early is looked for again much later, so they cannot be reordered
 * freely. Special answers are set through `gateway.control` before the press that causes the
 * request. Where the answer to a save or a deletion is dropped, the test still expects the message
 * of success and then looks for the change itself.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { isDeepStrictEqual } from 'node:util';
import { openMenu } from './cart.ts';
import { closeToast, press, toggle, waitForMessage, waitForSwitch, waitForValue } from './controls.ts';
import { enterCard, field, signIn, waitForGreeting } from './member.ts';
import { brands, openPhone } from './phone.ts';

/** The subscriptions in a request. */
const subscriptions = (body: unknown) =>
  typeof body === 'object' && body && 'subscriptions' in body ? [body.subscriptions] : [];

for (const brand of brands) {
  test(`${brand}: a member changes everything in their account, and signing out leaves nothing behind`, async (t) => {
    const { page, gateway, setPhoneAnswer, checkPage, checkSheet } = await openPhone(t, { brand });
    await press(page, /^sign in$/i);
    await signIn(page);
    await press(page, /^account menu$/i);
    await page.getByText('1250').waitFor();
    await checkPage('account-menu');
    await press(page, /^your account/i);
    await page.getByTestId('account-list').waitFor();
    await checkPage('account');

    // a changed form asks before it closes, and is saved although the answer is lost
    await press(page, /^personal info/i);
    await checkPage('personal');
    await checkSheet(/^reset/i, 'personal-password');
    await checkSheet(/^delete account/i, 'personal-deletion');
    await field(page, 'First Name').fill('Nina');
    await press(page, /^back$/i);
    await page.getByText(/^save your changes/i).waitFor();
    await checkPage('personal-question');
    const heldAnswer = Promise.withResolvers<void>();
    // The answer is held back until the test has seen the read-only field. If it came at once,
    // that state could pass before anyone looked.
    gateway.control.answer({ method: 'PUT', path: 'user/profile', until: heldAnswer.promise, drop: true });
    await press(page, /^yes$/i);
    // the fields are read-only until the saved values have loaded
    await field(page, 'First Name').and(page.locator('[readonly]')).waitFor();
    heldAnswer.resolve();
    await waitForMessage(page, /^saved successfully/i);
    // Messages are closed once read, so that a later wait cannot be satisfied by an old one with
    // the same text.
    await closeToast(page);

    // notifications stay off if the phone forbids them; the second of two presses includes the first
    await press(page, /^notifications/i);
    await checkPage('messages');
    await setPhoneAnswer('pushPermission', 'denied');
    await toggle(page, /^push/i);
    await checkPage('messages-question');
    await press(page, /^yes$/i);
    await waitForMessage(page, /unable to open settings/i);
    await closeToast(page);
    await setPhoneAnswer('pushPermission', 'granted');
    await toggle(page, /^push/i);
    await press(page, /^yes$/i);
    // The second switch is pressed only after the first one shows as on, because the request
    // expected below must contain both changes.
    await waitForSwitch(page, /^push/i);
    await toggle(page, /news|^email/i);
    // Only pomelin has a save button to press here. For doviks, the switches alone must lead to
    // the request, so the test waits for the email switch to be off.
    if (brand === 'pomelin') {
      await press(page, /^save$/i);
      await waitForMessage(page, /preferences have been updated/i);
    } else await page.getByRole('switch', { name: /^email/i, checked: false }).waitFor();
    // Gives the latest subscriptions sent. A PUT with a `subscriptions` field adds one entry, and
    // every other request adds an empty list, which `flatMap` removes. Before the first such PUT
    // the result is undefined.
    const sentSubscriptions = () =>
      gateway.control
        .requests()
        .flatMap(({ method, body }) => (method === 'PUT' ? subscriptions(body) : []))
        .at(-1);
    const expected = { push: true, email: false };
    // An earlier PUT may carry only the first change, so the wait goes on until the latest one
    // equals `expected`. The comparison is by content, as `===` would never hold for two separate
    // objects.
    assert.deepEqual(await waitForValue(sentSubscriptions, (sent) => isDeepStrictEqual(sent, expected)), expected);
    if (brand === 'doviks') await press(page, /^back$/i);

    // change the default card; the removed one is gone although the answer is lost
    await press(page, /^payment methods/i);
    await enterCard(page, '4111111111111111', () => checkPage('card-form'));
    await waitForMessage(page, /has been added/i);
    await checkPage('cards');
    await closeToast(page);
    await press(page, /^change default$/i);
    // The current default is the checked radio button, so the first unchecked one is sure to be a
    // change.
    await page.getByRole('radio', { checked: false }).first().click();
    await checkPage('default-card');
    await press(page, /^save default$/i);
    await waitForMessage(page, /new default card set/i);
    gateway.control.answer({ method: 'DELETE', path: 'wallet/token', drop: true });
    await press(page, /^remove, .*4444/i);
    await page
      .getByRole('dialog')
      .getByText(/ending in 4444/i)
      .waitFor();
    await checkPage('card-removal');
    await press(page, /^yes, /i);
    await waitForMessage(page, /card removed/i);
    await page.getByRole('button', { name: /^remove, .*4444/i }).waitFor({ state: 'hidden' });
    await press(page, /^back$/i);

    await press(page, /^back$/i);
    // The name changed at the start of the test must have reached the account, although the answer
    // to that save was lost.
    await page.getByTestId('rewardsCard/name').filter({ hasText: /Nina/ }).waitFor();
    await press(page, /^sign out$/i);
    await checkPage('sign-out');
    // without a network, the phone cannot be removed from the member's messages yet
    gateway.control.answer({ method: 'PUT', path: 'deregister', status: 503, drop: true });
    await press(page, /^(yes, leave|continue)$/i);
    await press(page, /^sign in$/i);
    // The whole storage is turned into one text, so a name or email address left under any key
    // keeps this waiting.
    await page.waitForFunction(() => !/Nina|member@/.test(JSON.stringify(localStorage)));
    // Losing the network and getting it back gives the app an occasion to repeat the removal that
    // failed at the sign-out.
    await page.context().setOffline(true);
    await page.getByTestId('offline-screen').waitFor();
    await page.context().setOffline(false);
    const removals = () => gateway.control.requests().filter(({ path }) => path.endsWith('/deregister'));
    // The failed request counts as well: one at the sign-out and one repeated make 2. A third
    // would be as wrong as a missing second.
    assert.equal((await waitForValue(removals, ({ length }) => length === 2)).length, 2);
  });

  test(`${brand}: a member corrects their name, asks for a new password and deletes the account`, async (t) => {
    const { page, gateway, checkPage, sendEvent } = await openPhone(t, { brand });
    // Expects the sign-in screen and ends at the form with the personal details. That is why "sign
    // in" is pressed before the first call but not before the second, when the app already shows
    // that screen.
    const openDetails = async () => {
      await signIn(page);
      await waitForGreeting(page);
      await press(page, /^account menu$/i);
      await press(page, /^your account/i);
      await press(page, /^personal info/i);
    };
    await press(page, /^sign in$/i);
    await openDetails();
    await field(page, 'Last Name').fill('Newname');
    await press(page, /^save$/i);
    await press(page, /^yes$/i);
    await waitForMessage(page, /^saved successfully/i);
    await closeToast(page);
    // "cancel" closes at once and drops the typed text
    await field(page, 'First Name').fill('Nobody');
    await press(page, /^cancel$/i);
    await press(page, /^personal info/i);
    // The first name is the old one because "Nobody" was dropped, while the last name keeps the
    // value saved before. Checking both shows that cancelling undoes only what was not saved.
    assert.deepEqual(
      [await field(page, 'First Name').inputValue(), await field(page, 'Last Name').inputValue()],
      ['Member', 'Newname'],
    );
    // a pressed message asks before the changes are lost, and leads on after they are saved
    await field(page, 'First Name').fill('Nora');
    await sendEvent('push-open', { deepLink: 'diravedovuvoz://menu' });
    await page.getByText(/^save your changes/i).waitFor();
    await press(page, /^yes$/i);
    await waitForMessage(page, /^saved successfully/i);
    // A category button shows that the menu has opened, which is where the pressed message leads.
    await page
      .getByRole('button', { name: /category$/ })
      .first()
      .waitFor();
    await sendEvent('link', 'diravedovuvoz://profile');
    // Looks at the current `value` of the inputs, since what a field holds is not part of the
    // page's text. "Nora" shows that the answer "yes" saved the name before the app moved on.
    await page.waitForFunction(() => [...document.querySelectorAll('input')].some(({ value }) => value === 'Nora'));
    await press(page, /^reset/i);
    await press(page, /^send email$/i);
    await waitForMessage(page, /^a password reset email was sent to member@/i);
    await checkPage('personal-reset');
    await closeToast(page);

    // the member is signed out
    await openDetails();
    await press(page, /^delete account$/i);
    // the account is deleted, but the answer is lost
    gateway.control.answer({ method: 'DELETE', path: '/user', drop: true });
    await press(page, /^(yes, delete|delete)$/i);
    await waitForMessage(page, /successfully deleted/i);
    // The same sign-in worked earlier in this test, so the refusal shows that the account is
    // really gone.
    await signIn(page);
    await waitForMessage(page, /is incorrect/);
  });
}

test('pomelin: the menu marks the allergens that a guest avoids, and a member’s choice is saved', async (t) => {
  const { page, gateway, checkPage, settled } = await openMenu(t, 'pomelin');
  await page.getByRole('link', { name: /^show allergens/i }).click();
  await toggle(page, /^milk/i);
  await checkPage('allergens');
  await press(page, /^back$/i);
  await page.getByText(/preferences won’t be saved/i).waitFor();
  await checkPage('allergens-question');
  // Declining leaves the guest on the allergens page with milk still chosen, so the choice can be
  // applied without an account.
  await press(page, /^no$/i);
  await press(page, /^apply$/i);
  await waitForMessage(page, /highlight/i);
  await checkPage('menu-allergens');
  await press(page, 'Extras category');
  // The mark is part of the button's accessible name, so this press finds the dish only if milk is
  // announced with it.
  await press(page, /^Banana Loaf, .*milk/i);
  await press(page, /^allergens, milk/i);
  await page.getByRole('dialog').getByText(/^milk/i).waitFor();
  await checkPage('dish-allergens');
  await press(page, /^close$/i);
  for (const _ of ['dish', 'category']) await press(page, /^back$/i);

  await press(page, /^account menu$/i);
  await press(page, /^sign in$/i);
  await signIn(page);
  await press(page, /^your account/i);
  await press(page, /^allergens/i);
  for (const allergen of [/^egg/i, /^milk/i]) await toggle(page, allergen);
  await press(page, /^save changes$/i);
  await waitForMessage(page, /highlight/i);
  await press(page, /^allergens/i);
  // The page has been opened anew after the save, so the switch shows the stored choice and not
  // just the last press.
  await waitForSwitch(page, /^egg/i);

  // if the allergens do not load with the sign-in, they load with the menu
  for (const _ of ['allergens', 'account']) await press(page, /^back$/i);
  await press(page, /^sign out$/i);
  await press(page, /^(yes, leave|continue)$/i);
  await press(page, /^sign in$/i);
  await settled();
  // Set after the sign-out and before the next sign-in, so that it is the new session's load of
  // the allergens that fails. The milk mark at the end then has to come from a later load.
  gateway.control.answer({ method: 'GET', path: 'preferences/allergens', status: 500 });
  await signIn(page);
  await waitForGreeting(page);
  await page.getByTestId('menu').click();
  await press(page, 'Extras category');
  await page.getByRole('button', { name: /^Banana Loaf, .*milk/i }).waitFor();
});
