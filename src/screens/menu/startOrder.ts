import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import type { AppDispatch, RootState } from '@/store/state';
import { getLocationByIDThunk } from '@/store/user/stores';
import { willStoreAvailble } from '@/utils/hours';
import { getSelectedStore } from '@/utils/storeSelection';

/**
 * Looks, when an order is started, whether its restaurant takes it. One that does not sends the guest home, where that
 * is told. True while somebody who orders again has to wait for the answer.
 */
export const useStartOrderCheck = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isMenuTabPressed = useAppSelector(({ menuReducer }) => menuReducer.isMenuTabPressed);
  const mustWait = useAppSelector(isOrderedAgain);
  const [isChecking, setChecking] = useState(false);
  useEffect(() => {
    if (isMenuTabPressed) return;
    const check = async () => {
      setChecking(true);
      const isBlocked = await dispatch(isStoreBlocked()).finally(() => setChecking(false));
      if (!isBlocked || !navigation.isFocused()) return;
      navigateToTab('home', { isStoreShut: true });
    };
    void check();
  }, [isMenuTabPressed, dispatch, navigation]);
  return isChecking && mustWait;
};

/** Whether the selected restaurant, as it is now, takes no orders. */
export const isStoreBlocked = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const chosen = getSelectedStore(getState().cartReducer);
  if (!chosen) return false;
  const found = await dispatch(getLocationByIDThunk([chosen.vxltId]));
  const store = (found.ok && found.value[0]) || chosen;
  const { isTemporarilyClosed, isPermanentlyClosed, isOnlineOrderingUnavailable } = willStoreAvailble(store);
  const isBlocked = isTemporarilyClosed || isPermanentlyClosed || isOnlineOrderingUnavailable;
  // the guest may have gone on to another one meanwhile
  return isBlocked && getSelectedStore(getState().cartReducer)?.vxltId === chosen.vxltId;
};

const isOrderedAgain = ({ cartReducer, userReducer }: RootState) =>
  Boolean(cartReducer.user.token) && cartReducer.isStartOrder && userReducer.orderhistorylist.length > 0;
