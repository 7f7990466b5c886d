import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { closeToast, press, told } from './controls.ts';
import { enterCard, field, greeted, signIn } from './member.ts';
import { type Brand, brands, openPhone } from './phone.ts';

type Phone = Awaited<ReturnType<typeof openPhone>>;

/** A phone with the member's account page open. */
const openAccount = async (t: Parameters<typeof openPhone>[0], brand: Brand, gateway?: Phone['gateway']) => {
  const phone = await openPhone(t, { brand, gateway });
  await press(phone.page, /^sign in$/i);
  await signIn(phone.page);
  await greeted(phone.page);
  await press(phone.page, /^account menu$/i);
  await press(phone.page, /^your account/i);
  return phone;
};

const turn = (page: Page, name: RegExp) => page.getByRole('switch', { name }).click();
const isOn = (page: Page, name: RegExp, checked = true) => page.getByRole('switch', { name, checked }).waitFor();

const EMAIL = /news|^email/i;

for (const brand of brands) {
  test(`${brand}: a member changes their data on two phones, and neither undoes the other’s changes`, async (t) => {
    const first = await openAccount(t, brand);
    const second = await openAccount(t, brand, first.gateway);
    const both = [first.page, second.page];
    const [one, other] = [first.page, second.page];
    const openOnBoth = (part: RegExp) => Promise.all(both.map((page) => press(page, part)));

    await openOnBoth(/^personal info/i);
    const save = async (page: Page, name: string, text: string) => {
      await field(page, name).fill(text);
      await press(page, /^save$/i);
      await press(page, /^yes$/i);
      await told(page, /^saved successfully/i);
      await closeToast(page);
    };
    await save(one, 'First Name', 'Nina');
    await save(other, 'Last Name', 'Rivers');
    assert.equal(await field(other, 'First Name').inputValue(), 'Nina');
    await save(one, 'Phone Number', '5550107777');
    assert.equal(await field(one, 'Last Name').inputValue(), 'Rivers');
    await openOnBoth(/^back$/i);

    // the grill brand saves each press, the smoothie brand has a save button
    const saveSwitches = async (page: Page, button: RegExp) => {
      await press(page, button);
      await page.getByTestId('account-list').waitFor();
      await closeToast(page);
    };
    await openOnBoth(/^notifications/i);
    await Promise.all(both.map((page) => isOn(page, EMAIL)));
    const saved = one.waitForResponse((response) => response.request().method() === 'PUT');
    await turn(one, EMAIL);
    if (brand === 'pomelin') await saveSwitches(one, /^save$/i);
    await saved;
    await isOn(other, EMAIL);
    await turn(other, /^push/i);
    await press(other, /^yes$/i);
    if (brand === 'pomelin') {
      await saveSwitches(other, /^save$/i);
      await press(other, /^notifications/i);
    }
    await isOn(other, /^push/i);
    await isOn(other, EMAIL, false);
    await (brand === 'pomelin' ? press(other, /^back$/i) : openOnBoth(/^back$/i));

    if (brand === 'pomelin') {
      await openOnBoth(/^allergens/i);
      await turn(one, /^egg/i);
      await saveSwitches(one, /^save changes$/i);
      await turn(other, /^milk/i);
      await saveSwitches(other, /^save changes$/i);
      await press(other, /^allergens/i);
      for (const allergen of [/^egg/i, /^milk/i]) await isOn(other, allergen);
      await press(other, /^back$/i);
    }

    await openOnBoth(/^addresses/i);
    await openOnBoth(/^edit, home/i);
    await field(one, /^apt/i).fill('Floor 2');
    await press(one, /^save$/i);
    await told(one, /^address edited/i);
    await closeToast(one);
    await field(other, /^location name/i).fill('Nest');
    await press(other, /^save$/i);
    await told(other, /^address edited/i);
    await closeToast(other);
    await other.getByText('12 Alder Street, Floor 2').waitFor();
    await second.shot('two-addresses');
    // an address that was removed on one phone is not saved again on the other
    await openOnBoth(/^edit, work/i);
    await press(one, /^remove this address/i);
    await press(one, /^yes/i);
    await told(one, /^address removed/i);
    await field(other, /^location name/i).fill('Office');
    await press(other, /^save$/i);
    await told(other, /no longer exists/i);
    await second.shot('two-address-gone');
    await closeToast(other);
    await press(other, /^cancel$/i);
    await press(other, /^no$/i);
    await openOnBoth(/^back$/i);

    // a removed card cannot become the default
    await press(one, /^payment methods/i);
    await enterCard(one, '6011 1111 1111 1117');
    await told(one, /has been added/i);
    await closeToast(one);
    await press(other, /^payment methods/i);
    await press(other, /^change default$/i);
    await press(one, /^remove, .*1117/i);
    await press(one, /^yes, /i);
    await told(one, /card removed/i);
    await closeToast(one);
    await other.getByRole('radio', { name: /1117/ }).click();
    await press(other, /^save default$/i);
    await told(other, /no longer exists/i);
    await second.shot('two-card-gone');
    await closeToast(other);
    await press(other, /^(close|back)$/i);

    await press(one, /^back$/i);
    await press(one, /^personal info/i);
    await press(one, /^delete account$/i);
    await press(one, /^(yes, delete|delete)$/i);
    await told(one, /successfully deleted/i);
    await press(other, /^remove, .*1111/i);
    await press(other, /^yes, /i);
    await told(other, /^your session has expired/i);
    await second.shot('two-account-gone');
  });
}
