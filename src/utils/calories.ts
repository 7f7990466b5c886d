import { serviceConst } from '@/config/serviceConst';
import type { CartSelection } from '@/types/cart';
import type { OrderProduct } from '@/types/order';

/**
 * The calories of a dish with its choices. Sizes, dishes of a pack and taco fillings replace the product's own
 * calories. A swapped ingredient adds the difference.
 */
export const caloriesOfDish = (
  { calories, selections }: Pick<OrderProduct, 'calories' | 'selections'>,
  isPack = false,
) =>
  selections.reduce(
    (sum, { itemModifier }) => sum + amount(itemModifier.calories) * itemModifier.quantity,
    isPack || selections.some((selection) => isSize(selection) || isTacoChoice(selection)) ? 0 : amount(calories),
  );

const isSize = ({ itemModifierGrp: { name } }: CartSelection) => name.toLowerCase().includes(serviceConst.size);

/** Only choices of tacos have a `parentItf`. */
const isTacoChoice = ({ itemModifier }: CartSelection) => !!itemModifier.parentItf;

const amount = (text: string) => Number.parseInt(text, 10) || 0;
