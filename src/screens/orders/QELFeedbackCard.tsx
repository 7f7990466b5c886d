/*
 * Draws a titled card with a message and one button, and leaves all wording and the action to its
 * caller.
 */
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { feedbackCardStyles } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/**
 * The texts arrive ready to show, since the card does no translation itself. A caller passes
 * strings that have already gone through its own t.
 */
interface Props {
  title: string;
  subtitle: string;
  buttontitle: string;
  /**
   * Handed to the button as it is. The card neither waits for a result nor shows a busy state, so
   * longer work has to be handled by the caller.
   */
  getStarted: () => void;
}

/** Invites the guest to give feedback about an order. */
export const QELFeedbackCard = ({ title, subtitle, buttontitle, getStarted }: Props) => {
  const { theme } = useTheme();
  const styles = feedbackCardStyles(theme);
  return (
    <View style={styles.mainViewFeed} testID={tID('qelfeedbackcard/Container')}>
      <QELText accessibilityRole="header" style={styles.deliverText} testID={tID('qelfeedbackcard/got-feedback')}>
        {title}
      </QELText>
      <QELText style={styles.message} testID={tID('qelfeedbackcard/we-love-to-hear-how-we-did')}>
        {subtitle}
      </QELText>
      <QELButton
        kind="second"
        title={buttontitle}
        onPress={getStarted}
        containerStyle={styles.buttonViewStyle}
        testID={tID('qelfeedbackcard/get-started')}
      />
    </View>
  );
};
