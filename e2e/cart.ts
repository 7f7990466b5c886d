import type { Page } from 'playwright-core';
import { createTestClient } from '../gateway/testClient.ts';
import { addToCart, press, waitForValue } from './controls.ts';
import { type Brand, openPhone } from './phone.ts';
import { findRestaurant } from './restaurant.ts';

/** Opens the menu of the nearest restaurant. */
export const openMenu = async (
  t: Parameters<typeof openPhone>[0],
  brand: Brand,
  options: Omit<Parameters<typeof openPhone>[1], 'brand' | 'path'> = {},
) => {
  const phone = await openPhone(t, { ...options, brand, path: '/?link=diravedovuvoz://menu' });
  await phone.page.getByRole('heading', { name: /set a location/i }).waitFor();
  await findRestaurant(phone.page);
  return phone;
};

/** Adds a dish with its defaults on its page. */
export const addDish = async (page: Page, dish: string) => {
  await press(page, new RegExp(`^${dish}, `));
  await addToCart(page);
};

/** Adds dishes of a category and opens the cart. */
export const fillCart = async (page: Page, category: string, ...dishes: string[]) => {
  await press(page, `${category} category`);
  for (const [index, dish] of dishes.entries()) {
    await addDish(page, dish);
    await page.getByRole('button', { name: `cart icon ${index + 1} item` }).waitFor();
  }
  await press(page, /^cart icon/);
};

/** Sends requests as the guest of this phone. */
export const createPhoneClient = async (
  { page, gateway, settled }: Pick<Awaited<ReturnType<typeof openPhone>>, 'page' | 'gateway' | 'settled'>,
  brand: Brand,
) => {
  await settled();
  return createTestClient(gateway, await page.evaluate(() => localStorage.getItem('qv:device') ?? ''), brand);
};

/** Waits until the group order is locked for the others, or unlocked again. The host's phone shows neither. */
export const waitForLockChange = (page: Page) =>
  page.waitForResponse(
    (response) => response.request().method() === 'PATCH' && /cart\/group\/[\w-]+$/.test(response.url()),
  );

/** Shares the invitation to a group order from its sheet, and returns the text. */
export const shareInvitation = async (page: Page) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write', 'geolocation']);
  await press(page, /^share order link/i);
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  return waitForValue(copied, (text) => text.includes(new URL(page.url()).host));
};

/** A category of each brand, with a dish that needs no choice. */
export const sides = { pomelin: ['Extras', 'Oat Square'], doviks: ['Dips & Sides', 'Corn Chips'] } as const;
/** Another dish of the same category. */
export const otherSides = { pomelin: 'Seed Cracker', doviks: 'Green Salsa' };
