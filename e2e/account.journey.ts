import { test } from 'node:test';
import { press } from './controls.ts';
import { signIn } from './member.ts';
import { brands, openPhone } from './phone.ts';

for (const brand of brands) {
  test(`${brand}: a member looks after their account, and leaves nothing behind`, async (t) => {
    const { page, shot } = await openPhone(t, { brand });
    await press(page, /^sign in$/i);
    await signIn(page);
    await press(page, /^hamburger|menu$/i);
    await page.getByText('1250').waitFor();
    await shot('account-menu');
    await press(page, /^your account/i);
    await page.getByTestId('account-list').waitFor();
    await shot('account');
    await press(page, /^back$/i);
    await press(page, /^sign out$/i);
    await shot('sign-out');
    await press(page, /^(yes, leave|continue)$/i);
    await press(page, /^sign in$/i);
  });
}
