/*
 * Follows the code that a member shows at the till and the receipts that add points afterwards,
 * for both brands, after a short look at the old programme. The main journey goes from guest to
 * member, and the QR picture is decoded online and offline to show that it holds the same text.
 * Receipts are then entered by hand and by camera, with prepared failures, a lost network and
 * doubled input. The running count of barcode requests ties these parts together, so an added or
 * removed receipt step changes the numbers expected later.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openMenu } from './cart.ts';
import { press } from './controls.ts';
import { field, signIn, waitForGreeting } from './member.ts';
import { brands, openPhone } from './phone.ts';
import { scanQrCode } from './qrCode.ts';

test('doviks: in the old programme a guest reads how to earn and spend dollars', async (t) => {
  // Given when the phone is opened, so the app starts with the old programme and does not switch
  // to it on the way.
  const flags = { isNewLoyalty: false };
  const { page, checkPage } = await openPhone(t, { brand: 'doviks', flags, path: '/?link=diravedovuvoz://menu' });
  await page.getByTestId('Scan').click();
  await press(page, /^how it works/i);
  await page.getByRole('heading', { name: /program/i }).waitFor();
  await checkPage('programme-former');
});

for (const brand of brands) {
  test(`${brand}: a guest reads how points work and signs in; the till scans their code, and receipts add points later`, async (t) => {
    const phone = await openMenu(t, brand);
    const { page, gateway, settled, checkPage, sendEvent } = phone;
    const tab = page.getByTestId(brand === 'pomelin' ? 'scan' : 'Scan');
    // Counts the whole journey and not one step: the expected numbers below include all earlier
    // receipts.
    const countReceipts = async () => {
      const { requests } = gateway.control;
      return requests().filter(({ path }) => path.endsWith('rewards/earn/barcode')).length;
    };
    await tab.click();
    await page.getByRole('heading', { name: /become a/i }).waitFor();
    await checkPage('scan-guest');
    // Must be set before the page is opened, so that its first load fails and offers another try.
    // The path names doviks, yet it serves the journeys of both brands.
    gateway.control.answer({ method: 'GET', path: 'content/template/doviks-app-scan', status: 500 });
    await press(page, /^how it works/i);
    await press(page, /^try again/i);
    await page.getByRole('heading', { name: 'Eat, earn, repeat' }).waitFor();
    await checkPage('how-it-works');
    // too low for the terms, which hold nothing to press: keys must be able to scroll them
    await page.setViewportSize({ width: 360, height: 240 });
    await press(page, /^terms & conditions/i);
    await page.getByText('Points have no cash value').waitFor();
    await checkPage('programme-terms');
    // Gives the page its height back, so that the later steps and page checks do not run in the
    // low window.
    await page.setViewportSize({ width: 360, height: 865 });
    await press(page, /^back$/i);
    await press(page, /^back$/i);

    await press(page, /^sign up now/i);
    await page.getByRole('link', { name: /sign in$/i }).click();
    await signIn(page);
    await waitForGreeting(page);
    const code = page.getByRole('img', { name: /^your .*code/i });
    await code.waitFor();
    assert.equal(await scanQrCode(code), 'MC7001');
    await checkPage('scan-member');
    // there may be no network inside the restaurant
    await page.context().setOffline(true);
    await page.getByTestId('offline-screen').waitFor();
    // The page underneath may still hold its own code while the offline page shows another. Taking
    // the last one avoids two matches, which a screenshot refuses.
    assert.equal(await scanQrCode(code.last()), 'MC7001');
    await checkPage('scan-offline');
    await page.context().setOffline(false);
    await page.getByTestId('offline-screen').waitFor({ state: 'hidden' });

    await press(page, /^use receipt/i);
    // The field is still empty, so this press must lead to the request for a number.
    await press(page, /^get points/i);
    await page.getByText(/enter your receipt number/i).waitFor();
    await checkPage('receipt-entry');
    await field(page, 'Receipt Number').fill('1000000005');
    await press(page, /^get points/i);
    await page.getByText(/reached the limit/i).waitFor();
    await checkPage('receipt-limit');
    await press(page, /^close$/i);

    await press(page, /^use receipt/i);
    await field(page, 'Receipt Number').fill('1000000001');
    // the sheet stays while the offline page comes and goes
    await page.context().setOffline(true);
    await page.getByTestId('offline-screen').waitFor();
    await checkPage('receipt-offline');
    await page.context().setOffline(false);
    // Waits until the offline page has left the document, which is stricter than being invisible,
    // so that it cannot take the next press.
    await page.getByTestId('offline-screen').waitFor({ state: 'detached' });
    // without an answer the number stays, to be sent again
    await settled();
    // The read of the balance fails here, not the request with the barcode. The press must
    // therefore end in an error without adding to the count of receipts.
    gateway.control.answer({ method: 'GET', path: 'rewards/balance', status: 500 });
    await press(page, /^get points/i);
    await page.getByText(/^something went wrong/i).waitFor();
    await checkPage('receipt-unanswered');
    // The number is not typed again: it has to be still in the field. Both clicks together may
    // send it only once.
    await page.getByRole('button', { name: /^get points/i }).dblclick();
    await page.getByRole('heading', { name: /earned 25 points/i }).waitFor();
    await checkPage('receipt-points');
    // One request for 1000000005 and one for the double click on 1000000001 make 2; the press that
    // ended in the error adds none.
    assert.equal(await countReceipts(), 2);
    await press(page, /^keep earning/i);

    await press(page, /^use receipt/i);
    await press(page, /barcode with your camera/i);
    await page.getByText('Position barcode inside the frame.').waitFor();
    // The camera page is checked before the clock moves on, because afterwards the help takes its
    // place.
    await checkPage('receipt-camera');
    // after a while without a code the page offers another way
    await page.clock.fastForward(30_000);
    await page.getByRole('heading', { name: /^barcode scan unavailable/i }).waitFor();
    await checkPage('receipt-help');
    // Typing and camera lead to each other. Opening the camera again starts a new wait, so the
    // clock has to move another 30 seconds before the help returns.
    await press(page, /^enter manually$/i);
    await press(page, /barcode with your camera/i);
    await page.getByText('Position barcode inside the frame.').waitFor();
    await page.clock.fastForward(30_000);
    await press(page, /^try again$/i);
    // This receipt has already earned its 25 points. The camera reports it twice in a row, as it
    // may when a barcode stays in the frame.
    await sendEvent('barcode', '1000000001');
    await sendEvent('barcode', '1000000001');
    await page.getByRole('heading', { name: /already scanned/i }).waitFor();
    await checkPage('receipt-scanned');
    // The 2 from before and one for both camera events make 3, so the second event sent nothing.
    assert.equal(await countReceipts(), 3);
    await press(page, /^close$/i);
    await code.waitFor();
  });
}
