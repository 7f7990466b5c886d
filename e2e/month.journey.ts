/*
 * Follows one customer through January on a simulated clock, from a guest's order through rewards,
 * delivery, pickup and a group order to the deleted account. One page and one gateway serve the
 * whole test, so each stage builds on what earlier ones left behind, such as the account, the
 * saved card and the dish to reorder. `moveClockTo` separates the stages and reopens the app. A
 * stage that ends in the wrong place therefore breaks the ones after it.
 */
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { addDish, fillCart, shareInvitation, sides } from './cart.ts';
import { press, waitForHeading, waitForMessage } from './controls.ts';
import { guestSteps, payWithNewCard } from './guestOrder.ts';
import { enterCard, field } from './member.ts';
import { type Brand, brands, openPhone } from './phone.ts';
import { reopenApp } from './restaurant.ts';

type Phone = Awaited<ReturnType<typeof openPhone>>;

/**
 * The test ids differ only in their first letter: "menu" for pomelin is "Menu" for doviks.
 */
const tab = (page: Page, brand: Brand, name: string) =>
  page.getByTestId(brand === 'pomelin' ? name : `${name[0]?.toUpperCase()}${name.slice(1)}`).click();

/**
 * In January, 18:00 UTC is 12:00 in Chicago, the phone's time zone. The day is not padded, so it
 * needs two digits: 10 gives "2025-01-10T18:00:00.000Z".
 */
const noon = (day: number) => `2025-01-${day}T18:00:00.000Z`;

/** Moves the clock to noon of another day in January and opens the app. */
const moveClockTo = async ({ page, gateway }: Phone, day: number) => {
  // The gateway and the page have separate clocks. Both are set before the app reopens, so that it
  // starts with one consistent time.
  gateway.control.clock({ set: noon(day) });
  await page.clock.setFixedTime(noon(day));
  await reopenApp(page);
};

const openAccount = async (page: Page, part: RegExp) => {
  await press(page, /^account menu$/i);
  await press(page, /^your account/i);
  await press(page, part);
};

const leaveAccount = async (page: Page) => {
  // Three presses undo the three levels that `openAccount` has opened.
  for (let left = 3; left > 0; left -= 1) await press(page, /^(back|close)$/i);
};

/** Pays with the saved card. */
const placeOrder = async (page: Page) => {
  await press(page, /^checkout, total/i);
  await press(page, /^select payment/i);
  await press(page, /^use this payment/i);
  await press(page, /^place order/i);
  // The end anchor belongs to the first alternative only; "received" and "submitted" may stand
  // anywhere in the heading.
  await waitForHeading(page, /your order$|received|submitted/i);
};

for (const brand of brands) {
  const [category, side] = sides[brand];
  const reorderButton = brand === 'pomelin' ? /^add to cart, amber tide/i : /^reorder, smoke road bowl/i;

  test(`${brand}: a member’s first month, from a guest’s order to deleting the account`, async (t) => {
    const phone = await openPhone(t, { brand });
    const { page } = phone;

    // a guest orders three of a dish and signs up for the points
    await page.context().setGeolocation({ latitude: 41, longitude: -99 });
    for (const [name, runStep] of guestSteps(brand)) {
      // Before the checkout step, the journey goes back to the cart and raises the count. A single
      // press must lead to 3 items, so the earlier steps have to leave two. Going back has left
      // the checkout, which is why it is opened again.
      if (name === 'checkout') {
        await press(page, /^back$/i);
        await press(page, /^(plus|add one) /i);
        await page.getByText('3 items').first().waitFor();
        await press(page, /^checkout, total/i);
      }
      if (name !== 'home') await runStep(page);
    }
    await press(page, /^sign up now$/i);
    await field(page, 'Password').fill('Passw0rd!');
    await field(page, 'Confirm Password').fill('Passw0rd!');
    await press(page, /^create account$/i);
    await page.getByText(/^you earned$/i).waitFor();
    await press(page, /^close$/i);

    // the points pay for a side
    await moveClockTo(phone, 10);
    await tab(page, brand, 'menu');
    await page.getByRole('tab', { name: /^menu$/i }).click();
    await fillCart(page, category, side);
    await press(page, /^free side, 200 pts/i);
    await page.getByText('Reward Redeemed', { exact: true }).waitFor();
    await press(page, /^checkout, total/i);
    await press(page, /^select payment/i);
    // This order enters its card by hand. Later ones use `placeOrder`, which expects a saved card
    // to be on offer.
    await payWithNewCard(page);
    await press(page, /^place order/i);
    await waitForHeading(page, /your order$/i);
    await press(page, /^(close|back)$/i);

    // a delivery to a saved address
    await moveClockTo(phone, 14);
    await openAccount(page, /^addresses/i);
    await press(page, /^add new address/i);
    await press(page, /^enter address/i);
    await press(page, /^re-enter/i);
    await page.getByRole('textbox', { name: /street/i }).fill('main street');
    await press(page, /^12 Main Street/);
    await page.getByRole('textbox', { name: /^apt/i }).fill('4B');
    await press(page, /^use address/i);
    await page.getByRole('textbox', { name: /^location name/i }).fill('Home');
    await press(page, /^save$/i);
    await waitForMessage(page, /^address added/i);
    await leaveAccount(page);
    await press(page, /^pickup at/i);
    await page.getByRole('radio', { name: /^delivery/i }).click();
    await press(page, /^confirm$/i);
    // The button puts the apartment first, while the confirmation further down shows it at the end
    // of the address.
    await page.getByRole('button', { name: /4B 12 Main Street/i }).waitFor();
    await phone.checkPage('month-delivery');
    await tab(page, brand, 'home');
    await press(page, reorderButton);
    // Reordering puts one item into the cart; the press on plus makes it two.
    await press(page, /^cart icon 1 item/);
    await press(page, /^(plus|add one) /i);
    await page.getByText('2 items').first().waitFor();
    await placeOrder(page);
    await page.getByText('12 Main Street, Suite 4, 4B').waitFor();
    await press(page, /^(close|back)$/i);

    // the same order again, as a pickup
    await moveClockTo(phone, 17);
    // The choice of delivery has survived the reopening, so the button now begins with "deliver
    // to". The reorder waits until it says pickup again.
    await press(page, /^deliver to/i);
    await page.getByRole('radio', { name: /^pick ?up/i }).click();
    await press(page, /^confirm$/i);
    await page.getByRole('button', { name: /^pickup at/i }).waitFor();
    await press(page, reorderButton);
    await press(page, /^cart icon 1 item/);
    await placeOrder(page);
    await press(page, /^(close|back)$/i);

    // a group order with a friend
    await moveClockTo(phone, 21);
    await page.getByRole('button', { name: /order together/i }).click();
    await press(page, /^next$/i);
    await field(page, 'Group Name').fill('Friends');
    await press(page, /^next$/i);
    await press(page, /^next$/i);
    await press(page, /^confirm/i);
    await waitForHeading(page, /invite your group/i);
    const link = await shareInvitation(page);
    await waitForHeading(page, /welcome to your group order/i);
    // Keeps only the path, because `openPhone` puts the gateway's origin before it. Without a
    // match the path is undefined, the friend lands on the home page, and the wait for the name
    // field fails.
    const path = /\/group-order\/[\w-]+\/join/.exec(link)?.[0];
    // The shared gateway lets the friend join this group. The time must be passed too, since a
    // phone otherwise starts on January 8.
    const friend = await openPhone(t, { brand, gateway: phone.gateway, path, now: noon(21) });
    await field(friend.page, 'Your Name').fill('Ben');
    await press(friend.page, /^join group order/i);
    await press(friend.page, `${category} category`);
    await addDish(friend.page, side);
    await press(friend.page, /^cart icon/);
    await press(friend.page, /^done adding/i);
    await waitForHeading(friend.page, /your items were added/i);
    await press(page, /^add items/i);
    await addDish(page, side);
    await press(page, /^cart icon/);
    // The friend's finished part must have reached this phone before the order is placed.
    await page.getByText(/1 of 1 complete/i).waitFor();
    await placeOrder(page);
    // Both added the same side, so the second group with its name proves that the friend's item is
    // in the order.
    await page.getByRole('group', { name: side }).nth(1).waitFor();
    await press(page, /^(close|back)$/i);

    // the saved card has expired
    await moveClockTo(phone, 28);
    await openAccount(page, /^payment methods/i);
    await enterCard(page, '5555555555554444');
    await waitForMessage(page, /has been added/i);
    await press(page, /^remove, /i);
    await press(page, /^yes, /i);
    await waitForMessage(page, /card removed/i);
    // One step back leads to the account page, where the personal info is.
    await press(page, /^back$/i);

    // the account is deleted
    await press(page, /^personal info/i);
    await press(page, /^delete account$/i);
    await press(page, /^(yes, delete|delete)$/i);
    await waitForMessage(page, /successfully deleted/i);
    // Looks through keys and values of the local storage for the name, email, phone number,
    // address and group. It polls, so the app may clear them shortly after the message.
    await page.waitForFunction(
      () => !/Ada|ada@|5550100009|Main Street|Friends/.test(JSON.stringify(Object.entries(localStorage))),
    );
  });
}
