import { setupTexts } from '@/components/orderSetup/orderBarTexts';
import { t } from '@/i18n/translate';
import type { CartState } from '@/store/cart/state';
import type { CartProduct } from '@/types/cart';
import type { Utensils } from '@/types/menu';
import { cartContents } from '@/utils/cartContents';
import { choiceLine } from '@/utils/choiceRows';
import { formatAmount } from '@/utils/money';
import { getSelectedStore } from '@/utils/storeSelection';
import { pickupMethods } from './pickupMethods';

/** A dish as text: "2 House Tea, Sweet". */
export const dishLine = ({ quantity, name, selections }: Pick<CartProduct, 'quantity' | 'name' | 'selections'>) =>
  [`${quantity} ${name}`, choiceLine(selections)].filter(Boolean).join(', ');

/** What the guest agrees to by ordering, as texts: place, time, handoff, dishes and total. */
export const orderSummary = (order: CartState, utensils: readonly Utensils[]) => {
  const { Cart: cart, store } = order;
  const { handoffText, place, when } = setupTexts(store);
  const methods = pickupMethods(getSelectedStore(order)?.pickupOptions);
  const method = methods.find(({ mode }) => mode === cart.deliverymode);
  const { dishes, members: memberDishes } = cartContents(order, utensils);
  return [
    `${handoffText} ${place}`,
    when,
    ...(method ? [method.title] : []),
    ...[...dishes, ...memberDishes].map(dishLine),
    t('payment.totalDue', { total: formatAmount(cart.total) }),
  ];
};

/** The lines that `after` has and `before` lacks. Two lines can read the same. */
export const findNewLines = (before: readonly string[], after: readonly string[]) => {
  const known = [...before];
  return after.filter((line) => {
    const index = known.indexOf(line);
    if (index >= 0) known.splice(index, 1);
    return index < 0;
  });
};
