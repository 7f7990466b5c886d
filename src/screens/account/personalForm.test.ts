/*
 * Checks which fields personalChange returns for an edited form, given the details already in the
 * account and a birthday text.
 */
import { personalChange, startPersonal } from './personalForm';

const details = { first_name: 'Ada', last_name: 'Member', phone: '5550100001' };

test('only what may change is saved', () => {
  const form = startPersonal(details);
  expect(personalChange({ ...form, firstName: ' Nina ', email: 'nina@example.com' }, details, '')).toEqual({
    firstName: 'Nina',
    lastName: 'Member',
    email: 'nina@example.com',
  });
  // With the email already known, it is left out of the result, while the new phone and the
  // birthday appear.
  const known = { ...details, email: 'ada@example.com' };
  expect(personalChange({ ...startPersonal(known), phone: '(555) 010-0002' }, known, 'March 05')).toEqual({
    firstName: 'Ada',
    lastName: 'Member',
    phone: '(555) 010-0002',
    birthday: 'March 05',
  });
});
