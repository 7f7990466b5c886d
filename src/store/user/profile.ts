import { profileInfo } from '@/services/user';
import type { Profile } from '@/types/session';
import { inTurn } from '@/utils/inTurn';
import { onUpdateUserDetails } from '../cart/slice';
import { dataOf, done, type Thunk } from '../operation';
import { setUserContactData } from '../rewards/slice';
import type { AppDispatch, RootState } from '../state';

/** One after another, so that no late profile replaces a newer one. */
export const profileTurn = inTurn();

/** The member's profile as the service has it now. */
export const getLoggedInUserContactInfo = (): Thunk => async (dispatch) => {
  const profile = dataOf(await profileTurn(() => profileInfo.getUserContactInfo()));
  if (!profile.ok) return profile;
  dispatch(takeProfile(profile.value));
  return done(undefined);
};

export const takeProfile = (profile: Profile) => (dispatch: AppDispatch, getState: () => RootState) => {
  const { user } = getState().cartReducer;
  dispatch(onUpdateUserDetails({ ...user, userDetails: { ...user.userDetails, ...profile } }));
  const { user_code, referral_code } = profile;
  dispatch(setUserContactData({ contactData: { user_code, referral_code } }));
};
