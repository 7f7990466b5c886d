import { sessionValues } from '@/config/sessionValues';
import { cartAPI } from '@/services/cart';
import { groupOrderAPI } from '@/services/groupOrder';

/** Reads the cart of the active group order, or else one's own. */
export const fetchCart = (locationId: string) => {
  const { activeGroupOrderId } = sessionValues;
  return activeGroupOrderId
    ? groupOrderAPI.getGroupOrder(activeGroupOrderId, locationId)
    : cartAPI.getOrCreateCart(locationId ? { locationId } : {});
};
