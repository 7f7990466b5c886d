/*
 * Checks that the wish to save a favourite restaurant, and the dish already in the cart, survive
 * the ways in which a guest can become a member. The journeys start from openSearch, which leaves
 * a list of restaurants open and one dish in the cart. Pressing a heart there asks the guest to
 * sign in, and afterwards the heart and the cart are compared with what the guest left. The
 * helpers take either the page or its sheet, since hearts can be looked for in both.
 */
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { addDish, openMenu, sides } from './cart.ts';
import { press, waitForMessage, waitForValue } from './controls.ts';
import { signIn } from './member.ts';
import { type Brand, brands } from './phone.ts';

/** A guest with a dish in the cart searches for other restaurants. */
const openSearch = async (t: Parameters<typeof openMenu>[0], brand: Brand) => {
  // Goes from the menu to a category, adds a dish and then opens the restaurant list through the
  // pickup button. It returns the whole phone and not just the page, because callers also need
  // checkPage, gateway or setPhoneAnswer.
  const phone = await openMenu(t, brand);
  const { page } = phone;
  const [category, dish] = sides[brand];
  await press(page, `${category} category`);
  await addDish(page, dish);
  await press(page, /^back/i);
  await press(page, /^pickup at/i);
  await press(page, /see more/i);
  await page.getByText('Larkfield North').waitFor();
  return phone;
};

const sheet = (page: Page) => page.getByRole('dialog');
/**
 * The pattern matches the test ids by their beginning, so a filled heart, qelfavorite/favorite, is
 * counted along with the others. The index starts at 0 and keeps pointing to the same place in the
 * list after a heart has been filled.
 */
const favouriteButton = (page: Page | Locator, restaurant: number) => page.getByTestId(/^qelfavorite/).nth(restaurant);
const filledHeart = (page: Page | Locator) => page.getByTestId('qelfavorite/favorite');
const goToSignIn = (page: Page) => page.getByRole('link', { name: /^already have an account/i }).click();

/** The menu is open again, and the dish is still in the cart. */
const waitForDishInCart = async (page: Page) => {
  await press(page, /^back/i);
  await page.getByRole('button', { name: 'cart icon 1 item' }).waitFor();
};

for (const brand of brands) {
  test(`${brand}: a guest signs in to save a favourite restaurant, and finds restaurant, heart and cart again`, async (t) => {
    const { page, checkPage } = await openSearch(t, brand);
    await press(page, /^more info, Larkfield North/i);
    // The wait for the new browser page starts before the press that opens it, or the event could
    // be missed. The new page is closed again so that the journey goes on in the first one.
    const maps = page.context().waitForEvent('page');
    await press(page, /^get directions$/i);
    await (await maps).close();
    await favouriteButton(sheet(page), 0).click();
    await page.getByRole('heading', { name: /^account required/i }).waitFor();
    await checkPage('favourite-invitation');
    await goToSignIn(page);
    await signIn(page, 'new@example.com');
    await filledHeart(sheet(page)).waitFor();
    await checkPage('favourite-saved');
    // The heart was filled in the sheet. Once the sheet is hidden, the same mark has to be found
    // in the list behind it.
    await sheet(page).getByRole('button', { name: /^back/i }).click();
    await sheet(page).waitFor({ state: 'hidden' });
    await filledHeart(page).waitFor();
    await waitForDishInCart(page);
  });

  test(`${brand}: a member with another favourite signs in with Facebook and stays at the restaurants`, async (t) => {
    const { page, checkPage, setPhoneAnswer } = await openSearch(t, brand);
    await favouriteButton(page, 1).click();
    // The first token leads to an alert in the sheet, and the second try from the same sheet has
    // to succeed. A failed sign-in must therefore leave the Facebook button usable.
    await setPhoneAnswer('facebook', { token: 'nobody' });
    await press(page, /facebook/i);
    await sheet(page).getByRole('alert').waitFor();
    await setPhoneAnswer('facebook', { token: 'dev-social' });
    await press(page, /facebook/i);
    await page.getByText(/^sorry, you can only save 1/i).waitFor();
    await filledHeart(page).waitFor();
    // Waits for the greeting to go, so that it is not part of what checkPage looks at.
    await page.getByText(/^you’re in!/i).waitFor({ state: 'hidden' });
    await checkPage('favourite-another');
    await waitForDishInCart(page);
  });
}

test('closing the sheet forgets the wish for a favourite', async (t) => {
  const { page, checkPage } = await openSearch(t, 'pomelin');
  await favouriteButton(page, 0).click();
  await sheet(page)
    .getByRole('button', { name: /^close/i })
    .click();
  await sheet(page).waitFor({ state: 'hidden' });
  await page.getByRole('tab', { name: /saved/i }).click();
  await press(page, /^sign up$/i);
  await page.getByRole('heading', { name: /^join/i }).waitFor();
  await checkPage('favourite-join');
  await goToSignIn(page);
  await signIn(page, 'new@example.com');
  await page.getByRole('tab', { name: /saved/i }).click();
  // The heart pressed at the start would be saved after this sign-in if the wish had outlived the
  // sheet. An empty list of saved restaurants shows that it was dropped.
  await page.getByRole('heading', { name: /^nothing here/i }).waitFor();
});

test('a user who gives up a new account for an existing one keeps their dish', async (t) => {
  const { page, gateway, setPhoneAnswer, checkPage } = await openSearch(t, 'pomelin');
  await favouriteButton(page, 1).click();
  await setPhoneAnswer('facebook', { token: 'dev-social-phone' });
  await press(page, /facebook/i);
  await page.getByRole('textbox', { name: /^phone/i }).fill('5550100001');
  await press(page, /complete sign up/i);
  await page.getByText(/phone number you entered cannot be used/).waitFor();
  // Has to be set before the press that gives up the new account. The failure makes the app name
  // the dish it could not carry over, and the guest gets a link to try again.
  gateway.control.answer({ method: 'POST', path: '/getorcreate', status: 500 });
  await press(page, /^already have an account/i);
  await waitForMessage(page, /^oat square: something went wrong/i);
  await checkPage('dish-missing');
  await page.getByRole('link', { name: /^try again$/i }).click();
  // Counts the POST requests whose path ends in /product. The first stems from openSearch, the
  // second is expected after Try again.
  const addRequests = () =>
    gateway.control.requests().filter(({ method, path }) => method === 'POST' && /\/product$/.test(path));
  // Signing in earlier could overtake the repeated request. waitForValue does not throw when its
  // 200 tries are used up, so the cart icon below is the actual check.
  await waitForValue(addRequests, ({ length }) => length === 2);
  await signIn(page, 'new@example.com');
  await page.getByRole('button', { name: 'cart icon 1 item' }).waitFor();
});
