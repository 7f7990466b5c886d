import { setupTexts } from '@/components/orderSetup/orderBarTexts';
import { t } from '@/i18n/translate';
import type { CartState } from '@/store/cart/state';
import type { Utensils } from '@/types/menu';
import { cartContents } from '@/utils/cartContents';
import { choiceLine } from '@/utils/choiceRows';
import { formatAmount } from '@/utils/money';
import { getSelectedStore } from '@/utils/storeSelection';
import { pickupMethods } from './pickupMethods';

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
    ...[...dishes, ...memberDishes].map(({ quantity, name, selections }) =>
      [`${quantity} ${name}`, choiceLine(selections)].filter(Boolean).join(', '),
    ),
    t('payment.totalDue', { total: formatAmount(cart.total) }),
  ];
};
