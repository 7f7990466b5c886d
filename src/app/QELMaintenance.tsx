import { useEffect } from 'react';
import { screenNames } from '@/config/appConstants';
import { maintenanceModeFlag } from '@/config/flags';
import { coverWith, replaceOpenScreens } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { boolFlag, onFlagChange } from '@/platform/flags';
import { mustUpdate } from '@/services/appUpdate';
import { tID } from '@/utils/testId';
import { operations } from './operations';
import { StatusPage } from './StatusPage';

/**
 * Shown while the backends are under maintenance. It closes by itself when they are back; a guest then starts again.
 */
export const QELMaintenance = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();

  const tryAgain = async () => {
    if (await boolFlag(maintenanceModeFlag, false)) return;
    // the page for it may be below this one
    if (await mustUpdate()) return coverWith('QELUpdateApp');
    await dispatch(operations.resetGuestState());
    replaceOpenScreens();
  };
  useOnChange([], () => onFlagChange(maintenanceModeFlag, tryAgain));
  useEffect(() => onBackButton(() => true), []);

  return (
    <StatusPage
      iconName="tune-up-image"
      screen={screenNames.maintenance}
      title={t('maintenance.title')}
      message={t('maintenance.subtitle')}
      button="maintenance.tryAgain"
      onPress={tryAgain}
      testID={tID('maintenance-container')}
    />
  );
};
