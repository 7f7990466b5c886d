import { useEffect } from 'react';
import { screenNames } from '@/config/appConstants';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { isConnected, onConnectionChange } from '@/platform/network';
import { StatusPage } from './StatusPage';

/** There is no network. The page goes by itself when it is back. */
export const QELNetworkOffline = () => {
  const { t } = useTranslation();
  const { backHandler, navigation } = useNavigations();

  const tryAgain = async () => {
    if ((await isConnected()) && navigation.isFocused()) backHandler();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: listens as long as the page is there
  useEffect(() => onConnectionChange(tryAgain), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: listens as long as the page is there
  useEffect(
    () =>
      onBackButton(() => {
        void tryAgain();
        return true;
      }),
    [],
  );

  return (
    <StatusPage
      iconName="broken-tortilla"
      screen={screenNames.offline}
      title={t('networkOffline.title')}
      message={t('networkOffline.message')}
      button={t('networkOffline.button')}
      onPress={tryAgain}
      testID="offline-screen"
    />
  );
};
