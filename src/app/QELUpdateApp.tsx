/*
 * Fills the status page with the texts for a required update and leads its button to the app
 * store. The page has no way to close itself.
 */
import { useEffect } from 'react';
import { screenNames } from '@/config/appConstants';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { openAppStore } from '@/services/appUpdate';
import { tID } from '@/utils/testId';
import { StatusPage } from './StatusPage';

/** Shown if this version must be updated. The only way on is the store. */
export const QELUpdateApp = () => {
  const { t } = useTranslation();
  // Returning true marks the press as handled, so the back button does not uncover the app below.
  useEffect(() => onBackButton(() => true), []);
  return (
    <StatusPage
      iconName="tune-up-image"
      screen={screenNames.forceUpdate}
      title={t('updateApp.title')}
      message={t('updateApp.subtitle')}
      button="updateApp.buttonText"
      onPress={openAppStore}
      testID={tID('status-container')}
      testIDs={{ button: tID('qelupdate/update-app') }}
    />
  );
};
