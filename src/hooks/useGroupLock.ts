import { useEffect } from 'react';
import { updateGroupOrderCartThunk } from '@/store/cart/groupOperations';
import { outcomeOf } from '@/store/operation';
import type { AppDispatch, RootState } from '@/store/state';
import { useAppDispatch } from './store';

/** While its host is at the checkout, nobody changes a group order; however they leave it, the others can go on. */
export const useGroupLock = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(lockGroup(true));
    return () => {
      dispatch(lockGroup(false));
    };
  }, [dispatch]);
};

/** For the host of a group order that is otherwise; nobody waits for it. */
export const lockGroup = (isLocked: boolean) => (dispatch: AppDispatch, getState: () => RootState) => {
  const { isHost, orderStatus } = getState().cartReducer.groupOrder;
  if (isHost && (isLocked || orderStatus === 'LOCKED'))
    void outcomeOf(dispatch(updateGroupOrderCartThunk({ isLocked })));
};
