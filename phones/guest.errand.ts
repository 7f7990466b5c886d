import { test } from 'node:test';
import { order } from './commonSteps.ts';
import { openPhone, phones } from './phone.ts';

/** The taps that lead to a dish without choices. */
const dishes = {
  pomelin: [/^extras category/i, /^oat square/i],
  doviks: [/^dips & sides category/i, /^corn chips/i],
};

for (const { system, brand } of phones)
  test(`${system} ${brand}: a guest orders`, async (t) => {
    const phone = await openPhone(t, { system, brand });
    const { press, fill } = phone;
    await press(/^continue as guest$/i);
    for (const name of dishes[brand]) await press(name);
    await press(/^add to cart/i);
    await press(/^cart icon 1 item/i);
    await press(/^checkout, total/i);
    await fill({ 'First Name': 'Ada', 'Last Name': 'Guest', Email: 'ada@example.com', 'Phone Number': '5550100009' });
    await order(phone);
  });
