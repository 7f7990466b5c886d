import { keys } from '@/config/appConstants';
import { analyticsLoyaltyUserId } from '@/services/analytics';
import { updateContext } from '@/services/featureConfig';
import type { UserDetails } from '@/types/session';
import { storeAsyncData } from '@/utils/storage';
import { forgetGuestContact, onLogin } from '../cart/slice';
import { setSelectedPaymentMethod } from '../checkout/slice';
import { resetGuestCardsList } from '../guest/slice';
import { success, type Thunk } from '../operation';
import type { AppDispatch } from '../state';
import { loadMenuAllergenFilter } from './preferences';
import { getLoggedInUserContactInfo } from './profile';
import { registerForPush } from './pushRegistration';
import { replaceGiftCardsList, setSignInAnswerLost } from './slice';

/**
 * Starts a member's session on this phone, after the tokens were stored. The guest's cart, selection and current order
 * become the member's. If the account lacks details, nothing changes until they are there.
 */
export const startSession =
  (userDetails: UserDetails): Thunk<UserDetails> =>
  async (dispatch) => {
    const { access_token: token, refresh_token, user_id, email } = userDetails;
    dispatch(onLogin({ token, refresh_token, isLoggedIn: true, userDetails }));
    if (!token) return success(userDetails);
    dispatch(setSignInAnswerLost(false));

    analyticsLoyaltyUserId(String(user_id));
    void updateContext({ isLoggedIn: true, userDetails });
    await storeAsyncData(keys.profileUpdate, 'false');
    void dispatch(registerForPush(email));
    void dispatch(getLoggedInUserContactInfo());
    void dispatch(loadMenuAllergenFilter());
    return success(userDetails);
  };

/** Removes the payment and contact data that the guest has entered. */
export const removeEnteredPaymentAndContact = () => (dispatch: AppDispatch) => {
  dispatch(replaceGiftCardsList([]));
  dispatch(resetGuestCardsList());
  dispatch(setSelectedPaymentMethod([]));
  dispatch(forgetGuestContact());
};
