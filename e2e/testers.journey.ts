/*
 * A journey through the developer menu: it opens a logged request to see the brand header,
 * switches the environment, and signs in to show that the app still works after the switch.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { press } from './controls.ts';
import { signIn, waitForGreeting } from './member.ts';
import { openPhone } from './phone.ts';

test('a tester reads the app’s requests and selects another environment', async (t) => {
  const { page } = await openPhone(t, { brand: 'doviks', path: '/?link=diravedovuvoz://menu' });
  await press(page, /^account menu$/i);
  await press(page, /^developer menu$/i);
  await press(page, /^network logger/i);
  await press(page, /^GET .*doviks-menu-app/);
  await page.getByText(/"X-ORVALIS-BRAND": "doviks"/).waitFor();
  await press(page, /^back$/i);

  await press(page, /^environment switch/i);
  await press(page, /^ORV Staging$/);
  await page.getByRole('button', { name: 'ORV Staging, selected' }).waitFor();
  await press(page, /^back$/i);
  await press(page, /^back$/i);
  await press(page, /^sign in$/i);
  // Listening starts before signing in, as an answer that came earlier would be missed; the status
  // is read at the end.
  const signInResponse = page.waitForResponse(/\/ps\/auth\/token/);
  await signIn(page);
  await waitForGreeting(page);
  assert.equal((await signInResponse).status(), 200);
});
