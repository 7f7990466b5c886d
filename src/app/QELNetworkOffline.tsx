import { Suspense, useState } from 'react';
import { DoviksLogo, PomelinLogo } from '@/art/brandLogos';
import { screenNames } from '@/config/appConstants';
import { checkAppBrandName } from '@/config/brand';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { useIconTable } from '@/icons/tables';
import { onBackButton } from '@/platform/backButton';
import { isConnected, onConnectionChange } from '@/platform/network';
import { tID } from '@/utils/testId';
import { lazyScreen } from './lazyScreen';
import { StatusPage } from './StatusPage';

/** Shown without a network. It closes by itself when the network is back. */
export const QELNetworkOffline = () => {
  const { t } = useTranslation();
  const { backHandler } = useNavigations();
  const hasCode = useAppSelector(
    ({ rewardReducer, maintenanceReducer }) =>
      !!rewardReducer.contactData.user_code && !maintenanceReducer.isMaintenanceLoyaltyFlag,
  );

  const hasDrawings = 'broken-tortilla' in useIconTable();

  const tryAgain = async () => {
    if (await isConnected()) backHandler();
  };
  useOnChange([], () => {
    // the network may have returned before this page was open
    void tryAgain();
    return onConnectionChange(tryAgain);
  });
  useOnChange([], () =>
    onBackButton(() => {
      void tryAgain();
      return true;
    }),
  );

  return (
    <StatusPage
      iconName="broken-tortilla"
      screen={screenNames.offline}
      // the till can scan the code without a network
      picture={hasCode ? <OfflineCode /> : hasDrawings ? undefined : <Logo />}
      title={t('networkOffline.title')}
      message={t('networkOffline.message')}
      button="networkOffline.button"
      onPress={tryAgain}
      testID={tID('offline-screen')}
    />
  );
};

/** Part of the first load: in a browser the network may fail before the drawings have loaded. */
const Logo = () => (
  <IconDrawing drawing={checkAppBrandName('pomelin') ? PomelinLogo : DoviksLogo} width={150} height={100} />
);

/** Loaded only here, because otherwise it would load before the first screens. */
const loadCode = () => lazyScreen(() => import('./features/rewards').then((m) => m.MemberCode));

const OfflineCode = () => {
  const [MemberCode] = useState(loadCode);
  return (
    <Suspense fallback={null}>
      <MemberCode />
    </Suspense>
  );
};
