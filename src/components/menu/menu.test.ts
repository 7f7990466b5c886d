/*
 * Checks the helpers that decide what a product card shows and where the link of a promotion
 * leads. The card tests load the menu through the test store and then vary copies of its products,
 * so a case differs from the loaded product only in the fields it names. The promotion tests call
 * their helper directly and need no store.
 */
import { setBrand } from '@/config/brand';
import { locationAllAPI } from '@/services/location';
import { setConfirmedSetup } from '@/store/cart/selection';
import { ensureMenu } from '@/store/menu/operations';
import { startTestApp } from '@/testing/testApp';
import type { MenuProduct } from '@/types/menu';
import {
  caloriesText,
  dishCardPriceText,
  findAvoidedAllergens,
  hasSmallProductCard,
  productBadgeText,
} from './productCard';
import { findPromotionTarget } from './promotion';

/** The products of the first restaurant, by name. */
const loadProducts = async () => {
  const { dispatch, getState } = startTestApp().store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(ensureMenu());
  return (name: string): MenuProduct => {
    const entry = Object.values(getState().menuReducer.categories.products).find((one) => one.product.name === name);
    // Fails with the product's name if the menu changes, instead of with an undefined value
    // further on.
    if (!entry) throw new Error(`${name} is not on the menu`);
    return entry.product;
  };
};

test('a card shows a product’s price, or its lowest price', async () => {
  const product = await loadProducts();
  const taco = product('Ember Taco');
  const textsWith = (changes: Partial<MenuProduct>) => {
    const changed = { ...taco, ...changes };
    return [dishCardPriceText(changed), caloriesText(changed)];
  };
  expect(textsWith({})).toEqual(['Starting at $3.50', '210 - 630 cal']);
  expect(textsWith({ isCustomized: false })).toEqual(['$3.50', '210 cal']);
  // "0.0000" is text but zero cents, so the default cost is shown in its place.
  expect(textsWith({ cost: '0.0000', defaultCost: '4.2500' })).toEqual(['Starting at $4.25', '210 - 630 cal']);
  // Both texts fall back here. The price turns to the taco's own `defaultCost`, which is empty,
  // and the calories, without a usable range, turn to the 210 of `nutrition`.
  expect(textsWith({ cost: '', baseCal: '0', maxCal: '' })).toEqual(['', '210 cal']);
  expect(textsWith({ cost: '', baseCal: '' })).toEqual(['', '630 cal']);
  // With the nutrition value emptied too, no calories are left: `maxCal` counts only for a
  // customized product.
  const nutrition = { ...taco.nutrition, calories: '' };
  expect(textsWith({ isCustomized: false, baseCal: '', nutrition })).toEqual(['$3.50', '']);
  // The prefix is looked up at each call, so the change of brand works on the product already
  // loaded. Here it appears only if the default choices cost more than the base: 425 cents against
  // 350 brings it back, while the amount shown stays $3.50.
  setBrand('pomelin');
  expect(textsWith({})).toEqual(['$3.50', '210 - 630 cal']);
  expect(textsWith({ defaultCost: '4.2500' })).toEqual(['Starting at $3.50', '210 - 630 cal']);
});

test('picks the card, badge and allergen icons of a product', async () => {
  const product = await loadProducts();
  const [avocado, chips] = [product('Smashed Avocado'), product('Corn Chips')];
  // Among the sides, the avocado's favourite badge earns it the large card and the chips get the
  // small one. Among the drinks below, the badge makes no difference.
  expect([avocado, chips].map((side) => hasSmallProductCard(side, 'Dips & Sides'))).toEqual([false, true]);
  expect([avocado, chips].map((side) => hasSmallProductCard(side, 'Drinks'))).toEqual([true, true]);
  expect(hasSmallProductCard(chips, 'Tacos')).toBe(false);

  const [fanFave] = avocado.badges;
  const badges = fanFave ? [fanFave, { ...fanFave, code: 'NW', text: 'New', priority: 1 }] : [];
  // `getBadge` prefers "New" of these two, but among the extras the favourite badge is taken
  // before `getBadge` is asked.
  expect([productBadgeText({ badges }, 'Tacos'), productBadgeText({ badges }, 'Extras')]).toEqual(['New', 'Fan Fave']);

  // Only milk is enabled, so the soy in the dish does not count as avoided.
  const avoided = ['milk', 'soy'].map((key) => ({ id: key, key, title: key, icon: '', enable: key === 'milk' }));
  const dish = { ...chips, allergens: ['milk', 'soy'], allAllergensAreSubstitutable: true };
  expect(findAvoidedAllergens(dish, avoided)).toMatchObject({ avoided: [{ key: 'milk' }], canBeReplaced: true });
  expect(findAvoidedAllergens({ ...dish, isAvailable: false }, avoided)).toMatchObject({ canBeReplaced: false });
});

// Capitals in a page's path and a missing leading slash make no difference, while a category id
// keeps its capitals. A path without a target gives undefined, just like no link at all.
test.each([
  ['/cart', { route: 'QELCart' }],
  ['/Checkout', { route: 'QELCart' }],
  ['/Category/Cat-201', { categoryId: 'Cat-201' }],
  ['https://example.com', { page: 'https://example.com' }],
  ['/menu', undefined],
  ['cart', { route: 'QELCart' }],
  ['/nowhere', undefined],
  [undefined, undefined],
])('a promotion with the link %j leads to %j', (link, target) => {
  expect(findPromotionTarget(link)).toEqual(target);
});

test('a promotion asks only guests to sign in, and they return to the menu', () => {
  expect(findPromotionTarget('/signIn')).toEqual({ route: 'QELSignIn', params: { returnTo: { tab: 'menu' } } });
  expect(findPromotionTarget('/signIn', true)).toBeUndefined();
});
