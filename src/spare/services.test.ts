/*
 * Checks the spare addresses as plain texts and reads one home page through the test app. The
 * session values are one object shared with the endpoints, so the group order test sets them and
 * then empties them again.
 */
import { sessionValues } from '@/config/sessionValues';
import { startTestApp } from '@/testing/testApp';
import { spareEndpoints, spareServices } from './services';

test('each address belongs to its service', () => {
  expect([
    spareEndpoints.validateGiftCard('c1'),
    spareEndpoints.cartEndpoint(),
    spareEndpoints.productAvailabilityCheck('7', 'pro-1'),
    spareEndpoints.getReward(10, 12.5, 'o1'),
  ]).toEqual([
    'http://gateway.test/v1/user/wallet/giftcard/balance?cartId=c1',
    'http://gateway.test/v1/cart',
    'http://gateway.test/v1/menu/7/products/pro-1/availability',
    'http://gateway.test/v1/rewards/earn/estimate?subtotal=10&total=12.5&orderId=o1',
  ]);
});

test('a group order uses the cart of the group', () => {
  expect(spareEndpoints.getCartById('c1', '7')).toMatch(/cart\/c1\?locationId=7$/);
  // Both ids are needed to switch to the group's cart; the cart and restaurant ids passed below
  // then no longer matter.
  Object.assign(sessionValues, { activeGroupOrderId: 'g', activeMemberId: 'm' });
  expect(spareEndpoints.getCartById('c1', '7')).toMatch(/cart\/group\/g\?memberId=m$/);
  // Without this, later calls in this file would still get the group's address.
  Object.assign(sessionValues, { activeGroupOrderId: '', activeMemberId: '' });
});

test('reads the home page of a restaurant', async () => {
  startTestApp();
  const page = await spareServices.getHomePageTemplateByUser('20001');
  expect(page?.data?.modules).not.toEqual([]);
});
