import { sessionValues } from '@/config/sessionValues';
import { cartAPI } from '@/services/cart';
import { groupOrderAPI } from '@/services/groupOrder';

/** The cart of the group order in which this device takes part, or one's own. */
export const fetchCart = (locationId: string) => {
  const { activeGroupOrderId } = sessionValues;
  return activeGroupOrderId
    ? groupOrderAPI.getGroupOrder(activeGroupOrderId, locationId)
    : cartAPI.getOrCreateCart(locationId ? { locationId } : {});
};
