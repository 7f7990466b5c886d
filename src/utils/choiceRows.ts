import { serviceConst } from '@/config/serviceConst';
import type { CartSelection } from '@/types/cart';
import { checkAppBrandName } from './brand';
import { placeOf } from './modifierTree';
import { formatPrice, toCents, toDollars } from './money';
import { substitutionText } from './substitutions';

/** What was chosen in one respect: "Protein:", "Smoked chicken". */
export interface ChoiceRow {
  title: string;
  choices: ChoiceText[];
}

interface ChoiceText {
  text: string;
  /** What it adds to the price, "(+$1.20)", where the brand tells that beside each. */
  price: string;
  /** It can no longer be had. */
  isGone: boolean;
}

/** The choices of a line, in a cart or an order, as the guest reads them. */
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

/** The same in one line, for a small card: of the groups only tacos are named. */
export const choiceLine = (selections: readonly CartSelection[]) => {
  const tacos = selections.filter(isTaco).map(({ itemModifier }) => `${itemModifier.name}:`);
  const textOf = ({ title, choices }: ChoiceRow) => {
    const text = choices.map((choice) => choice.text).join(', ');
    return tacos.includes(title) ? `${title} ${text}` : text;
  };
  return choiceRows(selections).map(textOf).join(', ');
};

/** Those that can no longer be had. */
export const goneChoices = (selections: readonly CartSelection[]) => selections.filter(isGone);

/** Where the grill brand tells in one line what cost extra: "Chicken (+$1.50), Cheese (+$0.50)". */
export const extraCosts = (selections: readonly CartSelection[]) =>
  checkAppBrandName('doviks')
    ? selections
        .filter((selection) => !isTaco(selection) && toCents(selection.itemModifier.cost) > 0)
        .map(({ itemModifier: { name, cost, quantity } }) => `${name} ${added(toDollars(toCents(cost) * quantity))}`)
        .join(', ')
    : '';

interface Choice extends ChoiceText {
  group: string;
}

const isGone = ({ itemModifier }: CartSelection) => !itemModifier.isavailable;

const added = (dollars: number | string) => (toCents(dollars) > 0 ? `(+${formatPrice(dollars)})` : '');

/** A taco stands among the choices of its product, at their head. */
const isTaco = ({ itemModifier: { parentItf, choiceId } }: CartSelection) => parentItf === choiceId;

/** The wish for a second protein, which is told by that itself. */
const isWish = ({ itemModifier: { name } }: CartSelection) => name.toLowerCase() === serviceConst.addSecondProtein;

/** The tacos of a pack have a row each. */
const grillChoices = (selections: readonly CartSelection[]): Choice[] => {
  const tacos = new Map(selections.filter(isTaco).map(({ itemModifier: { choiceId, name } }) => [choiceId, name]));
  return selections
    .filter((selection) => !isTaco(selection) && !isWish(selection))
    .map((selection) => ({
      group: (tacos.size > 1 && tacos.get(placeOf(selection).above[0] ?? '')) || selection.itemModifierGrp.name,
      text: selection.itemModifier.name,
      price: '',
      isGone: isGone(selection),
    }));
};

/** Swapped ingredients are told in one sentence. */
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
        price: added(cost),
        isGone: isGone(selection),
      };
    }),
    ...(swaps ? [{ group: serviceConst.substitutions, text: swaps, price: '', isGone: swapped.some(isGone) }] : []),
  ];
};
