/*
 * Reduces the gateway's JSON answers, inside the page, to the fields in `needed` and then walks
 * through each brand's guest order with the steps from `stepsOf`. A step that relies on another
 * field cannot finish. The stripping is an init script, so it has to be added before the first
 * navigation.
 */
import { test } from 'node:test';
import { needed, stepsOf } from './guestOrder.ts';
import { brands, openPhone } from './phone.ts';

/** Runs in the page: removes all other fields from the answers. */
const strip = (names: string[]) => {
  const send = window.fetch;
  window.fetch = async (input, init) => {
    const answer = await send(input, init);
    const text = await answer.text();
    try {
      // the keys of records by id contain digits
      const bare = JSON.parse(text, (key, value) =>
        /^$|\d|day$/.test(key) || names.includes(key) ? value : undefined,
      );
      // The old answer serves as init, which keeps its status and headers; its body was used up by
      // `text()`.
      return new Response(JSON.stringify(bare), answer);
    } catch {
      return new Response(text, answer);
    }
  };
};

for (const brand of brands) {
  test(`${brand}: an order succeeds even if the answers contain only what it needs`, async (t) => {
    const { page, gateway } = await openPhone(t, { brand });
    await page.context().setGeolocation({ latitude: 41, longitude: -99 });
    await page.addInitScript(strip, needed);
    await page.goto(gateway.origin);
    for (const [, walk] of stepsOf(brand)) await walk(page);
  });
}
