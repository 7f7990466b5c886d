/*
 * Sends the requests for deleting the account and resetting the password, and treats their outcome
 * in one place. On success the open screens are replaced; on failure the page stays and its toast
 * shows the message.
 */
import type { RefObject } from 'react';
import { showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { replaceOpenScreens } from '@/hooks/rootNavigation';
import { useUser } from '@/hooks/useUser';
import type { RouteParams } from '@/types/routes';

/** What ends the member's session on this page. Both lead to the welcome page and the sign-in. */
export const useAccountActions = (email: string, toast: RefObject<ToastHandle | null>) => {
  const user = useUser();
  // Receives a request that has already been started, so the calls must stay inside the returned
  // functions, or they would run at render.
  const endSessionWith = async (
    request: ReturnType<typeof user.deleteAccountThunk>,
    params: RouteParams['QELSignIn'],
  ) => {
    const outcome = await request;
    if (outcome.ok) replaceOpenScreens({ route: 'QELWelcome' }, { route: 'QELSignIn', params });
    else showToastInArea(toast, { type: 'error', message: outcome.message });
  };
  return {
    deleteAccount: () => endSessionWith(user.deleteAccountThunk(), { accountDelete: true }),
    resetPassword: () => endSessionWith(user.userResetPassword(email), { fromResetPassword: true, email }),
  };
};
