import { useLayoutEffect, useRef } from 'react';
import { useAppState } from '@/hooks/useAppState';
import { useStoreSearch } from '@/hooks/useStoreSearch';
import type { Position } from '@/types/device';

/** About a hundred metres: a phone that lies still never finds itself at the same place twice. */
const spot = ({ latitude, longitude }: Position) => `${latitude.toFixed(3)} ${longitude.toFixed(3)}`;

/**
 * The restaurants around a place, as they are now: looked for anew when the guest comes back to the app, but not from
 * the phone's maps or a call to one of them.
 */
export const useNearbyStores = (near: Position | null) => {
  const { search, ...found } = useStoreSearch();
  const isAway = useRef(false);
  const look = () => search(near && { near });
  // before anything is drawn, or there would seem to be none
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each place
  useLayoutEffect(look, [near && spot(near)]);
  useAppState({ onForeground: () => !isAway.current && look() });
  return {
    ...found,
    look,
    /** For the details of a restaurant, from which maps and dialler open. */
    setAway: (isOut: boolean) => {
      isAway.current = isOut;
    },
  };
};
