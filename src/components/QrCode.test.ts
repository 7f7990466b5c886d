import readCode from 'jsqr';
import { qrCodePath } from './QrCode';

const SCALE = 4;
const MARGIN = 4;

/** The code as a camera sees it, with four pixels for each square and a white margin. */
const drawCode = (text: string) => {
  const { path, size } = qrCodePath(text);
  const side = (size + 2 * MARGIN) * SCALE;
  const pixels = new Uint8ClampedArray(side * side * 4).fill(255);
  for (const [, x, y, run] of path.matchAll(/M(\d+) (\d+)h(\d+)/g))
    for (let down = 0; down < SCALE; down++) {
      const start = ((Number(y) + MARGIN) * SCALE + down) * side + (Number(x) + MARGIN) * SCALE;
      for (let pixel = start; pixel < start + Number(run) * SCALE; pixel++) pixels.fill(0, pixel * 4, pixel * 4 + 3);
    }
  return [pixels, side, side] as const;
};

test.each(['MC7001', '4820173956', 'https://example.com/?a=ß'])('a scanner can read %s', (text) => {
  expect(readCode(...drawCode(text))?.data).toBe(text);
});
