/*
 * Shows a message in a bubble with a close button and a small triangle under it. It keeps no
 * state: the parent mounts it to open it and must unmount it when onClose is called, as it does
 * not hide itself.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { qelToolTipStyle } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** A speech bubble that points to what is below its right end. */
export const QELToolTip = ({ message, onClose }: { message: string; onClose: () => void }) => {
  const { theme } = useTheme();
  const styles = qelToolTipStyle(theme);
  const { t } = useTranslation();
  // The alert role lets screen readers announce the message when it appears, without focus moving
  // there. The triangle comes after the bubble so that it is laid out below it.
  return (
    <View role="alert" style={styles.container} testID={tID('QELToolTip')}>
      <View style={styles.bubble}>
        <Pressable
          role="button"
          aria-label={t('accessiblityLabel.close')}
          onPress={onClose}
          style={({ pressed }) => [styles.close, pressed && styles.pressed]}
          testID={tID('QELToolTipClose')}
        >
          <Icon name="close18x18" width={18} height={18} fill={theme.colors.white} />
        </Pressable>
        <QELText style={styles.message}>{message}</QELText>
      </View>
      <Icon name="inverted-triangle" width={12} height={8} fill={look(theme).ink} style={styles.pointer} />
    </View>
  );
};
