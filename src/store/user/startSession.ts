import { keys } from '@/config/appConstants';
import { analyticsLoyaltyUserId } from '@/services/analytics';
import { updateContext } from '@/services/featureConfig';
import type { UserDetails } from '@/types/session';
import { storeAsyncData } from '@/utils/storage';
import { onLogin, updateGuestContact } from '../cart/slice';
import { setSelectedPaymentMethod } from '../checkout/slice';
import { resetGuestCardsList } from '../guest/slice';
import { done, type Thunk } from '../operation';
import type { AppDispatch } from '../state';
import { markAllergens, registerForPush } from './preferences';
import { getLoggedInUserContactInfo } from './profile';
import { replaceGiftCardsList } from './slice';

/**
 * Begins a member's session on this device; the services have kept the tokens already. The guest's cart has become the
 * member's, and so have the restaurant and the order under way. An account that lacks details waits for them, and
 * changes nothing yet.
 */
export const startSession =
  (userDetails: UserDetails): Thunk<UserDetails> =>
  async (dispatch) => {
    const { access_token: token, refresh_token, user_id, email } = userDetails;
    dispatch(onLogin({ token, refresh_token, isLoggedIn: true, userDetails }));
    if (!token) return done(userDetails);

    analyticsLoyaltyUserId(String(user_id));
    void updateContext({ isLoggedIn: true, userDetails });
    await storeAsyncData(keys.profileUpdate, 'false');
    void registerForPush(email);
    void dispatch(getLoggedInUserContactInfo());
    void dispatch(markAllergens());
    return done(userDetails);
  };

/** What the guest has entered to pay and to be reached is not the member's. */
export const forgetGuest = () => (dispatch: AppDispatch) => {
  dispatch(replaceGiftCardsList([]));
  dispatch(resetGuestCardsList());
  dispatch(setSelectedPaymentMethod([]));
  dispatch(updateGuestContact({}));
};
