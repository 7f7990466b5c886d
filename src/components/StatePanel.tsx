import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSmallPhone } from '@/hooks/useSmallPhone';
import type { IconName } from '@/icons/iconName';
import { look } from '@/styles/look';
import { stateStyles } from '@/styles/states';
import { useTheme } from '@/theme/ThemeProvider';
import { Icon } from './Icon';
import { type ButtonProps, QELButton } from './QELButton';
import { QELText } from './QELText';

interface Props {
  iconName: IconName;
  /** One of `screenNames`, where the drawing has a form for it. */
  screen?: string;
  /** Takes the drawing's place. */
  picture?: ReactNode;
  title: string;
  message?: string;
  /** What to do next. */
  button?: ButtonProps;
  /** Another way on. */
  second?: ButtonProps;
  titleTestID?: string;
  messageTestID?: string;
}

/** A drawing, one sentence and the next step, in the middle of the place that is left. */
export const StatePanel = ({ iconName, screen, picture, title, message, button, second, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = stateStyles(theme);
  // on a small phone the next step would lie below the edge
  const size = useSmallPhone() ? 80 : 160;
  return (
    // a small phone, or one with its keyboard out, has no room for all of it
    <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.panel}>
      {picture ?? <Icon name={iconName} screen={screen} width={size} height={size} fill={look(theme).sign} />}
      <View style={styles.texts}>
        <QELText accessibilityRole="header" style={styles.title} testID={props.titleTestID}>
          {title}
        </QELText>
        {!!message && (
          <QELText style={styles.message} testID={props.messageTestID}>
            {message}
          </QELText>
        )}
      </View>
      {button && <QELButton {...button} containerStyle={styles.button} />}
      {second && <QELButton {...second} kind="second" containerStyle={styles.second} />}
    </ScrollView>
  );
};
