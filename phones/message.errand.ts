import { test } from 'node:test';
import { signIn } from './commonSteps.ts';
import { openPhone, phones } from './phone.ts';

for (const { system, brand } of phones) {
  test(`${system} ${brand}: a message opens its page over a sheet`, async (t) => {
    const { press, pressMessage, waitForText } = await openPhone(t, { system, brand });
    await press(/^continue as guest$/i);
    await press(/^pickup at/i);
    await pressMessage('cart');
    await waitForText(/^your cart is empty/i);
  });

  test(`${system} ${brand}: there is a way back after a sign-in that a message led to`, async (t) => {
    const phone = await openPhone(t, { system, brand });
    const { press, pressMessage, waitForText } = phone;
    await press(/^sign in$/i);
    await pressMessage('cart');
    await press(/^order now$/i);
    await press(/^account menu$/i);
    await pressMessage('signin');
    await signIn(phone, 'regular@example.com');
    await press(/^(back|close)$/i);
    await waitForText(/^rewards$/i);
  });
}
