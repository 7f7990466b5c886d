/*
 * Draws five identical rows of placeholders while restaurants are loading, inside one container
 * that screen readers get as a labelled progress bar.
 */
import { View } from 'react-native';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { useTranslation } from '@/i18n/translate';
import { qelshimmer } from '@/styles/storeSearch';
import { useTheme } from '@/theme/ThemeProvider';

/** The placeholder of the restaurants. */
export const QELPickupLocationShimmer = () => {
  const { theme } = useTheme();
  const styles = qelshimmer(theme);
  const { t } = useTranslation();
  // The rows never change in number or order, so the index can serve as the key. The label sits on
  // the container because the placeholders carry no text.
  return (
    <View
      role="progressbar"
      aria-label={t('accessiblityLabel.loading')}
      style={styles.list}
      testID="qelpickuplocation/shimmer"
    >
      {[0, 1, 2, 3, 4].map((index) => (
        <View key={index} style={styles.row}>
          <QELShimmerPlaceholder shimmerStyle={styles.name} />
          <QELShimmerPlaceholder shimmerStyle={styles.line} />
          <QELShimmerPlaceholder shimmerStyle={styles.line} />
          <QELShimmerPlaceholder shimmerStyle={styles.button} />
        </View>
      ))}
    </View>
  );
};
