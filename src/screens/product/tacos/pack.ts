import type { ProductDetail } from '@/types/product';
import { optionsOf } from '@/utils/modifierTree';
import type { ProductChoices } from '../productChoices';

/** One taco of a product. */
export interface Taco {
  /** The keys of all its choices start with this key. */
  key: string;
  name: string;
}

/** The tacos of a pack, or the single one; empty for other dishes. Each is the only choice of its group. */
export const tacosOf = (detail: ProductDetail): Taco[] => {
  const { templateId, itmModGrps } = detail.product;
  if (!templateId) return [];
  return itmModGrps.flatMap(({ id }) => {
    const group = detail.itemModifierGroups[id];
    const [taco] = group ? optionsOf(detail, group) : [];
    return group && taco ? [{ key: taco.id, name: group.name }] : [];
  });
};

/** Whether a section or choice belongs to the taco. */
export const belongsTo = ({ key: taco }: Taco, key: string) => key.startsWith(`${taco},`);

/** Copies the choices of one taco to others. */
export const copyTaco = (selection: ProductChoices, from: Taco, to: readonly Taco[]): ProductChoices => {
  const chosen = Object.entries(selection.chosen);
  const model = chosen.filter(([key]) => belongsTo(from, key));
  const others = chosen.filter(([key]) => !to.some((taco) => belongsTo(taco, key)));
  const copies = to.flatMap((taco) =>
    model.map(([key, quantity]) => [taco.key + key.slice(from.key.length), quantity] as const),
  );
  return { ...selection, chosen: Object.fromEntries([...others, ...copies]) };
};

/** Copies the first taco to all others. */
export const makeAllSame = (selection: ProductChoices): ProductChoices => {
  const [first, ...others] = tacosOf(selection.detail);
  return first ? copyTaco(selection, first, others) : selection;
};

/** The indexes of the current taco and of the last one that was started. */
export interface PackProgress {
  current: number;
  lastStarted: number;
}

/** When a cart line is changed, all tacos are complete and the last one is shown first. */
export const COMPLETE: PackProgress = { current: Number.POSITIVE_INFINITY, lastStarted: Number.POSITIVE_INFINITY };

/** The step after "next taco": a taco, or first the question how to make it. A pack of two has no such question. */
export const nextStep = ({ current, lastStarted }: PackProgress, count: number): PackProgress | 'ask' => {
  const next = current + 1;
  if (next > lastStarted && count > 2) return 'ask';
  return { current: next, lastStarted: Math.max(lastStarted, next) };
};
