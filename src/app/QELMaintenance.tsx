import { useEffect } from 'react';
import { maintenanceModeFlag } from '@/config/flags';
import { startOver } from '@/hooks/rootNavigation';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { boolFlag, onFlagChange } from '@/platform/flags';
import { StatusPage } from './StatusPage';

/** The backends are being worked on. The page goes by itself when they are back. */
export const QELMaintenance = () => {
  const { t } = useTranslation();

  const tryAgain = async () => {
    if (!(await boolFlag(maintenanceModeFlag, false))) startOver();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: listens as long as the page is there
  useEffect(() => onFlagChange(maintenanceModeFlag, tryAgain), []);
  useEffect(() => onBackButton(() => true), []);

  return (
    <StatusPage
      title={t('maintenance.title')}
      message={t('maintenance.subtitle')}
      button={t('maintenance.tryAgain')}
      onPress={tryAgain}
      testID="maintenance-container"
    />
  );
};
