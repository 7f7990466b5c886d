import type { Page } from 'playwright-core';

/** Presses the first button of this name. */
export const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

/** Waits until the guest is told this. */
export const told = (page: Page, text: string | RegExp) => page.getByRole('alert').filter({ hasText: text }).waitFor();

/** Waits for a page or a sheet by its heading. */
export const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name }).first().waitFor();

/** Takes away what was told, where it lies over what is pressed next. */
export const closeToast = (page: Page) =>
  page
    .getByRole('alert')
    .getByRole('button', { name: /^close$/i })
    .first()
    .click();

/** Closes the sheet in front, though something with a cross of its own may lie below it. */
export const closeSheet = (page: Page) =>
  page
    .getByRole('dialog')
    .last()
    .getByRole('button', { name: /^close/i })
    .first()
    .click();

/** A screen reader goes on here: at the heading of what has just come, or where it was before a sheet came. */
export const readsFrom = (page: Page, role: 'heading' | 'button', name: RegExp) =>
  page.getByRole(role, { name }).and(page.locator(':focus')).waitFor();

/** One of the choices that a dish leaves to the guest. */
export const choice = (page: Page, name: string) => page.getByLabel(new RegExp(`^${name}\\b`)).first();

/** Makes the dish of the open page to taste, puts it into an empty cart, and opens that. */
export const takeDish = async (page: Page, choices: readonly string[]) => {
  for (const name of choices) await choice(page, name).click();
  await press(page, /^add to cart/i);
  await press(page, /^cart icon 1 item/);
};

/** Waits until the gateway has heard of what was pressed; a screen may tell of it before. Gives what is there then. */
export const heard = async <Value>(look: () => Value, isThere: (value: Value) => boolean) => {
  for (let times = 0; times < 50 && !isThere(look()); times++) await new Promise((done) => setTimeout(done, 100));
  return look();
};
