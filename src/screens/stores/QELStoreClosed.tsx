/*
 * Offers another restaurant when the selected one takes no more orders, for a delivery or a
 * pickup. The route brings the offered restaurant and an optional callback. Accepting it sends a
 * pickup change through the hidden order sheet, waits for the sheet's messages and then either
 * shows the refusal as a toast or leaves the screen. Trying another one replaces this screen with
 * the restaurant search.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { View } from 'react-native';
import { AlternativeStoreSheet } from '@/components/orderSetup/AlternativeStoreSheet';
import { type OrderSetupHandle, QELOverlayTab } from '@/components/orderSetup/QELOverlayTab';
import { QELToastMessage, showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { serviceConstants } from '@/config/serviceConstants';
import { changePages, navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useTranslation } from '@/i18n/translate';
import { shownSetup } from '@/store/cart/selection';
import { searchheaderstyles } from '@/styles/storeSearch';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { timeAt } from '@/utils/storeAvailability';
import { tID } from '@/utils/testId';

const { picupMode, deliveryMode } = serviceConstants.cart;

/** The restaurant selected for a delivery takes no more orders. */
export const QELOutOfRangeStoreClosedModal = () => <StoreClosed isDelivery />;

/** The restaurant selected for a pickup takes no more orders. */
export const QELOutOfRangeStoreClosedForPickupModal = () => <StoreClosed isDelivery={false} />;

/**
 * isDelivery chooses the reason shown and the handoff of a new search. It has no influence on
 * accepting, which asks for a pickup in both cases.
 */
const StoreClosed = ({ isDelivery }: { isDelivery: boolean }) => {
  const { theme } = useTheme();
  const styles = searchheaderstyles(theme);
  const { t } = useTranslation();
  // Both exported screens read their params through the type of the delivery route, so the params
  // of the two routes have to keep the same shape.
  const { closedType, store, onAccept } = useRoute<RouteProp<RouteParams, 'QELOutOfRangeStoreClosedModal'>>().params;
  const { backHandler, replaceTo, navigation } = useNavigations();
  const wantedTime = useAppSelector(({ cartReducer }) => shownSetup(cartReducer.store).time);
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  const orderSheet = useRef<OrderSetupHandle>(null);
  const toast = useRef<ToastHandle>(null);

  const accept = async () => {
    // Without an offered restaurant the time stays undefined as well.
    const time = store && timeAt(store, wantedTime, leadMinutes);
    const result = await orderSheet.current?.confirmChange({ handoff: picupMode, store, time });
    // The sheet may still be showing messages about the change. Waiting for them keeps the toast
    // or the page change from coming while they are open.
    await result?.messagesClosed;
    // A refusal ends the function here, so the screen stays and the guest can choose again.
    if (result?.refusal) return showToastInArea(toast, { type: 'error', message: result.refusal, timeout: 6000 });
    changePages(() => {
      // a pressed message may have led elsewhere
      const isHere = navigation.isFocused();
      // The focus has to be read before this call, because going back takes it away from this
      // screen.
      backHandler();
      // The callback takes the place of the menu tab, so only one of them runs. If the guest has
      // already been led elsewhere, neither does.
      if (isHere && onAccept) onAccept();
      else if (isHere) navigateToTab('menu');
    });
  };
  return (
    <View style={styles.viewContainer}>
      <QELTopNavigation
        title={t('startOrderModals.confirmOrderType')}
        testIDs={{ title: tID('header') }}
        leftIcon="arrow-left"
        onIconClick={backHandler}
      />
      <AlternativeStoreSheet
        reason={isDelivery ? 'storeClosed' : 'storeClosedForPickup'}
        closedType={closedType}
        store={store}
        onAccept={accept}
        // after finding another restaurant, the guest does not return here
        onTryAnother={() =>
          replaceTo('QELStoreSearch', { changeStore: true, handoff: isDelivery ? deliveryMode : picupMode })
        }
      />
      <QELOverlayTab ref={orderSheet} />
      <QELToastMessage ref={toast} />
    </View>
  );
};
