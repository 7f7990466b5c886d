/*
 * Checks how a guest order's details turn into a sign-up form, and that form into a request. The
 * table pairs each receiver with whether the person is complete and whether the e-mail field stays
 * open.
 */
import { buildSignUpRequest } from '../accountForm';
import { editableFields, initialSignup, isPersonComplete } from './prefilledSignup';

/**
 * Of these eleven digits the form keeps the last ten, which is why the request below expects
 * 5550100009.
 */
const ada = { firstName: 'Ada', lastName: 'Guest', emailAddress: 'ada@example.com', contactNumber: '15550100009' };

test.each([
  ['that tells all', ada, true, false],
  ['with half a number', { ...ada, contactNumber: '555010' }, false, false],
  ['without an address', { ...ada, emailAddress: '' }, false, true],
  ['whose details have not come', undefined, false, true],
])('an order %s', (_, receiver, isKnown, asksForEmail) => {
  const form = initialSignup(receiver);
  expect([isPersonComplete(form), editableFields(form).includes('email')]).toEqual([isKnown, asksForEmail]);
});

test('the account gets the order’s details and the password', () => {
  // The space after the last name is there to show that the request trims it.
  const form = { ...initialSignup({ ...ada, lastName: 'Guest ' }), password: 'Passw0rd!', confirmation: 'Passw0rd!' };
  expect(buildSignUpRequest(form, { email: true, sms: false })).toEqual({
    first: 'Ada',
    last: 'Guest',
    email: 'ada@example.com',
    phone: 5550100009,
    password: 'Passw0rd!',
    passwordVerify: 'Passw0rd!',
    subscriptions: { email: true, sms: false },
  });
});
