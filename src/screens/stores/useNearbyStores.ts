import { useLayoutEffect, useRef, useState } from 'react';
import { useAppState } from '@/hooks/useAppState';
import { useStoreSearch } from '@/hooks/useStoreSearch';
import type { Position } from '@/types/device';

/** Rounded to about a hundred metres, because the position of a phone always varies a little. */
const positionKey = ({ latitude, longitude }: Position) => `${latitude.toFixed(3)} ${longitude.toFixed(3)}`;

/**
 * The restaurants around a place. They are loaded again when the guest returns to the app, except from the maps or
 * phone app.
 */
export const useNearbyStores = (near: Position | null) => {
  const { search, ...found } = useStoreSearch();
  const isAway = useRef(false);
  const reload = () => search(near && { near });
  const place = near && positionKey(near);
  const [searchedPlace, setSearchedPlace] = useState(place);
  // before the first render, which would otherwise show an empty list
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each place
  useLayoutEffect(() => {
    setSearchedPlace(place);
    reload();
  }, [place]);
  useAppState({ onForeground: () => !isAway.current && reload() });
  return {
    ...found,
    // the previous place's restaurants go at once, not only when the search begins
    ...(place !== searchedPlace && { stores: [], isLoading: true }),
    reload,
    /** Call this when the maps or phone app opens from a restaurant's details. */
    setAway: (isOut: boolean) => {
      isAway.current = isOut;
    },
  };
};
