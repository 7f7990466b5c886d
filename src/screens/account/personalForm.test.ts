import { personalChange, personalError, refusedOf, startPersonal } from './personalForm';

const details = { first_name: 'Ada', last_name: 'Member', phone: '5550100001' };

test('only what may change is saved', () => {
  const form = startPersonal(details);
  expect(personalChange({ ...form, firstName: ' Nina ', email: 'nina@example.com' }, details, '')).toEqual({
    firstName: 'Nina',
    lastName: 'Member',
    email: 'nina@example.com',
  });
  const known = { ...details, email: 'ada@example.com' };
  expect(personalChange({ ...startPersonal(known), phone: '(555) 010-0002' }, known, 'March 05')).toEqual({
    firstName: 'Ada',
    lastName: 'Member',
    phone: '(555) 010-0002',
    birthday: 'March 05',
  });
});

test('what the service refused stands at its field until that is changed', () => {
  const form = { ...startPersonal(details), email: 'ada@example.com' };
  const refused = refusedOf({ code: '400', message: 'Phone has already been taken' }, form);
  expect(personalError('phone', form, refused)).toBe('letsGetStarted.phoneCannotBeUsed');
  expect(personalError('phone', { ...form, phone: '(555) 010-0002' }, refused)).toBeUndefined();
  expect(refusedOf({ code: '', message: 'Something went wrong.' }, form)).toBeUndefined();
});
