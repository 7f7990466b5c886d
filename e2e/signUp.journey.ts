/*
 * Creates new members through the form and through Facebook, and checks that refusals, lost
 * answers and interruptions do not cost them what they typed. The form has an e-mail page, a
 * details page and a page of extras, and registers only at its end, so a refusal sends the member
 * back to the page with the wrong entry. The tests then correct that one field and go forward
 * again, which works only if the others were kept. After the registration come three introduction
 * pages and the question about messages.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { press } from './controls.ts';
import { field } from './member.ts';
import { brands, openPhone } from './phone.ts';

/**
 * The name is matched by its beginning only, so a longer label is found too.
 */
const phoneField = (page: Page) => page.getByRole('textbox', { name: /^phone/i });
const heading = (page: Page, name: RegExp) => page.getByRole('heading', { name });

/** The last questions for a new member, and their start page. */
const finishOnboarding = async (page: Page) => {
  await page.getByTestId('QELOnboardNotif/skipnotif').click();
  await page.getByText('You’re in!').waitFor();
  await page.getByRole('textbox', { name: /city, state/i }).waitFor();
};

for (const brand of brands) {
  test(`${brand}: a new member corrects what is refused, keeps the rest, and is signed in although the answer is lost`, async (t) => {
    const { page, gateway, checkPage, checkSheet } = await openPhone(t, { brand });
    // Used again after both refusals. It types nothing, so it gets through only while the details
    // are still filled in and valid.
    const openExtras = async () => {
      await press(page, /^continue$/i);
      await heading(page, /perks/i).waitFor();
    };
    await press(page, /create an account/i);
    await press(page, /^continue$/i);
    await page.getByText('Please enter an email.').waitFor();
    await checkPage('signup-email');
    // An address that is already registered. This page accepts it, and the refusal comes only when
    // the whole form is sent.
    await field(page, 'Email').fill('member@example.com');
    await press(page, /^continue$/i);

    await heading(page, /get started/i).waitFor();
    await press(page, /^continue$/i);
    await page.getByText('Please enter a first name.').waitFor();
    await checkPage('signup-details');
    await field(page, 'First Name').fill('Ada');
    await field(page, 'Last Name').fill('Newcomer');
    await phoneField(page).fill('5550100001');
    await field(page, 'Password').fill('An0ther!');
    await field(page, 'Confirm Password').fill('An0ther!');
    await openExtras();
    const emailCheckbox = page.getByRole('checkbox', { name: /email/i });
    // Changes the choice from its first state. It is read again after two refusals, to show that
    // going back does not reset it.
    await emailCheckbox.click();
    await press(page, /^birthday/i);
    // Without exact, '7' would also match 17 and 27. The search stays inside the dialog, where the
    // month and the day are chosen.
    for (const name of ['March', '7']) await page.getByRole('dialog').getByText(name, { exact: true }).click();
    await checkPage('signup-birthday');
    await press(page, /^confirm$/i);
    await checkPage('signup-extras');
    await checkSheet(/^birthday/i, 'signup-birthday');

    await press(page, /complete sign up/i);
    await page.getByText(/^This email is already registered/).waitFor();
    await checkPage('signup-email-taken');
    // Only the e-mail is replaced; the name, phone number and password typed before must carry the
    // form forward.
    await field(page, 'Email').fill('ada@example.com');
    await press(page, /^continue$/i);
    await openExtras();

    await press(page, /complete sign up/i);
    await page.getByText(/phone number you entered cannot be used/).waitFor();
    await checkPage('signup-phone-taken');
    await phoneField(page).fill('5550104321');
    await openExtras();
    // Still off after two trips back through the form, so the extras were kept along with the
    // details.
    assert.equal(await emailCheckbox.isChecked(), false);

    // The request goes out but its answer is lost. The member must reach the introduction anyway
    // and not be asked to register again.
    gateway.control.answer({ method: 'POST', path: 'auth/register', drop: true });
    await press(page, /complete sign up/i);
    await page.getByLabel('1 of 3').waitFor();
    // The refused attempts are in the log as well, so the search runs from the end to find the
    // body that was sent last.
    const signUp = gateway.control.requests().findLast(({ path }) => path.endsWith('auth/register'));
    // March must be sent as 03, while the day may be 7 or 07. The two halves of the pattern allow
    // either order of the keys, because the JSON text keeps the order in which they were set.
    assert.match(JSON.stringify(signUp?.body), /"birthmonth":"03","birthday":"0?7"|"birthday":"0?7","birthmonth":"03"/);
    // The first two pages go on with the same button. The third has a different one and is handled
    // after the loop.
    for (const step of ['1', '2']) {
      await page.getByLabel(`${step} of 3`).waitFor();
      await checkPage(`onboarding-${step}`);
      await press(page, /^continue$/i);
    }
    await checkPage('onboarding-3');
    await press(page, /get started$/i);
    await page.getByTestId('QELOnboardNotif/skipnotif').waitFor();
    await checkPage('onboarding-messages');
    await finishOnboarding(page);
  });

  test(`${brand}: a pressed message asks before it closes a sign-up`, async (t) => {
    const { page, checkPage, sendEvent } = await openPhone(t, { brand });
    await press(page, /create an account/i);
    await field(page, 'Email').fill('ada@example.com');
    await press(page, /^continue$/i);
    await field(page, 'First Name').fill('Ada');
    // The message points to the menu, away from the unfinished form, so following it would lose
    // what was typed.
    const pressMessage = () => sendEvent('push-open', { deepLink: 'diravedovuvoz://menu' });
    await pressMessage();
    await page.getByText(/^what you have typed/i).waitFor();
    await checkPage('signup-leaving');
    await press(page, /^no$/i);
    // The question has to be gone before the field is read, so the value is that of the form the
    // member returned to.
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
    assert.equal(await field(page, 'First Name').inputValue(), 'Ada');
    await pressMessage();
    await press(page, /^yes$/i);
    // After yes the form is closed and the menu opens. This phone has no restaurant yet, so the
    // menu asks for one.
    await page.getByRole('button', { name: /^select (restaurant|location)/i }).waitFor();
  });

  test(`${brand}: a new member adds the phone number that Facebook did not send`, async (t) => {
    const { page, gateway, checkPage, setPhoneAnswer } = await openPhone(t, { brand });
    // Must be set before the Facebook button is pressed, as that press asks the phone for the
    // token.
    await setPhoneAnswer('facebook', { token: 'dev-social-phone' });
    await press(page, /create an account/i);
    await press(page, /facebook/i);
    await heading(page, /last thing/i).waitFor();
    // The number refused in the first test is refused here too, though it is now added to a
    // profile and not sent with a registration.
    await phoneField(page).fill('5550100001');
    await press(page, /complete sign up/i);
    await page.getByText(/phone number you entered cannot be used/).waitFor();
    await checkPage('last-thing');

    await phoneField(page).fill('5550104321');
    // Now the number is acceptable but saving it fails. The next press sends it again without new
    // typing and must succeed.
    gateway.control.answer({ method: 'PUT', path: 'user/profile', status: 500 });
    await press(page, /complete sign up/i);
    await page.getByText(/something went wrong/i).waitFor();
    await press(page, /complete sign up/i);
    await press(page, /^skip/i);
    // Covers three requests, so that saving the answer about messages still fails if the app
    // repeats it.
    gateway.control.answer({ method: 'PUT', path: 'user/profile', status: 500, times: 3 });
    await page.getByTestId('QELOnboardNotif/agreebutton').click();
    await page.getByText(/^push notifications: something went wrong/i).waitFor();
    await checkPage('messages-not-saved');
    // The failure is only reported. The new member still reaches the search for a restaurant and
    // is not held at the question.
    await page.getByRole('textbox', { name: /city, state/i }).waitFor();
  });
}
