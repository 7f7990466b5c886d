import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useStores } from '@/hooks/useStores';
import type { RootState } from '@/store/state';

/**
 * When an order starts, checks whether the restaurant takes it. If not, the guest goes to home, which says so. Returns
 * true while the answer is pending.
 */
export const useStartOrderCheck = () => {
  const { checkIfSelectedStoreBlocked } = useStores();
  const navigation = useNavigation();
  const isMenuTabPressed = useAppSelector(({ menuReducer }) => menuReducer.isMenuTabPressed);
  const mustWait = useAppSelector(hasOrderedBefore);
  const [isChecking, setChecking] = useState(false);
  useEffect(() => {
    if (isMenuTabPressed) return;
    const check = async () => {
      setChecking(true);
      const isBlocked = await checkIfSelectedStoreBlocked().finally(() => setChecking(false));
      if (!isBlocked || !navigation.isFocused()) return;
      navigateToTab('home', { isStoreClosed: true });
    };
    void check();
  }, [isMenuTabPressed, checkIfSelectedStoreBlocked, navigation]);
  return isChecking && mustWait;
};

const hasOrderedBefore = ({ cartReducer, userReducer }: RootState) =>
  Boolean(cartReducer.user.token) && cartReducer.isStartOrder && userReducer.orderhistorylist.length > 0;
