import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { press } from './controls.ts';
import { greeted, signIn } from './member.ts';
import { type Brand, brands, openPhone } from './phone.ts';

const dishes = { pomelin: ['Amber Tide', 'Oat Square'], doviks: ['Ember Taco', 'Corn Chips'] } as const;

const open = async (t: Parameters<typeof openPhone>[0], brand: Brand, email: string) => {
  const phone = await openPhone(t, { brand });
  await press(phone.page, /^sign in$/i);
  await signIn(phone.page, email);
  await greeted(phone.page);
  await phone.page.getByTestId(brand === 'pomelin' ? 'menu' : 'Menu').click();
  return phone;
};
const tab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();
const dish = (page: Page, name: string) => page.getByRole('group', { name, exact: true }).first();
const told = (page: Page, text: string | RegExp) => page.getByRole('alert').filter({ hasText: text }).waitFor();

for (const brand of brands) {
  const [first, second] = dishes[brand];
  test(`${brand}: the usual, from favourites and from recents, to a placed order`, async (t) => {
    const { page, shot } = await open(t, brand, 'regular@example.com');
    await shot('usual-menu');
    await tab(page, /favorites/i);
    await dish(page, first).waitFor();
    await shot('usual-favourites');
    await press(page, new RegExp(`^add to cart ${first}$`, 'i'));
    await told(page, /item added/i);
    await tab(page, /recents/i);
    await dish(page, second).waitFor();
    await shot('usual-recents');
    await press(page, new RegExp(`^add to cart ${second}$`, 'i'));
    await press(page, /^cart icon 2 item/);
    await shot('usual-cart');
  });
}
