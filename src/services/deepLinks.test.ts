/*
 * Checks which screen or tab `linkTarget` picks, first for guests through a table of links and
 * targets, then for members. An unknown word, a missing or malformed id and a foreign web address
 * must end at the home tab.
 */
import { linkTarget } from './deepLinks';

const home = { tab: 'home' };

// `constructor` is in the table because a lookup in a plain object would find an inherited
// property; the `Map` of targets has no such entry.
test.each([
  ['diravedovuvoz://cart', { route: 'QELCart' }],
  ['diravedovuvoz://QELCart', { route: 'QELCart' }],
  ['menu', { tab: 'menu' }],
  ['diravedovuvoz://category/cat-101', { route: 'QELMenuCategory', params: { categoryId: 'cat-101' } }],
  ['diravedovuvoz://pdp/pro-101?from=mail', { route: 'QELProductDetails', params: { productId: 'pro-101' } }],
  ['diravedovuvoz://deal', { tab: 'rewards', params: { todeals: 'deals' } }],
  ['diravedovuvoz://profile', { route: 'QELSignIn', params: { returnTo: { route: 'QELPersonalInfo' } } }],
  ['diravedovuvoz://pdp', home],
  ['diravedovuvoz://pdp/../../user', home],
  ['diravedovuvoz://pdp/a%2Fb', home],
  ['diravedovuvoz://category/cat-101/more', home],
  ['diravedovuvoz://constructor', home],
  ['https://elsewhere.example/cart', home],
  ['', home],
])('%s leads a guest to %j', (link, target) => {
  expect(linkTarget(link, false)).toEqual(target);
});

test('members open their own screens without signing in again', () => {
  expect(linkTarget('diravedovuvoz://profile', true)).toEqual({ route: 'QELPersonalInfo' });
  // The `signin` entry gives undefined for a member, which the fallback turns into home.
  expect(linkTarget('diravedovuvoz://signin', true)).toEqual(home);
});
