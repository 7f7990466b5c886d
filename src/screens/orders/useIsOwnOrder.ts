import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { getOrderHistoryListThunk } from '@/store/user/orders';

/**
 * Whether an order is the member's. One that was placed before they came in is a guest's: it becomes theirs when they sign
 * up, and not when they sign in. Only the services know, among whose orders it stands.
 */
export const useIsOwnOrder = (orderId: string, isPlacedNow = false) => {
  const dispatch = useAppDispatch();
  const isMember = useIsMember();
  const isListed = useAppSelector(({ userReducer }) => userReducer.orderhistorylist.some((o) => o.orderId === orderId));
  const [isPlaced] = useState(isMember && isPlacedNow);
  const isOpen = isMember && !isPlaced && !isListed;
  useEffect(() => {
    if (isOpen) void dispatch(getOrderHistoryListThunk());
  }, [isOpen, dispatch]);
  return isMember && !isOpen;
};
