import { test } from 'node:test';
import { fillCart, openMenu, sides } from './cart.ts';
import { press } from './controls.ts';
import { brands } from './phone.ts';

for (const brand of brands) {
  test(`${brand}: a guest takes something with it`, async (t) => {
    const { page, shot } = await openMenu(t, brand);
    await fillCart(page, sides[brand][0], sides[brand][1]);
    await page.getByTestId(/qelsuggestedcell\/component/).waitFor();
    await page.getByTestId(/qelsuggestedcell\/component/).scrollIntoViewIfNeeded();
    await shot('suggestions');
    await press(page, /^(Seed Cracker|House Tea) add to cart/);
    await page.waitForTimeout(1000);
    await shot('suggestions-after');
  });
}
