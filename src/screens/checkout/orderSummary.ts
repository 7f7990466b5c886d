import { setupTexts } from '@/components/orderSetup/orderBarTexts';
import { t } from '@/i18n/translate';
import type { CartState } from '@/store/cart/state';
import type { CartProduct } from '@/types/cart';
import type { Utensils } from '@/types/menu';
import { cartContents, hasSameDishes } from '@/utils/cartContents';
import { choiceLine } from '@/utils/choiceRows';
import { isSameDish } from '@/utils/favourites';
import { formatAmount } from '@/utils/money';
import { getSelectedStore } from '@/utils/storeSelection';
import { pickupMethods } from './pickupMethods';

/**
 * What is new in the order since the guest agreed to it, as texts: dishes, place, time, handoff and total. Undefined if it
 * is the same order.
 */
export const findOrderChanges = (agreed: CartState, current: CartState, utensils: readonly Utensils[]) => {
  const newDishes = findDishChanges(agreed, current, utensils);
  const agreedTexts = orderTexts(agreed);
  const newTexts = orderTexts(current).filter((text) => !agreedTexts.includes(text));
  return newDishes || newTexts.length > 0 ? [...(newDishes ?? []), ...newTexts].filter(Boolean) : undefined;
};

/**
 * The dishes that are new or have another quantity, as texts: "2 House Tea, Sweet". Undefined if both orders have the same
 * dishes.
 */
export const findDishChanges = (before: CartState, after: CartState, utensils: readonly Utensils[]) => {
  const [known, dishes] = [allDishes(before, utensils), allDishes(after, utensils)];
  if (hasSameDishes(known, dishes)) return undefined;
  return dishes.flatMap((dish) => {
    const isEqual = (line: CartProduct) => isSameDish(line, dish);
    const equalDishes = dishes.filter(isEqual);
    if (dish !== equalDishes[0] || hasSameDishes(known.filter(isEqual), equalDishes)) return [];
    const quantity = equalDishes.reduce((sum, line) => sum + line.quantity, 0);
    return [`${quantity} ${dish.name}`, choiceLine(dish.selections)].filter(Boolean).join(', ');
  });
};

/** Also those of the other members of a group order. */
const allDishes = (order: CartState, utensils: readonly Utensils[]) => {
  const { dishes, members } = cartContents(order, utensils);
  return [...dishes, ...members];
};

const orderTexts = (order: CartState) => {
  const { deliverymode, total } = order.Cart;
  const { handoffText, place, when } = setupTexts(order.store);
  const methods = pickupMethods(getSelectedStore(order)?.pickupOptions);
  return [
    `${handoffText} ${place}`,
    when,
    methods.find(({ mode }) => mode === deliverymode)?.title ?? '',
    t('payment.totalDue', { total: formatAmount(total) }),
  ];
};
