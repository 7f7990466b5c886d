import { globSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { Blob, Buffer, Face, Font, shape } from 'harfbuzzjs';

/** Sizes of a line of text, relative to the font size. */
interface Measured {
  width: number;
  /** How far its letters reach above and below the base line. */
  above: number;
  below: number;
}
interface AppFace {
  file: string;
  name: string;
  /** The line's height above and below its base line. */
  ascent: number;
  descent: number;
  measure: (text: string) => Measured;
}

const read = (file: string): AppFace => {
  const face = new Face(new Blob(readFileSync(file)));
  const font = new Font(face);
  const { ascender, descender } = font.hExtents();
  const known = new Map<string, Measured>();
  const measure = (text: string) => {
    const buffer = new Buffer();
    buffer.addText(text);
    buffer.guessSegmentProperties();
    shape(font, buffer);
    const letters = buffer.getGlyphInfos().flatMap(({ codepoint }) => font.glyphExtents(codepoint) ?? []);
    return {
      width: buffer.getGlyphPositions().reduce((sum, { xAdvance }) => sum + xAdvance, 0) / face.upem,
      above: Math.max(0, ...letters.map(({ yBearing }) => yBearing)) / face.upem,
      below: Math.max(0, ...letters.map(({ yBearing, height }) => -yBearing - height)) / face.upem,
    };
  };
  return {
    file,
    name: basename(file, '.ttf'),
    ascent: ascender / face.upem,
    descent: -descender / face.upem,
    measure: (text) => {
      const measured = known.get(text) ?? measure(text);
      known.set(text, measured);
      return measured;
    },
  };
};

const plain = (name: string) => name.toLowerCase().replace(/[^a-z0-9]/g, '');
const files = globSync('node_modules/@expo-google-fonts/*/*/*.ttf');
const faces = new Map<string, AppFace>();

/**
 * The font of a file that the app has loaded. Without one it is the app's text font, which is close to the system's.
 */
export const faceOf = (loaded = 'NunitoSans_400Regular') => {
  const face =
    faces.get(loaded) ?? read(files.find((file) => plain(loaded).includes(plain(basename(file, '.ttf')))) ?? '');
  faces.set(loaded, face);
  return face;
};
