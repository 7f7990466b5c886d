import type { Allergen } from '@/types/customer';

/** The allergens that the member avoids and the product or option contains. */
export const allergenIntersect = (avoided: readonly Allergen[], allergenNames: readonly string[]) =>
  avoided.filter(
    ({ enable, key, title }) =>
      enable &&
      allergenNames.some((word) => [key, title].some((text) => text.toLowerCase().includes(word.toLowerCase()))),
  );

/** Which allergens to avoid or allow from now on, by their ids. */
export type AllergenChanges = Readonly<Partial<Record<string, boolean>>>;

export const enabledById = (allergens: readonly Allergen[]): AllergenChanges =>
  Object.fromEntries(allergens.map(({ id, enable }) => [id, enable]));

export const applyAllergenChanges = (allergens: readonly Allergen[], changes: AllergenChanges): Allergen[] =>
  allergens.map((allergen) => ({ ...allergen, enable: changes[allergen.id] ?? allergen.enable }));
