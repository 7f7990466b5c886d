/*
 * Runs a guest's whole order with the app's JSON answers cut down to `neededFields`, so a step
 * fails if the app depends on another field.
 */
import { test } from 'node:test';
import { guestSteps, neededFields } from './guestOrder.ts';
import { brands, openPhone } from './phone.ts';

/** Runs in the page: removes all other fields from the answers. */
const keepOnly = (names: string[]) => {
  const send = window.fetch;
  window.fetch = async (input, init) => {
    const answer = await send(input, init);
    const text = await answer.text();
    try {
      // the keys of records by id contain digits
      const reduced = JSON.parse(text, (key, value) =>
        /^$|\d|day$/.test(key) || names.includes(key) ? value : undefined,
      );
      // The old answer serves as the options of the new one, which keeps its status and headers.
      return new Response(JSON.stringify(reduced), answer);
    } catch {
      return new Response(text, answer);
    }
  };
};

for (const brand of brands) {
  test(`${brand}: an order succeeds even if the answers contain only what it needs`, async (t) => {
    const { page, gateway } = await openPhone(t, { brand });
    await page.context().setGeolocation({ latitude: 41, longitude: -99 });
    // `openPhone` has already loaded the app, so this script takes effect only with the `goto`
    // below.
    await page.addInitScript(keepOnly, neededFields);
    await page.goto(gateway.origin);
    for (const [, runStep] of guestSteps(brand)) await runStep(page);
  });
}
