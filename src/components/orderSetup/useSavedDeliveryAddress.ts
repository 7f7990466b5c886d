import { useEffectEvent, useState } from 'react';
import { useIsMember } from '@/hooks/useIsMember';
import { useOnChange } from '@/hooks/useOnChange';
import { useStores } from '@/hooks/useStores';
import { useUser } from '@/hooks/useUser';
import { addressLine, formatAddressList } from '@/utils/address';
import type { LocalTime } from '@/utils/storeClock';
import type { SetupDraft } from './draft';

/**
 * For a delivery without an address, finds the member's first saved address and the restaurant that delivers there at
 * the wanted time. An address out of range is returned without a restaurant.
 */
export const useSavedDeliveryAddress = (
  isWanted: boolean,
  time: LocalTime,
  onFound: (delivery: NonNullable<SetupDraft['delivery']>) => void,
) => {
  const { getSavedAddress } = useUser();
  const { findStoreForAddress } = useStores();
  const isMember = useIsMember();
  /** Undefined until the search has ended. */
  const [result, setResult] = useState<{ failure: string }>();
  const [attempt, setAttempt] = useState(0);
  const mustLoad = isWanted && isMember;
  const find = useEffectEvent(async (isWaiting: () => boolean) => {
    const saved = await getSavedAddress();
    if (!saved.ok) return saved.message;
    const [first] = formatAddressList(saved.value);
    if (!first || !isWaiting()) return '';
    const line = addressLine(first.address);
    const offer = await findStoreForAddress({ ...first, name: line, saved: first }, time);
    if (offer.kind === 'failed') return offer.message;
    const { address } = offer;
    if (isWaiting()) onFound(offer.kind === 'delivers' || offer.kind === 'shut' ? offer : { address });
    return '';
  });
  useOnChange([mustLoad, attempt], () => {
    if (!mustLoad) return;
    let isWaiting = true;
    void find(() => isWaiting).then((failure) => isWaiting && setResult({ failure }));
    return () => {
      isWaiting = false;
      setResult(undefined);
    };
  });
  return { isLoading: mustLoad && !result, failure: result?.failure ?? '', retry: () => setAttempt(attempt + 1) };
};
