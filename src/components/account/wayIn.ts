import { goOnInEntrance, isInEntrance, isOpen, leaveEntrance, startOver, tabRoute } from '@/hooks/rootNavigation';
import { startRoute } from '@/hooks/startRoute';
import { getCartListWithoutCartId } from '@/store/cart/operations';
import { endSession } from '@/store/endSession';
import { selectMemberStore } from '@/store/location/memberStart';
import type { AppDispatch, RootState } from '@/store/state';
import { forgetGuest } from '@/store/user/startSession';
import type { Destination, Place } from '@/types/routes';
import type { UserDetails } from '@/types/session';
import { vxltId } from '@/utils/storeSelection';
import { greet } from './QELSignedInToast';

/** How somebody has come into an account. */
export interface Entry {
  /** Where they were when they were asked to. */
  returnTo?: Place;
  /** The account was made just now. */
  isNew?: boolean;
  /** They have read what the programme gives, and need no tour of it. */
  isInformed?: boolean;
  /** Who vouches for them. */
  loginType?: 'facebook' | 'apple';
}

/** The one way on from every way in: what the account still lacks, or a place to return to. Else a member's own start. */
export const wayIn = (
  { audience_token, phone }: UserDetails,
  { returnTo, isNew, isInformed, loginType }: Entry,
): Destination | undefined => {
  if (audience_token) return { route: 'QELConfirmPersonal', params: { returnTo } };
  if (loginType && !phone) return { route: 'QELOneLastThing', params: { returnTo, loginType } };
  if (isNew && !isInformed) return { route: 'QELOnboarding', params: { returnTo } };
  return undefined;
};

/**
 * Takes whoever has come in to where they go on. Who has left the sign-in meanwhile stays where they are; `isHere`: they
 * have come in by a sheet that was still open.
 */
export const goOn =
  (member: UserDetails, entry: Entry = {}, isHere = false) =>
  async (dispatch: AppDispatch) => {
    const next = wayIn(member, entry);
    if (next && ((await isInEntrance()) || isHere)) goOnInEntrance(next);
    // nobody is asked for details in the middle of something else: they go on as the guest that they were
    else if (member.audience_token) await dispatch(endSession('signOut'));
    else await dispatch(arrive(entry, isHere));
  };

/**
 * The end of every way in: back where it began, else where a member starts. Without a restaurant the member gets their own
 * in any case.
 */
export const arrive =
  ({ returnTo, isNew = false }: Entry, isHere = false) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const isStillHere = await isInEntrance();
    // whoever has gone on ordering keeps what they entered, and so does an open checkout
    if ((isStillHere || isHere) && !isOpen('QELCheckout')) dispatch(forgetGuest());
    const goesOn = returnTo !== undefined || !isStillHere;
    // the guest's dishes are there already; the member may have had more
    if (goesOn && vxltId(getState().cartReducer)) void dispatch(getCartListWithoutCartId());
    else await dispatch(selectMemberStore());
    if (!getState().cartReducer.user.token) return;

    if (await isInEntrance()) {
      const start = startRoute({ cart: getState().cartReducer });
      const menu = { route: 'QELMenu', params: { screen: tabRoute('menu') } } as const;
      if (returnTo) leaveEntrance(returnTo);
      else startOver(start.route === 'QELMenu' ? menu : start);
    }
    greet(isNew);
  };
