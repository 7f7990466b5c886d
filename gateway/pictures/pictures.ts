/** Every picture that a record can name. */
import { buildings } from './buildings.ts';
import { categories } from './categories.ts';
import { allergens, choices } from './choices.ts';
import { dishes } from './dishes.ts';
import { offers } from './offers.ts';
import { scenes } from './scenes.ts';
import { svg } from './svg.ts';

/** Drawings by the first word of a picture's name, then by the rest of it. */
const kinds: Record<string, Record<string, string>> = {
  ...dishes,
  choice: choices,
  category: categories,
  store: buildings,
  allergen: allergens,
  home: offers,
};

/** The picture that was drawn for this name, if one was. */
export const drawnPicture = (name: string): string | undefined => {
  const [kind, rest] = partsOf(name);
  const drawing = Object.hasOwn(kinds[kind] ?? {}, rest) ? kinds[kind]?.[rest] : undefined;
  return drawing ? svg(drawing) : scenes[name];
};

/** The picture of this name; for a name of a known kind that nobody drew, another of its kind, always the same. */
export const pictureNamed = (name: string): string | undefined => {
  const [kind, rest] = partsOf(name);
  const others = Object.values(kinds[kind] ?? {});
  const number = [...rest].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  const other = others[number % others.length];
  return drawnPicture(name) ?? (other && svg(other));
};

const partsOf = (name: string) => {
  const end = name.indexOf('-');
  return [name.slice(0, end), name.slice(end + 1)] as const;
};
