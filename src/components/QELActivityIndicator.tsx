/*
 * Fills a page with the brand's logo and a spinner for as long as the parent renders it. Screen
 * readers get the whole page as a single progress bar with a translated label, and the spinner
 * itself is hidden from them.
 */
import { ActivityIndicator, StatusBar, View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { qelloadingstyle } from '@/styles/loading';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from './Icon';

/** The brand's own page in a page's place, while that works. */
export const QELActivityIndicator = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const styles = qelloadingstyle(theme);
  // The status bar is hidden only while this component is mounted; React Native then goes back to
  // what the other mounted `StatusBar` components ask for.
  return (
    <View
      accessible
      role="progressbar"
      aria-label={t('accessiblityLabel.loading')}
      style={styles.fullPage}
      testID={tID('qelactivity/activity-indicator')}
    >
      <StatusBar hidden />
      <Icon name="logo-big-icon" />
      <ActivityIndicator aria-hidden size="large" color={look(theme).chosen} />
    </View>
  );
};
