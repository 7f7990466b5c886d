import { useEffect } from 'react';
import { AddressFinder } from '@/components/address/AddressFinder';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { getSavedAddress } from '@/store/user/addresses';
import type { useDelivery } from './useDelivery';

/** The delivery tab: finds an address by text, from the saved ones, or at the phone's position. */
export const DeliveryTab = ({
  find,
  hasOfferedPosition,
}: Pick<ReturnType<typeof useDelivery>, 'find' | 'hasOfferedPosition'>) => {
  const dispatch = useAppDispatch();
  const isMember = useIsMember();
  const saved = useAppSelector(({ userReducer }) => userReducer.savedAddress);
  const hasAddress = useAppSelector(({ cartReducer }) => Boolean(cartReducer.store.delivery?.deliveryAddress));
  useEffect(() => {
    if (isMember) void dispatch(getSavedAddress());
  }, [isMember, dispatch]);
  return (
    <AddressFinder
      onFound={find}
      offersPosition={!hasOfferedPosition && !hasAddress}
      saved={isMember ? saved : undefined}
    />
  );
};
