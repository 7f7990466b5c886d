import { analyticsLoyaltyUserId } from '@/services/analytics';
import { updateContext } from '@/services/featureConfig';
import { selectStartingStore } from '@/store/location/startingStore';
import type { AppDispatch } from '@/store/state';
import type { Destination } from '@/types/routes';

/**
 * Where a guest starts: in the menu of the nearest open restaurant, which this selects, or at the restaurant search.
 */
export const findGuestStart =
  () =>
  async (dispatch: AppDispatch): Promise<Destination> => {
    void updateContext();
    analyticsLoyaltyUserId('null');
    const { store } = await dispatch(selectStartingStore());
    return store ? { route: 'QELMenu', params: { screen: 'menu' } } : { route: 'QELStoreSearch' };
  };
