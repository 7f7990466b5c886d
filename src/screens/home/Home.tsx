import { type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OrderAhead } from '@/components/orderSetup/OrderAhead';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { findStore } from '@/components/orderSetup/ways';
import { QELButton } from '@/components/QELButton';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { TabHeader } from '@/components/TabHeader';
import { useAppSelector } from '@/hooks/store';
import { useHome } from '@/hooks/useHome';
import { useTranslation } from '@/i18n/translate';
import { startTrace } from '@/platform/analytics';
import { exitApp, onBackButton } from '@/platform/backButton';
import { Gradient } from '@/platform/Gradient';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { homeStyles } from '@/styles/home';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { TabParams } from '@/types/routes';
import { vxltId } from '@/utils/storeSelection';
import { tID } from '@/utils/testId';
import { HomeModules } from './HomeModules';
import { toMenu } from './links';
import { NoModules } from './NoModules';
import { QELUserSalutation } from './QELUserSalutation';
import { useStartOrder } from './useStartOrder';

/** Where an order begins: it shows at once how and where the last one was set up, and what there is to eat. */
export const Home = () => {
  const { theme } = useTheme();
  const styles = homeStyles(theme);
  const { t } = useTranslation();
  const { page } = look(theme);
  const bar = useRef<OrderSetupHandle>(null);
  const toastRef = useRef<ToastHandle>(null);
  const hasStore = useAppSelector(({ cartReducer }) => vxltId(cartReducer) !== '');
  const { modules, isOfStore, hasFailed, reload } = useHome();

  const tell = (refusal?: string) =>
    toastRef.current?.toast(
      refusal ? { type: 'error', message: refusal, stays: true } : { message: t('reorderToast.success') },
    );
  const { before, leaveShut, question } = useStartOrder(bar, tell);
  useRequests({ leaveShut: () => leaveShut(toMenu) });

  useEffect(() => void startTrace('Home_Screen').stop(), []);
  useFocusEffect(useCallback(() => onBackButton(exitApp), []));

  const start = () => {
    if (hasStore) before(toMenu);
    else findStore();
    analyticsClick(t('home.startOver'), eventsConstants.screenName.home);
  };
  return (
    <View style={[styles.page, { paddingTop: useSafeAreaInsets().top }]}>
      <TabHeader logo title={t('home.name')} menuTestID={tID('qelhome/home')} />
      <ScrollView
        stickyHeaderIndices={[1]}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        testID={tID('qeluserhome/container')}
      >
        <QELUserSalutation />
        <View style={styles.setup}>
          <QELLastPickup ref={bar} />
          <OrderAhead />
        </View>
        {modules ? (
          <HomeModules modules={modules} isOfStore={isOfStore} before={before} onAdded={tell} />
        ) : (
          <NoModules hasFailed={hasFailed} reload={reload} />
        )}
      </ScrollView>
      <View style={styles.foot}>
        <Gradient colors={[`${page}00`, page]} stops={[0, 0.5]} style={styles.veil} />
        <QELButton
          title={t('home.startOver')}
          onPress={start}
          containerStyle={styles.start}
          testID={tID('qelhome/start-order')}
        />
      </View>
      <QELToastMessage ref={toastRef} />
      {question}
    </View>
  );
};

/** What other screens send the guest here for. */
const useRequests = ({ leaveShut }: { leaveShut: () => void }) => {
  const { params } = useRoute<RouteProp<{ home: TabParams | undefined }, 'home'>>();
  const navigation = useNavigation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each request
  useEffect(() => {
    if (!params?.isStoreShut) return;
    navigation.setParams({ isStoreShut: undefined });
    leaveShut();
  }, [params?.isStoreShut]);
};
