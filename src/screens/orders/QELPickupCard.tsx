/*
 * Names the restaurant of an order and, once its data has loaded, adds address, opening status and
 * buttons for directions and calling. The order alone is enough for the heading and the name, so
 * the card is useful from the first render. The loaded part is a separate component, which lets
 * its hooks for position and time start when there is a store to use them with.
 */
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELStoreStatus } from '@/components/stores/QELStoreStatus';
import { StoreAddress } from '@/components/stores/StoreAddress';
import { useCurrentTime } from '@/hooks/useCurrentTime';
import { usePhonePosition } from '@/hooks/usePhonePosition';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qelconfirmstyle } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderDetail } from '@/types/order';
import type { StoreLocation } from '@/types/store';
import { storeStatusOf } from '@/utils/storeAvailability';
import { callToRestaurant, navigateGetDirection } from '@/utils/storeContact';
import { tID } from '@/utils/testId';

/**
 * The two sources overlap in the name: the loaded store's locationName wins, and the one in the
 * order fills in until then.
 */
interface Props {
  order: OrderDetail;
  /** Undefined while it loads. */
  store?: StoreLocation;
}

/** The restaurant of the order, with directions and phone number. */
export const QELPickupCard = ({ order, store }: Props) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { t } = useTranslation();
  // A delivery changes the heading and its test ID, since the guest does not collect the order
  // there.
  const isDelivery = order.deliveryMode === 'dispatch';
  return (
    <View style={styles.part} testID="qelpickupcard/Container">
      <QELText
        accessibilityRole="header"
        style={styles.locationTitle}
        testID={tID(isDelivery ? 'confirmation/yourDoviks' : 'confirmation/pickupLocation')}
      >
        {t(isDelivery ? 'brand.yourDoviks' : 'confirmation.pickupLocation')}
      </QELText>
      <QELText style={styles.strong} testID={tID('confirmation/locationName')}>
        {store?.locationName ?? order.locationName}
      </QELText>
      {store && <StoreDetails store={store} mode={order.deliveryMode} />}
    </View>
  );
};

/**
 * The mode decides the buttons. A 'dispatch' order offers calling but no directions, 'curbside'
 * offers directions but no calling, and other modes offer both. Calling also needs a contact
 * number, so a curbside order gets one button at most and a delivery without a number gets none.
 */
const StoreDetails = ({ store, mode }: { store: StoreLocation; mode: OrderDetail['deliveryMode'] }) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { t } = useTranslation();
  // Goes into the directions call when the button is pressed. The handler is rebuilt on each
  // render, so it uses the position known at the last one.
  const { position } = usePhonePosition();
  // Takes the time from a hook rather than reading the clock once, so the status is worked out
  // anew whenever that hook triggers a render.
  const status = storeStatusOf(store, useCurrentTime());
  // Builds a handler and does not open anything itself: press(name, open) returns the function
  // that the button later calls. Each press is reported before the action starts, so it counts
  // even when the action fails. The action comes in as a function, because passing its promise
  // would start it during render.
  const press = (name: ClickKey, open: () => Promise<unknown>) => () => {
    analyticsClick(clickName(name), eventsConstants.screenName.selectLocation);
    void open();
  };
  return (
    <>
      <StoreAddress store={store} testIDs={testIDs} />
      <QELStoreStatus storeStatus={status.storeStatus} storeStatusMessage={status.message} />
      <View style={styles.buttons}>
        {mode !== 'dispatch' && (
          <QELButton
            kind="second"
            title={t('storeDetails.getDirections')}
            iconName="get-directions"
            onPress={press('storeDetails.getDirections', () => navigateGetDirection(store, position))}
            containerStyle={styles.button}
            titleStyle={styles.buttonTitle}
            testID={tID('qelstoredetailsmodal/Get-Directions')}
          />
        )}
        {mode !== 'curbside' && !!store.contactNumber && (
          <QELButton
            kind="second"
            title={t('storeDetails.callRestaurant')}
            iconName="calling-icon"
            onPress={press('storeDetails.callRestaurant', () => callToRestaurant(store))}
            containerStyle={styles.button}
            titleStyle={styles.buttonTitle}
            testID={tID('qelstoredetailsmodal/callRestaurant')}
          />
        )}
      </View>
    </>
  );
};

/**
 * Kept at module level, so StoreAddress gets the same object on each render. Standing below the
 * component does no harm, as it is read when rendering, after the module has loaded.
 */
const testIDs = {
  address: tID('confirmation/address-Text'),
  city: tID('confirmation/city-Text'),
  distance: tID('qelstoredetailsmodal/miles'),
};
