import type { RefObject } from 'react';
import { showToastAt, type ToastHandle } from '@/components/QELToastMessage';
import { startOver } from '@/hooks/rootNavigation';
import { useUser } from '@/hooks/useUser';
import type { RouteParams } from '@/types/routes';

/** The ways to end the session from the member's page. All lead to the welcome page. */
export const useAccountActions = (email: string, toast: RefObject<ToastHandle | null>) => {
  const user = useUser();
  const endSessionWith = async (request: ReturnType<typeof user.deleteAccount>, params: RouteParams['QELSignIn']) => {
    const outcome = await request;
    if (outcome.ok) startOver({ route: 'QELWelcome' }, { route: 'QELSignIn', params });
    else showToastAt(toast, { type: 'error', message: outcome.message });
  };
  return {
    deleteAccount: () => endSessionWith(user.deleteAccount(), { accountDelete: true }),
    resetPassword: () => endSessionWith(user.userResetPassword(email), { fromResetPassword: true, email }),
  };
};
