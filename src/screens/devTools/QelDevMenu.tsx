/*
 * Offers the entries to the developer pages, each shown according to a build setting. Two settings
 * are read independently: one governs the environment switch and the version line, the other the
 * network logger. With neither on, just the top bar with its way back remains.
 */
import { ScrollView, View } from 'react-native';
import { AccountMenuRow } from '@/components/account/AccountMenuRow';
import { QELText } from '@/components/QELText';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { settings } from '@/config/settings';
import { useAppVersion } from '@/hooks/useAppVersion';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { envswitchstyles } from '@/styles/devTools';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** The menu for testers; not part of public builds. */
export const QelDevMenu = () => {
  const { theme } = useTheme();
  const styles = envswitchstyles(theme);
  const { t } = useTranslation();
  const { backHandler, navigateTo } = useNavigations();
  const version = useAppVersion();
  // The settings are compared as strings, so only the exact text 'true' turns an entry on; a
  // boolean true or 'TRUE' would not. The network logger has its own flag and can appear without
  // the other entries.
  const isForTesters = settings.NONPROD === 'true';
  return (
    <View style={styles.page} testID="closed_modal">
      <QELTopNavigation title={t('envSwith.developMenu')} leftIcon="arrow-left" onIconClick={backHandler} />
      <ScrollView contentContainerStyle={styles.content}>
        {isForTesters && (
          <AccountMenuRow
            icon="edit"
            title="Environment Switch"
            onPress={() => navigateTo('QELEnvSwitch')}
            testID={tID('qeldevmenu/data')}
          />
        )}
        {settings.NETWORKLOG === 'true' && (
          <AccountMenuRow
            icon="list"
            title="Network Logger"
            onPress={() => navigateTo('QELNetworkLogger')}
            testID={tID('qeldevmenu/data')}
          />
        )}
        {isForTesters && <QELText style={styles.heading}>{`Version: ${version}`}</QELText>}
      </ScrollView>
    </View>
  );
};
