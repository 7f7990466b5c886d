/*
 * Draws a message with a link button below it that calls the given retry handler. It keeps no
 * state, so the message stays until the caller stops rendering it.
 */
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';

interface Props {
  text: string;
  onTryAgain: () => void;
  /** It is on the page's lower background. */
  onBody?: boolean;
  /**
   * Goes to the message and not to the button.
   */
  testID?: string;
}

/** Replaces something that could not be loaded. */
export const NotAvailable = ({ text, onTryAgain, onBody, testID }: Props) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  // The message and the button's title change their style together. Without onBody the style entry
  // is undefined or false, which React Native ignores.
  return (
    <View>
      <QELText style={[styles.text, onBody && styles.onBody]} testID={testID}>
        {text}
      </QELText>
      <QELButton
        kind="link"
        title={t('networkError.tryAgain')}
        onPress={onTryAgain}
        titleStyle={onBody && styles.onBody}
      />
    </View>
  );
};
