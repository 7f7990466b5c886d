import { useEffect } from 'react';
import { updateGroupOrderCartThunk } from '@/store/cart/groupOperations';
import { outcomeOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import { useAppDispatch } from './store';

/** While its host is at the checkout, nobody changes a group order; however they leave it, the others can go on. */
export const useGroupLock = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(setLock(true));
    return () => {
      // also when nobody has heard yet that it is on
      dispatch(setLock(false));
    };
  }, [dispatch]);
};

/** Opens a group order that its host has left locked. */
export const unlockGroup = () => (dispatch: AppDispatch, getState: () => RootState) => {
  if (getState().cartReducer.groupOrder.orderStatus === 'LOCKED') dispatch(setLock(false));
};

/** Only the host can; nobody waits for it. */
const setLock = (isLocked: boolean) => (dispatch: AppDispatch, getState: () => RootState) => {
  if (getState().cartReducer.groupOrder.isHost) void outcomeOf(dispatch(updateGroupOrderCartThunk({ isLocked })));
};
