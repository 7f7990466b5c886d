import { useEffect } from 'react';
import { screenNames } from '@/config/appConstants';
import { settings } from '@/config/settings';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { openExternal } from '@/platform/browser';
import { platformName } from '@/platform/device';
import { StatusPage } from './StatusPage';

/** This version of the app may no longer be used: the only way on is the store. */
export const QELUpdateApp = () => {
  const { t } = useTranslation();
  useEffect(() => onBackButton(() => true), []);
  return (
    <StatusPage
      iconName="tune-up-image"
      screen={screenNames.forceUpdate}
      title={t('updateApp.title')}
      message={t('updateApp.subtitle')}
      button={t('updateApp.buttonText')}
      onPress={() => openExternal(platformName === 'ios' ? settings.appStoreLink : settings.playStoreLink)}
      testID="status-container"
    />
  );
};
