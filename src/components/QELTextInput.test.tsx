/*
 * Tests the field through small forms, as a user would: by typing, pasting and pressing the eye.
 * The phone form keeps the value and the error itself, because the field stores neither.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { maskPhone } from '@/utils/masks';
import { phoneValidator } from '@/utils/validators';
import { QELTextInput } from './QELTextInput';

const PhoneField = () => {
  const [phone, setPhone] = useState('');
  // An empty phone number is not an error yet, so the message waits for the first character.
  const error = phone && !phoneValidator(phone) ? 'Ten digits, please' : '';
  return <QELTextInput label="Phone" value={phone} onChangeText={setPhone} mask={maskPhone} error={error} />;
};

test('a masked field handles typing, deleting and pasting, and shows its error', async () => {
  await render(<PhoneField />);
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Phone'), text);

  await type('5550');
  expect(screen.getByDisplayValue('(555) 0')).toBeTruthy();
  expect(screen.getByRole('alert', { name: 'alert, Ten digits, please' })).toBeTruthy();

  // Deletes the closing bracket from "(555) 0". The digits are still 5550, so the mask must also
  // remove one of them, leaving 550; otherwise the bracket would come straight back.
  await type('(555 0');
  expect(screen.getByDisplayValue('(550')).toBeTruthy();

  // The mask drops the country code, and the ten digits that remain are valid, so the alert goes
  // away.
  await type('+1 555 010 0001');
  expect(screen.getByDisplayValue('(555) 010-0001')).toBeTruthy();
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a password is visible only while its eye icon is on', async () => {
  await render(<QELTextInput label="Password" value="secret" isPassword />);
  const isHidden = () => screen.getByLabelText('Password').props.secureTextEntry;
  expect(isHidden()).toBe(true);
  await fireEvent.press(screen.getByRole('button', { name: /show password/i }));
  expect(isHidden()).toBe(false);
  await fireEvent.press(screen.getByRole('button', { name: /hide password/i }));
  expect(isHidden()).toBe(true);
});
