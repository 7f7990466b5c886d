import { test } from 'node:test';
import { signIn } from './commonSteps.ts';
import { openPhone, phones } from './phone.ts';

for (const { system, brand } of phones)
  test(`${system} ${brand}: a host invites others to an empty cart`, async (t) => {
    const phone = await openPhone(t, { system, brand });
    const { press, fill, waitForText } = phone;
    await press(/^sign in$/i);
    await signIn(phone, 'member@example.com');
    await press(/^home\b/i);
    await press(/order together/i);
    await press(/^next$/i);
    await fill({ 'Group Name': 'Marketing' });
    await press(/^next$/i);
    await press(/^next$/i);
    await press(/^confirm/i);
    await press(/^(close|back)$/i);
    await waitForText(/welcome to your group order/i);
    await press(/^cancel group order/i);
  });
