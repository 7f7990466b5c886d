import { cartContents } from '@/utils/cartContents';
import { useAppSelector } from './store';
import { useUtensils } from './useUtensils';

export const useCartContents = () => {
  const products = useAppSelector(({ cartReducer }) => cartReducer.products);
  const groupOrder = useAppSelector(({ cartReducer }) => cartReducer.groupOrder);
  return cartContents({ products, groupOrder }, useUtensils());
};
