import { encode } from 'uqr';
import { DrawnPath, DrawnSurface } from '@/icons/Surface';

/** Without the white margin round it, which a scanner needs as much as the squares. */
const SIZE = 200;
const MARGIN = 15;

/** A text for a till's scanner: black on white in every brand. */
export const QrCode = ({ text }: { text: string }) => {
  const { path, size } = squares(text);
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

/** All black squares as one path, each row's neighbours in one piece: single ones would show seams. */
export const squares = (text: string) => {
  const { data, size } = encode(text, { ecc: 'M', border: 0 });
  const rows = data.map((row, y) => {
    const runs = row.map((isBlack) => (isBlack ? '1' : '0')).join('');
    return [...runs.matchAll(/1+/g)]
      .map(({ index, 0: run }) => `M${index} ${y}h${run.length}v1h-${run.length}z`)
      .join('');
  });
  return { path: rows.join(''), size };
};
