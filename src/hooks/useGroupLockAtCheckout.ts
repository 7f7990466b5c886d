import { useEffect } from 'react';
import { sendGroupLock } from '@/store/cart/groupLock';
import { useAppDispatch } from './store';

/** Locks the group order while its host is at the checkout, and unlocks it however they leave. */
export const useGroupLockAtCheckout = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void dispatch(sendGroupLock(true));
    return () => {
      // also if the request to lock it has not been answered yet
      void dispatch(sendGroupLock(false));
    };
  }, [dispatch]);
};
