/*
 * Takes a returning member from sign-in through a repeated favorite and checkout to sign-out, then
 * checks what is left in the phone's storage. Each phone opens at a width of 320.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { order, signIn } from './commonSteps.ts';
import { openPhone, phones } from './phone.ts';

for (const { system, brand } of phones)
  test(`${system} ${brand}: a member orders the usual, and signs out`, async (t) => {
    const phone = await openPhone(t, { system, brand, width: 320 });
    const { press, waitForText } = phone;
    await press(/^sign in$/i);
    await signIn(phone, 'regular@example.com');
    await waitForText(/^you’re in!/i);
    await press(/^home\b/i);
    await waitForText(/^recents$/i);
    await waitForText(/^free side$/i);
    await press(/^menu\b/i);
    await press(/^favorites$/i);
    await press(/^add to cart /i);
    await press(/^cart icon 1 item/i);
    await press(/^checkout, total/i);
    await order(phone);

    await press(/^(back|close)$/i);
    await press(/^account menu$/i);
    // Shows that the key exists while signed in, so that its absence from the list below proves
    // that signing out removed it.
    assert(phone.storedKeys().includes('loginModulManifest'));
    await press(/^sign out$/i);
    await press(/^(yes, leave|continue)$/i);
    await waitForText(/^create an account$/i);
    // Keys under `root/` are left out of the comparison. The others must match exactly, in this
    // order.
    const keys = phone.storedKeys().filter((key) => !key.startsWith('root/'));
    assert.deepEqual(keys, ['brand', 'lastPromoModalUpdated']);
  });
