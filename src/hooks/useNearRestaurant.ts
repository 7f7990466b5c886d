import { useEffect, useState } from 'react';
import { featuresConstants } from '@/config/featuresConstants';
import { getGeolocation } from '@/store/location/position';
import { searchStores } from '@/store/location/searchStores';
import type { AppDispatch } from '@/store/state';
import { checkDistanceWithinMiles } from '@/utils/distance';
import { useAppDispatch } from './store';
import { useInFront } from './useInFront';
import { useIsMember } from './useIsMember';

/**
 * Whether the phone is near a restaurant; "unknown" until that is found out, and if the phone's position is unknown.
 */
export type Nearness = 'near' | 'away' | 'unknown';

/** Updated each time a member opens the screen. It never asks for permission. */
export const useNearRestaurant = (): Nearness => {
  const dispatch = useAppDispatch();
  const isMember = useIsMember();
  const time = useInFront();
  const [nearness, setNearness] = useState<Nearness>('unknown');
  useEffect(() => {
    if (!time || !isMember) return;
    let isHere = true;
    void dispatch(findNearness()).then((found) => isHere && setNearness(found));
    return () => {
      isHere = false;
      setNearness('unknown');
    };
  }, [dispatch, time, isMember]);
  return nearness;
};

const findNearness =
  () =>
  async (dispatch: AppDispatch): Promise<Nearness> => {
    const located = await dispatch(getGeolocation());
    if (!located.ok) return 'unknown';
    const found = await searchStores({ near: located.value, limit: 1 });
    if (!found.ok) return 'unknown';
    const isNear = found.value.some(({ geoCoordinates }) =>
      checkDistanceWithinMiles(located.value, geoCoordinates, featuresConstants.rewardsRedeemRange),
    );
    return isNear ? 'near' : 'away';
  };
