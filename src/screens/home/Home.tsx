import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OrderAhead } from '@/components/orderSetup/OrderAhead';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import { findStore } from '@/components/orderSetup/ways';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { StoreClosedModal } from '@/components/StoreClosedModal';
import { salutationCollections } from '@/config/salutations';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppSelector } from '@/hooks/store';
import { t } from '@/i18n/translate';
import { useTheme } from '@/theme/ThemeProvider';
import type { TabParams } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { willStoreAvailble } from '@/utils/hours';
import { getSelectedStore } from '@/utils/storeSelection';

/**
 * The placed order and a greeting, for now; and the reason for whom the menu has sent here because their restaurant
 * takes no orders.
 */
export const Home = () => {
  const { theme } = useTheme();
  const { top } = useSafeAreaInsets();
  const { params } = useRoute<RouteProp<{ home: TabParams | undefined }, 'home'>>();
  const navigation = useNavigation();
  const store = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer));
  const dismiss = () => navigation.setParams({ isStoreShut: undefined });
  const findAnother = () => {
    dismiss();
    findStore();
  };
  const greeting = salutationCollections().generalSalutation.guestUser[0]?.text;
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <QELLastPickup />
      <OrderAhead />
      <QELText style={[theme.text.headLine2_bold, styles.greeting]} accessibilityRole="header">
        {greeting}
      </QELText>
      <QELModal
        isVisible={params?.isStoreShut ?? false}
        onClose={dismiss}
        Content={<StoreClosedModal {...reasonOf(store)} onFindLocationClick={findAnother} closeModal={dismiss} />}
      />
    </View>
  );
};

const { TEMPORARILY_CLOSED, PERMANENTLY_CLOSED } = serviceConstants.errorDetails;

const reasonOf = (store: StoreLocation | null) => {
  const { isPermanentlyClosed, isOnlineOrderingUnavailable } = store ? willStoreAvailble(store) : {};
  if (isPermanentlyClosed) return { validateCartErrorCode: PERMANENTLY_CLOSED };
  return isOnlineOrderingUnavailable
    ? { validateCartErrorCode: PERMANENTLY_CLOSED, message: t('modal.thisLoctionIsNotAvailableForOnlineOrdering') }
    : { validateCartErrorCode: TEMPORARILY_CLOSED };
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  greeting: { marginVertical: 'auto', paddingHorizontal: 20, textAlign: 'center' },
});
