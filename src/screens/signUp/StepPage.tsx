/*
 * Lays out one step of the sign-up: navigation on top, the step's fields in the middle, the
 * buttons at the bottom. Only the children scroll; the footer lies outside the ScrollView and
 * stays in view. The page keeps no state, so its caller supplies fields, actions and the toast
 * ref.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { type ButtonProps, QELButton } from '@/components/QELButton';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { signUpStyles } from '@/styles/signUp';
import { useTheme } from '@/theme/ThemeProvider';

interface Props {
  title: string;
  /** Without it there is no way back. */
  onBack?: () => void;
  /**
   * Lets the caller show messages on this page; if left out, it becomes null, which React takes as
   * no ref.
   */
  toast?: Ref<ToastHandle>;
  children: ReactNode;
  /** Leads on. */
  button: ButtonProps;
  /** A way out, below the button. */
  otherWay?: ButtonProps;
}

/** A page that asks for details of a new member. */
export const StepPage = ({ title, onBack, toast = null, children, button, otherWay }: Props) => {
  const { theme } = useTheme();
  const styles = signUpStyles(theme);
  // The spread of otherWay follows kind, so a kind given by the caller replaces "link".
  return (
    <View style={styles.page}>
      <QELTopNavigation title={title} leftIcon={onBack && 'arrow-left'} onIconClick={onBack} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        {children}
      </ScrollView>
      <Footer>
        <QELButton {...button} />
        {otherWay && <QELButton kind="link" {...otherWay} />}
      </Footer>
      <QELToastMessage ref={toast} />
    </View>
  );
};
