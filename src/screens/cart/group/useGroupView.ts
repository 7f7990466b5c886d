/*
 * Gathers what `groupView` needs from the store, the menu and the clock, and returns its result
 * for the cart screen. The members' cart items are first converted to dishes with the help of the
 * menu's utensils.
 */
import { useAppSelector } from '@/hooks/store';
import { useCurrentTime } from '@/hooks/useCurrentTime';
import { useMenuUtensils } from '@/hooks/useMenuUtensils';
import { dishesOf } from '@/utils/cartContents';
import { getSelectedStore } from '@/utils/storeSelection';
import { groupView } from './groupView';

export const useGroupView = () => {
  const groupOrder = useAppSelector(({ cartReducer }) => cartReducer.groupOrder);
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  const store = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer));
  const utensils = useMenuUtensils();
  // Builds new objects, as the state of the store must not be changed. Without participants this
  // stays `undefined`, and `groupView` then falls back to an empty list.
  const participants = groupOrder.participants?.map((member) => ({
    ...member,
    cartItems: dishesOf(member.cartItems, utensils),
  }));
  // outside of the call below, so that the React Compiler can memoise the rest
  const now = useCurrentTime();
  return groupView({ groupOrder: { ...groupOrder, participants }, Cart: cart }, store ?? {}, now);
};
