import { useEffect, useState } from 'react';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useUser } from '@/hooks/useUser';

/**
 * Whether the order belongs to the member. An order placed as a guest becomes theirs if they sign up, but not if they
 * sign in. Only the services know that, so the member's orders are loaded.
 */
export const useIsOwnOrder = (orderId: string, isPlacedNow = false) => {
  const { getOrderHistoryListThunk: getOrderHistory } = useUser();
  const isMember = useIsMember();
  const isListed = useAppSelector(({ userReducer }) => userReducer.orderhistorylist.some((o) => o.orderId === orderId));
  const [wasPlacedAsMember] = useState(isMember && isPlacedNow);
  const isUnknown = isMember && !wasPlacedAsMember && !isListed;
  useEffect(() => {
    if (isUnknown) void getOrderHistory();
  }, [isUnknown, getOrderHistory]);
  return isMember && !isUnknown;
};
