/*
 * Frames a form with a title bar above, buttons below and a toast. Only the children scroll; the
 * footer lies outside the scroll view, so the buttons stay reachable however long the form is. The
 * parent shows messages through the `toast` ref.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { Footer } from '../Footer';
import { type ButtonProps, QELButton } from '../QELButton';
import { QELToastMessage, type ToastHandle } from '../QELToastMessage';
import { QELTopNavigation } from '../QELTopNavigation';

interface Props {
  title: string;
  /** Without it there is no back button. */
  onBack?: () => void;
  toast?: Ref<ToastHandle>;
  /** The scroll view between title and button. */
  scrollRef?: Ref<ScrollViewInstance>;
  children: ReactNode;
  /** The main button. */
  button: ButtonProps;
  /**
   * Drawn as a link unless its own props name another `kind`, since they are spread after the
   * default.
   */
  secondButton?: ButtonProps;
}

/** A page with a form about the member. */
export const FormPage = ({ title, onBack, toast = null, scrollRef, children, button, secondButton }: Props) => {
  const { theme } = useTheme();
  const styles = accountStyles(theme);
  // "handled" lets a button inside the form react to the first tap while the keyboard is open,
  // instead of that tap only closing it.
  return (
    <View style={styles.page}>
      <QELTopNavigation title={title} leftIcon={onBack && 'arrow-left'} onIconClick={onBack} />
      <ScrollView ref={scrollRef} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        {children}
      </ScrollView>
      <Footer>
        <QELButton {...button} />
        {secondButton && <QELButton kind="link" {...secondButton} />}
      </Footer>
      <QELToastMessage ref={toast} />
    </View>
  );
};
