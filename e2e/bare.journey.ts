import { test } from 'node:test';
import { needed, stepsOf } from './guestOrder.ts';
import { brands, openPhone } from './phone.ts';

/** Runs in the page: takes everything else out of the answers. */
const strip = (names: string[]) => {
  const send = window.fetch;
  window.fetch = async (input, init) => {
    const answer = await send(input, init);
    const text = await answer.text();
    try {
      // a record by ids has numbers in its keys
      const bare = JSON.parse(text, (key, value) =>
        /^$|\d|day$/.test(key) || names.includes(key) ? value : undefined,
      );
      return new Response(JSON.stringify(bare), answer);
    } catch {
      return new Response(text, answer);
    }
  };
};

for (const brand of brands) {
  test(`${brand}: an order goes through on answers that bring nothing but what it needs`, async (t) => {
    const { page, gateway } = await openPhone(t, { brand });
    await page.context().setGeolocation({ latitude: 41, longitude: -99 });
    await page.addInitScript(strip, needed);
    await page.goto(gateway.origin);
    for (const [, walk] of stepsOf(brand)) await walk(page);
  });
}
