/*
 * Checks a POST with a body and a GET without one against fixed headers; the credentials are
 * mocked, so the results depend only on the arguments.
 */
import { oloSignature } from './oloSignature';

jest.mock('@/config/environment', () => ({
  orderingCredentials: () => ({ clientId: 'client-7', secretKey: 's3cret' }),
}));

const DATE = 'Wed, 08 Jan 2025 18:00:00 GMT';

/** The expected values were computed with `openssl dgst -sha256 -hmac`. */
test('signs body, path, query and date', () => {
  const url = 'https://orders.example/api/v1.1/billingschemes/a%20b/binvalidation?x=1';
  expect(oloSignature(url, '{"cardnumber":"6000100010001001"}', 'POST', DATE)).toBe(
    'OloSignature client-7:LKju6mzxh/aDddpq9ahiV0krsAmjstytEhPAbZnnctA=',
  );
  // The content type is empty here, but its line stays in the signed text.
  expect(oloSignature('https://orders.example.com/v1.1/x', '', 'GET', DATE)).toBe(
    'OloSignature client-7:nxlE3LKgb6LrZ3dW/JNEibsgIGtfQFMlc6+yM73yJbE=',
  );
});
