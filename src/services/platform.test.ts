/*
 * Starts the test app as an iOS phone, asks for the PIN rule of a gift card and expects the plain
 * answer as well as a dated request.
 */
import { startTestApp } from '@/testing/testApp';
import { orderingPlatformAPI } from './platform';

// Spreading the real module keeps its other exports working.
jest.mock('@/platform/device', () => ({ ...jest.requireActual('@/platform/device'), platformName: 'ios' }));

test('a phone signs its calls so that the ordering platform takes them', async () => {
  const { control } = startTestApp({ brand: 'pomelin' });
  const rule = await orderingPlatformAPI.validateGiftCardPin('2', { cardnumber: '6000100010001001' });

  expect(rule).toEqual({ ispinrequired: true });
  // without a date the signature would not be looked at
  expect(control.requests().at(-1)?.headers).toMatchObject({ date: 'Wed, 08 Jan 2025 18:00:00 GMT' });
});
