/*
 * Leads a member and a guest through the app on each phone, by pressing buttons from fixed lists.
 * The order matters, because each button has to be on the page that the presses before it have
 * opened. `press` waits for its button and checks the screen afterwards, so the lists need no
 * checks of their own.
 */
import { test } from 'node:test';
import { signIn } from './commonSteps.ts';
import { openPhone, phones } from './phone.ts';

const back = /^(back|close)$/i;

/** Buttons that open a member's pages and sheets. */
const account = [
  [/^account menu$/i, /^your account$/i],
  [/^personal info/i, /^reset/i, back, /^delete account/i, back, back],
  [/^payment methods/i, /^remove, /i, back, /^add new card/i, back, back],
  [/^address/i, /^add new/i, back, /^edit/i, back, back],
  [/^order history/i, /^show more/i, /^4 items/i, back, back],
  [/^notifications/i, back],
].flat();
const brandPages = {
  pomelin: [/^allergens/i, back],
  doviks: [/^vehicles/i, /^add new/i, back, back],
};
/**
 * The two leading `back` presses pair with the two that open the account in the first row of
 * `account`, so this list has to come after that one.
 */
const rewards = [
  [back, back, /^rewards\b/i, /^(offers|deals)\b/i, /^status$/i, /^learn more/i, /^terms/i, back, back],
  [/^scan\b/i, /^home\b/i],
].flat();

/** Buttons that take a guest to another restaurant, to a delivery, and to a dish with choices. */
const restaurants = [/^pickup at/i, /^see more/i, /^more info/i, back, /^(switch to )?map view/i, back];
const delivery = [/^later/i, /^delivery/i, /^enter address/i, /deliver here/i];
const dish = {
  pomelin: [/^smoothies category/i, /^amber tide/i, /^nutritional/i, back, /^large/i, /^add to cart/i],
  doviks: [/^bowls category/i, /^smoke road bowl/i, /^nutritional/i, back, /^charred steak/i, /^add to cart/i],
};

// Two systems with two brands make four phones, and two tests on each make eight.
for (const { system, brand } of phones) {
  test(`${system} ${brand}: a member looks around`, async (t) => {
    const phone = await openPhone(t, { system, brand });
    await phone.press(/^sign in$/i);
    await signIn(phone, 'member@example.com');
    for (const button of [...account, ...brandPages[brand], ...rewards]) await phone.press(button);
  });

  test(`${system} ${brand}: a guest looks around`, async (t) => {
    const { press, type } = await openPhone(t, { system, brand, width: 320 });
    await press(/^continue as guest$/i);
    if (brand === 'pomelin') {
      await type(/^search/i, 'amber');
      await press(/^clear$/i);
    }
    for (const button of [...restaurants, ...delivery, ...dish[brand]]) await press(button);
  });
}
