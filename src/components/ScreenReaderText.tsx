import { View } from 'react-native';
import { useIosAnnouncement } from '@/hooks/useIosAnnouncement';
import { spokenStyles } from '@/styles/kit';
import { useTheme } from '@/theme/ThemeProvider';
import { QELText } from './QELText';

/**
 * Reads a text aloud when it changes, without showing it. Keep it on the page while there is no text, because browsers
 * only notice changes.
 */
export const ScreenReaderText = ({ text }: { text: string }) => {
  const { theme } = useTheme();
  useIosAnnouncement(text, text);
  return (
    <View aria-live="polite" style={spokenStyles(theme).spoken}>
      <QELText>{text}</QELText>
    </View>
  );
};
