import { type Page, selectors } from 'playwright-core';

/** Finds the buttons in the front sheet, or on the page when no sheet is open. Those of toasts don't count. */
const reach = () => ({
  queryAll: () => {
    const sheets = [...document.querySelectorAll('[role=dialog]')].filter((sheet) => sheet.checkVisibility());
    const buttons = (sheets.at(-1) ?? document).querySelectorAll('button, [role=button]');
    return [...buttons].filter((button) => !button.closest('[role=alert]'));
  },
});
await selectors.register('reach', reach);

/** Presses the first button of this name that is within reach: neither below a sheet nor on a toast. */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).and(page.locator('reach=')).first().click();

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

/** Adds the dish of the open page, which closes when the service has it. */
export const addToCart = async (page: Page) => {
  const add = page.getByRole('button', { name: /^add to cart,( \$|$)/i });
  await add.click();
  await add.waitFor({ state: 'hidden' });
};

/** Makes the dish of the open page to taste, puts it into an empty cart, and opens that. */
export const takeDish = async (page: Page, choices: readonly string[]) => {
  for (const name of choices) await choice(page, name).click();
  await addToCart(page);
  await press(page, /^cart icon 1 item/);
};

/** Waits until the gateway has heard of what was pressed; a screen may tell of it before. Gives what is there then. */
export const heard = async <Value>(look: () => Value, isThere: (value: Value) => boolean) => {
  for (let times = 0; times < 50 && !isThere(look()); times++) await new Promise((done) => setTimeout(done, 100));
  return look();
};
