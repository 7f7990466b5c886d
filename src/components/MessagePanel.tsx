import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useIsSmallPhone } from '@/hooks/useIsSmallPhone';
import type { IconName } from '@/icons/iconName';
import { look } from '@/styles/look';
import { stateStyles } from '@/styles/states';
import { useTheme } from '@/theme/ThemeProvider';
import { Icon } from './Icon';
import { type ButtonProps, QELButton } from './QELButton';
import { QELText } from './QELText';

interface Props {
  iconName: IconName;
  /** One of `screenNames`; some drawings have a form for it. */
  screen?: string;
  /** Replaces the drawing. */
  picture?: ReactNode;
  title: string;
  message?: string;
  /** The next step. */
  button?: ButtonProps;
  secondButton?: ButtonProps;
  testID?: string;
  testIDs?: { title?: string; message?: string };
}

/** A drawing, a sentence and the next step, centred in the available space. */
export const MessagePanel = ({ iconName, screen, picture, title, message, button, secondButton, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = stateStyles(theme);
  // on a small phone a large drawing would push the button off the screen
  const size = useIsSmallPhone() ? 80 : 160;
  return (
    // a small phone, or one with an open keyboard, has no room for all of it
    <ScrollView
      bounces={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.panel}
      testID={props.testID}
    >
      {picture ?? <Icon name={iconName} screen={screen} width={size} height={size} fill={look(theme).sign} />}
      <View style={styles.texts}>
        <QELText accessibilityRole="header" style={styles.title} testID={props.testIDs?.title}>
          {title}
        </QELText>
        {!!message && (
          <QELText style={styles.message} testID={props.testIDs?.message}>
            {message}
          </QELText>
        )}
      </View>
      {button && <QELButton {...button} containerStyle={styles.button} />}
      {secondButton && <QELButton {...secondButton} kind="second" containerStyle={styles.second} />}
    </ScrollView>
  );
};
