/*
 * Shows a prompt with email sign-up, social sign-in and a sign-in link, and delays what follows
 * until the sheet has disappeared. Each way out passes its continuation to `closeSheet`, which
 * stores it in a ref and asks the parent to close. When the modal reports that it is hidden, the
 * stored step runs. The refs carry this state because a change must be seen at once by callbacks
 * that are already running, and needs no new render.
 */
import { useEffect, useRef } from 'react';
import { Pressable } from 'react-native';
import { navigate } from '@/hooks/rootNavigation';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { look } from '@/styles/look';
import { accountPromptStyles } from '@/styles/prompts';
import { useTheme } from '@/theme/ThemeProvider';
import type { ReturnTarget } from '@/types/routes';
import { Icon } from '../Icon';
import { Prompt } from '../Prompt';
import { QELText } from '../QELText';
import type { ToastHandle } from '../QELToastMessage';
import { QELToastModal } from '../QELToastModal';
import { SocialSignIn } from './SocialSignIn';
import { useSignInFailureToast } from './useSignInFailureToast';

/**
 * What the opening screen supplies. The parent owns the visibility, so `onClose` has to lead to
 * `isVisible` being false; otherwise a stored step keeps waiting.
 */
export interface SignInSheetProps {
  isVisible: boolean;
  onClose: () => void;
  /** The sheet is gone and the next page is open. */
  onModalHide?: () => void;
  /**
   * Handed on to the sign-up and sign-in pages as well as to the social sign-in, so that each
   * route can lead back.
   */
  returnTo: ReturnTarget;
}

interface Props extends SignInSheetProps {
  iconName: IconName;
  /**
   * Serves twice: translated as the heading and, through `clickName`, as the screen that the
   * social sign-in reports.
   */
  title: ClickKey;
  message?: string;
  signUp: ClickKey;
  signIn: ClickKey;
  /** The screen name for analytics. */
  screenName: string;
  testID?: string;
  testIDs?: { title?: string; close?: string; signUp?: string; signIn?: string; apple?: string; facebook?: string };
}

/** A sheet in which a guest signs in, or goes on to sign up. The next step waits until the sheet is gone. */
export const SignInSheet = ({ isVisible, onClose, onModalHide, returnTo, testIDs, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = accountPromptStyles(theme);
  const { t } = useTranslation();
  const busy = useBusyButton();
  const toast = useRef<ToastHandle>(null);
  const showFailure = useSignInFailureToast(toast);
  const isSheetMounted = useRef(false);
  const nextStep = useRef<() => void>(undefined);
  // Set on opening but not cleared when `isVisible` turns false, since the sheet is still closing
  // then. `onModalHide` clears it.
  useEffect(() => {
    if (isVisible) isSheetMounted.current = true;
  }, [isVisible]);
  // Kept apart from the effect above: as its cleanup, this would also run when closing starts, and
  // a sign-in that ends at that moment would continue before the sheet is gone.
  useEffect(
    () => () => {
      isSheetMounted.current = false;
    },
    [],
  );

  const closeSheet = (next: (isSheetOpen?: boolean) => void) => {
    // the user may have closed the sheet or left the screen during the sign-in
    if (!isSheetMounted.current) return next();
    // `next` receives true here and nothing in the direct call above. That is how the continuation
    // learns that the sign-in ended with the sheet still there.
    nextStep.current = () => next(true);
    onClose();
  };
  const open = (route: 'QELSignUp' | 'QELSignIn', text: ClickKey) => {
    // While a social sign-in is running, the links do nothing, so two ways of signing in cannot
    // overlap.
    const [isBusy] = busy;
    if (isBusy) return;
    closeSheet(() => navigate(route, { returnTo }));
    analyticsClick(clickName(text), props.screenName);
  };
  return (
    <QELToastModal
      isVisible={isVisible}
      onClose={onClose}
      onModalHide={() => {
        // Cleared before the step runs, so that a `closeSheet` called from within it continues
        // directly and does not wait for a second hide.
        isSheetMounted.current = false;
        nextStep.current?.();
        // Forgotten after use. If the user later dismisses the reopened sheet, the old step must
        // not run again.
        nextStep.current = undefined;
        onModalHide?.();
      }}
      toast={toast}
      Content={
        <Prompt
          iconName={props.iconName}
          title={t(props.title)}
          message={props.message}
          buttons={[
            { title: t(props.signUp), onPress: () => open('QELSignUp', props.signUp), testID: testIDs?.signUp },
          ]}
          below={
            <>
              <SocialSignIn
                screen={clickName(props.title)}
                isSignUp
                returnTo={returnTo}
                busy={busy}
                showFailure={showFailure}
                closeSheet={closeSheet}
                testIDs={testIDs}
              />
              <Pressable
                role="link"
                onPress={() => open('QELSignIn', props.signIn)}
                style={({ pressed }) => [styles.link, pressed && styles.pressed]}
                testID={testIDs?.signIn}
              >
                <QELText style={styles.linkText}>{t(props.signIn)}</QELText>
                <Icon name="chevron-right-small" width={12} height={12} fill={look(theme).ink} />
              </Pressable>
            </>
          }
          onClose={onClose}
          testID={props.testID}
          testIDs={testIDs}
        />
      }
    />
  );
};
