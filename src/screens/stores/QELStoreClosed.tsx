import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { View } from 'react-native';
import { QELInstead } from '@/components/orderSetup/QELInstead';
import { type OrderSetupHandle, QELOverlayTab } from '@/components/orderSetup/QELOverlayTab';
import { findFor } from '@/components/orderSetup/ways';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { serviceConstants } from '@/config/serviceConstants';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useTranslation } from '@/i18n/translate';
import { searchheaderstyles } from '@/styles/storeSearch';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';

const { picupMode, deliveryMode } = serviceConstants.cart;

/** The restaurant that was to deliver an order takes none any more. */
export const QELOutOfRangeStoreClosedModal = () => <StoreClosed isDelivery />;

/** The restaurant where an order was to be fetched takes none any more. */
export const QELOutOfRangeStoreClosedForPickupModal = () => <StoreClosed isDelivery={false} />;

const StoreClosed = ({ isDelivery }: { isDelivery: boolean }) => {
  const { theme } = useTheme();
  const styles = searchheaderstyles(theme);
  const { t } = useTranslation();
  const { closedType, store } = useRoute<RouteProp<RouteParams, 'QELOutOfRangeStoreClosedModal'>>().params;
  const setup = useRef<OrderSetupHandle>(null);
  const toast = useRef<ToastHandle>(null);

  const take = async () => {
    const taken = await setup.current?.take({ handoff: picupMode, store });
    await taken?.told;
    if (taken?.refusal) toast.current?.toast({ type: 'error', message: taken.refusal, timeout: 6000 });
    else navigateToTab('menu');
  };
  return (
    <View style={styles.viewContainer}>
      <QELTopNavigation title={t('startOrderModals.confirmOrderType')} titleAccessibilityTestID={tID('header')} />
      <QELInstead
        reason={isDelivery ? 'storeClosed' : 'storeClosedForPickup'}
        closedType={closedType}
        store={store}
        onTake={take}
        onTryAnother={() => findFor({ handoff: isDelivery ? deliveryMode : picupMode, time: '' })}
      />
      <QELOverlayTab ref={setup} />
      <QELToastMessage ref={toast} />
    </View>
  );
};
