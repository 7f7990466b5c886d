import { cartContents } from '@/utils/cartCount';
import { useAppSelector } from './store';

export const useCartContents = () => {
  const products = useAppSelector(({ cartReducer }) => cartReducer.products);
  const groupOrder = useAppSelector(({ cartReducer }) => cartReducer.groupOrder);
  const utensils = useAppSelector(({ menuReducer }) => menuReducer.categories.utensils);
  return cartContents({ products, groupOrder }, utensils);
};
