import { test } from 'node:test';
import { openMenu } from './cart.ts';
import { press } from './controls.ts';
import { brands } from './phone.ts';

for (const brand of brands) {
  test(`${brand}: food is brought to the address that a guest types`, async (t) => {
    const { page, shot } = await openMenu(t, brand);
    await press(page, /^pickup at/i);
    await page.getByRole('radio', { name: /^delivery/i }).click();
    await shot('delivery-setup');
    await press(page, /^enter address/i);
    await page.getByRole('heading', { name: /address correct|look correct/i }).waitFor();
    await shot('delivery-question');
    await press(page, /^add new address/i);
    await page.getByRole('textbox', { name: /street/i }).fill('main street');
    await press(page, /^12 Main Street/);
    await page.getByText('12 Main Street, Suite 4, Larkfield, NE 68001').waitFor();
    await page.getByRole('textbox', { name: /^apt/i }).fill('4B');
    await shot('delivery-typed');
    await press(page, /deliver here/i);
    await press(page, /^deliver(y|ing)? to .*4B/i);
    await shot('delivery-confirmed');
  });
}
