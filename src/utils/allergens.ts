import type { Allergen } from '@/types/customer';

/** The allergens that a member avoids and a product or an option names. */
export const allergenIntersect = (avoided: readonly Allergen[], named: readonly string[]) =>
  avoided.filter(
    ({ enable, key, title }) =>
      enable && named.some((word) => [key, title].some((text) => text.toLowerCase().includes(word.toLowerCase()))),
  );
