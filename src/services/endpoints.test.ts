/*
 * Pins down the exact addresses that `endpoints` builds: how ids and typed texts are encoded, when
 * query values are left out, and which path a group order's lines use. The switch to staging comes
 * last, after the tests that expect `/v1` in cart and location addresses.
 */
import { setEnvironment } from '@/config/environment';
import { endpoints } from './endpoints';

const CART = 'http://gateway.test/v1/cart';

test.each([
  ['a/../../user', `${CART}/a%2F..%2F..%2Fuser/rewards`],
  ['x?admin=1#y', `${CART}/x%3Fadmin%3D1%23y/rewards`],
  ['50% off', `${CART}/50%25%20off/rewards`],
  // these would lead to another resource
  ['..', ''],
  ['.', ''],
  ['', ''],
  ['\ud800', ''],
])('the id %j stays a single part of the path', (id, address) => {
  expect(endpoints.getAvailableDeals(id)).toBe(address);
});

// Dots stay as they are in a query, where they cannot change the path. An explicit `false` is
// sent, while undefined is left out.
test('encodes typed texts and omits missing values in the query', () => {
  expect(endpoints.searchByText('A&W #1..', 'PickUp', 15)).toBe(
    'http://gateway.test/v1/location/search?query=A%26W%20%231..&handoff=PickUp&limit=15',
  );
  const nearby = 'http://gateway.test/v1/location/nearby?lat=41&long=-99&radius=50&handoff=PickUp&limit=10&offset=0';
  expect(endpoints.neayByLocation(41, -99, 50, 'PickUp', 10, 0)).toBe(nearby);
  expect(endpoints.neayByLocation(41, -99, 50, 'PickUp', 10, 0, false)).toBe(`${nearby}&iscurrentlyopen=false`);
  expect(endpoints.getGiftCards('')).toBe('http://gateway.test/v1/user/wallet/giftcard');
});

// After the owner, each row lists the paths for adding, modifying and removing, in that order.
test.each([
  [undefined, 'c1/product', 'c1/product/5', 'c1/product/5?locationId=7'],
  [
    { groupOrderId: 'g', memberId: 'm' },
    'group/g/product/m',
    'group/g/product/5',
    'group/g/member/m/product/5?locationId=7',
  ],
])('requests for lines of %j go to their cart', (owner, ...paths) => {
  expect([
    endpoints.addCartToProduct('c1', owner),
    endpoints.modifyProductFromCart('c1', 5, owner),
    endpoints.removeProductFromCart('c1', 5, '7', owner),
  ]).toEqual(paths.map((path) => `${CART}/${path}`));
});

test('staging addresses have no version, with a few exceptions', () => {
  setEnvironment('stag');
  expect([endpoints.addAddress(), endpoints.getPrefernences()]).toEqual([
    'http://gateway.test/ps/user/address',
    'http://gateway.test/ps/v1/user/preferences/allergens',
  ]);
});
