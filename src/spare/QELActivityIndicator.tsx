/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { ActivityIndicator, StatusBar, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** A page with the brand's logo, shown while another page loads. */
export const QELActivityIndicator = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { page, chosen } = look(theme);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={t('accessiblityLabel.loading')}
      style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 32, backgroundColor: page }}
      testID={tID('qelactivity/activity-indicator')}
    >
      <StatusBar hidden />
      <Icon name="logo-big-icon" />
      <ActivityIndicator aria-hidden size="large" color={chosen} />
    </View>
  );
};
