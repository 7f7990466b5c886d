import type { Phone } from './phone.ts';

/** Signs in with the form on the screen. */
export const signIn = async ({ press, fill }: Phone, email: string) => {
  await fill({ Email: email, Password: 'Passw0rd!' });
  await press(/^sign in$/i);
};

/** Orders from the checkout on the screen, with a custom tip and a new card. */
export const order = async ({ press, pressTwice, type, fill, waitForText }: Phone) => {
  await press(/^select payment/i);
  await press(/^add new card/i);
  await fill({
    'Name On Card': 'Ada Guest',
    'Card Number': '4111 1111 1111 1111',
    'Expiry (MM/YY)': '12/2030',
    CVV: '123',
    'Zip Code': '68001',
  });
  await press(/^add card$/i);
  // the order button replaces them
  await pressTwice(/^use this payment/i);
  await press(/^other amount/i);
  await type(/^enter (tip amount|custom tip)/i, '2.00');
  await pressTwice(/^add tip/i);
  await press(/^place order/i);
  await waitForText(/^pickup location/i);
};
