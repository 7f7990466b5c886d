/*
 * Fills the place of the modules with either an error panel whose button loads the page again, or
 * grey shapes while loading.
 */
import { View } from 'react-native';
import { MessagePanel } from '@/components/MessagePanel';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { screenNames } from '@/config/appConstants';
import { useTranslation } from '@/i18n/translate';
import { homeShimmer } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';

/** Shown while the page's modules load, or if they could not be loaded. The guest can order all the same. */
export const ModulesPlaceholder = ({ hasFailed, reload }: { hasFailed: boolean; reload: () => void }) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // Failure is checked first, so the loading shapes appear only while an answer is still expected.
  if (hasFailed)
    return (
      <MessagePanel
        iconName="tomato-splat"
        screen={screenNames.somethingWrong}
        title={t('serviceErrorMessages.somethingWentWrong')}
        secondButton={{ title: t('networkOffline.button'), onPress: reload }}
      />
    );
  const styles = homeShimmer(theme);
  // The container is one accessible element, so a screen reader announces a single loading
  // indicator instead of three separate shapes.
  return (
    <View
      accessible
      role="progressbar"
      aria-label={t('accessiblityLabel.loading')}
      style={styles.container}
      testID="qelhome/shimmer"
    >
      <QELShimmerPlaceholder shimmerStyle={styles.heading} />
      <QELShimmerPlaceholder shimmerStyle={styles.row} />
      <QELShimmerPlaceholder shimmerStyle={styles.card} />
    </View>
  );
};
