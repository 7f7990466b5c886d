/*
 * Turns the outcome of a sign-in into either an error toast or the way on. A failure ends in
 * `tell`, while a success hands the user's details to `goOn`, directly or through the sheet that
 * is asked to close first.
 */
import { useAppDispatch } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import type { Outcome } from '@/types/outcome';
import type { ReturnPlace } from '@/types/routes';
import type { UserDetails } from '@/types/session';
import { tID } from '@/utils/testId';
import type { Toast } from '../QELToastMessage';
import { signInRefusal } from './signInRefusal';
import { goOn } from './wayIn';

export interface Entrance {
  returnTo?: ReturnPlace;
  tell: (toast: Toast) => void;
  /** In a sheet: closes it and then continues with `next`. */
  leave?: (next: (isHere?: boolean) => void) => void;
}

/** Handles the end of a sign-in: continues, or shows why it failed. */
export const useEntrance = ({ returnTo, tell, leave }: Entrance) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return async (entered: Outcome<UserDetails>, loginType?: 'facebook' | 'apple') => {
    if (!entered.ok) {
      // Facebook and Apple sign-ins involve no password here, so a code such as 400 does not read
      // as a wrong password.
      const { text } = signInRefusal(entered.code, !loginType);
      tell({ type: 'error', message: t(text), testID: tID('qelsignin/toast') });
      return;
    }
    const next = (isHere?: boolean) => dispatch(goOn(entered.value, { returnTo, loginType }, isHere));
    // The sheet decides when `next` runs and what `isHere` is; without a sheet it stays undefined
    // and `goOn` uses false.
    if (leave) leave(next);
    else await next();
  };
};
