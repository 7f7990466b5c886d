/*
 * Journeys for dishes that are suggested beside another dish. The brand test holds back the answer
 * with the suggestions to compare the layout before and after, then adds one suggestion through
 * its choices and opens another that has a page of its own. The last test adds suggestions while a
 * dish is half configured and checks that its choice survives. The number on the cart icon shows
 * there that each addition arrived.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fillCart, openMenu, sides } from './cart.ts';
import { choice, press } from './controls.ts';
import { brands } from './phone.ts';

/** Suggestions beside the first dish: with few choices, and with many. */
const suggestedDishes = {
  pomelin: { few: 'Copper Field Bowl', choice: 'Berry blend', many: 'Velvet Orchard' },
  doviks: { few: 'House Tea', choice: 'Half sweet', many: 'Smoke Road Bowl' },
};

for (const brand of brands) {
  test(`${brand}: a guest adds a suggestion`, async (t) => {
    const { page, gateway, checkPage } = await openMenu(t, brand);
    const [category, dish] = sides[brand];
    const { few, many, choice: choiceName } = suggestedDishes[brand];
    const suggestions = page.getByTestId(/qelsuggestedcell\/component/);
    const inCart = (name: string) => page.getByRole('group', { name, exact: true });

    // nothing moves when the suggestions appear
    const heldAnswer = Promise.withResolvers<void>();
    gateway.control.answer({ method: 'POST', path: '/suggestions', until: heldAnswer.promise, times: 3 });
    await fillCart(page, category, dish);
    const price = page.getByText(/^Subtotal/i);
    // The box is measured from the top of the viewport and is null while the text is not visible,
    // so the price is awaited first and nothing may scroll between the two measurements.
    const priceTop = async () => (await price.boundingBox())?.y;
    await price.waitFor();
    const topBefore = await priceTop();
    // Released only after the first measurement; earlier, the suggestions could already have moved
    // the price.
    heldAnswer.resolve();
    await suggestions.waitFor();
    assert.equal(await priceTop(), topBefore);
    // Scrolling changes the measured position, so it has to come after the comparison.
    await suggestions.scrollIntoViewIfNeeded();
    await checkPage('suggestions');

    await press(page, new RegExp(`^${few} add to cart`, 'i'));
    await choice(page, choiceName).click();
    await checkPage('suggestion-choices');
    // Set before the press so that this save fails. The same press further down succeeds without
    // choosing again, which shows that the refused selection was kept.
    gateway.control.answer({ method: 'POST', path: '/product', status: 500 });
    await press(page, /^save selection/i);
    await page
      .getByRole('alert')
      .getByText(/try to add to cart again/)
      .waitFor();
    await checkPage('suggestion-refused');
    await press(page, /^save selection/i);
    await inCart(few).waitFor();
    await checkPage('suggestion-added');
    // A dish with many choices opens its own page instead of the choices that the first suggestion
    // showed.
    await press(page, new RegExp(`^${many} add to cart`, 'i'));
    await page.getByRole('heading', { name: many }).waitFor();
    await checkPage('suggestion-page');
  });
}

test('suggestions on a dish’s page do not change its choices', async (t) => {
  const { page, checkPage } = await openMenu(t, 'doviks');
  const addSuggestion = (name: string) => press(page, new RegExp(`^${name} add to cart`, 'i'));
  await press(page, 'Bowls category');
  await press(page, /^Smoke Road Bowl, /);
  await choice(page, 'Charred steak').click();
  await addSuggestion('Corn Chips');
  // This suggestion needs no choices, so one press brings the cart to 1; the next one asks for a
  // choice before the cart reaches 2.
  await page.getByRole('button', { name: /^cart icon 1/ }).waitFor();
  await checkPage('dish-suggestions');
  await addSuggestion('House Tea');
  await page
    .getByRole('dialog', { name: 'House Tea' })
    .getByRole('radio', { name: /^Sweet/ })
    .click();
  await checkPage('dish-suggestion-choices');
  await press(page, /^save selection/i);
  await page.getByRole('button', { name: /^cart icon 2/ }).waitFor();
  await addSuggestion('Ember Trio');
  await page.getByRole('heading', { name: 'Ember Trio' }).waitFor();
  await press(page, /^back$/i);
  // The visit to another dish's page must not have cleared the choice made at the start.
  assert.equal(await choice(page, 'Charred steak').getAttribute('aria-checked'), 'true');
  await checkPage('dish-suggestions-left');
  await press(page, /^add to cart, \$11.99/i);
  await page.getByRole('button', { name: /^cart icon 3/ }).waitFor();
});
