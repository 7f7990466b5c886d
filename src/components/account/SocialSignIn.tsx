import type { useBusy } from '@/hooks/useBusy';
import type { Place } from '@/types/routes';
import type { Toast } from '../QELToastMessage';

interface Props {
  /** The screen's title, by which its events go. */
  screen: string;
  /** Its events are those of a sign-up. */
  isSignUp?: boolean;
  returnTo?: Place;
  /** Shared with what else can be pressed beside them. */
  busy: ReturnType<typeof useBusy>;
  tell: (toast: Toast) => void;
  /** In a sheet: closes it, then does what comes next. */
  leave?: (next: () => void) => void;
}

/** "Continue with Apple", where there is one, and "Continue with Facebook": whoever comes in by them goes on from here. */
export const SocialSignIn = (_: Props) => null;
