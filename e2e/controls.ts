import { type Page, selectors } from 'playwright-core';

/** Finds buttons in the front sheet, or on the page if no sheet is open. Buttons of toasts are left out. */
const reach = () => ({
  queryAll: () => {
    const sheets = [...document.querySelectorAll('[role=dialog]')].filter((sheet) => sheet.checkVisibility());
    const buttons = (sheets.at(-1) ?? document).querySelectorAll('button, [role=button]');
    return [...buttons].filter((button) => !button.closest('[role=alert]'));
  },
});
await selectors.register('reach', reach);

/** Presses the first button with this name that can be reached: not below a sheet, not on a toast. */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).and(page.locator('reach=')).first().click();

export const waitForMessage = (page: Page, text: string | RegExp) =>
  page.getByRole('alert').filter({ hasText: text }).waitFor();

/** Waits for the heading of a page or sheet. */
export const waitForHeading = (page: Page, name: string | RegExp) =>
  page.getByRole('heading', { name }).first().waitFor();

/** Closes a toast that covers the next button, unless it has gone by itself. */
export const closeToast = async (page: Page) => {
  const [close] = await page
    .getByRole('alert')
    .getByRole('button', { name: /^close$/i })
    .elementHandles();
  await close?.click().catch((error: Error) => {
    if (!error.message.includes('not attached')) throw error;
  });
};

/** Closes the front sheet, even if something below it has a close button too. */
export const closeSheet = (page: Page) =>
  page
    .getByRole('dialog')
    .last()
    .getByRole('button', { name: /^close/i })
    .first()
    .click();

/** Checks where a screen reader goes on: at the heading of a new page or sheet, or at the button of a closed one. */
export const waitForFocus = (page: Page, role: 'heading' | 'button', name: RegExp) =>
  page.getByRole(role, { name }).and(page.locator(':focus')).waitFor();

/** Waits until a screen reader has been given this text, which need not be visible. */
export const waitForAnnouncement = (page: Page, text: string | RegExp) =>
  page.locator('[aria-live=polite]').getByText(text).first().waitFor({ state: 'attached' });

export const toggle = (page: Page, name: RegExp) => page.getByRole('switch', { name }).click();
export const waitForSwitch = (page: Page, name: RegExp, checked = true) =>
  page.getByRole('switch', { name, checked }).waitFor();

/** One of a dish's choices. */
export const choice = (page: Page, name: string) => page.getByLabel(new RegExp(`^${name}\\b`)).first();

/** Adds the dish of the open page, which closes afterwards. */
export const addToCart = async (page: Page) => {
  const add = page.getByRole('button', { name: /^add to cart,( \$|$)/i });
  await add.click();
  await add.waitFor({ state: 'hidden' });
};

/** Selects choices for the dish of the open page, adds it to an empty cart, and opens the cart. */
export const addDishWithChoices = async (page: Page, choices: readonly string[]) => {
  for (const name of choices) await choice(page, name).click();
  await addToCart(page);
  await press(page, /^cart icon 1 item/);
};

/** Waits for something that no screen shows, such as what the gateway has received. Returns its last value. */
export const waitForValue = async <Value>(
  read: () => Value | Promise<Value>,
  isExpected: (value: Value) => boolean,
) => {
  let value = await read();
  for (let attempts = 0; attempts < 200 && !isExpected(value); attempts++) {
    await new Promise((done) => setTimeout(done, 100));
    value = await read();
  }
  return value;
};
