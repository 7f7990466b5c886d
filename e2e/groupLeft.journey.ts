/*
 * Plays group orders between separate devices that share one gateway, so what one of them does
 * shows on another after a refresh, a link or a press. In the first test, run for each brand, host
 * and member both have a browser; in the others only the member has one, and a test client creates
 * the group by calling the gateway directly. The steps of a test build on each other: names, carts
 * and group ids left by one are what the next relies on, so their order can't be changed.
 */
import { test } from 'node:test';
import { createTestClient } from '../gateway/testClient.ts';
import { addDish, fillCart, openMenu, otherSides, sides } from './cart.ts';
import { press, waitForHeading } from './controls.ts';
import { field, signIn, waitForGreeting } from './member.ts';
import { brands, openPhone } from './phone.ts';

for (const brand of brands) {
  const [category, side] = sides[brand];
  test(`${brand}: a guest signs in to host a group order, a member changes to it from another one and leaves, and the host cancels`, async (t) => {
    const host = await openMenu(t, brand);
    const { page, gateway } = host;
    // Test ids are compared with their case, and the brands write this one differently.
    await page.getByTestId(brand === 'pomelin' ? 'home' : 'Home').click();
    await page.getByRole('button', { name: /order together/i }).click();
    await waitForHeading(page, /to (create|start) a group order/i);
    await host.checkPage('group-welcome');
    await press(page, /^sign in$/i);
    await signIn(page);
    await waitForGreeting(page);
    await field(page, 'Group Name').fill('Marketing');
    // Going back and forward again without retyping checks that the name survives: the member is
    // later asked to join Marketing, which was typed only once.
    await press(page, /^next$/i);
    await press(page, /^back$/i);
    await press(page, /^next$/i);
    // the confirm button appears under the finger
    await page.getByRole('button', { name: /^next$/i }).dblclick();
    // The wait is set up before the press, because a quick answer could otherwise arrive while
    // nobody listens. The pattern ends after cart/group, so requests with a longer path don't
    // match. The answer is the source of the group's id for the invitation.
    const created = page.waitForResponse((response) => /cart\/group$/.test(response.url()));
    await press(page, /^confirm/i);
    const { data: marketing } = await (await created).json();
    await waitForHeading(page, /invite your group/i);
    await page.keyboard.press('Escape');
    await press(page, /^add items/i);
    await fillCart(page, category, side);

    // The second host needs no screen. Lunch exists only so that the member already belongs to a
    // group when the invitation to Marketing comes.
    const otherHost = createTestClient(gateway, 'device-9', brand);
    await otherHost.signIn('gold@example.com');
    const locationId = brand === 'pomelin' ? '10001' : '20001';
    const groupOrder = { locationId, suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Cy' };
    const { data: lunch } = await otherHost.call('POST', 'cart/group', groupOrder);
    // Takes the gateway's data for a group and returns the path of its invitation: an id of abc
    // becomes /group-order/abc/join. The default makes the field optional for the type checker.
    const pathOf = ({ groupOrderId = '' }) => `/group-order/${groupOrderId}/join`;
    const member = await openPhone(t, { brand, gateway, path: pathOf(lunch) });
    // Returns only when the menu shows a category, so the next link or press doesn't meet a page
    // that is still joining.
    const join = async (name: string) => {
      await field(member.page, 'Your Name').fill(name);
      await press(member.page, /^join group order/i);
      await member.page.getByRole('button', { name: 'Bowls category' }).waitFor();
    };
    await join('Ben');
    // The link reaches an app that is already running, inside Lunch. That is why a question comes
    // first here, and the form for the name only after it.
    await member.sendEvent('link', pathOf(marketing));
    await waitForHeading(member.page, /^join marketing/i);
    await member.checkPage('group-join-another');
    await press(member.page, /^join new group order/i);
    await join('Ben');
    // The host has already put a dish into Marketing, yet the member's cart has to be empty: the
    // dishes of others don't count as one's own.
    await press(member.page, /^cart/);
    await member.page.getByText('Your cart is empty.').waitFor();
    await member.checkPage('group-nothing-chosen');

    // Ben has joined but chosen nothing, which the host sees after asking for the current state.
    await press(page, /^refresh$/i);
    await page.getByText(/^nothing here yet/i).waitFor();
    await host.checkPage('group-refreshed');
    await press(member.page, /^leave group order/i);
    await member.checkPage('group-leave');
    await press(member.page, /^yes, leave/i);
    await member.page.getByText(/^you’ve left marketing/i).waitFor();
    // Pressed only after the member's phone has confirmed the leaving; an earlier refresh could
    // still list Ben as a member.
    await press(page, /^refresh$/i);
    await page.getByText(/^Ben left/i).waitFor();

    await member.sendEvent('link', pathOf(marketing));
    // a member who returns needs another name
    await join('Benny');
    await fillCart(member.page, category, side);
    await press(member.page, /^done adding/i);
    await waitForHeading(member.page, /your items were added/i);
    // the app ended here: the next start says where the dishes are
    await member.page.reload();
    // Two controls in a row have this name. The role picks the link shown after the restart; the
    // press further down takes the one on the page it opens.
    const returnLink = member.page.getByRole('link', { name: /^update my group order/i });
    await returnLink.waitFor();
    await member.checkPage('group-restarted');
    await returnLink.click();
    await press(member.page, /^update my group order/i);
    // A quantity button proves that the dish came back for editing. It also has to be on the
    // screen for the press that follows the host's cancellation. With several dishes or buttons
    // there can be more than one match, hence the first.
    await member.page
      .getByRole('button', { name: /^(plus|add one) /i })
      .first()
      .waitFor();

    await press(page, /^cancel group order/i);
    await host.checkPage('group-cancel');
    await press(page, /^yes, cancel/i);
    await page.getByText(/^your group order has been cancel/i).waitFor();
    // The member's page is still open on the cart, and it is this change of a quantity that brings
    // up the cancellation.
    await press(member.page, /^(plus|add one) /i);
    await waitForHeading(member.page, /cancelled by the host/i);
    await member.checkPage('group-cancelled');
    // The group is gone but the dishes are not: a checkout button with a total shows that they are
    // now in the member's own cart.
    await press(member.page, /^move items to my cart/i);
    await member.page.getByRole('button', { name: /^checkout, total/i }).waitFor();
  });

  test(`${brand}: a member who is done returns through the invitation, also from another group order, and adds a dish`, async (t) => {
    const { page, gateway, sendEvent, settled, checkPage } = await openMenu(t, brand);
    // Each group gets a host with a device name of its own, such as "the phone for Lunch", so the
    // two groups don't come from the same device. Callers get just the function that sends the
    // invitation to the member's phone.
    const startGroup = async (orderName: string) => {
      const host = createTestClient(gateway, `the phone for ${orderName}`, brand);
      const locationId = brand === 'pomelin' ? '10001' : '20001';
      const groupOrder = { locationId, suggestedTime: '', orderName, orderLimit: 0, hostName: 'Cy' };
      const { groupOrderId } = (await host.call('POST', 'cart/group', groupOrder)).data;
      return { openInvitation: () => sendEvent('link', `/group-order/${groupOrderId}/join`) };
    };
    // Doesn't wait for the page after joining, so the step that follows has to.
    const join = async () => {
      await field(page, 'Your Name').fill('Ben');
      await press(page, /^join group order/i);
    };
    const lunch = await startGroup('Lunch');
    await lunch.openInvitation();
    await join();
    await fillCart(page, category, side);
    await press(page, /^done adding/i);
    await waitForHeading(page, /your items were added/i);
    await lunch.openInvitation();
    // The heading was already there before the link was sent, so waiting for it alone would
    // succeed at once on the old page. The phone has to finish handling the link first.
    await settled();
    await waitForHeading(page, /your items were added/i);
    // the page replaces the message after a start, which says the same
    await page.reload();
    const message = page.getByRole('alert').filter({ hasText: /^your items were added/i });
    await message.waitFor();
    await lunch.openInvitation();
    await waitForHeading(page, /your items were added/i);
    await message.waitFor({ state: 'hidden', timeout: 5000 });

    const dinner = await startGroup('Dinner');
    await dinner.openInvitation();
    await join();
    // The dot accepts a straight or a curly apostrophe.
    await waitForHeading(page, /^dinner.s group order$/i);
    await lunch.openInvitation();
    await waitForHeading(page, /^join lunch/i);
    await checkPage('group-return-question');
    // No name is asked for this time: Ben still belongs to Lunch and lands on the page of a member
    // who is done.
    await press(page, /^join new group order/i);
    await waitForHeading(page, /your items were added/i);
    await checkPage('group-returned');
    await press(page, /^update my group order/i);
    await press(page, /^add more items/i);
    await press(page, `${category} category`);
    await addDish(page, otherSides[brand]);
    // One dish from before and one added now make two, so the earlier dish was kept through the
    // visit to Dinner.
    await press(page, /^cart icon 2 item/);
    await press(page, /^done adding/i);
    await page.getByText('(2 items)').waitFor();
  });
}

test('doviks: a member who takes dishes along reads which of their own the group’s restaurant does not sell', async (t) => {
  const { page, gateway, sendEvent, checkPage } = await openMenu(t, 'doviks');
  // This dip goes into the member's own cart and must come before the invitation, because after
  // joining dishes go to the group.
  await fillCart(page, 'Dips & Sides', 'Red Pot Dip');
  const host = createTestClient(gateway, 'device-9', 'doviks');
  const groupOrder = { locationId: '20003', suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Cy' };
  const { groupOrderId } = (await host.call('POST', 'cart/group', groupOrder)).data;
  await sendEvent('link', `/group-order/${groupOrderId}/join`);
  await field(page, 'Your Name').fill('Ben');
  await press(page, /^join group order/i);
  await fillCart(page, 'Dips & Sides', 'Corn Chips');
  await press(page, /^leave group order/i);
  // The member now has the dip in their own cart and the chips in the group's. Moving brings them
  // together at the group's restaurant, and the dialog has to name the dip as the dish that is
  // lost.
  await press(page, /^move items to my cart/i);
  await waitForHeading(page, /^your cart was updated/i);
  await page.getByRole('dialog').getByText('Red Pot Dip').waitFor();
  await checkPage('group-moved');
  await press(page, /^ok$/i);
  // Works only if something is left to pay for, so the chips have made the move.
  await press(page, /^checkout, total/i);
});
