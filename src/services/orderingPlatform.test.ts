/*
 * Sends a gift card request through the test app as an iOS phone and checks both the answer and
 * the headers of the last request.
 */
import { startTestApp } from '@/testing/testApp';
import { orderingPlatformAPI } from './orderingPlatform';

// Only `platformName` is replaced; the rest of the device module stays real.
jest.mock('@/platform/device', () => ({ ...jest.requireActual('@/platform/device'), platformName: 'ios' }));

test('signs the requests of a phone for the ordering platform', async () => {
  const { control } = startTestApp({ brand: 'pomelin' });
  const rule = await orderingPlatformAPI.validateGiftCardPin('2', { cardnumber: '6000100010001001' });

  expect(rule).toEqual({ ispinrequired: true });
  // the platform checks the signature only if there is a date
  expect(control.requests().at(-1)?.headers).toMatchObject({ date: 'Wed, 08 Jan 2025 18:00:00 GMT' });
});
