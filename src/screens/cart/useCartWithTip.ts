import { useAppSelector } from '@/hooks/store';
import { cartWithChosenTip } from '@/store/cart/tip';
import { toCents } from '@/utils/money';

/** The cart with the tip it will have at the checkout. */
export const useCartWithTip = () => {
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  const choice = useAppSelector(({ cartReducer }) => cartReducer.tipAmountReducer);
  return toCents(cart.tip) > 0 ? cartWithChosenTip(cart, choice) : cart;
};
