import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { findDeliveryTo } from '@/store/location/delivery';
import { outcomeOf } from '@/store/operation';
import { getSavedAddress } from '@/store/user/addresses';
import { addressLine, formatAddressList } from '@/utils/address';
import type { Draft } from './draft';

/**
 * Finds the address that a member has saved first, and who delivers there, when an order is to be brought and nobody has
 * said where to. Gives whether that is under way.
 */
export const useOwnAddress = (isWanted: boolean, onFound: (brought: NonNullable<Draft['brought']>) => void) => {
  const dispatch = useAppDispatch();
  const isMember = useIsMember();
  const [isLooking, setLooking] = useState(false);
  const isAsked = isWanted && isMember;
  const tell = useEffectEvent(onFound);
  useEffect(() => {
    if (!isAsked) return;
    let isAwaited = true;
    const look = async () => {
      const saved = await outcomeOf(dispatch(getSavedAddress()));
      const [first] = saved.ok ? formatAddressList(saved.value) : [];
      if (!first || !isAwaited) return;
      const offer = await dispatch(findDeliveryTo({ ...first, name: addressLine(first.address), saved: first }));
      if (isAwaited && (offer.kind === 'delivers' || offer.kind === 'shut')) tell(offer);
    };
    setLooking(true);
    void look().finally(() => isAwaited && setLooking(false));
    return () => {
      isAwaited = false;
      setLooking(false);
    };
  }, [isAsked, dispatch]);
  return isLooking;
};
