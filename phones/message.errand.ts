/*
 * Checks what happens when a message arrives while something else is on the screen: a sheet, a
 * half-filled form or the sign-in page. Each test opens a phone of its own, so none depends on
 * what another left behind.
 */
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

  test(`${system} ${brand}: a message closes the open sheet before it asks whether to leave a form`, async (t) => {
    const phone = await openPhone(t, { system, brand });
    const { press, type, fill, pressMessage, waitForText } = phone;
    await press(/^create an account/i);
    await fill({ Email: 'ada@example.com' });
    await press(/^continue$/i);
    await fill({ 'First Name': 'Ada', 'Last Name': 'Newcomer', Password: 'An0ther!', 'Confirm Password': 'An0ther!' });
    await type(/^phone/i, '5550104321');
    await press(/^continue$/i);
    // Leaves a sheet open above the form that has unsaved text, so the message has to deal with
    // both.
    await press(/^birthday/i);
    await pressMessage('menu');
    await waitForText(/^what you have typed/i);
    await press(/^yes$/i);

    await press(/^account menu$/i);
    await press(/^sign in$/i);
    await signIn(phone, 'regular@example.com');
    await press(/^your account$/i);
    await press(/^personal info/i);
    // The same question is now tried on a form for saved details, again with a sheet on top. This
    // time the answer is no, and the menu must still appear.
    await type('First Name', 'Ada');
    await press(/^reset/i);
    await pressMessage('menu');
    await waitForText(/^save/i);
    await press(/^no$/i);
    await waitForText(/^favorites$/i);
  });

  test(`${system} ${brand}: there is a way back after a sign-in that a message led to`, async (t) => {
    const phone = await openPhone(t, { system, brand });
    const { press, pressMessage, waitForText } = phone;
    await press(/^sign in$/i);
    await pressMessage('cart');
    await press(/^order now$/i);
    await press(/^account menu$/i);
    // This message arrives when nobody is signed in, so the sign-in page opens by way of the
    // message. The back button pressed after signing in must still lead somewhere.
    await pressMessage('signin');
    await signIn(phone, 'regular@example.com');
    await press(/^(back|close)$/i);
    await waitForText(/^rewards$/i);
  });
}
