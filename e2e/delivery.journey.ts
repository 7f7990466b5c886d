/*
 * Takes a guest of each brand from choosing delivery, through several address searches, to a
 * placed order, and then looks at what the gateway received. The search box and the pickup and
 * delivery tabs share one page, and much of the journey checks which of two competing results
 * wins: an offered restaurant or a new search, a pressed pin or a search of the area, a late
 * answer or a change of tab. The address chosen last is carried through checkout, so the final
 * checks depend on the earlier steps.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openMenu } from './cart.ts';
import { press } from './controls.ts';
import { guestSteps } from './guestOrder.ts';
import { brands } from './phone.ts';

for (const brand of brands) {
  test(`${brand}: a guest has an order delivered to a typed address, with a note for the driver`, async (t) => {
    const { page, checkPage, gateway } = await openMenu(t, brand);
    await press(page, /^pickup at/i);
    await page.getByRole('radio', { name: /^delivery/i }).click();
    await checkPage('delivery-setup');
    await press(page, /^enter address/i);
    // the phone's position comes first
    await page.getByText('12 Alder Street, Larkfield, NE 68001').waitFor();
    await press(page, /^add new address/i);

    const search = page.getByRole('textbox', { name: /street/i });
    await search.fill('quarry road');
    await press(page, /^7 Quarry Road/);
    await page.getByRole('heading', { name: /out of the delivery range/i }).waitFor();
    await checkPage('delivery-out-of-range');
    await press(page, /^pickup here/i);
    await page.getByRole('region', { name: /^map of/i }).waitFor();
    await checkPage('delivery-map');
    // the offered restaurant counts only until the guest searches elsewhere
    await page.getByText('210 Upper Terrace').waitFor();
    await search.fill('larkfield mill');
    await press(page, /^larkfield mill/i);
    await page.getByText('30 Mill Row').waitFor();
    // a pressed pin counts until the next search, even if that finds the same restaurant
    await page.getByRole('button', { name: /^larkfield north/i }).click();
    // The address has to vanish before the area is searched. Otherwise the wait after that search
    // could be met by the text that was there before, and would prove nothing.
    await page.getByText('30 Mill Row').waitFor({ state: 'hidden' });
    await press(page, /search.* area/i);
    await page.getByText('30 Mill Row').waitFor();
    await page.getByRole('radio', { name: /^delivery/i }).click();

    // a late answer does not open a sheet on the other tab
    const { promise: hasLeft, resolve: leave } = Promise.withResolvers<void>();
    // Holds back one delivery answer until leave() is called, so that the guest is surely on the
    // pickup tab when it arrives. With times: 1 the same search further down runs without delay.
    await page.route(/handoff=Delivery/, (route) => hasLeft.then(() => route.continue()), { times: 1 });
    // The wait is set up before the search and awaited after leave(), so the response cannot slip
    // past it.
    const lateAnswer = page.waitForResponse(/handoff=Delivery/);
    await search.fill('main street');
    await press(page, /^12 Main Street/);
    await page.getByRole('radio', { name: /^pickup/i }).click();
    leave();
    await lateAnswer;
    // The response has arrived, but the page may still need a moment to act on it. Without this
    // pause the count of 0 dialogs could be taken too early.
    await page.waitForTimeout(500);
    assert.equal(await page.getByRole('dialog').count(), 0);
    await page.getByRole('radio', { name: /^delivery/i }).click();

    await search.fill('main street');
    await press(page, /^12 Main Street/);
    await page.getByRole('textbox', { name: /^apt/i }).fill('4B');
    await checkPage('delivery-question');
    // after a visit to the sign-in page the question is open as before
    await press(page, /^sign up to save/i);
    await page.getByRole('link', { name: /sign in/i }).click();
    await page.getByRole('textbox', { name: 'Password' }).fill('Passw0rd!');
    // The password is typed but the form is left without being sent, so the guest is still a
    // guest. The 4B entered before must survive this detour, as the button awaited below shows.
    await press(page, /^(back|close)$/i);
    await press(page, /deliver here/i);
    await page.getByRole('button', { name: /4B 12 Main Street/i }).waitFor();

    // Steps run in the order of guestSteps(brand), whatever the order of the names passed here. A
    // name that guestSteps does not have is skipped silently.
    const runSteps = async (...names: string[]) => {
      for (const [name, step] of guestSteps(brand)) if (names.includes(name)) await step(page);
    };
    await runSteps('menu', 'category', 'dish', 'cart');
    await page.getByRole('heading', { name: /^your (pomelin location|dovik's restaurant)/i }).waitFor();
    await checkPage('delivery-checkout');
    await page.getByRole('radio', { name: /^hand it to me/i }).click();
    await page.getByRole('textbox', { name: /^add note/i }).fill('Gate code 1234');
    await runSteps('checkout', 'payment', 'order');
    await page.getByText('12 Main Street, Suite 4, 4B').waitFor();
    await page.getByText(/it to me\. Gate code 1234/i).waitFor();
    await checkPage('delivery-placed');
    // Takes the last request with deliveryaddress in its path, because the note is typed after the
    // address was chosen and an earlier request could lack it. If there is no such request,
    // JSON.stringify gives undefined and assert.match fails.
    const addressRequests = gateway.control.requests().filter(({ path }) => path.includes('deliveryaddress'));
    assert.match(JSON.stringify(addressRequests.at(-1)), /it to me\. Gate code 1234/i);
  });
}
