/*
 * Lists the known allergens and marks those a member avoids.
 */
import type { Allergen } from '../../src/types/customer.ts';
import { picturePath } from '../pictures/pictureNames.ts';

/**
 * Ids follow from the position, so Milk is alg-2. Reordering would change what saved ids mean; new
 * names belong at the end.
 */
const names = ['Almond', 'Milk', 'Soy', 'Coconut', 'Egg', 'Peanut', 'Wheat', 'Sesame'];

/** All allergens. Those that the member avoids are enabled. */
export const allergensOf = (avoided: string[]): Allergen[] =>
  names.map((name, index) => {
    const id = `alg-${index + 1}`;
    return {
      id,
      key: name,
      title: name,
      icon: picturePath(`allergen-${name.toLowerCase()}`),
      enable: avoided.includes(id),
    };
  });
