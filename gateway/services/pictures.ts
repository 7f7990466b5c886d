import { Hono } from 'hono';

/** Serves the drawings of dishes, restaurants and pages as SVG files. */
export const pictureService = new Hono().get('/img/:file{.+\\.svg}', async (c) => {
  // loaded on demand, because most tests need no pictures
  const { findPicture } = await import('../pictures/pictures.ts');
  const picture = findPicture(c.req.param('file').slice(0, -4));
  if (!picture) return c.notFound();
  return c.body(picture, 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' });
});
