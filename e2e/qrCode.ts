/*
 * Takes a screenshot of an element, has the browser unpack the PNG into RGBA pixels on a canvas,
 * and lets jsQR decode them in Node, so the text comes from what is painted and not from the DOM.
 */
import readCode from 'jsqr';
import type { Locator } from 'playwright-core';

/** The text that a till's scanner reads from the screen. */
export const scanQrCode = async (code: Locator) => {
  const picture = (await code.screenshot({ scale: 'css' })).toString('base64');
  const { pixels, width, height } = await code.page().evaluate(async (data) => {
    const image = new Image();
    image.src = `data:image/png;base64,${data}`;
    await image.decode();
    const canvas = Object.assign(document.createElement('canvas'), { width: image.width, height: image.height });
    const context = canvas.getContext('2d');
    context?.drawImage(image, 0, 0);
    const imageData = context?.getImageData(0, 0, image.width, image.height).data ?? [];
    return { pixels: [...imageData], width: image.width, height: image.height };
  }, picture);
  // Without a readable code jsQR returns null, and the caller gets undefined.
  return readCode(new Uint8ClampedArray(pixels), width, height)?.data;
};
