import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { fillCart, openMenu, sides } from './cart.ts';
import { press, told } from './controls.ts';
import { payWithNewCard } from './guestOrder.ts';
import { field, greeted, signIn } from './member.ts';
import { type Brand, brands, openPhone } from './phone.ts';

const dishes = { pomelin: ['Amber Tide', 'Oat Square'], doviks: ['Ember Taco', 'Corn Chips'] } as const;

/** A member at the menu of their restaurant. */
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
const heart = (page: Page, name: string) => dish(page, name).getByRole('button', { name: /favorites$/ });

for (const brand of brands) {
  const [first, second] = dishes[brand];
  test(`${brand}: a member orders a favourite and a recent dish`, async (t) => {
    const { page, gateway, shot } = await open(t, brand, 'regular@example.com');
    await tab(page, /favorites/i);
    gateway.control.answer({ method: 'POST', path: '/product', delayMs: 300 });
    await page.getByRole('button', { name: new RegExp(`^add to cart ${first}$`, 'i') }).dblclick();
    await told(page, /item added/i);
    await shot('usual-favourites');
    await page.getByTestId(brand === 'pomelin' ? 'home' : 'Home').click();
    await page.getByTestId('qelrecentreorder/viewall').first().click();
    await press(page, /^confirm$/i);
    await press(page, new RegExp(`^add to cart ${second}$`, 'i'));
    await shot('usual-recents');
    await press(page, /^cart icon 2 item/);

    // remove the favourite and save it again under a name
    gateway.control.answer({ method: 'DELETE', path: 'favorite/product', delayMs: 300 });
    await heart(page, second).dblclick();
    await told(page, /removed from favorites/);
    await heart(page, second).click();
    await press(page, /^save$/i);
    await page.getByText('Please enter a name.').waitFor();
    await field(page, 'Favorite Item Name').fill('After swimming');
    gateway.control.answer({ method: 'POST', path: 'favorite/product', body: { code: '400', message: 'Not now' } });
    await press(page, /^save$/i);
    await page.getByText('Not now').waitFor();
    await shot('usual-name');
    await press(page, /^save$/i);
    await told(page, /after swimming added to favorites/i);
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
    await shot('usual-cart');

    await press(page, /^checkout, total/i);
    await press(page, /^select payment/i);
    await payWithNewCard(page);
    await press(page, /^place order/i);
    await dish(page, first).waitFor();
    await page.getByRole('heading', { name: /your order$/i }).waitFor();
  });

  test(`${brand}: past orders have their own pages`, async (t) => {
    const { page, gateway, shot, settled } = await open(t, brand, 'member@example.com');
    await press(page, /^account menu$/i);
    await press(page, /^your account$/i);
    await press(page, /^order history$/i);
    const card = (place: number) => page.getByTestId('orderhistorycard/orderhistorycontainer').nth(place);
    const back = () => press(page, /^back$/i);
    await press(page, /^show more$/i);
    await shot('history');

    // finished, from a group order, in progress, and cancelled
    await settled();
    gateway.control.answer({ method: 'GET', path: '/order/', status: 500 });
    await card(2).click();
    await press(page, /^try again$/i);
    await page.getByText('12 Alder Street, 68001').waitFor();
    await shot('history-delivered');
    await back();
    await card(3).click();
    await page.getByText(/^robin's items$/i).waitFor();
    await shot('history-group');
    await back();
    await card(0).click();
    await page.getByText('In Progress').waitFor();
    await press(page, /^(close|back)$/i);
    await card(4).click();
    await page
      .getByRole('heading', { name: /^sorry, your order was canceled$/i })
      .first()
      .waitFor();
    await shot('history-canceled');
  });

  test(`${brand}: a new member has empty lists, saves a dish and removes it again`, async (t) => {
    const { page, gateway, shot } = await openMenu(t, brand);
    await press(page, /^account menu$/i);
    await press(page, /^sign in$/i);
    await signIn(page, 'new@example.com');
    await greeted(page);
    await press(page, /^your account$/i);
    gateway.control.answer({ method: 'GET', path: '/order/history', status: 500 });
    await press(page, /^order history$/i);
    await press(page, /^try again$/i);
    await page.getByRole('heading', { name: /^no previous orders$/i }).waitFor();
    await shot('history-empty');
    await press(page, /^order now$/i);
    await tab(page, /recents/i);
    await page.getByRole('heading', { name: /^no recent orders yet/i }).waitFor();
    await shot('usual-no-recents');
    await tab(page, /favorites/i);
    const nothing = page.getByRole('heading', { name: /^no favorite(s| items) yet/i });
    await nothing.waitFor();
    await shot('usual-no-favourites');

    await page.getByTestId(/^qelstoresearchitem.menu$/i).click();
    const [category, side] = sides[brand];
    await fillCart(page, category, side);
    await heart(page, side).click();
    await press(page, /^skip$/i);
    await told(page, /added to favorites/i);
    await press(page, /^(close|back)$/i);
    await press(page, /^back$/i);
    await tab(page, /favorites/i);
    const remove = async () => {
      await heart(page, side).click();
      await shot('usual-remove');
      await press(page, /^yes, remove$/i);
    };
    gateway.control.answer({ method: 'DELETE', path: 'favorite/product', body: { code: '400', message: 'Not now' } });
    await remove();
    await told(page, 'Not now');
    await remove();
    await nothing.waitFor();
  });
}
