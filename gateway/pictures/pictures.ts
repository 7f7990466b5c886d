/** Finds the pictures by name. */
import { buildings } from './buildings.ts';
import { categories } from './categories.ts';
import { allergens, choices } from './choices.ts';
import { dishes } from './dishes.ts';
import { offers } from './offers.ts';
import { scenes } from './scenes.ts';
import { svg } from './svg.ts';

/** A picture's name begins with its kind: "smoothie-amber-tide". */
const picturesByKind: Record<string, Record<string, string>> = {
  ...dishes,
  choice: choices,
  category: categories,
  store: buildings,
  allergen: allergens,
  home: offers,
};

export const findExactPicture = (name: string): string | undefined => {
  const [kind, rest] = partsOf(name);
  const drawing = Object.hasOwn(picturesByKind[kind] ?? {}, rest) ? picturesByKind[kind]?.[rest] : undefined;
  return drawing ? svg(drawing) : scenes[name];
};

/** The picture with this name, or else another one of its kind, which depends on the name. */
export const findPicture = (name: string): string | undefined => {
  const [kind, rest] = partsOf(name);
  const others = Object.values(picturesByKind[kind] ?? {});
  const hash = [...rest].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  const other = others[hash % others.length];
  return findExactPicture(name) ?? (other && svg(other));
};

const partsOf = (name: string) => {
  const end = name.indexOf('-');
  return [name.slice(0, end), name.slice(end + 1)] as const;
};
