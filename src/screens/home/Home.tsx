/*
 * Lays out the home page and connects its parts. The content hook supplies the modules, or a
 * failure with a way to reload, while the order hook supplies confirmFirst, which the start
 * button, the modules and requests from other screens go through before the menu opens. Two refs
 * let hooks and callbacks reach the mounted order bar and toast. Requests arrive as route
 * parameters and are cleared once handled, so that they do not run again.
 */
import { type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { QELButton } from '@/components/QELButton';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { TabScreenHeader } from '@/components/TabScreenHeader';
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
import { openMenu } from './links';
import { MaintenanceNotice } from './MaintenanceNotice';
import { ModulesPlaceholder } from './ModulesPlaceholder';
import { PlacedOrderBelowBar } from './PlacedOrderBelowBar';
import { QELUserSalutation } from './QELUserSalutation';
import { useBackgroundTasks } from './useBackgroundTasks';
import { useIsFarFromStore } from './useIsFarFromStore';
import { useNotices } from './useNotices';
import { useStartOrder } from './useStartOrder';

/** The home page: the current order, recent dishes and promotions. */
export const Home = () => {
  const { theme } = useTheme();
  const styles = homeStyles(theme);
  const { t } = useTranslation();
  // The gradient at the foot appends 00 to this colour to get its transparent form, so it must be
  // a six-digit hex value: #ffffff becomes #ffffff00.
  const { page } = look(theme);
  const orderBar = useRef<OrderSetupHandle>(null);
  const toastRef = useRef<ToastHandle>(null);
  const { modules, isOfSelectedStore, hasFailed, reload } = useHome();
  const isFar = useIsFarFromStore();
  // Becomes true when the page has either its modules or a failure, so a page that cannot load
  // does not hold the tasks back forever.
  useBackgroundTasks(modules !== undefined || hasFailed);

  const toast = useTabToast(toastRef);
  // No argument means the dish was added. A refusal is shown as an error that stays open, so the
  // guest has time to read the reason.
  const showResult = (refusal?: string) =>
    toast(refusal ? { type: 'error', message: refusal, staysOpen: true } : { message: t('reorderToast.success') });
  const { confirmFirst, offerOtherStore, question } = useStartOrder(orderBar, showResult);
  const { postponeNotices, notices } = useNotices(modules);
  useRouteRequests({
    startOrder: (isStoreClosed) => {
      // Notices are put off before either branch can raise its question, so that the two do not
      // compete for the screen.
      postponeNotices();
      if (isStoreClosed) offerOtherStore(openMenu);
      else confirmFirst(openMenu);
    },
    showMessage: (message) => toastRef.current?.toast({ message, timeout: 6000 }),
  });

  // The handler is installed when home gains focus, and what onBackButton returns serves as the
  // cleanup on blur, so back leaves the app only from here. Without useCallback the effect would
  // run again after each render.
  useFocusEffect(useCallback(() => onBackButton(exitApp), []));

  const start = () => {
    // The call is not awaited, so the click is logged whether or not the guest goes on to the
    // menu.
    confirmFirst(openMenu);
    analyticsClick(clickName('home.startOver'), eventsConstants.screenName.home);
  };
  // The sticky index 1 in the scroll view means its second child, the order bar with the placed
  // order below it. A child inserted before that one would become the pinned part instead.
  return (
    <View
      style={styles.page}
      onStartShouldSetResponderCapture={() => {
        postponeNotices();
        // The capture handler sees a touch before the buttons do. Returning true would make the
        // page claim the touch, and they would no longer react.
        return false;
      }}
    >
      <TabScreenHeader logo title={t('home.name')} testIDs={{ back: tID('qelhome/home') }} />
      <ScrollView
        stickyHeaderIndices={[1]}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        testID={tID('qeluserhome/container')}
      >
        <QELUserSalutation />
        <View style={styles.setup}>
          <QELLastPickup ref={orderBar} errorProp={isFar ? t('accessiblityLabel.lastPickupError') : undefined} />
          <PlacedOrderBelowBar />
        </View>
        <MaintenanceNotice />
        {modules ? (
          <HomeModules
            modules={modules}
            isOfSelectedStore={isOfSelectedStore}
            confirmFirst={confirmFirst}
            onAdded={showResult}
          />
        ) : (
          <ModulesPlaceholder hasFailed={hasFailed} reload={reload} />
        )}
      </ScrollView>
      <View style={styles.foot}>
        <Gradient colors={[`${page}00`, page]} stops={[0, 0.3]} style={styles.overlay} />
        <QELButton
          title={t('home.startOver')}
          onPress={start}
          containerStyle={styles.start}
          testID={tID('qelhome/start-order')}
        />
      </View>
      <QELToastMessage ref={toastRef} overTitle />
      {question}
      {notices}
    </View>
  );
};

interface Requests {
  /** The restaurant may be closed. */
  startOrder: (isStoreClosed: boolean) => void;
  /** Shows a message from another screen. */
  showMessage: (message: string) => void;
}

/** Handles the route parameters with which other screens open home, each once. */
const useRouteRequests = ({ startOrder, showMessage }: Requests) => {
  const { params } = useRoute<RouteProp<{ home: TabParams | undefined }, 'home'>>();
  const navigation = useNavigation();
  // Clearing the parameters changes them again, but that second pass finds nothing set and does
  // nothing.
  useOnChange([params], () => {
    const { isStoreClosed, startsOrder, message } = params ?? {};
    if (message) showMessage(message);
    // A closed restaurant implies a start: { isStoreClosed: true } alone calls startOrder(true),
    // while { startsOrder: true } calls startOrder(false).
    if (isStoreClosed || startsOrder) startOrder(isStoreClosed ?? false);
    // The condition ends the cycle; an unconditional setParams would trigger this callback over
    // and over.
    if (message || isStoreClosed || startsOrder) navigation.setParams(noParams);
  });
};

/**
 * setParams merges into the existing parameters, so each one has to be named as undefined. An
 * empty object would leave the old request in place.
 */
const noParams = { isStoreClosed: undefined, startsOrder: undefined, message: undefined };
