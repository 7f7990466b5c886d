/*
 * Turns the outcome of a sign-in into either an error toast or the next step. A failure is worded
 * by `describeSignInRefusal` and ends there; a success dispatches `continueAfterSignIn`, at once
 * or when the sheet calls it back.
 */
import { useAppDispatch } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import type { Outcome } from '@/types/outcome';
import type { ReturnTarget } from '@/types/routes';
import type { UserDetails } from '@/types/session';
import { tID } from '@/utils/testId';
import type { ToastOptions } from '../QELToastMessage';
import { continueAfterSignIn } from './continueAfterSignIn';
import { describeSignInRefusal } from './describeSignInRefusal';

export interface SignInOutcomeOptions {
  returnTo?: ReturnTarget;
  showFailure: (toast: ToastOptions) => void;
  /** In a sheet: closes it and then continues with `next`. */
  closeSheet?: (next: (isSheetOpen?: boolean) => void) => void;
}

/** Handles the end of a sign-in: continues, or shows why it failed. */
export const useHandleSignInOutcome = ({ returnTo, showFailure, closeSheet }: SignInOutcomeOptions) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return async (outcome: Outcome<UserDetails>, loginType?: 'facebook' | 'apple') => {
    if (!outcome.ok) {
      // Only the text is used here, not `isFinal`. With a `loginType` there was no password, so a
      // code such as 400 gives the general message instead of blaming one.
      const { text } = describeSignInRefusal(outcome.code, !loginType);
      showFailure({ type: 'error', message: t(text), testID: tID('qelsignin/toast') });
      return;
    }
    const next = (isSheetOpen?: boolean) =>
      dispatch(continueAfterSignIn(outcome.value, { returnTo, loginType }, isSheetOpen));
    // The sheet passes `isSheetOpen` when it calls `next`; the direct call leaves it undefined and
    // is awaited, so the caller's promise lasts until the dispatch has finished.
    if (closeSheet) closeSheet(next);
    else await next();
  };
};
