import { settings } from '@/config/settings';
import { userAPI } from '@/services/user';
import type { UserEventRequest } from '@/types/userEvents';
import { getCartProduct } from '@/utils/cartLines';
import { vxltId } from '@/utils/storeSelection';
import type { AppDispatch, RootState } from './state';

interface UserEvent {
  type: UserEventRequest['type'];
  /** One of `eventsConstants.screenName`. */
  page?: string;
  productId?: string;
  fromSuggestedCell?: boolean;
}

/** Reports a step on the way to an order to the user service, without waiting. Failures are ignored. */
export const handlePublishEvent =
  ({ type, page, productId, fromSuggestedCell }: UserEvent) =>
  async (_: AppDispatch, getState: () => RootState) => {
    const { cartReducer } = getState();
    await userAPI.publishUserEvent({
      type,
      channel: 'Mobile',
      // the brand of the build, not the one a tester has switched to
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
