import { type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { OtherOrder } from '@/components/orderSetup/OtherOrder';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { QELButton } from '@/components/QELButton';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { TabHeader } from '@/components/TabHeader';
import { useTabToast } from '@/components/useTabToast';
import { useHome } from '@/hooks/useHome';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { exitApp, onBackButton } from '@/platform/backButton';
import { Gradient } from '@/platform/Gradient';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { homeStyles } from '@/styles/home';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { TabParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { HomeModules } from './HomeModules';
import { toMenu } from './links';
import { MaintenanceNotice } from './MaintenanceNotice';
import { NoModules } from './NoModules';
import { QELUserSalutation } from './QELUserSalutation';
import { useIsFar } from './useIsFar';
import { useNotices } from './useNotices';
import { usePreparations } from './usePreparations';
import { useStartOrder } from './useStartOrder';

/** The home page: the current order, recent dishes and promotions. */
export const Home = () => {
  const { theme } = useTheme();
  const styles = homeStyles(theme);
  const { t } = useTranslation();
  const { page } = look(theme);
  const bar = useRef<OrderSetupHandle>(null);
  const toastRef = useRef<ToastHandle>(null);
  const { modules, isOfStore, hasFailed, reload } = useHome();
  const isFar = useIsFar();
  usePreparations(modules !== undefined || hasFailed);

  const toast = useTabToast(toastRef);
  const tell = (refusal?: string) =>
    toast(refusal ? { type: 'error', message: refusal, stays: true } : { message: t('reorderToast.success') });
  const { before, leaveShut, question } = useStartOrder(bar, tell);
  const { wasPressed, notices } = useNotices(modules);
  useRequests({
    startOrder: (isStoreShut) => {
      wasPressed();
      if (isStoreShut) leaveShut(toMenu);
      else before(toMenu);
    },
    report: (message) => toastRef.current?.toast({ message, timeout: 6000 }),
  });

  useFocusEffect(useCallback(() => onBackButton(exitApp), []));

  const start = () => {
    before(toMenu);
    analyticsClick(clickName('home.startOver'), eventsConstants.screenName.home);
  };
  return (
    <View
      style={styles.page}
      onStartShouldSetResponderCapture={() => {
        wasPressed();
        return false;
      }}
    >
      <TabHeader logo title={t('home.name')} menuTestID={tID('qelhome/home')} />
      <ScrollView
        stickyHeaderIndices={[1]}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        testID={tID('qeluserhome/container')}
      >
        <QELUserSalutation />
        <View style={styles.setup}>
          <QELLastPickup ref={bar} errorProp={isFar ? t('accessiblityLabel.lastPickupError') : undefined} />
          <OtherOrder />
        </View>
        <MaintenanceNotice />
        {modules ? (
          <HomeModules modules={modules} isOfStore={isOfStore} before={before} onAdded={tell} />
        ) : (
          <NoModules hasFailed={hasFailed} reload={reload} />
        )}
      </ScrollView>
      <View style={styles.foot}>
        <Gradient colors={[`${page}00`, page]} stops={[0, 0.3]} style={styles.veil} />
        <QELButton
          title={t('home.startOver')}
          onPress={start}
          containerStyle={styles.start}
          testID={tID('qelhome/start-order')}
        />
      </View>
      <QELToastMessage ref={toastRef} />
      {question}
      {notices}
    </View>
  );
};

interface Requests {
  /** The restaurant may be closed. */
  startOrder: (isStoreShut: boolean) => void;
  /** Shows a message from another screen. */
  report: (message: string) => void;
}

/** Handles the route parameters with which other screens open home, each once. */
const useRequests = ({ startOrder, report }: Requests) => {
  const { params } = useRoute<RouteProp<{ home: TabParams | undefined }, 'home'>>();
  const navigation = useNavigation();
  useOnChange([params], () => {
    const { isStoreShut, startsOrder, message } = params ?? {};
    if (message) report(message);
    if (isStoreShut || startsOrder) startOrder(isStoreShut ?? false);
    if (message || isStoreShut || startsOrder) navigation.setParams(nothing);
  });
};

const nothing = { isStoreShut: undefined, startsOrder: undefined, message: undefined };
