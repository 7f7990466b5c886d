import type { Locator, Page } from 'playwright-core';
import { press } from './controls.ts';

/** A field of the front form. */
export const field = (parent: Page | Locator, name: string | RegExp) =>
  parent.getByRole('textbox', { name, exact: true });

/** Fills in the contact details, as a phone's autofill does. */
export const fillContactForm = async (page: Page) => {
  await field(page, 'First Name').fill('Ada');
  await field(page, 'Last Name').fill('Guest');
  await field(page, 'Email').fill('ada@example.com ');
  await field(page, 'Phone Number').fill('+1 (555) 010-0009');
};

/** Signs in with the front form; by default as a member with points. */
export const signIn = async (page: Page, email = 'member@example.com', password = 'Passw0rd!') => {
  await page.evaluate(() => window.toasts.splice(0));
  await field(page, 'Email').fill(email);
  await field(page, 'Password').fill(password);
  await press(page, /^sign in$/i);
};

/** The greeting is visible for only a second. */
export const waitForGreeting = (page: Page) =>
  page.waitForFunction(() => window.toasts.some((toast) => /^you’re in!/i.test(toast)));

/** Adds a card and returns to the page that needs it. */
export const enterCard = async (page: Page, number: string, beforeSaving = async () => {}) => {
  await press(page, /^add new card/i);
  await field(page, 'Name On Card').fill('Ada Guest');
  await field(page, 'Card Number').fill(number);
  await field(page, 'Expiry (MM/YY)').fill('12/2030');
  await field(page, 'CVV').fill('123');
  await field(page, 'Zip Code').fill('68001');
  await beforeSaving();
  await press(page, /^add card/i);
};
