import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { type OrderSetupHandle, QELOverlayTab } from '@/components/orderSetup/QELOverlayTab';
import { QELToastMessage, type Toast, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { QELTabMenu } from '@/components/stores/QELTabMenu';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { onlyConfirmed, setupOf } from '@/store/cart/selection';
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
  const way = useAppSelector(({ cartReducer }) => setupOf(cartReducer.store).handoff);
  const confirmedTime = useAppSelector(({ cartReducer }) => setupOf(onlyConfirmed(cartReducer.store)).time);
  const wanted = time ?? confirmedTime;
  const back = useWayBack(isMember);
  const setup = useRef<OrderSetupHandle>(null);

  const toast = useRef<ToastHandle>(null);
  const tell = (told: Toast) => toast.current?.toast(told);
  useEffect(() => {
    if (message) toast.current?.toast({ message, timeout: 6000 });
  }, [message]);

  const [tab, setTab] = useState(handoff ?? way);
  const [isMap, setMap] = useState(false);
  const turn = () => startTransition(() => setMap(!isMap));
  /** A restaurant for pickup, offered because none delivers. */
  const [offered, setOffered] = useState<StoreLocation>();
  const { sheet, ...delivery } = useDelivery({
    setup,
    tell,
    wanted,
    returnTo: here,
    onPickup: (store, isOnMap) => {
      setOffered(store);
      setMap(isOnMap);
      setTab(picupMode);
    },
  });

  const isDelivery = tab === deliveryMode;
  return (
    <View style={styles.viewContainer} testID="qelstoresearch/container">
      <QELTopNavigation
        title={t(isDelivery ? 'topNavigation.deliveryAddress' : 'topNavigation.selectLocation')}
        titleAccessibilityTestID={tID(`qelstoresearchheader/${isDelivery ? 'delivery-address' : 'select-location'}`)}
        leftIcon={back && 'arrow-left'}
        leftAccessibilityTestID={tID('qelstoresearchheader/back')}
        rightIcon={isDelivery ? undefined : isMap ? 'list' : 'location'}
        rightAccessibilityLabel={t(isMap ? 'accessiblityLabel.listView' : 'accessiblityLabel.mapView')}
        rightAccessibilityTestID={tID(`qelstoresearchheader/${isMap ? 'list' : 'map'}-button`)}
        onIconClick={(icon) => (icon === 'arrow-left' ? back?.() : turn())}
      />
      <QELTabMenu
        selected={tab}
        clickHandler={(pressed) => {
          Keyboard.dismiss();
          setOffered(undefined);
          setTab(pressed);
        }}
        containerStyles={styles.tabs}
      />
      {isDelivery ? (
        <DeliveryTab {...delivery} />
      ) : (
        <PickupTab
          isStoreChange={changeStore}
          isMap={isMap}
          onMap={turn}
          start={offered}
          wanted={wanted}
          setup={setup}
          tell={tell}
          returnTo={here}
        />
      )}
      {sheet}
      <QELOverlayTab ref={setup} />
      <QELToastMessage ref={toast} />
    </View>
  );
};

/** Where a guest returns after signing in. */
const here = { route: 'QELStoreSearch' } as const;

/** A guest can always go back to the welcome page. A member without a restaurant has to choose one. */
const useWayBack = (isMember: boolean) => {
  const { navigation, backHandler, replaceTo } = useNavigations();
  const back = navigation.canGoBack() ? backHandler : isMember ? undefined : () => replaceTo('QELWelcome');
  useFocusEffect(
    useCallback(
      () =>
        onBackButton(() => {
          back?.();
          return true;
        }),
      [back],
    ),
  );
  return back;
};
