import { toCents, toDollars } from '@/utils/money';
import { nutritionTotal } from './nutrition';
import type { ChosenQuantities, ProductChoices } from './productChoices';
import { type ModifierSection, type SectionOption, sectionsOf, takenOptions } from './sections';

/** What the page shows of a selection. */
export interface ProductView {
  sections: ModifierSection[];
  /**
   * The keys of the sections that still need a choice, in the order of the page. The product cannot be ordered while
   * there are any.
   */
  missing: string[];
  /** The price of one, in dollars. */
  price: number;
  calories: number;
  /** Whether going back would lose choices. A different size alone does not count. */
  isChanged: boolean;
  canReset: boolean;
}

export const viewOf = (selection: ProductChoices): ProductView => {
  const sections = sectionsOf(selection);
  const selectedOptions = takenOptions(sections);
  const isChanged = hasChangedChoices(selection);
  return {
    sections,
    missing: sections.filter(({ isMissing }) => isMissing).map(({ key }) => key),
    price: calculatePrice(selection, selectedOptions),
    calories: nutritionTotal('calories', selection, sections),
    isChanged,
    canReset: isChanged && hasDefaults(selection),
  };
};

const calculatePrice = ({ detail }: ProductChoices, taken: readonly SectionOption[]) =>
  toDollars(
    taken.reduce((sum, { choice, quantity }) => sum + toCents(choice.cost) * quantity, toCents(detail.product.cost)),
  );

/** Whether anything differs from the initial selection. */
export const hasAnyChange = ({ chosen, original }: ProductChoices) =>
  [chosen, original].some((one) => Object.keys(one).some((key) => chosen[key] !== original[key]));

const hasChangedChoices = ({ detail, chosen, original }: ProductChoices) => {
  const sizes = detail.sizes.flatMap(({ id }) => detail.itemModifierGroups[id]?.itmMod ?? []);
  // if the size is the same, something below it has changed, such as a split cup
  const isOfSize = (key: string) => {
    const [size = ''] = key.split(',');
    return sizes.some(({ id }) => id === size) && !(chosen[size] && original[size]);
  };
  const differs = (one: ChosenQuantities, other: ChosenQuantities) =>
    Object.keys(one).some((key) => one[key] !== other[key] && !isOfSize(key));
  return differs(chosen, original) || differs(original, chosen);
};

const hasDefaults = ({ detail }: ProductChoices) =>
  Object.values(detail.itemModifiers).some(({ isDefault, isAvailable }) => isDefault && isAvailable);
