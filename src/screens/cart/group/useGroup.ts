import { useAppSelector } from '@/hooks/store';
import { useMinute } from '@/hooks/useMinute';
import { getSelectedStore } from '@/utils/storeSelection';
import { groupView } from './groupView';

export const useGroup = () => {
  const groupOrder = useAppSelector(({ cartReducer }) => cartReducer.groupOrder);
  const cart = useAppSelector(({ cartReducer }) => cartReducer.Cart);
  const store = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer));
  // outside of the object below, so that the React Compiler can memoise the rest
  const now = useMinute();
  return groupView({ groupOrder, Cart: cart }, store ?? {}, now);
};
