import type { ProductDetail } from '@/types/product';
import { optionsOf } from '@/utils/modifierTree';
import type { Selection } from '../selection';

/** One of the tacos that a product is made of. */
export interface Taco {
  /** All that is chosen for it hangs under this key. */
  key: string;
  name: string;
}

/** The tacos of a pack, or the single one; none for any other dish. Each is the only choice of a group of its own. */
export const tacosOf = (detail: ProductDetail): Taco[] => {
  const { templateId, itmModGrps } = detail.product;
  if (!templateId) return [];
  return itmModGrps.flatMap(({ id }) => {
    const group = detail.itemModifierGroups[id];
    const [taco] = group ? optionsOf(detail, group) : [];
    return group && taco ? [{ key: taco.id, name: group.name }] : [];
  });
};

/** Whether a section, or a choice, belongs to a taco. */
export const isIn = ({ key: taco }: Taco, key: string) => key.startsWith(`${taco},`);

/** Makes one taco, or several, like another. */
export const copyTaco = (selection: Selection, from: Taco, to: readonly Taco[]): Selection => {
  const chosen = Object.entries(selection.chosen);
  const model = chosen.filter(([key]) => isIn(from, key));
  const others = chosen.filter(([key]) => !to.some((taco) => isIn(taco, key)));
  const copies = to.flatMap((taco) =>
    model.map(([key, quantity]) => [taco.key + key.slice(from.key.length), quantity] as const),
  );
  return { ...selection, chosen: Object.fromEntries([...others, ...copies]) };
};

/** Makes all tacos like the first. */
export const makeAllSame = (selection: Selection): Selection => {
  const [first, ...others] = tacosOf(selection.detail);
  return first ? copyTaco(selection, first, others) : selection;
};

/** How far a pack has come: the taco on show, and the last one whose making was chosen. Both count from 0. */
export interface Steps {
  taco: number;
  made: number;
}

/** A line of the cart is changed from its last taco on; all of it is made. */
export const WHOLE: Steps = { taco: Number.POSITIVE_INFINITY, made: Number.POSITIVE_INFINITY };

/** What "next taco" leads to: a taco, or first the question how it is to be made, which a pack of two does not ask. */
export const nextStep = ({ taco, made }: Steps, count: number): Steps | 'ask' => {
  const next = taco + 1;
  if (next > made && count > 2) return 'ask';
  return { taco: next, made: Math.max(made, next) };
};
