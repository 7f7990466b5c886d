import { useEffect, useState } from 'react';
import { featuresConstants } from '@/config/featuresConstants';
import { getGeolocation } from '@/store/location/position';
import { searchStores } from '@/store/location/searchStores';
import type { AppDispatch } from '@/store/state';
import { checkDistanceWithinMiles } from '@/utils/distance';
import { useAppDispatch } from './store';
import { useIsMember } from './useIsMember';
import { useVisitNumber } from './useVisitNumber';

/**
 * Whether the phone is near a restaurant; "unknown" until that is found out, and if the phone's position is unknown.
 */
export type RestaurantNearness = 'near' | 'away' | 'unknown';

/** Updated each time a member opens the screen. It never asks for permission. */
export const useNearAnyRestaurant = (): RestaurantNearness => {
  const dispatch = useAppDispatch();
  const isMember = useIsMember();
  const visit = useVisitNumber();
  const [nearness, setNearness] = useState<RestaurantNearness>('unknown');
  useEffect(() => {
    if (!visit || !isMember) return;
    let isCurrent = true;
    void dispatch(findNearness()).then((result) => isCurrent && setNearness(result));
    return () => {
      isCurrent = false;
      setNearness('unknown');
    };
  }, [dispatch, visit, isMember]);
  return nearness;
};

const findNearness =
  () =>
  async (dispatch: AppDispatch): Promise<RestaurantNearness> => {
    const position = await dispatch(getGeolocation());
    if (!position.ok) return 'unknown';
    const stores = await searchStores({ near: position.value, limit: 1 });
    if (!stores.ok) return 'unknown';
    const isNear = stores.value.some(({ geoCoordinates }) =>
      checkDistanceWithinMiles(position.value, geoCoordinates, featuresConstants.rewardsRedeemRange),
    );
    return isNear ? 'near' : 'away';
  };
