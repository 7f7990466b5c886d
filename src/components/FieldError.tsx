/*
 * Shows a field's error with an icon and gives the same message to screen readers. An empty
 * `error` still draws the box, so the caller decides when it is present.
 */
import { View } from 'react-native';
import { useIosAnnouncement } from '@/hooks/useIosAnnouncement';
import { useTranslation } from '@/i18n/translate';
import { qelTextInputStyles } from '@/styles/fields';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from './Icon';
import { QELText } from './QELText';

interface Props {
  error: string;
  id?: string;
  testIDs?: { message?: string };
}

/** The error of a field, read aloud when it appears. */
export const FieldError = ({ error, id, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = qelTextInputStyles(theme);
  const { t } = useTranslation();
  // The box is one accessible element, so this label is read in place of the icon and text inside
  // it. The translated word for an alert comes first because the icon's meaning would otherwise be
  // lost.
  const label = `${t('accessiblityLabel.alert')}, ${error}`;
  useIosAnnouncement(label);
  return (
    <View
      accessible
      id={id}
      role="alert"
      aria-live="polite"
      aria-label={label}
      style={styles.errorStyle}
      testID={tID('qelstoresearchitem/textInput-Error')}
    >
      <Icon name="notification-small" width={12} height={16} fill={look(theme).error} />
      <QELText style={styles.errorText} testID={testIDs?.message ?? tID('qeltextinput/error-message')}>
        {error}
      </QELText>
    </View>
  );
};
