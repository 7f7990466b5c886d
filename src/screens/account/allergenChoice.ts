import type { Allergen } from '@/types/customer';

/** What was pressed, by the allergen's id: the list itself may come, or come anew, meanwhile. */
export type Pressed = Readonly<Record<string, boolean>>;

export const withPressed = (known: readonly Allergen[], pressed: Pressed): Allergen[] =>
  known.map((allergen) => ({ ...allergen, enable: pressed[allergen.id] ?? allergen.enable }));

/** The titles of what is avoided from now on, and of what no longer is. */
export const changesOf = (known: readonly Allergen[], pressed: Pressed) => {
  const changed = withPressed(known, pressed).filter(({ enable }, place) => enable !== known[place]?.enable);
  const titles = (isOn: boolean) => changed.filter(({ enable }) => enable === isOn).map(({ title }) => title);
  return { enabled: titles(true), disabled: titles(false) };
};
