import type { StyleProp, ViewStyle } from 'react-native';
import { qelerrorcontainerstyles } from '@/styles/states';
import { useTheme } from '@/theme/ThemeProvider';
import { QELErrorContainer } from './QELErrorContainer';

interface Props {
  message: string;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** An error about a whole form. */
export const QELErrorBox = ({ message, containerStyle, testID = 'qelerrorbox' }: Props) => {
  const { theme } = useTheme();
  return (
    <QELErrorContainer
      errorText={message}
      errorViewContainer={[qelerrorcontainerstyles(theme).box, containerStyle]}
      testID={testID}
    />
  );
};
