/*
 * Checks the request built from a sign-up draft, once with the optional extras left empty and once
 * with them filled.
 */
import type { SignUpDraft } from './draft';
import { emptySignUpExtras } from './OptionalSignUpFields';
import { signUpRequest } from './signUpRules';

const ada: SignUpDraft = {
  email: 'ada@example.com',
  firstName: ' Ada ',
  lastName: 'Guest',
  phone: '(555) 010-7777',
  password: 'Passw0rd!',
  confirmation: 'Passw0rd!',
  wantsBiometrics: false,
  extras: emptySignUpExtras,
};

test('the request contains what was entered, and nothing that was left out', () => {
  const bare = {
    first: 'Ada',
    last: 'Guest',
    email: 'ada@example.com',
    password: 'Passw0rd!',
    passwordVerify: 'Passw0rd!',
    phone: 5550107777,
    subscriptions: { email: true, sms: false },
  };
  expect(signUpRequest(ada)).toEqual(bare);
  // "February 09" is split at the space: the month has the zero-based index 1, plus 1 gives 2,
  // padded to "02", while the day stays "09".
  const extras = { birthday: 'February 09', referralCode: 'ADA 1', consents: { email: false, sms: true } };
  expect(signUpRequest({ ...ada, extras })).toEqual({
    ...bare,
    subscriptions: { email: false, sms: true },
    birthday: '09',
    birthmonth: '02',
    referral_code: 'ADA 1',
  });
});
