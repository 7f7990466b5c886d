/*
 * Walks through one sequence of settings and checks the addresses and client ids after each step.
 * The brand, environment and loyalty version live in module variables, so each step builds on
 * those before it and their order matters.
 */
import { setBrand } from './brand';
import { orderingCredentials, serviceBase, setEnvironment, setLoyaltyVersion } from './environment';

jest.mock('./settings', () => ({
  settings: {
    BASE_URL: 'https://live.example',
    testEnvironmentsUrl: 'https://test.example',
    API_VERSION: 'v1',
    LOYALTY_API_VERSION: 'v3',
    oloiOSClientId: 'first',
    oloiOSClientIdV2: 'second',
  },
}));

test('the services’ addresses depend on environment, brand and loyalty programme', () => {
  expect([serviceBase('cart'), serviceBase('rewards')]).toEqual([
    'https://live.example/v1/cart',
    'https://live.example/v3/rewards',
  ]);

  setBrand('pomelin');
  setLoyaltyVersion(false);
  expect([serviceBase('rewards'), orderingCredentials().clientId]).toEqual([
    'https://live.example/v3/rewards',
    'first',
  ]);

  // For this brand the loyalty version becomes `v2`, and `false` selects the second credentials.
  setBrand('doviks');
  setLoyaltyVersion(false);
  expect([serviceBase('rewards'), orderingCredentials().clientId]).toEqual([
    'https://live.example/v2/rewards',
    'second',
  ]);
  setLoyaltyVersion(true);
  expect(orderingCredentials().clientId).toBe('first');

  setEnvironment('stag');
  setLoyaltyVersion(true);
  expect([serviceBase('cart'), serviceBase('rewards')]).toEqual([
    'https://test.example/ps/cart',
    'https://test.example/ps/rewards',
  ]);

  // Choosing an environment resets the loyalty version to `API_VERSION`, so rewards use `v1` here
  // until `setLoyaltyVersion` is called again.
  setEnvironment('qeqa');
  expect([serviceBase('cart'), serviceBase('rewards')]).toEqual([
    'https://test.example/v1/cart',
    'https://test.example/v1/rewards',
  ]);
});
