/*
 * Turns the selections of a cart line into titled rows of text, each choice marked if it is no
 * longer available. The brand decides which of two builders flattens the selections into group,
 * text and availability, and the entries are then gathered by title. Both builders leave some
 * selections out, whereas the list of unavailable choices is filtered from the raw selections and
 * can hold ones that no row shows.
 */
import { serviceConst } from '@/config/serviceConst';
import type { CartProduct, CartSelection } from '@/types/cart';
import { checkAppBrandName } from '@/utils/brand';
import { placeOf } from '@/utils/modifierTree';
import { formatPrice, toCents } from '@/utils/money';
import { substitutionText } from '@/utils/substitutions';

/** What was chosen in one respect: "Protein: Smoked chicken". */
export interface ChoiceRow {
  title: string;
  choices: { text: string; isGone: boolean }[];
}

/** The choices of a line as the guest reads them, in their order. */
export const choiceRows = (line: Pick<CartProduct, 'selections' | 'templateId'>): ChoiceRow[] => {
  const rows = new Map<string, ChoiceRow['choices']>();
  for (const { group, text, isGone } of checkAppBrandName('doviks') ? grillChoices(line) : smoothieChoices(line)) {
    // Trailing colons and spaces are cut before one colon is added, so "Protein" and "Protein: "
    // both become "Protein:" and share a row.
    const title = `${group.replace(/[\s:]+$/, '')}:`;
    // A Map keeps a key's first position, so a later choice joins its row without moving it.
    rows.set(title, [...(rows.get(title) ?? []), { text, isGone }]);
  }
  return [...rows].map(([title, choices]) => ({ title, choices }));
};

/** Those that can no longer be had. */
export const goneChoices = ({ selections }: Pick<CartProduct, 'selections'>) => selections.filter(isGone);

interface Choice {
  group: string;
  text: string;
  isGone: boolean;
}

/**
 * A missing flag counts as unavailable too.
 */
const isGone = ({ itemModifier }: CartSelection) => !itemModifier.isavailable;

/** The tacos of a pack have a row each. */
const grillChoices = ({ selections, templateId }: Pick<CartProduct, 'selections' | 'templateId'>): Choice[] => {
  // A taco is recognised by a modifier named like its own group.
  const isTaco = ({ itemModifierGrp, itemModifier }: CartSelection) => itemModifierGrp.name === itemModifier.name;
  const tacos = new Map(selections.filter(isTaco).map(({ itemModifier: { choiceId, name } }) => [choiceId, name]));
  return selections
    .filter((selection) => !templateId || !isTaco(selection))
    .map((selection) => {
      // Only in a pack is the first entry of `above` looked up among the tacos; without a match
      // the group's own name is the title.
      const taco = templateId === serviceConst.multipleItems && tacos.get(placeOf(selection).above[0] ?? '');
      return {
        group: taco || selection.itemModifierGrp.name,
        text: selection.itemModifier.name,
        isGone: isGone(selection),
      };
    });
};

/** What a choice adds to the price stands beside it. Swapped ingredients are told in one sentence. */
const smoothieChoices = ({ selections }: Pick<CartProduct, 'selections'>): Choice[] => {
  // Hidden groups are dropped unless their name contains the size word, in any letter case.
  const plain = selections.filter(({ itemModifierGrp: { name, isSkipped, isHidden, isSubstitution } }) => {
    const isSize = name.toLowerCase().includes(serviceConst.size);
    return !isSkipped && !isSubstitution && name !== serviceConst.straw && (!isHidden || isSize);
  });
  const swaps = substitutionText(selections);
  // All swaps share one sentence, so a single unavailable ingredient marks the whole row.
  const swapped = selections.filter(({ itemModifierGrp }) => itemModifierGrp.isSubstitution);
  return [
    ...plain.map((selection) => {
      const { name, cost, quantity } = selection.itemModifier;
      // A cost of zero or less gives false, which the filter below drops from the text. The
      // quantity does not multiply the price shown.
      const price = toCents(cost) > 0 && `(+${formatPrice(cost)})`;
      const group = selection.itemModifierGrp.name;
      return {
        group: group.includes(serviceConst.selectSize) ? serviceConst.selectSize : group,
        text: [name, price, quantity > 1 && `(${quantity})`].filter(Boolean).join(' '),
        isGone: isGone(selection),
      };
    }),
    ...(swaps ? [{ group: serviceConst.substitutions, text: swaps, isGone: swapped.some(isGone) }] : []),
  ];
};
