/*
 * A journey with two phones signed in to the same account through one gateway. In each part one
 * phone saves or removes something while the other still shows older data, and then the other
 * phone acts. Its save must keep the first phone's change, or the app must say that the thing is
 * gone. The parts run in order on the same pages, so each one has to end on the page where the
 * next begins, and deleting the account comes last.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { closeToast, press, toggle, waitForMessage, waitForSwitch } from './controls.ts';
import { enterCard, field, signIn, waitForGreeting } from './member.ts';
import { type Brand, brands, openPhone } from './phone.ts';

type Phone = Awaited<ReturnType<typeof openPhone>>;

/** A phone with the member's account page open. */
const openAccount = async (t: Parameters<typeof openPhone>[0], brand: Brand, gateway?: Phone['gateway']) => {
  // The first phone is opened without a gateway; the second is given the gateway of the first, so
  // that both see the same data.
  const phone = await openPhone(t, { brand, gateway });
  await press(phone.page, /^sign in$/i);
  await signIn(phone.page);
  await waitForGreeting(phone.page);
  await press(phone.page, /^account menu$/i);
  await press(phone.page, /^your account/i);
  return phone;
};

/**
 * Finds the switch by either wording of its label, as one pattern serves both brands.
 */
const EMAIL = /news|^email/i;

for (const brand of brands) {
  test(`${brand}: a member changes their data on two phones, and neither undoes the other’s changes`, async (t) => {
    const first = await openAccount(t, brand);
    const second = await openAccount(t, brand, first.gateway);
    const pages = [first.page, second.page];
    const [firstPage, secondPage] = [first.page, second.page];
    const openOnBoth = (part: RegExp) => Promise.all(pages.map((page) => press(page, part)));
    let minute = 0;
    /** Right after its own change, a phone does not ask what the other one has changed. */
    const waitAMinute = () => {
      // Moves both clocks to the same fixed time. The minute fills one digit, 18:01 to 18:09, so a
      // test can call this at most nine times; this one does so four times.
      minute += 1;
      return Promise.all(pages.map((page) => page.clock.setFixedTime(`2025-01-08T18:0${minute}:00.000Z`)));
    };

    await openOnBoth(/^personal info/i);
    const save = async (page: Page, name: string, text: string) => {
      // The clocks move before the form is filled, so that the phone is ready to ask for the
      // other's changes when it saves.
      await waitAMinute();
      await field(page, name).fill(text);
      await press(page, /^save$/i);
      await press(page, /^yes$/i);
      await waitForMessage(page, /^saved successfully/i);
      await closeToast(page);
    };
    await save(firstPage, 'First Name', 'Nina');
    await save(secondPage, 'Last Name', 'Rivers');
    // This phone was opened before the first name changed and typed only a last name, so Nina can
    // only have come from the other phone.
    assert.equal(await field(secondPage, 'First Name').inputValue(), 'Nina');
    await save(firstPage, 'Phone Number', '5550107777');
    assert.equal(await field(firstPage, 'Last Name').inputValue(), 'Rivers');
    await openOnBoth(/^back$/i);

    // the grill brand saves each press, the smoothie brand has a save button
    const saveSwitches = async (page: Page, button: RegExp) => {
      await press(page, button);
      // Saving leads back to the account list; waiting for it keeps the next press from landing on
      // the old page.
      await page.getByTestId('account-list').waitFor();
      await closeToast(page);
    };
    await openOnBoth(/^notifications/i);
    await Promise.all(pages.map((page) => waitForSwitch(page, EMAIL)));
    // Listening starts before the toggle because one brand sends its change with that press.
    const saveResponse = firstPage.waitForResponse((response) => response.request().method() === 'PUT');
    await toggle(firstPage, EMAIL);
    if (brand === 'pomelin') await saveSwitches(firstPage, /^save$/i);
    await saveResponse;
    // The second phone still shows the old position, which is what makes its own save a risk to
    // the first phone's change.
    await waitForSwitch(secondPage, EMAIL);
    await waitAMinute();
    await toggle(secondPage, /^push/i);
    await press(secondPage, /^yes$/i);
    if (brand === 'pomelin') {
      await saveSwitches(secondPage, /^save$/i);
      await press(secondPage, /^notifications/i);
    }
    await waitForSwitch(secondPage, /^push/i);
    // The second phone saved push only, and email must now be off as the first phone left it.
    await waitForSwitch(secondPage, EMAIL, false);
    // For pomelin the save has already taken the first phone back to the list, so only the second
    // has to leave the page.
    await (brand === 'pomelin' ? press(secondPage, /^back$/i) : openOnBoth(/^back$/i));

    if (brand === 'pomelin') {
      await openOnBoth(/^allergens/i);
      await toggle(firstPage, /^egg/i);
      await saveSwitches(firstPage, /^save changes$/i);
      await toggle(secondPage, /^milk/i);
      await saveSwitches(secondPage, /^save changes$/i);
      await press(secondPage, /^allergens/i);
      // Each phone turned on one allergen from its own copy of the list, and both must remain.
      for (const allergen of [/^egg/i, /^milk/i]) await waitForSwitch(secondPage, allergen);
      await press(secondPage, /^back$/i);
    }

    await openOnBoth(/^addresses/i);
    // Both forms are open before either is saved, so the second one still holds the address
    // without the floor.
    await openOnBoth(/^edit, home/i);
    await field(firstPage, /^apt/i).fill('Floor 2');
    await press(firstPage, /^save$/i);
    await waitForMessage(firstPage, /^address edited/i);
    await closeToast(firstPage);
    await field(secondPage, /^location name/i).fill('Nest');
    await press(secondPage, /^save$/i);
    await waitForMessage(secondPage, /^address edited/i);
    await closeToast(secondPage);
    // The second phone sent a new location name; the floor typed on the first must still be there.
    await secondPage.getByText('12 Alder Street, Floor 2').waitFor();
    await second.checkPage('two-addresses');
    // an address that was removed on one phone is not saved again on the other
    await openOnBoth(/^edit, work/i);
    await press(firstPage, /^remove this address/i);
    await press(firstPage, /^yes/i);
    await waitForMessage(firstPage, /^address removed/i);
    await field(secondPage, /^location name/i).fill('Office');
    await press(secondPage, /^save$/i);
    await waitForMessage(secondPage, /no longer exists/i);
    await second.checkPage('two-address-gone');
    await closeToast(secondPage);
    // The form still holds the name that could not be saved, so leaving it asks for a
    // confirmation.
    await press(secondPage, /^cancel$/i);
    await press(secondPage, /^no$/i);
    await openOnBoth(/^back$/i);

    // a removed card cannot become the default
    await press(firstPage, /^payment methods/i);
    await enterCard(firstPage, '6011 1111 1111 1117');
    await waitForMessage(firstPage, /has been added/i);
    await closeToast(firstPage);
    await press(secondPage, /^payment methods/i);
    // Opened while the card still exists, so that the second phone goes on offering it after the
    // first has removed it.
    await press(secondPage, /^change default$/i);
    await press(firstPage, /^remove, .*1117/i);
    await press(firstPage, /^yes, /i);
    await waitForMessage(firstPage, /card removed/i);
    await closeToast(firstPage);
    await secondPage.getByRole('radio', { name: /1117/ }).click();
    await press(secondPage, /^save default$/i);
    await waitForMessage(secondPage, /no longer exists/i);
    await second.checkPage('two-card-gone');
    await closeToast(secondPage);
    await press(secondPage, /^(close|back)$/i);

    await press(firstPage, /^back$/i);
    await press(firstPage, /^personal info/i);
    await press(firstPage, /^delete account$/i);
    await press(firstPage, /^(yes, delete|delete)$/i);
    await waitForMessage(firstPage, /successfully deleted/i);
    // The account is gone, but this phone does not know it until its next change, which must end
    // the session.
    await press(secondPage, /^remove, .*1111/i);
    await press(secondPage, /^yes, /i);
    await waitForMessage(secondPage, /^your session has expired/i);
    await second.checkPage('two-account-gone');
  });
}
