/*
 * Takes products and group order from the store and combines them with the menu's utensils through
 * `cartContents`, for use in components.
 */
import { cartContents } from '@/utils/cartContents';
import { useAppSelector } from './store';
import { useMenuUtensils } from './useMenuUtensils';

export const useCartContents = () => {
  const products = useAppSelector(({ cartReducer }) => cartReducer.products);
  const groupOrder = useAppSelector(({ cartReducer }) => cartReducer.groupOrder);
  return cartContents({ products, groupOrder }, useMenuUtensils());
};
