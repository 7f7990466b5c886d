import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { addDish, fillCart, locked, openMenu, sides } from './cart.ts';
import { heading, press, told } from './controls.ts';
import { field, greeted, signIn } from './member.ts';
import { brands, openPhone } from './phone.ts';

/** Presses a button and waits for the service's answer, because the next press is on another phone. */
const change = (page: Page, name: RegExp) =>
  Promise.all([page.waitForResponse((response) => /PUT|DELETE/.test(response.request().method())), press(page, name)]);
const MORE = /^(plus|add one) /i;
const more = (page: Page) => change(page, MORE);
const fewer = (page: Page) => change(page, /^(minus|remove one) /i);
const remove = async (page: Page) => {
  await press(page, /^remove this item/i);
  await change(page, /^yes, remove/i);
};
/** Checks the quantity of the only dish. */
const counts = (page: Page, count: number) =>
  page
    .getByTestId('stepper/number')
    .filter({ hasText: String(count) })
    .first()
    .waitFor();
const updated = (page: Page) => told(page, 'Your cart has been updated.');

for (const brand of brands) {
  const [category, side] = sides[brand];

  test(`${brand}: a host and a member change the same dish on two phones, and no dish is lost`, async (t) => {
    const { page: host, gateway, tell } = await openMenu(t, brand);
    await tell('link', 'diravedovuvoz://signin');
    await signIn(host);
    await greeted(host);
    await host.getByTestId(brand === 'pomelin' ? 'home' : 'Home').click();
    await press(host, /order together/i);
    await press(host, /^next$/i);
    await field(host, 'Group Name').fill('Marketing');
    await press(host, /^next$/i);
    await press(host, /^next$/i);
    const created = host.waitForResponse((response) => /cart\/group$/.test(response.url()));
    await press(host, /^confirm/i);
    const { data } = await (await created).json();
    await heading(host, /invite your group/i);
    await host.keyboard.press('Escape');

    const path = `/group-order/${data.groupOrderId}/join`;
    const ben = await openPhone(t, { brand, gateway, path });
    const { page: member } = ben;
    await field(member, 'Your Name').fill('Ben');
    await press(member, /^join group order/i);
    await fillCart(member, category, side);
    // the host only waits
    await host.bringToFront();
    await host.getByRole('button', { name: /^Ben’s items/i }).waitFor({ timeout: 60_000 });

    await member.bringToFront();
    for (const count of [2, 3, 4]) {
      await more(member);
      await counts(member, count);
    }
    await host.bringToFront();
    await more(host);
    await counts(host, 5);
    await member.bringToFront();
    await fewer(member);
    await counts(member, 4);
    // only the host decides about handoff and payment
    await press(member, /^close$/i);
    await member.getByRole('button', { name: /^done adding/i }).waitFor({ state: 'hidden' });
    await ben.tell('link', 'diravedovuvoz://checkout');
    await member.getByRole('button', { name: /^done adding/i }).waitFor();

    // a member joins while the host is at the checkout
    await host.bringToFront();
    await press(host, /^checkout, total/i);
    await Promise.all([locked(host), press(host, /^yes, checkout/i)]);
    await heading(host, /almost there/i);
    const late = await openPhone(t, { brand, gateway, path });
    await heading(late.page, /currently locked/i);
    await late.shot('group-locked-invitation');
    await host.bringToFront();
    await Promise.all([locked(host), press(host, /^back$/i)]);
    await host.getByRole('button', { name: /^checkout, total/i }).waitFor();
    await late.page.bringToFront();
    await press(late.page, /^try again/i);
    await field(late.page, 'Your Name').waitFor();

    await host.bringToFront();
    await remove(host);
    await member.bringToFront();
    await press(member, MORE);
    await updated(member);
    await ben.shot('line-removed-elsewhere');
    await press(member, /^add items/i);
    await addDish(member, side);
    await press(member, /^cart icon 1 item/);
    await counts(member, 1);
    await host.bringToFront();
    await press(host, /^refresh$/i);
    await remove(host);
    await member.bringToFront();
    await press(member, /^done adding/i);
    await member.getByText('Your cart is empty.').waitFor();
    await ben.shot('last-dish-removed-elsewhere');
  });

  test(`${brand}: a member’s change on one phone is not undone by a press on the other`, async (t) => {
    const one = await openMenu(t, brand);
    await one.tell('link', 'diravedovuvoz://signin');
    await signIn(one.page);
    await greeted(one.page);
    await fillCart(one.page, category, side);
    const { page: other, shot } = await openPhone(t, { brand, gateway: one.gateway });
    await press(other, /^sign in$/i);
    // the sign-in cannot read the cart, so its page does
    await other.route(/getorcreate/, (route) => route.abort(), { times: 2 });
    await signIn(other);
    await greeted(other);
    await press(other, /^cart/);
    await counts(other, 1);

    await one.page.bringToFront();
    await more(one.page);
    await counts(one.page, 2);
    await other.bringToFront();
    await more(other);
    await counts(other, 3);

    await one.page.bringToFront();
    await press(one.page, /^pickup at/i);
    await one.page.getByRole('radio', { name: /^Larkfield North/ }).click();
    await press(one.page, /^confirm$/i);
    await one.page.getByRole('button', { name: /^pickup at Larkfield North/i }).waitFor();
    await other.bringToFront();
    await press(other, /^pickup at Larkfield Central/i);
    await other.getByRole('radio', { name: /^later/i }).click();
    await press(other, /^confirm$/i);
    await other.getByText('Your cart has been updated.').waitFor();
    await other.getByRole('radio', { name: /^Larkfield North/, checked: true }).waitFor();
    await shot('setup-changed-elsewhere');
  });
}
