import { checkAppBrandName } from '@/config/brand';
import { serviceConst } from '@/config/serviceConst';
import type { CartSelection } from '@/types/cart';
import { choiceInTree } from './modifierTree';
import { formatPrice, toCents, toDollars } from './money';
import { substitutionText } from './substitutions';

/** A group and what was chosen in it: "Protein:", "Smoked chicken". */
export interface ChoiceRow {
  title: string;
  choices: ChoiceText[];
}

interface ChoiceText {
  text: string;
  /** The extra cost, "(+$1.20)", if the brand shows it here. */
  price: string;
  /** No longer available. */
  isUnavailable: boolean;
}

/** The choices of a line as rows of text. */
export const choiceRows = (selections: readonly CartSelection[]): ChoiceRow[] => {
  const rows = new Map<string, ChoiceText[]>();
  for (const { group, ...choice } of checkAppBrandName('doviks')
    ? grillChoices(selections)
    : smoothieChoices(selections)) {
    const title = `${group.replace(/[\s:]+$/, '')}:`;
    rows.set(title, [...(rows.get(title) ?? []), choice]);
  }
  return [...rows].map(([title, choices]) => ({ title, choices }));
};

/** The choices as one line for a small card. Group names are left out, except for tacos. */
export const choiceLine = (selections: readonly CartSelection[]) => {
  const tacos = selections.filter(isTaco).map(({ itemModifier }) => `${itemModifier.name}:`);
  const textOf = ({ title, choices }: ChoiceRow) => {
    const text = choices.map((choice) => choice.text).join(', ');
    return tacos.includes(title) ? `${title} ${text}` : text;
  };
  return choiceRows(selections).map(textOf).join(', ');
};

/** The choices that are no longer available. */
export const unavailableChoices = (selections: readonly CartSelection[]) => selections.filter(isUnavailable);

/**
 * The choices with extra costs: "Chicken (+$1.50), Cheese (+$0.50)". One that several tacos have is named once. Only
 * the grill brand shows them.
 */
export const extraCosts = (selections: readonly CartSelection[]) => {
  if (!checkAppBrandName('doviks')) return '';
  const costs = new Map<string, number>();
  for (const selection of selections) {
    const { name, cost, quantity } = selection.itemModifier;
    if (!isTaco(selection)) costs.set(name, (costs.get(name) ?? 0) + toCents(cost) * quantity);
  }
  const extras = [...costs].filter(([, cents]) => cents > 0);
  return extras.map(([name, cents]) => `${name} ${extraPrice(toDollars(cents))}`).join(', ');
};

interface Choice extends ChoiceText {
  group: string;
}

const isUnavailable = ({ itemModifier }: CartSelection) => !itemModifier.isavailable;

const extraPrice = (dollars: number | string) => (toCents(dollars) > 0 ? `(+${formatPrice(dollars)})` : '');

/** A taco is listed with the choices of its product, before its own choices. */
const isTaco = ({ itemModifier: { parentItf, choiceId } }: CartSelection) => parentItf === choiceId;

/** The option "add a second protein". The protein itself is listed, so this is not. */
const isSecondProteinOption = ({ itemModifier: { name } }: CartSelection) =>
  name.toLowerCase() === serviceConst.addSecondProtein;

/** Each taco of a pack gets a row. */
const grillChoices = (selections: readonly CartSelection[]): Choice[] => {
  const tacos = new Map(selections.filter(isTaco).map(({ itemModifier: { choiceId, name } }) => [choiceId, name]));
  return selections
    .filter((selection) => !isTaco(selection) && !isSecondProteinOption(selection))
    .map((selection) => ({
      group:
        (tacos.size > 1 && tacos.get(choiceInTree(selection).parentIds[0] ?? '')) || selection.itemModifierGrp.name,
      text: selection.itemModifier.name,
      price: '',
      isUnavailable: isUnavailable(selection),
    }));
};

/** Swapped ingredients are combined into one sentence. */
const smoothieChoices = (selections: readonly CartSelection[]): Choice[] => {
  const plain = selections.filter(({ itemModifierGrp: { name, isSkipped, isHidden, isSubstitution } }) => {
    const isSize = name.toLowerCase().includes(serviceConst.size);
    return !isSkipped && !isSubstitution && name !== serviceConst.straw && (!isHidden || isSize);
  });
  const swaps = substitutionText(selections);
  const swapped = selections.filter(({ itemModifierGrp }) => itemModifierGrp.isSubstitution);
  return [
    ...plain.map((selection) => {
      const { name, cost, quantity } = selection.itemModifier;
      const group = selection.itemModifierGrp.name;
      return {
        group: group.includes(serviceConst.selectSize) ? serviceConst.selectSize : group,
        text: quantity > 1 ? `${name} (${quantity})` : name,
        price: extraPrice(cost),
        isUnavailable: isUnavailable(selection),
      };
    }),
    ...(swaps
      ? [{ group: serviceConst.substitutions, text: swaps, price: '', isUnavailable: swapped.some(isUnavailable) }]
      : []),
  ];
};
