import { featuresConstants } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppSelector } from '@/hooks/store';
import { usePhonePosition } from '@/hooks/usePhonePosition';
import { shownSetup } from '@/store/cart/selection';
import { checkDistanceWithinMiles } from '@/utils/distance';

/**
 * Whether the phone is so far from the selected restaurant that it may be the wrong one; false if its position is
 * unknown.
 */
export const useIsFarFromStore = () => {
  const { position } = usePhonePosition();
  const { store, handoff } = shownSetup(useAppSelector(({ cartReducer }) => cartReducer.store));
  const isDelivery = handoff === serviceConstants.cart.deliveryMode;
  const range = featuresConstants[isDelivery ? 'deliveryRange' : 'pickRange'];
  return Boolean(position && store && !checkDistanceWithinMiles(position, store.geoCoordinates, range));
};
