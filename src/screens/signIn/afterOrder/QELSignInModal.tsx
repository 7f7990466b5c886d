/*
 * Shows a sheet's content: a close button, a heading, a toast in the flow of the page, and the
 * sign-in form with its help texts. Everything in the props apart from `takenEmail` and `onClose`
 * goes on to `SignInForm` unchanged, so the caller decides what that form does. When `takenEmail`
 * is set, an effect raises an error toast naming the address through the ref of the toast rendered
 * above the form. Without it the same content opens with no message.
 */
import { type ComponentProps, use, useRef } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { Account } from '@/art/loyaltyMarks';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { SheetIdContext } from '@/hooks/headings';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { qelmodalcontentstyles } from '@/styles/modals';
import { signInSheetStyles } from '@/styles/prefilledSignup';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { SignInHelp } from '../SignInFooter';
import { SignInForm } from '../SignInForm';
import { signInHelpTestIDs } from '../signInHelpTestIDs';

interface Props extends ComponentProps<typeof SignInForm> {
  /** The address for which the user tried to create a second account. */
  takenEmail?: string;
  onClose: () => void;
}

/** The content of a sheet for signing in instead of signing up. */
export const QELSignInModal = ({ takenEmail, onClose, ...form }: Props) => {
  const { theme } = useTheme();
  const styles = qelmodalcontentstyles(theme);
  const { t } = useTranslation();
  // The heading takes its id from the context instead of making one, so the provider of the id can
  // refer to this title.
  const titleId = use(SheetIdContext);
  const toast = useRef<ToastHandle>(null);

  // With an empty dependency list the message is not raised again when `takenEmail` or the
  // language changes later.
  useOnChange([], () => {
    // `useSignInInstead` reopens the sheet with just an `email` after the page for a new password,
    // so no error appears then.
    if (!takenEmail) return;
    // The address is put between two translated halves, and no spaces are added, so any space
    // around it has to be in the texts.
    const [before, after] = [t('signUp.signUpEmailAlreadyRegistered1'), t('signUp.signUpEmailAlreadyRegistered2')];
    const testID = tID('qelpersonalinfo/drawer-close');
    toast.current?.toast({ type: 'error', message: `${before}${takenEmail}${after}`, staysOpen: true, testID });
  });

  return (
    <View style={styles.mainView}>
      <Pressable
        role="button"
        aria-label={t('accessiblityLabel.close')}
        onPress={onClose}
        testID={tID('qelsigninmodal/back')}
        style={({ pressed }) => [styles.closeModalContainer, pressed && styles.pressed]}
      >
        <Icon name="cancel-icon" width={24} height={24} fill={look(theme).subtle} />
      </Pressable>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroller}>
        <View style={styles.iconMessageView}>
          <View style={styles.modalIconStyle}>
            <IconDrawing drawing={Account} width={36} height={36} fill={look(theme).sign} />
          </View>
          <QELText
            id={titleId}
            accessibilityRole="header"
            style={[styles.textStyle, styles.textView]}
            testID={tID('qelsigninmodal/sign-in-instead')}
          >
            {t('signIn.signInInstead')}
          </QELText>
        </View>
        <QELToastMessage ref={toast} inFlow />
        <View style={signInSheetStyles(theme).form}>
          <SignInForm {...form} />
          <SignInHelp
            help="footer.contactUsDesc"
            screenName={eventsConstants.screenName.signIn}
            testIDs={signInHelpTestIDs}
          />
        </View>
      </ScrollView>
    </View>
  );
};
