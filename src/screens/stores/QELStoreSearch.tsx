/*
 * Renders one screen with a pickup and a delivery tab, and holds what both share: the selected
 * tab, the wanted time, a toast area and the order sheet. Both tabs get the same ref to that
 * sheet, which is mounted once below them, so either can reach it. The starting tab and time come
 * from the route parameters, with the order setup in the store as fallback. Control can pass from
 * delivery to pickup through a callback that also hands over a restaurant. The back action is
 * worked out once and serves both the header arrow and the platform's back button.
 */
import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { chosenTime } from '@/components/orderSetup/draft';
import { type OrderSetupHandle, QELOverlayTab } from '@/components/orderSetup/QELOverlayTab';
import { QELToastMessage, showToastInArea, type ToastHandle, type ToastOptions } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { QELTabMenu } from '@/components/stores/QELTabMenu';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { shownSetup } from '@/store/cart/selection';
import { searchheaderstyles } from '@/styles/storeSearch';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { tID } from '@/utils/testId';
import { DeliveryTab } from './DeliveryTab';
import { PickupTab } from './PickupTab';
import { useDelivery } from './useDelivery';

const { picupMode, deliveryMode } = serviceConstants.cart;

/** Selects the restaurant for a pickup, or the address for a delivery. */
export const QELStoreSearch = () => {
  const { theme } = useTheme();
  const styles = searchheaderstyles(theme);
  const { t } = useTranslation();
  const { changeStore, message, handoff, time } = useRoute<RouteProp<RouteParams, 'QELStoreSearch'>>().params ?? {};
  const isMember = useIsMember();
  const current = shownSetup(useAppSelector(({ cartReducer }) => cartReducer.store));
  // State without a setter keeps the setup from the first render. Later changes in the store alter
  // the current setup but not this one, so the two can be compared.
  const [initial] = useState(current);
  // The time from the route and both setups go in together. When nothing comes out, the current
  // setup's time applies.
  const wantedTime = chosenTime({ time, initial }, current) ?? current.time;
  const back = useBackAction(isMember);
  const orderSheet = useRef<OrderSetupHandle>(null);

  const toast = useRef<ToastHandle>(null);
  const showToast = (newToast: ToastOptions) => showToastInArea(toast, newToast);
  // An effect runs after the toast area has mounted, so its ref is set by then. Since it depends
  // on the message, other renders don't show the same text again.
  useEffect(() => {
    if (message) toast.current?.toast({ message, timeout: 6000 });
  }, [message]);

  // The route's handoff wins over the one in the store. Both count for the first render only;
  // after that the tab changes by a press or through onPickup.
  const [tab, setTab] = useState(handoff ?? current.handoff);
  const [isMapShown, setMapShown] = useState(false);
  // As a transition, the switch between list and map may be interrupted, so the press itself stays
  // responsive while the other view renders.
  const toggleMap = () => startTransition(() => setMapShown(!isMapShown));
  /** A restaurant for pickup, offered because none delivers. */
  const [offeredStore, setOfferedStore] = useState<StoreLocation>();
  // The sheet is taken out of the result because it is rendered beside the tabs and so survives a
  // change of tab. The rest goes to the delivery tab as its props.
  const { sheet, ...delivery } = useDelivery({
    orderSheet,
    showToast,
    wantedTime,
    returnTo: returnTarget,
    // React applies the three updates in one render, so the pickup tab mounts with the offered
    // restaurant and the right view already in place.
    onPickup: (store, isOnMap) => {
      setOfferedStore(store);
      setMapShown(isOnMap);
      setTab(picupMode);
    },
  });

  const isDelivery = tab === deliveryMode;
  return (
    <View style={styles.viewContainer} testID="qelstoresearch/container">
      <QELTopNavigation
        title={t(isDelivery ? 'topNavigation.deliveryAddress' : 'topNavigation.selectLocation')}
        leftIcon={back && 'arrow-left'}
        rightIcon={isDelivery ? undefined : isMapShown ? 'list' : 'location'}
        rightAccessibilityLabel={t(isMapShown ? 'accessiblityLabel.listView' : 'accessiblityLabel.mapView')}
        testIDs={{
          back: tID('qelstoresearchheader/back'),
          title: tID(isDelivery ? 'qelstoresearchheader/delivery-address' : 'qelstoresearchheader/select-location'),
          right: tID(isMapShown ? 'qelstoresearchheader/list-button' : 'qelstoresearchheader/map-button'),
        }}
        onIconClick={(icon) => (icon === 'arrow-left' ? back?.() : toggleMap())}
      />
      <QELTabMenu
        selected={tab}
        clickHandler={(pressed) => {
          Keyboard.dismiss();
          // Without this, a restaurant offered earlier would be handed to the pickup tab again
          // when it is next opened by hand.
          setOfferedStore(undefined);
          setTab(pressed);
        }}
        containerStyles={styles.tabs}
      />
      <QELToastMessage ref={toast} inFlow />
      {isDelivery ? (
        <DeliveryTab {...delivery} />
      ) : (
        <PickupTab
          isStoreChange={changeStore}
          isMapShown={isMapShown}
          onShowMap={toggleMap}
          initialStore={offeredStore}
          wantedTime={wantedTime}
          orderSheet={orderSheet}
          showToast={showToast}
          returnTo={returnTarget}
        />
      )}
      {sheet}
      <QELOverlayTab ref={orderSheet} />
    </View>
  );
};

/** Where a guest returns after signing in. */
const returnTarget = { route: 'QELStoreSearch' } as const;

/** A guest can always go back to the welcome page. A member without a restaurant has to choose one. */
const useBackAction = (isMember: boolean) => {
  const { navigation, backHandler, replaceTo } = useNavigations();
  // With history, back is the normal step back. Without it, a guest goes to the welcome page, and
  // a member gets undefined, which also hides the arrow in the header.
  const back = navigation.canGoBack() ? backHandler : isMember ? undefined : () => replaceTo('QELWelcome');
  // The handler is registered while the screen has focus, and what onBackButton returns is passed
  // on as the cleanup. It registers again when the back action changes.
  useFocusEffect(
    useCallback(
      () =>
        onBackButton(() => {
          // The press counts as handled even when there is no back action, so a member without
          // history stays here.
          back?.();
          return true;
        }),
      [back],
    ),
  );
  return back;
};
