/*
 * Shows an error icon beside a text and has the text read aloud. The announcement takes two
 * routes: the view is a live region, and the same text goes to `useIosAnnouncement`. The component
 * does not check for an empty text, so the caller should render it only while there is an error.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useIosAnnouncement } from '@/hooks/useIosAnnouncement';
import { look } from '@/styles/look';
import { qelerrorcontainerstyles } from '@/styles/states';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from './Icon';
import { QELText } from './QELText';

interface Props {
  errorText: string;
  /**
   * Applied after the container's own style, so it wins where both set the same property.
   */
  errorViewContainer?: StyleProp<ViewStyle>;
  testID?: string;
  testIDs?: { message?: string };
}

/** An error about a part of a form, read aloud when it appears. */
export const QELErrorContainer = ({ errorText, errorViewContainer, testID = 'error', testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = qelerrorcontainerstyles(theme);
  // React Native's live regions do not work on iOS, so the `aria-live` below is not enough there.
  useIosAnnouncement(errorText);
  return (
    <View role="alert" aria-live="polite" testID={testID} style={[styles.viewContainer, errorViewContainer]}>
      <Icon name="error" width={20} height={20} fill={look(theme).error} />
      <QELText style={styles.errorTextStyles} testID={testIDs?.message ?? tID('qelerrorcontainer/errorText')}>
        {errorText}
      </QELText>
    </View>
  );
};
