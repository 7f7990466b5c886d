import { settings } from '@/config/settings';
import { userAPI } from '@/services/user';
import type { UserEventRequest } from '@/types/userEvents';
import { getCartProduct } from '@/utils/cartLines';
import { vxltId } from '@/utils/storeSelection';
import type { AppDispatch, RootState } from './state';

interface UserEvent {
  type: UserEventRequest['type'];
  /** One of the analytics' screen names. */
  page?: string;
  productId?: string;
  fromSuggestedCell?: boolean;
}

/** Tells the user service of a step on the way to an order. Nobody waits for it; one that fails is lost. */
export const handlePublishEvent =
  ({ type, page, productId, fromSuggestedCell }: UserEvent) =>
  async (_: AppDispatch, getState: () => RootState) => {
    const { cartReducer } = getState();
    await userAPI.publishUserEvent({
      type,
      channel: 'Mobile',
      // a brand chosen by a developer does not count
      brand: settings.BRAND,
      details: {
        loyaltyId: String(cartReducer.user.userDetails?.user_id ?? ''),
        locationId: vxltId(cartReducer),
        page,
        ...(productId && { productId }),
        ...(fromSuggestedCell && { sgslProductId: productId }),
        cart: getCartProduct(cartReducer.products),
      },
    });
  };
