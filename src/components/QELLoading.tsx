/*
 * Draws a spinner in a wrapper that a screen reader meets as a single progress bar with a
 * translated label. The spinner itself is hidden from the screen reader, so the wait is not
 * announced twice. The theme sets its colour.
 */
import { ActivityIndicator, View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { qelloadingstyle } from '@/styles/loading';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** Covers the screen while it waits for an answer, and blocks presses. */
export const QELLoading = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const styles = qelloadingstyle(theme);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={t('accessiblityLabel.loading')}
      style={styles.wrapper}
      testID={tID('activity-indicator')}
    >
      <View style={styles.spinner}>
        <ActivityIndicator aria-hidden size="large" color={look(theme).chosen} />
      </View>
    </View>
  );
};
