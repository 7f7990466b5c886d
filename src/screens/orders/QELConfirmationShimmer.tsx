/*
 * Draws grey shapes in place of the confirmation while there is no order to show, both on the
 * first load and while a failed one is retried. The cross in the top bar already works, so a guest
 * can leave without waiting.
 */
import { View } from 'react-native';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useTranslation } from '@/i18n/translate';
import { confirmationPageStyles, qelshimmer } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** The placeholder while the order loads. */
export const QELConfirmationShimmer = ({ onLeave }: { onLeave: () => void }) => {
  const { theme } = useTheme();
  // The outer page takes its style from the loaded page, and just the shapes have their own.
  const styles = qelshimmer(theme);
  const { t } = useTranslation();
  // Screen readers get one labelled progress element in place of the separate shapes.
  return (
    <View style={confirmationPageStyles(theme).page}>
      <QELTopNavigation leftIcon="cross" testIDs={{ back: tID('qelconfirmation/close') }} onIconClick={onLeave} />
      <View
        role="progressbar"
        aria-label={t('tIdAccessiblityLabel.confirmationShimmer')}
        style={styles.content}
        testID="qelconfirmation/shimmer"
      >
        <QELShimmerPlaceholder shimmerStyle={styles.drawing} />
        <QELShimmerPlaceholder shimmerStyle={styles.title} />
        <QELShimmerPlaceholder shimmerStyle={styles.time} />
        <QELShimmerPlaceholder shimmerStyle={styles.card} />
        <QELShimmerPlaceholder shimmerStyle={styles.card} />
      </View>
    </View>
  );
};
