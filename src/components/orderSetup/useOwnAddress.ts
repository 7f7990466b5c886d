/*
 * Runs a two-step search, first for the saved addresses and then for a restaurant for the first of
 * them, and reports its progress as `isLooking` and `failure`. A successful result does not go
 * into the state but to the caller through `onFound`. Each run has its own `isAwaited` flag, which
 * its cleanup clears, so a run that was replaced or is no longer wanted can neither call `onFound`
 * nor write state.
 */
import { useEffectEvent, useState } from 'react';
import { useAppDispatch } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useOnChange } from '@/hooks/useOnChange';
import { findDeliveryTo } from '@/store/location/delivery';
import { outcomeOf } from '@/store/operation';
import { getSavedAddress } from '@/store/user/addresses';
import { addressLine, formatAddressList } from '@/utils/address';
import type { WallTime } from '@/utils/storeClock';
import type { Draft } from './draft';

const idle = { isLooking: false, failure: '' };

/**
 * For a delivery without an address, finds the member's first saved address and the restaurant that delivers there at
 * the wanted time. An address out of range is returned without a restaurant.
 */
export const useOwnAddress = (
  isWanted: boolean,
  time: WallTime,
  onFound: (brought: NonNullable<Draft['brought']>) => void,
) => {
  const dispatch = useAppDispatch();
  const isMember = useIsMember();
  const [state, setState] = useState(idle);
  const [attempt, setAttempt] = useState(0);
  const isAsked = isWanted && isMember;
  // Resolves to the failure text; an empty one means that nothing failed, which includes a member
  // without saved addresses. As an effect event it reads the latest `time` and `onFound`, so a new
  // time alone does not start another search.
  const find = useEffectEvent(async (isAwaited: () => boolean) => {
    const saved = await outcomeOf(dispatch(getSavedAddress()));
    if (!saved.ok) return saved.message;
    const [first] = formatAddressList(saved.value);
    if (!first || !isAwaited()) return '';
    const line = addressLine(first.address);
    const offer = await dispatch(findDeliveryTo({ ...first, name: line, saved: first }, time));
    if (offer.kind === 'failed') return offer.message;
    const { address } = offer;
    if (isAwaited()) onFound(offer.kind === 'delivers' || offer.kind === 'shut' ? offer : { address });
    return '';
  });
  useOnChange([isAsked, attempt], () => {
    if (!isAsked) return;
    let isAwaited = true;
    setState({ ...idle, isLooking: true });
    void find(() => isAwaited).then((failure) => isAwaited && setState({ ...idle, failure }));
    return () => {
      isAwaited = false;
      setState(idle);
    };
  });
  // `attempt` is one of the watched values, so raising it starts the search again although
  // `isAsked` has not changed.
  return { ...state, lookAgain: () => setAttempt(attempt + 1) };
};
