/*
 * Journeys for what a member can find again: favourites, recent dishes and past orders. The first
 * test orders from these lists, renames a favourite in the cart and pays; the second opens orders
 * in different states; the third begins with empty lists and ends with them empty again. The email
 * that is signed in with decides which lists a test begins with. Answers set on the gateway come
 * just before the action they are meant for, to slow it down or make it fail.
 */
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { fillCart, openMenu, sides } from './cart.ts';
import { press, waitForMessage } from './controls.ts';
import { payWithNewCard } from './guestOrder.ts';
import { field, signIn, waitForGreeting } from './member.ts';
import { type Brand, brands, openPhone } from './phone.ts';

/**
 * The first dish of each pair is ordered from the favourites, the second from the recent orders.
 */
const dishes = { pomelin: ['Amber Tide', 'Oat Square'], doviks: ['Ember Taco', 'Corn Chips'] } as const;

/** A member at the menu of their restaurant. */
const openMenuAsMember = async (t: Parameters<typeof openPhone>[0], brand: Brand, email: string) => {
  const phone = await openPhone(t, { brand });
  await press(phone.page, /^sign in$/i);
  await signIn(phone.page, email);
  await waitForGreeting(phone.page);
  await phone.page.getByTestId(brand === 'pomelin' ? 'menu' : 'Menu').click();
  return phone;
};
const tab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();
/**
 * The name must match in full, and the first group is taken because a dish can appear more than
 * once on a page.
 */
const dish = (page: Page, name: string) => page.getByRole('group', { name, exact: true }).first();
const favouriteButton = (page: Page, name: string) => dish(page, name).getByRole('button', { name: /favorites$/ });

for (const brand of brands) {
  const [first, second] = dishes[brand];
  test(`${brand}: a member orders a favourite and a recent dish`, async (t) => {
    const { page, gateway, checkPage } = await openMenuAsMember(t, brand, 'regular@example.com');
    await tab(page, /favorites/i);
    // The delay keeps the first request open while the second click of the double click arrives.
    gateway.control.answer({ method: 'POST', path: '/product', delayMs: 300 });
    await page.getByRole('button', { name: new RegExp(`^add to cart ${first}$`, 'i') }).dblclick();
    await waitForMessage(page, /item added/i);
    await checkPage('usual-favourites');
    await page.getByTestId(brand === 'pomelin' ? 'home' : 'Home').click();
    await page.getByTestId('qelrecentreorder/viewall').first().click();
    await press(page, /^confirm$/i);
    await press(page, new RegExp(`^add to cart ${second}$`, 'i'));
    await checkPage('usual-recents');
    // One favourite and one recent dish make 2. Had the double click added the favourite twice,
    // the icon would show 3.
    await press(page, /^cart icon 2 item/);

    // remove the favourite and save it again under a name
    gateway.control.answer({ method: 'DELETE', path: 'favorite/product', delayMs: 300 });
    // Slowed down for the same reason: the second click must not save the dish again while it is
    // being removed.
    await favouriteButton(page, second).dblclick();
    await waitForMessage(page, /removed from favorites/);
    await favouriteButton(page, second).click();
    await press(page, /^save$/i);
    // Saving without a name is refused in the dialog, which stays open for the next steps.
    await page.getByText('Please enter a name.').waitFor();
    await field(page, 'Favorite Item Name').fill('After swimming');
    gateway.control.answer({ method: 'POST', path: 'favorite/product', body: { code: '400', message: 'Not now' } });
    await press(page, /^save$/i);
    await page.getByText('Not now').waitFor();
    await checkPage('usual-name');
    // The name is not typed again, so it must have survived the refused save.
    await press(page, /^save$/i);
    await waitForMessage(page, /after swimming added to favorites/i);
    // The message can appear before the dialog has gone, and the next picture should show the cart
    // without it.
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
    await checkPage('usual-cart');

    await press(page, /^checkout, total/i);
    await press(page, /^select payment/i);
    await payWithNewCard(page);
    await press(page, /^place order/i);
    await dish(page, first).waitFor();
    await page.getByRole('heading', { name: /your order$/i }).waitFor();
  });

  test(`${brand}: past orders have their own pages`, async (t) => {
    const { page, gateway, checkPage, settled } = await openMenuAsMember(t, brand, 'member@example.com');
    await press(page, /^account menu$/i);
    await press(page, /^your account$/i);
    await press(page, /^order history$/i);
    // Counts from 0, newest state of the list included: card 0 is in progress, 2 is delivered, 3
    // comes from a group order and 4 was cancelled.
    const card = (index: number) => page.getByTestId('orderhistorycard/orderhistorycontainer').nth(index);
    const back = () => press(page, /^back$/i);
    await press(page, /^show more$/i);
    await checkPage('history');

    // finished, from a group order, in progress, and cancelled
    await settled();
    gateway.control.answer({ method: 'GET', path: '/order/', status: 500 });
    await card(2).click();
    await press(page, /^try again$/i);
    await page.getByText('12 Alder Street, 68001').waitFor();
    await checkPage('history-delivered');
    await back();
    await card(3).click();
    await page.getByText(/^robin's items$/i).waitFor();
    await checkPage('history-group');
    await back();
    await card(0).click();
    await page.getByText('In Progress').waitFor();
    await press(page, /^(close|back)$/i);
    await card(4).click();
    await page
      .getByRole('heading', { name: /^sorry, your order was canceled$/i })
      .first()
      .waitFor();
    await checkPage('history-canceled');
  });

  test(`${brand}: a new member has empty lists, saves a dish and removes it again`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand);
    await press(page, /^account menu$/i);
    await press(page, /^sign in$/i);
    await signIn(page, 'new@example.com');
    await waitForGreeting(page);
    await press(page, /^your account$/i);
    // The history fails first, so that an error can be told from a list that is truly empty; only
    // the second attempt may say that there are no orders.
    gateway.control.answer({ method: 'GET', path: '/order/history', status: 500 });
    await press(page, /^order history$/i);
    await press(page, /^try again$/i);
    await page.getByRole('heading', { name: /^no previous orders$/i }).waitFor();
    await checkPage('history-empty');
    await press(page, /^order now$/i);
    await tab(page, /recents/i);
    await page.getByRole('heading', { name: /^no recent orders yet/i }).waitFor();
    await checkPage('usual-no-recents');
    await tab(page, /favorites/i);
    // Kept for the end of the test, where the same heading must return after the removal.
    const emptyHeading = page.getByRole('heading', { name: /^no favorite(s| items) yet/i });
    await emptyHeading.waitFor();
    await checkPage('usual-no-favourites');

    await page.getByTestId(/^qelstoresearchitem.menu$/i).click();
    const [category, side] = sides[brand];
    await fillCart(page, category, side);
    await favouriteButton(page, side).click();
    // Unlike in the first test the favourite is saved without a name of its own.
    await press(page, /^skip$/i);
    await waitForMessage(page, /added to favorites/i);
    await press(page, /^(close|back)$/i);
    await press(page, /^back$/i);
    await tab(page, /favorites/i);
    // Runs twice, since the first removal is refused; the button must still be on the dish for the
    // second.
    const remove = async () => {
      await favouriteButton(page, side).click();
      await checkPage('usual-remove');
      await press(page, /^yes, remove$/i);
    };
    // The refusal is in the body, as code and message, and the message must reach the member.
    gateway.control.answer({ method: 'DELETE', path: 'favorite/product', body: { code: '400', message: 'Not now' } });
    await remove();
    await waitForMessage(page, 'Not now');
    await remove();
    await emptyHeading.waitFor();
  });
}
