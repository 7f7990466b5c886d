import { serviceConst } from '@/config/serviceConst';
import type { CartSelection } from '@/types/cart';
import type { OrderProduct } from '@/types/order';

/**
 * The calories of a dish as it was put together. A size, the items of a pack and what is in a taco have those of what is
 * served, in place of the product's own; what was taken for an ingredient tells the difference.
 */
export const caloriesOfDish = (
  { calories, selections }: Pick<OrderProduct, 'calories' | 'selections'>,
  isPack = false,
) =>
  selections.reduce(
    (sum, { itemModifier }) => sum + amount(itemModifier.calories) * itemModifier.quantity,
    isPack || selections.some((selection) => isSize(selection) || isOfTaco(selection)) ? 0 : amount(calories),
  );

const isSize = ({ itemModifierGrp: { name } }: CartSelection) => name.toLowerCase().includes(serviceConst.size);

/** Only tacos tell the chain of their choices. */
const isOfTaco = ({ itemModifier }: CartSelection) => !!itemModifier.parentItf;

const amount = (text: string) => Number.parseInt(text, 10) || 0;
