import { Hono } from 'hono';

/** The drawings that the records name, as files. */
export const pictures = new Hono().get('/img/:file{.+\\.svg}', async (c) => {
  // loaded when first asked for: most tests never look at a picture
  const { pictureNamed } = await import('../pictures/pictures.ts');
  const picture = pictureNamed(c.req.param('file').slice(0, -4));
  if (!picture) return c.notFound();
  return c.body(picture, 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' });
});
