import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { useSignInFailureToast } from '@/components/account/useSignInFailureToast';
import type { ToastHandle } from '@/components/QELToastMessage';
import { QELToastModal } from '@/components/QELToastModal';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useSheet } from '@/hooks/useSheet';
import type { ReturnTarget } from '@/types/routes';
import { QELSignInModal } from './QELSignInModal';

/** The address to sign in with, and whether it was just refused for a new account. */
interface SignInValues {
  email: string;
  takenEmail?: string;
}

/** The sheet for users who already have an account, and the function that opens it. */
export const useSignInInstead = (returnTo: ReturnTarget) => {
  const { navigateTo } = useNavigations();
  const { shown, show, close, modal } = useSheet<SignInValues>();
  const toasts = useRef<ToastHandle>(null);
  const showFailure = useSignInFailureToast(toasts);
  const closeSheet = (next: () => void) => void close().then(() => next());

  /** The values to return to from the page for a new password. */
  const valuesToRestore = useRef<SignInValues>(undefined);
  const forgotPassword = (email: string) =>
    closeSheet(() => {
      valuesToRestore.current = { email };
      navigateTo('QELResetPassword', { email, isFromSheet: true });
    });
  const isFocused = useIsFocused();
  useOnChange([isFocused], () => {
    if (!isFocused || !valuesToRestore.current) return;
    void show(valuesToRestore.current);
    valuesToRestore.current = undefined;
  });

  const sheet = (
    <QELToastModal
      {...modal}
      toast={toasts}
      Content={
        <QELSignInModal
          {...shown}
          returnTo={returnTo}
          showFailure={showFailure}
          closeSheet={closeSheet}
          onForgotPassword={forgotPassword}
          onClose={modal.onClose}
        />
      }
    />
  );
  return { sheet, askToSignIn: (takenEmail: string) => void show({ email: takenEmail, takenEmail }) };
};
