import { serviceConst } from '@/config/serviceConst';
import type { CartSelection } from '@/types/cart';
import type { OrderProduct } from '@/types/order';

/**
 * The calories of a dish as it was put together. A size, and the items of a pack, have those of what is served, in place of
 * the product's own.
 */
export const caloriesOfDish = (
  { calories, selections }: Pick<OrderProduct, 'calories' | 'selections'>,
  isPack = false,
) =>
  selections.reduce(
    (sum, { itemModifier }) => sum + amount(itemModifier.calories) * itemModifier.quantity,
    isPack || selections.some(isSize) ? 0 : amount(calories),
  );

const isSize = ({ itemModifierGrp: { name } }: CartSelection) => name.toLowerCase().includes(serviceConst.size);

const amount = (text: string) => Number.parseInt(text, 10) || 0;
