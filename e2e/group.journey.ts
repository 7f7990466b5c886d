/*
 * Plays group orders with several phones on one gateway, so that what one person does shows up on
 * the screens of the others. The long journey follows a host and two members from the invitation
 * through the lock at checkout to the placed order, and checks that each person's own cart is kept
 * apart from the group's. Two shorter ones cover a host who changes their own order while still
 * planning, and a submission whose answer is lost. The phones take turns, and bringToFront comes
 * before a page that has to react quickly.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { createTestClient } from '../gateway/testClient.ts';
import { addDish, fillCart, openMenu, shareInvitation, sides, waitForLockChange } from './cart.ts';
import { press, waitForHeading } from './controls.ts';
import { field, signIn, waitForGreeting } from './member.ts';
import { brands, openPhone } from './phone.ts';

/**
 * Allows for a time with or without a leading zero, 6:00 pm or 06:00 pm, and for any text between
 * the address and the time.
 */
const DELIVERY_AT_SIX = /^delivery? to 12 Alder Street.* 0?6:00 pm/i;

for (const brand of brands) {
  const [category, side] = sides[brand];
  const menuTab = brand === 'pomelin' ? 'menu' : 'Menu';
  // Opens the category from the menu, so the page passed in must show the menu. It returns once
  // the cart icon shows a count, whatever the number is.
  const addSide = async (page: Page) => {
    await press(page, `${category} category`);
    await addDish(page, side);
    await page.getByRole('button', { name: /^cart icon \d+ item/ }).waitFor();
  };

  test(`${brand}: a host orders a delivery for six o’clock with others, pays, and everybody has their own cart back`, async (t) => {
    const host = await openMenu(t, brand);
    const { page, gateway } = host;
    await host.sendEvent('link', 'diravedovuvoz://signin');
    await signIn(page);
    await waitForGreeting(page);
    // a dish in the member's own cart, which waits
    await page.getByTestId(menuTab).click();
    // This one dish is the mark by which the host's own cart is recognised at the end, when the
    // icon has to say 1 item again.
    await addSide(page);
    await press(page, /^(back|close)$/i);
    await page.getByTestId(brand === 'pomelin' ? 'home' : 'Home').click();
    await page.getByRole('button', { name: /order together/i }).click();
    await press(page, /^next$/i);
    await page.getByText(/enter a group name/i).waitFor();
    await field(page, 'Group Name').fill('Marketing');
    await host.checkPage('group-name');
    await press(page, /^next$/i);
    await host.checkPage('group-host');
    await field(page, 'Your Name').fill("Ada O'Brien");
    await press(page, /^next$/i);
    await press(page, /^pickup at/i);
    // The order counts: delivery first, then later, and then one of the times to choose from.
    for (const choice of [/^delivery/i, /^later/i, /^06:00 pm/i])
      await page.getByRole('radio', { name: choice }).click();
    await host.checkPage('group-delivery');
    await page
      .getByRole('dialog')
      .getByRole('button', { name: /^confirm/i })
      .click();
    await page.getByRole('button', { name: DELIVERY_AT_SIX }).waitFor();
    // The group's order is due at 6:00 pm. A deadline of 6:15 pm lies after it, so the warning
    // shows and Confirm is disabled. With 5:30 pm the warning goes and Confirm works again. The
    // valid time comes last because the journey continues with it, and the member later reads
    // 05:30pm.
    for (const [time, isLate] of [
      [/^06:15 pm/i, true],
      [/^05:30 pm/i, false],
    ] as const) {
      await press(page, /^choose time/i);
      await page.getByRole('radio', { name: time }).click();
      await page
        .getByRole('dialog')
        .getByRole('button', { name: /^confirm/i })
        .click();
      await page.getByRole('dialog').waitFor({ state: 'hidden' });
      await page.getByText(/after your scheduled order time/i).waitFor({ state: isLate ? 'visible' : 'hidden' });
      await page.getByRole('button', { name: /^confirm/i, disabled: isLate }).waitFor();
    }
    await press(page, /order limit/i);
    await page.getByRole('textbox').fill('$12');
    await host.checkPage('group-limit');
    await press(page, /^set limit/i);
    await host.checkPage('group-limits');
    // The first Confirm fails and the second, from the same page, has to create the group. The
    // name, time and limit entered so far must therefore survive the error.
    gateway.control.answer({ method: 'POST', path: '/cart/group', status: 500 });
    await press(page, /^confirm/i);
    await page
      .getByRole('alert')
      .filter({ hasText: /something went wrong/i })
      .waitFor();
    await press(page, /^confirm/i);
    await waitForHeading(page, /invite your group/i);
    await host.checkPage('group-invite');
    const link = await shareInvitation(page);
    // The shared text holds more than the address, so just the path is cut out, such as
    // /group-order/ab-1/join. Without a match the path is empty, and the member's phone would not
    // reach the invitation.
    const path = /\/group-order\/[\w-]+\/join/.exec(link)?.[0] ?? '';
    assert.match(link, /Ada O'Brien has invited you .*Larkfield Central/);
    await waitForHeading(page, /welcome to your group order/i);
    await page.getByRole('button', { name: DELIVERY_AT_SIX }).waitFor();
    await host.checkPage('group-empty');

    // Shares the host's gateway, without which this phone would know nothing of the group.
    const member = await openPhone(t, { brand, gateway, path });
    await waitForHeading(member.page, /marketing/i);
    await member.checkPage('group-join');
    await press(member.page, /^sign in/i);
    await signIn(member.page, 'gold@example.com');
    await waitForHeading(member.page, /marketing/i);
    // The name is emptied to see that joining without one is refused. The sign-in has happened by
    // now, and the invitation has to be open again after it.
    await field(member.page, 'Your Name').fill('');
    await press(member.page, /^join group order/i);
    await member.page.getByText(/enter a name/i).waitFor();
    await field(member.page, 'Your Name').fill('Ben');
    // Two quick clicks must add one member. The host's page tells: it expects 0 of 1 complete, and
    // a second entry would make it 0 of 2.
    await member.page.getByRole('button', { name: /^join group order/i }).dblclick();
    // only the host decides about place and time
    await waitForHeading(member.page, /^marketing.s group order$/i);
    await member.page.getByText(/^order by 01\/08 05:30pm · order limit \$12$/i).waitFor();
    // The line with deadline and limit has been awaited, so the page is complete when the buttons
    // are counted. count() itself does not wait.
    assert.equal(await member.page.getByRole('button', { name: /change$/i }).count(), 0);
    await member.checkPage('group-member-menu');
    // the host sees who is choosing before anybody has added a dish
    await page.bringToFront();
    await press(page, /^(close|back)$/i);
    await host.sendEvent('link', 'diravedovuvoz://cart');
    await page.getByText(/0 of 1 complete/i).waitFor();
    // While nobody has added a dish, the host gets Refresh in place of a checkout button. Waiting
    // for Refresh first makes the count of 0 below meaningful.
    await page.getByRole('button', { name: /^refresh$/i }).waitFor();
    assert.equal(await page.getByRole('button', { name: /^checkout/i }).count(), 0);
    await host.checkPage('group-choosing');
    await member.page.bringToFront();
    await addSide(member.page);
    await press(member.page, /^cart icon/);
    await waitForHeading(member.page, /marketing/i);
    assert.equal(await member.page.getByRole('button', { name: /^checkout/i }).count(), 0);
    await member.checkPage('group-member-cart');
    await press(member.page, /^done adding/i);
    await waitForHeading(member.page, /your items were added/i);
    await member.checkPage('group-member-done');

    // Being done is not final. The member can open the order again, raise the quantity and finish
    // a second time, as long as the host has not closed it.
    await press(member.page, /^update my group order/i);
    await press(member.page, /^(plus|add one) /i);
    await press(member.page, /^done adding/i);
    await waitForHeading(member.page, /your items were added/i);
    // a member who is done orders for themselves from then on
    await member.sendEvent('link', 'diravedovuvoz://menu');
    await member.page
      .getByRole('button', { name: `${side}, ` })
      .first()
      .waitFor();
    // The dishes in the group must not count in the member's own cart, so no icon with a number
    // above zero may remain. The menu is awaited first, because an icon is also absent while a
    // page is still loading.
    await member.page.getByRole('button', { name: /^cart icon [1-9]/ }).waitFor({ state: 'detached' });
    await member.sendEvent('link', path);
    await waitForHeading(member.page, /your items were added/i);
    // on their other phone they find them right after the sign-in
    const secondPhone = await openPhone(t, { brand, gateway });
    await press(secondPhone.page, /^sign in/i);
    await signIn(secondPhone.page, 'gold@example.com');
    await waitForHeading(secondPhone.page, /your items were added/i);
    await secondPhone.page.getByRole('group', { name: side }).waitFor();
    await secondPhone.checkPage('group-second-phone');
    await press(secondPhone.page, /^(close|back)$/i);
    await secondPhone.page.getByTestId(menuTab).waitFor();

    const lateMember = await openPhone(t, { brand, gateway, path });
    // Ben has joined already, and ben differs in its capital letter alone. Names are compared
    // without regard to case, so this one is refused and Cy is accepted.
    await field(lateMember.page, 'Your Name').fill('ben');
    await press(lateMember.page, /^join group order/i);
    await lateMember.page.getByText(/already in use/i).waitFor();
    await field(lateMember.page, 'Your Name').fill('Cy');
    await press(lateMember.page, /^join group order/i);
    await addSide(lateMember.page);

    // a browser slows down pages in the background
    await page.bringToFront();
    await press(page, /^add items/i);
    await addSide(page);
    await press(page, /^cart icon/);
    // Ben is done and Cy has a dish but has not finished, which makes 1 of 2. The host is not
    // counted.
    await page.getByText(/1 of 2 complete/i).waitFor();
    await page.getByText(/below the required minimum of \$25$/i).waitFor();
    await press(page, /^change: set suggested order limit/i);
    await page.getByRole('textbox').fill('$15');
    await press(page, /^set limit/i);
    await page.getByText('$15').first().waitFor();
    // a delivery needs at least ten dollars
    for (let more = 0; more < 3; more++) await press(page, /^(plus|add one) /i);
    await host.checkPage('group-host-cart');
    await press(page, /^checkout, total/i);
    // Cy is still choosing, so the checkout asks for confirmation before it locks the group.
    await waitForHeading(page, /are you sure/i);
    await host.checkPage('group-still-ordering');
    // The wait for the lock starts together with the press. If it started after the press, the
    // change could already have passed.
    await Promise.all([waitForLockChange(page), press(page, /^yes, checkout/i)]);
    await waitForHeading(page, /almost there/i);
    await lateMember.page.bringToFront();
    await press(lateMember.page, /^cart icon/);
    // Cy's page does not know of the lock yet. The attempt to change a quantity is what brings up
    // the message that the host has locked the cart.
    await press(lateMember.page, /^(plus|add one) /i);
    await waitForHeading(lateMember.page, /locked by the host/i);
    await lateMember.checkPage('group-locked');
    await press(lateMember.page, /^move items to my cart/i);
    await lateMember.page.getByText(/were added to your cart/i).waitFor();
    // A checkout button appears, which a member does not have in a group's cart. It shows that Cy
    // now orders alone.
    await lateMember.page.getByRole('button', { name: /^checkout, total/i }).waitFor();
    await lateMember.checkPage('group-moved');

    await page.bringToFront();
    await page
      .getByRole('radio', { name: /^no tip|^none/i })
      .first()
      .click();
    // the cart is shorter when the host comes back to it
    await page.getByRole('button', { name: /^cart icon 5 item/ }).waitFor();
    // Going back is held until the icon has the new count, so that the cart opened next is the one
    // without Cy's dishes. The host is then told who left.
    await press(page, /^back$/i);
    await page.getByText(/^Cy left/i).waitFor();
    await press(page, /^checkout, total/i);
    await press(page, /^select payment/i);
    await page.getByRole('radio', { name: /visa/i }).first().click();
    await press(page, /^use this payment/i);
    await press(page, /^place order/i);
    await waitForHeading(page, /your order$|received|submitted/i);
    // The same side was ordered by the host and by Ben, so a second group with this name, at index
    // 1, proves that both parts are in the placed order.
    await page.getByRole('group', { name: side }).nth(1).waitFor();
    await host.checkPage('group-placed');
    await press(page, /^(close|back)$/i);
    await press(page, /^cart icon 1 item/);
    // The place and time come back with the cart: pickup at the restaurant, and no longer the
    // group's delivery at six.
    await page.getByRole('button', { name: /^pickup at Larkfield Central/i }).waitFor();

    await member.page.bringToFront();
    // Ben's page still offers the update from before the checkout. Pressing it must lead to the
    // notice that the order is closed, not into a cart that can be changed.
    await press(member.page, /^update my group order/i);
    await waitForHeading(member.page, /group order is closed/i);
    await member.checkPage('group-closed');
    await press(member.page, /^return to home/i);
    await member.page.getByTestId(menuTab).click();
    // their own cart is as they left it
    await addDish(member.page, side);
    // One dish has just been added, so 1 item means that nothing from the group has ended up in
    // this cart.
    await press(member.page, /^cart icon 1 item/);
    await member.page.getByRole('button', { name: /^checkout, total/i }).waitFor();
  });
}

test('pomelin: on a page that a link opens, the host of a planned group order changes their own order', async (t) => {
  const { page, sendEvent } = await openMenu(t, 'pomelin');
  await sendEvent('link', 'diravedovuvoz://signin');
  await signIn(page);
  await waitForGreeting(page);
  await page.getByTestId('home').click();
  await page.getByRole('button', { name: /order together/i }).click();
  await press(page, /^next$/i);
  await field(page, 'Group Name').fill('Marketing');
  // The link leaves the planning after the group's name has been typed but before the group
  // exists. What is chosen on this page has to apply to the host's own order.
  await sendEvent('link', 'diravedovuvoz://category/cat-103');
  await press(page, /^pickup at/i);
  for (const choice of [/^later/i, /^06:00 pm/i]) await page.getByRole('radio', { name: choice }).click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^confirm/i })
    .click();
  const atSix = page.getByRole('button', { name: /^pickup at .* 0?6:00 pm/i });
  await atSix.waitFor();
  await addDish(page, 'Oat Square');
  await page.getByRole('button', { name: /^cart icon 1 item/ }).waitFor();
  // Checked a second time because adding the dish must not reset the time to what it was before.
  await atSix.waitFor();
});

test('doviks: if the answer to a group order is lost, the host reads that it was placed, and gets their own order back', async (t) => {
  const { page, gateway, sendEvent, settled } = await openMenu(t, 'doviks');
  // The own cart is filled before the sign-in and the group. It is the cart that has to return at
  // the end.
  await fillCart(page, ...sides.doviks);
  await sendEvent('link', 'diravedovuvoz://signin');
  await signIn(page);
  await waitForGreeting(page);
  // Lets the work that follows the sign-in finish, so that it does not mix with the group started
  // from the other phone.
  await settled();
  // they start it on another phone
  const otherPhone = createTestClient(gateway, 'device-2', 'doviks');
  await otherPhone.signIn();
  const plan = { locationId: '20001', suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' };
  const { groupOrderId, participants } = (await otherPhone.call('POST', 'cart/group', plan)).data;
  const dips = { locationId: '20001', productId: 'pro-222', quantity: 8, itemModifiers: [] };
  // The dips go to the first participant of the group just created. With a quantity of 8 the
  // group's cart cannot be mistaken for the host's own, which holds 1 item.
  await otherPhone.call('POST', `cart/group/${groupOrderId}/product/${participants[0]?.id}`, dips);
  // The group was made through the gateway alone, so this phone learns of it when the cart is
  // opened again.
  await press(page, /^(close|back)$/i);
  await press(page, /^cart icon/);
  await page.getByText('Lunch Group Order').waitFor();

  await press(page, /^checkout, total/i);
  await press(page, /^select payment/i);
  await page.getByRole('radio', { name: /visa/i }).first().click();
  await press(page, /^use this payment/i);
  // The submission is answered with nothing, so the app cannot tell whether the order was placed.
  gateway.control.answer({ method: 'POST', path: '/submit', drop: true });
  // Keeps the app from finding out, which holds the page at the message below long enough to be
  // seen. It has to be in place before the order is submitted.
  await page.route(/paymentmethods/, (route) => route.abort());
  await press(page, /^place order/i);
  await page.getByText(/^We do not know yet/).waitFor();
  // With these requests let through again, the page must reach the heading of the placed order by
  // itself, without another press of Place order.
  await page.unroute(/paymentmethods/);
  await waitForHeading(page, /your order$|received/i);
  await press(page, /^(close|return to home)$/i);
  await press(page, /^cart icon 1 item/);
  // One item at $2.79 is the side from the beginning, so the cart is neither empty nor the
  // group's.
  await page.getByRole('button', { name: /^checkout, total \$2\.79/i }).waitFor();
});
