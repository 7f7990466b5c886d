import { encode } from 'uqr';
import { DrawnPath, DrawnSurface } from '@/icons/svgElements';

/** In points, without the white margin that scanners need. */
const SIZE = 200;
const MARGIN = 15;

/** A code for the till's scanner. It is black on white in both brands. */
export const QrCode = ({ text }: { text: string }) => {
  const { path, size } = qrCodePath(text);
  const margin = (MARGIN * size) / SIZE;
  const side = SIZE + 2 * MARGIN;
  return (
    <DrawnSurface
      width={side}
      height={side}
      viewBox={`${-margin} ${-margin} ${size + 2 * margin} ${size + 2 * margin}`}
      style={[{ backgroundColor: 'white' }]}
    >
      <DrawnPath d={path} fill="black" />
    </DrawnSurface>
  );
};

/** All black squares as one path. Neighbours in a row are joined, because single squares would show gaps. */
export const qrCodePath = (text: string) => {
  const { data, size } = encode(text, { ecc: 'M', border: 0 });
  const rows = data.map((row, y) => {
    const runs = row.map((isBlack) => (isBlack ? '1' : '0')).join('');
    return [...runs.matchAll(/1+/g)]
      .map(({ index, 0: run }) => `M${index} ${y}h${run.length}v1h-${run.length}z`)
      .join('');
  });
  return { path: rows.join(''), size };
};
