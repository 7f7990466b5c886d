import { View } from 'react-native';
import { useSpoken } from '@/hooks/useSpoken';
import { spokenStyles } from '@/styles/kit';
import { useTheme } from '@/theme/ThemeProvider';
import { QELText } from './QELText';

/**
 * Reads a text aloud when it changes, without showing it. Keep it on the page while there is no text, because browsers
 * only notice changes.
 */
export const Spoken = ({ text }: { text: string }) => {
  const { theme } = useTheme();
  useSpoken(text, text);
  return (
    <View aria-live="polite" style={spokenStyles(theme).spoken}>
      <QELText>{text}</QELText>
    </View>
  );
};
