/*
 * Turns the selections of a dish into labelled rows of text. A function for each brand yields
 * pairs of group and text, and orderedChoices merges pairs with the same label into one row. The
 * order of the pairs therefore decides the order of rows and of the texts within them.
 */
import { serviceConst } from '@/config/serviceConst';
import type { CartSelection } from '@/types/cart';
import { checkAppBrandName } from '@/utils/brand';
import { placeOf } from '@/utils/modifierTree';
import { formatPrice, toCents, toDollars } from '@/utils/money';
import { substitutionText } from '@/utils/substitutions';

/** What was chosen in one respect: "Protein:", "Smoked chicken". */
export interface OrderedChoice {
  label: string;
  value: string;
}

type Choice = readonly [group: string, text: string];

/** The choices of an ordered dish as its guest reads them. */
export const orderedChoices = (selections: readonly CartSelection[]): OrderedChoice[] => {
  // A Map keeps the order of first insertion: Toppings, Protein, Toppings gives two rows with
  // Toppings first.
  const rows = new Map<string, string[]>();
  for (const [group, text] of checkAppBrandName('doviks') ? grillChoices(selections) : smoothieChoices(selections)) {
    // Colons and spaces at the end are cut before one colon is added, so "Protein" and "Protein:"
    // share a row.
    const label = `${group.replace(/[\s:]+$/, '')}:`;
    rows.set(label, [...(rows.get(label) ?? []), text]);
  }
  return [...rows].map(([label, texts]) => ({ label, value: texts.join(', ') }));
};

/** The tacos of a pack have a row each. What costs extra is told once more, with its price. */
const grillChoices = (selections: readonly CartSelection[]): Choice[] => {
  // A taco is recognised by a group that bears the same name as its choice.
  const tacos = selections.filter(({ itemModifierGrp, itemModifier }) => itemModifierGrp.name === itemModifier.name);
  // Gives false for fewer than two tacos and undefined if none matches; in both cases the caller
  // falls back to the selection's own group.
  const tacoOf = (selection: CartSelection) =>
    tacos.length > 1 && tacos.find(({ itemModifier }) => itemModifier.choiceId === placeOf(selection).above[0]);
  const choices = selections.filter((selection) => !tacos.includes(selection));
  return [
    ...choices.map((selection): Choice => {
      const { itemModifierGrp: group } = tacoOf(selection) || selection;
      return [group.name, selection.itemModifier.name];
    }),
    ...choices.flatMap(({ itemModifier: { name, cost, quantity } }): Choice[] => {
      // Multiplied in cents to avoid fractions of a dollar: "0.7500" twice is 150 cents, told as
      // "+$1.50". A sum of zero gives no row.
      const cents = toCents(cost) * quantity;
      return cents > 0 ? [['Extra', `${name} (+${formatPrice(toDollars(cents))})`]] : [];
    }),
  ];
};

/** Swapped ingredients are told in one sentence. */
const smoothieChoices = (selections: readonly CartSelection[]): Choice[] => {
  const swaps = substitutionText(selections);
  return [
    ...selections.flatMap(({ itemModifierGrp: group, itemModifier: { name, quantity } }): Choice[] => {
      const isSize = group.name.toLowerCase().includes(serviceConst.size);
      // Being hidden does not hold back a size, but being skipped or a substitution does.
      const isSecret = group.isSkipped || group.isSubstitution || (group.isHidden && !isSize);
      if (isSecret || group.name === serviceConst.straw) return [];
      const label = group.name.includes(serviceConst.selectSize) ? serviceConst.selectSize : group.name;
      return [[label, quantity > 1 ? `${name} (${quantity})` : name]];
    }),
    ...(swaps ? [[serviceConst.substitutions, swaps] as const] : []),
  ];
};
