import { type Context, Hono } from 'hono';
import { html } from 'hono/html';

/** The address of a web page that the app links to, such as "terms-and-conditions". */
export const webPage = (c: Context, name: string) => new URL(`/page/${name}`, c.req.url).href;

/** Answers in place of every such page, with the name of what would stand there. */
export const webPages = new Hono().get('/page/:name', (c) => {
  const words = c.req.param('name').replaceAll('-', ' ');
  const title = words.charAt(0).toUpperCase() + words.slice(1);
  return c.html(html`<!doctype html>
<html lang="en">
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <body style="margin: 40px 20px; font: 16px/1.5 system-ui; text-align: center">
    <h1>${title}</h1>
    <p>This page stands in for the real one during development.</p>
  </body>
</html>`);
});
