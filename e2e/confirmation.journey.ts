import { test } from 'node:test';
import { press } from './controls.ts';
import { brands } from './phone.ts';
import { openAfterOrder, ordered, others } from './placedOrder.ts';
import { findRestaurant } from './restaurant.ts';

for (const brand of brands) {
  test(`${brand}: a guest follows an order; when it is cancelled, a press orders again what can be had`, async (t) => {
    const { page, gateway, orderId, shot } = await openAfterOrder(t, brand);
    const [, dish] = ordered[brand];
    await press(page, /view$/i);
    await page.getByRole('heading', { name: /your order$/ }).waitFor();
    await page.getByRole('group', { name: dish }).waitFor();
    await page.getByText('Larkfield Central').waitFor();
    await shot('confirmation');

    // whoever comes back to the app sees at once how far the order is
    gateway.control.order({ orderId });
    await findRestaurant(page);
    await page.getByText('In Progress').waitFor();
    await shot('confirmation-in-progress');
    await press(page, 'close');
    await page.getByRole('tab', { name: /home/i }).click();
    await press(page, /view$/i);
    await page.getByText('In Progress').waitFor();
    await press(page, 'close');
    await shot('home');

    // whoever comes back to a cancelled order is told so at once
    gateway.control.order({ orderId, status: 'Canceled' });
    await findRestaurant(page);
    await page.getByRole('dialog', { name: /your order was canceled/ }).waitFor();
    await shot('confirmation-cancelled');
    gateway.control.answer({ method: 'POST', path: '/product', status: 500, times: 1 });
    await press(page, /^reorder$/i);
    await page
      .getByRole('dialog')
      .getByText(/^something went wrong/i)
      .waitFor();
    // one of its dishes has sold out since
    const refusal = { code: '400.20', message: 'This product is not available.' };
    gateway.control.answer({ method: 'POST', path: '/product', body: refusal });
    await press(page, /^reorder$/i);
    await page.getByText(`${others[brand][1]}: This item is no longer available`).waitFor();
    await page.getByRole('button', { name: 'checkout, total $5.56' }).waitFor();
    await page.getByRole('group', { name: dish }).waitFor();
    await shot('confirmation-again');
  });
}
