/*
 * Deletes the account or resets the password and then acts on the result: success clears the way
 * to the sign-in, and failure shows its message in the page's toast.
 */
import type { RefObject } from 'react';
import { type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { startOver } from '@/hooks/rootNavigation';
import { useUser } from '@/hooks/useUser';
import type { RouteParams } from '@/types/routes';

/** The ways to end the session from the member's page. All lead to the welcome page. */
export const useEndings = (email: string, toast: RefObject<ToastHandle | null>) => {
  const user = useUser();
  const end = async (ending: ReturnType<typeof user.deleteAccount>, params: RouteParams['QELSignIn']) => {
    const ended = await ending;
    // params tells the sign-in which of the two happened, and after a reset it also carries the
    // email.
    if (ended.ok) startOver({ route: 'QELWelcome' }, { route: 'QELSignIn', params });
    else toastAt(toast, { type: 'error', message: ended.message });
  };
  return {
    deleteAccount: () => end(user.deleteAccount(), { accountDelete: true }),
    resetPassword: () => end(user.userResetPassword(email), { fromResetPassword: true, email }),
  };
};
