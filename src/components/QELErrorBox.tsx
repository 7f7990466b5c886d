/*
 * Puts the box style around a `QELErrorContainer`, which supplies the icon, the text and the
 * announcement.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { qelerrorcontainerstyles } from '@/styles/states';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELErrorContainer } from './QELErrorContainer';

interface Props {
  message: string;
  /**
   * Applied after the box style, so it can override it.
   */
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  /**
   * Replaces the default ids as a whole, which is why `message` is required here.
   */
  testIDs?: { message: string };
}

/** An error about a whole form. */
export const QELErrorBox = ({ message, containerStyle, testID = 'qelerrorbox', testIDs }: Props) => {
  const { theme } = useTheme();
  return (
    <QELErrorContainer
      errorText={message}
      errorViewContainer={[qelerrorcontainerstyles(theme).box, containerStyle]}
      testID={testID}
      testIDs={testIDs ?? { message: tID('qelerrorbox/message') }}
    />
  );
};
