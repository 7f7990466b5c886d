/*
 * Connects the address finder to the order: a found address goes to find, and members can also
 * pick one of their saved addresses, which are read from the store.
 */
import { useEffect } from 'react';
import { AddressFinder } from '@/components/address/AddressFinder';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useUser } from '@/hooks/useUser';
import { tID } from '@/utils/testId';
import type { useDelivery } from './useDelivery';

/** The delivery tab: finds an address by text, from the saved ones, or at the phone's position. */
export const DeliveryTab = ({
  find,
  hasOfferedPosition,
}: Pick<ReturnType<typeof useDelivery>, 'find' | 'hasOfferedPosition'>) => {
  const { getSavedAddress } = useUser();
  const isMember = useIsMember();
  const saved = useAppSelector(({ userReducer }) => userReducer.savedAddress);
  // The phone's position is offered only if it was not offered before and the cart has no delivery
  // address yet.
  const hasAddress = useAppSelector(({ cartReducer }) => Boolean(cartReducer.store.delivery?.deliveryAddress));
  // Runs again when isMember changes, so signing in while the tab is open loads the addresses;
  // guests cause no request.
  useEffect(() => {
    if (isMember) void getSavedAddress();
  }, [isMember, getSavedAddress]);
  return (
    <AddressFinder
      onFound={find}
      offersPosition={!hasOfferedPosition && !hasAddress}
      isForOrder
      saved={isMember ? saved : undefined}
      testIDs={{ position: tID('qeldeliverycomponent/find-my-location'), clear: tID('qeldeliverycomponent/clear') }}
    />
  );
};
