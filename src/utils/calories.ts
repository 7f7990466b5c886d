import { serviceConst } from '@/config/serviceConst';
import { t } from '@/i18n/translate';
import type { CartSelection } from '@/types/cart';
import type { OrderProduct } from '@/types/order';

/** "240 cal", or "240 - 520 cal" if choices can add some; empty if there are none. */
export const formatCalories = (calories: string | number, most = '') =>
  Number(calories) > 0 || Number(most) > 0
    ? `${[calories, most].filter((amount) => amount !== '').join(' - ')} ${t('product.cal')}`
    : '';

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
