/*
 * Lets several phones work on one cart and checks that a change on one is neither lost nor undone
 * by another whose page is out of date. The phones of a test share one gateway, which is what
 * connects them; the group journey also passes on the id of the group in a path. Only one page
 * acts at a time: it is brought to the front, pressed, and its request is awaited before the next
 * phone takes over. The expected quantities continue from step to step, so the order of the
 * presses matters.
 */
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { addDish, fillCart, openMenu, sides, waitForLockChange } from './cart.ts';
import { press, waitForHeading, waitForMessage } from './controls.ts';
import { field, signIn, waitForGreeting } from './member.ts';
import { brands, openPhone } from './phone.ts';

/** Presses a button and waits for the service's answer, because the next press is on another phone. */
const pressAndWait = (page: Page, name: RegExp) =>
  Promise.all([page.waitForResponse((response) => /PUT|DELETE/.test(response.request().method())), press(page, name)]);
/**
 * One pattern for two wordings of the button. It stands apart from more so that a press can also
 * be made without waiting for an answer.
 */
const MORE = /^(plus|add one) /i;
/**
 * In pressAndWait the listener starts before the press, so a quick answer is not missed.
 */
const more = (page: Page) => pressAndWait(page, MORE);
const fewer = (page: Page) => pressAndWait(page, /^(minus|remove one) /i);
/**
 * The first press only opens a question. The request follows the confirmation, so only that press
 * waits for an answer.
 */
const remove = async (page: Page) => {
  await press(page, /^remove this item/i);
  await pressAndWait(page, /^yes, remove/i);
};
/** Checks the quantity of the only dish. */
const waitForQuantity = (page: Page, count: number) =>
  page
    .getByTestId('stepper/number')
    .filter({ hasText: String(count) })
    .first()
    .waitFor();
/**
 * The message by which a phone tells that its cart was changed elsewhere.
 */
const waitForUpdateMessage = (page: Page) => waitForMessage(page, 'Your cart has been updated.');

for (const brand of brands) {
  const [category, side] = sides[brand];

  test(`${brand}: a host and a member change the same dish on two phones, and no dish is lost`, async (t) => {
    const { page: host, gateway, sendEvent } = await openMenu(t, brand);
    await sendEvent('link', 'diravedovuvoz://signin');
    await signIn(host);
    await waitForGreeting(host);
    await host.getByTestId(brand === 'pomelin' ? 'home' : 'Home').click();
    await press(host, /order together/i);
    await press(host, /^next$/i);
    await field(host, 'Group Name').fill('Marketing');
    await press(host, /^next$/i);
    await press(host, /^next$/i);
    // Starts listening before the press and is awaited after it. Awaiting it here would block the
    // test, as nothing has been sent yet.
    const created = host.waitForResponse((response) => /cart\/group$/.test(response.url()));
    await press(host, /^confirm/i);
    const { data } = await (await created).json();
    await waitForHeading(host, /invite your group/i);
    await host.keyboard.press('Escape');

    // The id comes from the answer to the host's request. With the same gateway, this path leads
    // the other phones into the host's group.
    const path = `/group-order/${data.groupOrderId}/join`;
    const ben = await openPhone(t, { brand, gateway, path });
    const { page: member } = ben;
    await field(member, 'Your Name').fill('Ben');
    await press(member, /^join group order/i);
    await fillCart(member, category, side);
    // the host only waits
    await host.bringToFront();
    // The host presses nothing, so the dish has to arrive by itself; the long limit leaves time
    // for that.
    await host.getByRole('button', { name: /^Ben’s items/i }).waitFor({ timeout: 60_000 });

    await member.bringToFront();
    // The cart starts with one dish, so three presses lead to 2, 3 and 4. Waiting for the number
    // after each press keeps the next one from starting at an old quantity.
    for (const count of [2, 3, 4]) {
      await more(member);
      await waitForQuantity(member, count);
    }
    await host.bringToFront();
    // The host adds to the member's 4 and must get 5. A host that counted on from an older
    // quantity would end lower and undo the member's presses.
    await more(host);
    await waitForQuantity(host, 5);
    await member.bringToFront();
    // The same in the other direction: the member last saw 4, the cart holds 5, and one fewer must
    // give 4 and not 3.
    await fewer(member);
    await waitForQuantity(member, 4);
    // only the host decides about handoff and payment
    await press(member, /^close$/i);
    await member.getByRole('button', { name: /^done adding/i }).waitFor({ state: 'hidden' });
    // Even a direct link to the checkout must bring the member back to the cart with its own
    // button.
    await ben.sendEvent('link', 'diravedovuvoz://checkout');
    await member.getByRole('button', { name: /^done adding/i }).waitFor();

    // a member joins while the host is at the checkout
    await host.bringToFront();
    await press(host, /^checkout, total/i);
    // Waiting for the lock starts together with the press, so the change cannot slip by. The cart
    // is locked before the late member opens the invitation.
    await Promise.all([waitForLockChange(host), press(host, /^yes, checkout/i)]);
    await waitForHeading(host, /almost there/i);
    const lateMember = await openPhone(t, { brand, gateway, path });
    await waitForHeading(lateMember.page, /currently locked/i);
    await lateMember.page.getByRole('button', { name: /^start order$/i }).waitFor();
    await lateMember.checkPage('group-locked-invitation');
    await host.bringToFront();
    // Going back releases the lock. The late member may try again only after that, or the
    // invitation would still be refused.
    await Promise.all([waitForLockChange(host), press(host, /^back$/i)]);
    await host.getByRole('button', { name: /^checkout, total/i }).waitFor();
    await lateMember.page.bringToFront();
    await press(lateMember.page, /^try again/i);
    await field(lateMember.page, 'Your Name').waitFor();

    await host.bringToFront();
    // The member's page is not told to refresh, so it can still show the dish that the host
    // removes here.
    await remove(host);
    await member.bringToFront();
    // A plain press is enough, because the next step waits for the message on the same phone.
    await press(member, MORE);
    await waitForUpdateMessage(member);
    await ben.checkPage('line-removed-elsewhere');
    await press(member, /^add items/i);
    await addDish(member, side);
    await press(member, /^cart icon 1 item/);
    // The new dish starts at 1; the 4 of the removed one must not come back.
    await waitForQuantity(member, 1);
    await host.bringToFront();
    // The host's page has to fetch the member's new dish before it can remove it.
    await press(host, /^refresh$/i);
    await remove(host);
    await member.bringToFront();
    // The member finishes with a cart that the host has just emptied, and must learn this instead
    // of handing in a dish that is gone.
    await press(member, /^done adding/i);
    await member.getByText('Your cart is empty.').waitFor();
    await ben.checkPage('last-dish-removed-elsewhere');
  });

  test(`${brand}: a member’s change on one phone is not undone by a press on the other`, async (t) => {
    const firstPhone = await openMenu(t, brand);
    await firstPhone.sendEvent('link', 'diravedovuvoz://signin');
    await signIn(firstPhone.page);
    await waitForGreeting(firstPhone.page);
    await fillCart(firstPhone.page, category, side);
    // Shares the first phone's gateway, and the same member signs in, so both phones show one
    // cart.
    const { page: secondPage, checkPage } = await openPhone(t, { brand, gateway: firstPhone.gateway });
    await press(secondPage, /^sign in$/i);
    // the sign-in cannot read the cart, so its page does
    await secondPage.route(/getorcreate/, (route) => route.abort(), { times: 2 });
    await signIn(secondPage);
    await waitForGreeting(secondPage);
    await press(secondPage, /^cart/);
    await waitForQuantity(secondPage, 1);

    const phones = [secondPage, firstPhone.page];
    // The phones take turns twice, starting with the second: index 0 expects 2, then 3, 4 and
    // finally 5 at index 3. Each press comes after one on the other phone, so a page that sent its
    // own old number plus one would fall behind.
    for (const [index, page] of [...phones, ...phones].entries()) {
      await page.bringToFront();
      await more(page);
      await waitForQuantity(page, index + 2);
    }

    await firstPhone.page.bringToFront();
    await press(firstPhone.page, /^pickup at/i);
    await firstPhone.page.getByRole('radio', { name: /^Larkfield North/ }).click();
    await press(firstPhone.page, /^confirm$/i);
    await firstPhone.page.getByRole('button', { name: /^pickup at Larkfield North/i }).waitFor();
    await secondPage.bringToFront();
    // The name still shows Larkfield Central: the second phone must not know of the move yet, or
    // there would be no conflict to check.
    await press(secondPage, /^pickup at Larkfield Central/i);
    await secondPage.getByRole('radio', { name: /^later/i }).click();
    await press(secondPage, /^confirm$/i);
    await secondPage.getByText('Your cart has been updated.').waitFor();
    // The first phone's restaurant wins over the choice confirmed on the old page, and the sheet
    // shows it as selected.
    await secondPage.getByRole('radio', { name: /^Larkfield North/, checked: true }).waitFor();
    await checkPage('setup-changed-elsewhere');
  });
}
