import { globSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { Blob, Buffer, Face, Font, shape } from 'harfbuzzjs';

/** Sizes of a line of text, relative to the font size. */
interface TextSize {
  width: number;
  /** How far its letters reach above and below the base line. */
  above: number;
  below: number;
}
interface FontFace {
  file: string;
  name: string;
  /** The line's height above and below its base line. */
  ascent: number;
  descent: number;
  measure: (text: string) => TextSize;
}

const loadFace = (file: string): FontFace => {
  const face = new Face(new Blob(readFileSync(file)));
  const font = new Font(face);
  const { ascender, descender } = font.hExtents();
  const cache = new Map<string, TextSize>();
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
      const measured = cache.get(text) ?? measure(text);
      cache.set(text, measured);
      return measured;
    },
  };
};

const simplify = (name: string) => name.toLowerCase().replace(/[^a-z0-9]/g, '');
const files = globSync('node_modules/@expo-google-fonts/*/*/*.ttf');
const faces = new Map<string, FontFace>();

/** The font of a file that the app has loaded; without one, the app's text font, which is close to the system's. */
export const faceOf = (fontFile = 'NunitoSans_400Regular') => {
  const face =
    faces.get(fontFile) ??
    loadFace(files.find((file) => simplify(fontFile).includes(simplify(basename(file, '.ttf')))) ?? '');
  faces.set(fontFile, face);
  return face;
};
