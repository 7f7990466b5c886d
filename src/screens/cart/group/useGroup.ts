import { useAppSelector } from '@/hooks/store';
import { useMinute } from '@/hooks/useMinute';
import { getSelectedStore } from '@/utils/storeSelection';
import { groupView } from './groupView';

export const useGroup = () => {
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  return groupView(cart, getSelectedStore(cart) ?? {}, useMinute());
};
