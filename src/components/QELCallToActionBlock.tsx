/*
 * Stacks a heading, a description and an outlined button in one block. It holds no state and does
 * not navigate: a press just calls `buttonAction`, and the caller decides where that leads.
 */
import { View } from 'react-native';
import { stateStyles } from '@/styles/states';
import { useTheme } from '@/theme/ThemeProvider';
import { QELButton } from './QELButton';
import { QELText } from './QELText';

interface Props {
  title: string;
  description: string;
  buttonText: string;
  buttonAction: () => void;
  /**
   * These three ids go to the heading, the description and the button. The block around them gets
   * none, so a test has to find it through one of its parts.
   */
  titleID?: string;
  descriptionID?: string;
  buttonID?: string;
}

/** Invites to something, with one button that leads there. */
export const QELCallToActionBlock = ({ title, description, buttonText, buttonAction, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = stateStyles(theme);
  return (
    <View style={styles.block}>
      <QELText accessibilityRole="header" style={styles.blockTitle} testID={props.titleID}>
        {title}
      </QELText>
      <QELText style={styles.blockText} testID={props.descriptionID}>
        {description}
      </QELText>
      <QELButton
        kind="second"
        title={buttonText}
        onPress={buttonAction}
        containerStyle={styles.blockButton}
        testID={props.buttonID}
      />
    </View>
  );
};
