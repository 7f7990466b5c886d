/*
 * Lays out a form page from top to bottom: navigation, toast, a scrolling form and a footer with
 * one or two buttons. The footer stands outside the scroll view, so the buttons keep their place
 * while the fields scroll. The page holds no form state: the fields come in as children, and
 * submitting is up to the handlers in the button props. Both refs are only passed on, which lets
 * the caller reach the toast and the scroll view directly.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { Footer } from './Footer';
import { type ButtonProps, QELButton } from './QELButton';
import { QELToastMessage, type ToastHandle } from './QELToastMessage';
import { QELTopNavigation, type TopNavigationProps } from './QELTopNavigation';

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
   * Drawn as a link unless it brings its own `kind`, which wins because the props are spread after
   * the default.
   */
  secondButton?: ButtonProps;
  testID?: string;
  testIDs?: TopNavigationProps['testIDs'];
}

/** A page with a form about the member. */
export const FormPage = ({ title, onBack, toast = null, scrollRef, children, button, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = accountStyles(theme);
  return (
    <View style={styles.page} testID={props.testID}>
      <QELTopNavigation title={title} leftIcon={onBack && 'arrow-left'} onIconClick={onBack} testIDs={props.testIDs} />
      <QELToastMessage ref={toast} inFlow />
      <ScrollView ref={scrollRef} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        {children}
      </ScrollView>
      <Footer>
        <QELButton {...button} />
        {props.secondButton && <QELButton kind="link" {...props.secondButton} />}
      </Footer>
    </View>
  );
};
