import { globSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import opentype from 'opentype.js';

/** Sizes are parts of the font's own. */
export interface Face {
  file: string;
  name: string;
  /** How far a line reaches above and below its base line. */
  up: number;
  down: number;
  letter: (letter: string) => { width: number; high: number; low: number };
}

const read = (file: string): Face => {
  const { buffer, byteOffset, byteLength } = readFileSync(file);
  const font = opentype.parse(buffer.slice(byteOffset, byteOffset + byteLength));
  const em = font.unitsPerEm;
  const letters = new Map<string, ReturnType<Face['letter']>>();
  const measure = (letter: string) => {
    const glyph = font.charToGlyph(letter);
    const { yMin = 0, yMax = 0 } = letter.trim() ? glyph.getMetrics() : {};
    return { width: (glyph.advanceWidth ?? em / 2) / em, high: yMax / em, low: yMin / em };
  };
  return {
    file,
    name: basename(file, '.ttf'),
    up: font.ascender / em,
    down: -font.descender / em,
    letter: (letter) => {
      const known = letters.get(letter) ?? measure(letter);
      letters.set(letter, known);
      return known;
    },
  };
};

const plain = (name: string) => name.toLowerCase().replace(/[^a-z0-9]/g, '');
const files = globSync('node_modules/@expo-google-fonts/*/*/*.ttf');
const faces = new Map<string, Face>();

/** The face of the file that the app has loaded. Without one it is the app's text face, which is much like the systems' own. */
export const faceOf = (loaded = 'NunitoSans_400Regular') => {
  const face =
    faces.get(loaded) ?? read(files.find((file) => plain(loaded).includes(plain(basename(file, '.ttf')))) ?? '');
  faces.set(loaded, face);
  return face;
};
