import { test } from 'node:test';
import { createGateway } from '../gateway/gateway.ts';
import { order } from './commonSteps.ts';
import { NOON, openPhone, phones } from './phone.ts';

/** The taps that lead to the explanation of the rewards programme, and back to the menu. */
const programme = [/^scan\b/i, /^how it works/i, /^back$/i, /^menu\b/i];

/** The taps that lead to a dish without choices. */
const dishes = {
  pomelin: [/^extras category/i, /^oat square/i],
  doviks: [/^dips & sides category/i, /^corn chips/i],
};

for (const { system, brand } of phones)
  test(`${system} ${brand}: a guest reads about the rewards programme and orders`, async (t) => {
    const gateway = createGateway({ now: NOON });
    // the grill brand explains its old programme on another page
    gateway.control.flags({ isNewLoyalty: false });
    const phone = await openPhone(t, { system, brand, gateway });
    const { press, fill } = phone;
    await press(/^continue as guest$/i);
    for (const name of [...programme, ...dishes[brand]]) await press(name);
    await press(/^add to cart/i);
    await press(/^cart icon 1 item/i);
    await press(/^checkout, total/i);
    await fill({ 'First Name': 'Ada', 'Last Name': 'Guest', Email: 'ada@example.com', 'Phone Number': '5550100009' });
    await order(phone);
  });
