/*
 * Paints a screen's HTML in a Chromium page and saves it as a PNG file. One browser is started at
 * the first picture and shared by all cameras of the process, while each camera keeps a page of
 * its own. Requests of that page to the gateway's address are answered by calling the gateway
 * object. Without the variable SHOTS neither browser nor page is opened.
 */
import { mkdirSync, readFileSync } from 'node:fs';
import { after } from 'node:test';
import { type Browser, chromium } from 'playwright-core';
import type { Gateway } from '../../gateway/gateway.ts';
import { PHONES_GATEWAY } from '../../scripts/bundle.ts';
import { browserPath } from '../../scripts/chromium.ts';
import type { Device } from '../native/device.ts';
import { faceOf } from './fontFaces.ts';

let running: Promise<Browser> | undefined;
after(async () => (await running)?.close());

/** The app's fonts, and boxes as phones have them. */
const stylesFor = ({ fonts }: Device) => {
  // `undefined` asks `faceOf` for its default face, so that one is embedded even if the app has
  // loaded no font.
  const faces = new Set([undefined, ...fonts.values()].map(faceOf));
  const loaded = [...faces].map(
    ({ name, file }) => `@font-face{font-family:${name};src:url(data:font/ttf;base64,${readFileSync(file, 'base64')})}`,
  );
  return `${loaded.join('')}
    body{margin:0}
    div{position:absolute;isolation:isolate;box-sizing:border-box;border:0 solid #000}
    svg{position:absolute;left:0;top:0;overflow:hidden}
    text{white-space:pre}
    img{position:absolute;width:100%;height:100%}`;
};

const openPage = async (device: Device, gateway: Gateway) => {
  // The promise is stored before it is awaited, so cameras that open their pages at the same
  // moment share one launch.
  running ??= chromium.launch({ executablePath: browserPath() });
  const { width, height } = device;
  const page = await (await running).newPage({ viewport: { width, height }, deviceScaleFactor: 2 });
  await page.route(`${PHONES_GATEWAY}/**`, async (route) => {
    const answer = await gateway.fetch(new Request(route.request().url()));
    await route.fulfill({
      status: answer.status,
      headers: Object.fromEntries(answer.headers),
      body: Buffer.from(await answer.arrayBuffer()),
    });
  });
  await page.setContent(`<style>${stylesFor(device)}</style><main></main>`);
  return page;
};

/** Saves pictures of the screen in the folder SHOTS. The journeys' browser paints them. */
export const createCamera = (device: Device, gateway: Gateway) => {
  const folder = process.env.SHOTS;
  let page: ReturnType<typeof openPage> | undefined;
  return async (name: string, paint: () => string) => {
    if (!folder) return;
    page ??= openPage(device, gateway);
    const canvas = await page;
    await canvas.evaluate(async (html) => {
      const main = document.querySelector('main');
      if (main) main.innerHTML = html;
      // A picture taken before fonts and images are ready could lack them. An image that can't be
      // decoded is ignored, so the picture is still saved.
      await document.fonts.ready;
      await Promise.all([...document.images].map((image) => image.decode().catch(() => {})));
    }, paint());
    mkdirSync(folder, { recursive: true });
    await canvas.screenshot({ path: `${folder}/${name}.png` });
  };
};
