/*
 * A journey through the changes a guest can make to one smoothie, followed by a pack of three.
 * Swaps are first abandoned, then saved, changed again, read back in the cart and finally reset
 * there. The prices on the buttons show whether a change counted, and the steps depend on each
 * other: each swap names the ingredient that the one before it left in place.
 */
import { test } from 'node:test';
import { openMenu } from './cart.ts';
import { choice, press } from './controls.ts';

test('a guest swaps ingredients of a smoothie, splits it into two cups, changes it, and orders a pack', async (t) => {
  const { page, checkPage, checkSheet } = await openMenu(t, 'pomelin');
  // The doubled backslash escapes the dollar sign of the price: '$7.19' gives the pattern cart,
  // \$7.19$. The start is left open, so the words before "cart" may differ when the drink is
  // edited.
  const order = (price: string) => press(page, new RegExp(`cart, \\${price}$`, 'i'));
  const swap = async (ingredient: string, alternate: string) => {
    await press(page, new RegExp(`^${ingredient}`));
    await choice(page, alternate).click();
    await checkPage(`swap-${alternate}`);
    await press(page, 'continue');
  };
  await press(page, 'Smoothies category');
  await press(page, /^Amber Tide, /);
  await page.getByRole('switch', { name: 'split into two cups' }).click();
  await press(page, 'substitute ingredients');
  await checkPage('swaps');
  await swap('Frozen yogurt', 'Coconut milk');
  await checkPage('swaps-one');
  // unsaved swaps are dropped
  await press(page, 'back');
  // The starting price is back, so the swap that was not saved costs nothing.
  await page.getByRole('button', { name: 'add to cart, $5.99' }).waitFor();
  await press(page, 'substitute ingredients');
  await swap('Frozen yogurt', 'Coconut milk');
  await press(page, 'save changes');
  await page.getByText('Your substitutions have been saved.').waitFor();
  await checkPage('swapped');
  // from then on, changes apply at once
  await press(page, 'substitute ingredients');
  await swap('Coconut milk', 'Almond milk');
  await press(page, 'back');
  // The text names the ingredient of the recipe, not the previous swap: coconut milk became almond
  // milk, yet frozen yogurt is what was replaced.
  await page.getByText('use Almond milk instead of Frozen yogurt').waitFor();
  await press(page, 'substitute ingredients');
  await swap('Almond milk', 'Coconut milk');
  await press(page, 'save changes');
  await page.getByText('use Coconut milk instead of Frozen yogurt').waitFor();
  await checkSheet(/^nutrition/i, 'nutrition');
  await choice(page, 'Large').click();
  await order('$7.19');

  await press(page, /^cart icon 1/);
  const line = page.getByRole('group', { name: 'Amber Tide' });
  await line.getByText('Coconut milk instead of frozen yogurt').waitFor();
  await line.getByText('Yes split cup').waitFor();
  await checkPage('swap-in-cart');
  await page.getByRole('switch', { name: /straw/i }).click();
  await checkSheet(/straw/i, 'straws');
  await press(page, /^edit/i);
  // Editing from the cart must bring back the split cup and the swap that were ordered.
  await page.getByRole('switch', { name: 'split into two cups', checked: true }).waitFor();
  await page.getByText('use Coconut milk instead of Frozen yogurt').waitFor();
  await press(page, 'substitute ingredients');
  await press(page, 'reset ingredients');
  await page.getByText('Your substitutions have been removed.').waitFor();
  // Without the swap the price falls from $7.19 to $6.69.
  await order('$6.69');
  await line.getByText('$6.69').waitFor();
  // The price alone does not prove that the note about the swap has left the cart line.
  await line.getByText('instead of').waitFor({ state: 'detached' });

  await press(page, 'close');
  await press(page, 'back');
  await press(page, 'Combo Packs category');
  await press(page, /^Trio Pack, /);
  const addOne = (name: string) => press(page, new RegExp(`^(plus|add one) ${name}`, 'i'));
  for (const name of ['Pink Ferry', 'Pink Ferry']) await addOne(name);
  await checkPage('pack');
  // The two dishes added so far must go, or the three that follow would not fit into a pack of 3.
  await press(page, /^clear all: Choose 3/i);
  for (const name of ['Amber Tide', 'Amber Tide', 'Pink Ferry']) await addOne(name);
  await page.getByText('3 out of 3 selected').waitFor();
  await order('$14.99');
  // One smoothie and one pack make 2: the edit above changed the smoothie's line and added none.
  await press(page, /^cart icon 2/);
  // The same dish chosen twice is shown once with its number.
  await page.getByText('Amber Tide (2)').waitFor();
  await checkPage('pack-in-cart');
});
