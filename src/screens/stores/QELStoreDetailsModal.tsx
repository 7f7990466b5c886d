/*
 * Shows all details of one restaurant: picture, address, directions, phone, working hours, offered
 * handoffs and order buttons. As in the list item, one view object computed from the restaurant
 * and the context's time and canOrder feeds the badge, the heart, the hours and the buttons. The
 * sheet around it belongs to the parent, which is told through onClose or onLeave when to act. The
 * handoffs are drawn by a separate component that compares the restaurant's data with a fixed
 * table.
 */
import { ScrollView, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELTopBar } from '@/components/QELTopBar';
import { StoreAddress } from '@/components/stores/StoreAddress';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { qelStoreDetailsModalStyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import type { SearchHandoff, StoreLocation } from '@/types/store';
import { callToRestaurant, navigateGetDirection } from '@/utils/storeContact';
import { tID } from '@/utils/testId';
import { ClosedBadge } from './ClosedBadge';
import { QELSaveButton } from './QELSaveButton';
import { QELWorkingHours } from './QELWorkingHours';
import { useRestaurantActions } from './restaurantActionsContext';
import { StoreOrderButtons } from './StoreOrderButtons';
import { storeStatusAndActions } from './storeStatusAndActions';

interface Props {
  store: StoreLocation;
  /**
   * Called by the arrow in the top bar. Leaving for another app goes through onLeave instead, so
   * the parent can treat the two differently.
   */
  onClose: () => void;
  /** The maps or phone app opens. */
  onLeave: () => void;
}

/** The content of the sheet with all details of a restaurant. */
export const QELStoreDetailsModal = ({ store, onClose, onLeave }: Props) => {
  const { theme } = useTheme();
  const styles = qelStoreDetailsModalStyles(theme);
  const { t } = useTranslation();
  const { canOrder, now } = useRestaurantActions();
  // Passed to navigateGetDirection together with the restaurant, and read from the store because
  // the context does not supply it here.
  const position = useAppSelector(({ locationReducer }) => locationReducer.position);
  // Computed once per render and shared, so the closed badge, the hours and the order buttons
  // cannot contradict each other.
  const view = storeStatusAndActions(store, canOrder, now);

  // Builds a press handler and runs nothing itself, which is why it can be called during render.
  // On a press, the click is reported and the parent informed before the other app is opened. The
  // promise is not awaited, so onLeave does not depend on whether opening succeeds.
  const openApp = (name: ClickKey, open: () => Promise<unknown>) => () => {
    analyticsClick(clickName(name), eventsConstants.screenName.storeDetail);
    onLeave();
    void open();
  };

  // The order buttons stand below the ScrollView and not in it, so they do not scroll away with
  // the details. The call button depends on a contact number; the double negation turns the number
  // into a boolean, since React Native does not accept bare text outside a text component.
  return (
    <View style={styles.mainView}>
      <QELTopBar
        title={t('storeDetails.RestaurantInfo')}
        titleAccessibilityLabel={t('accessiblityLabel.locationInfo')}
        testIDs={{ title: tID('qelstoredetailsmodal/restorent-info') }}
        leftIcon="arrow-left"
        onIconClick={onClose}
      />
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Picture isDish uri={store.locationURL} style={styles.storeImage} />
        <View>
          <View style={styles.itemSubView}>
            <View style={styles.leftSideView}>
              <QELText
                accessibilityRole="header"
                style={styles.storeNameText}
                testID={tID('qelstoredetailsmodal/location-name')}
              >
                {store.locationName}
              </QELText>
              {view.isClosed && <ClosedBadge testID={tID('qelstoredetailsmodal/closed')} />}
            </View>
            <QELSaveButton store={store} canBeSaved={view.canBeSaved} />
          </View>
          <StoreAddress store={store} testIDs={testIDs} />
        </View>
        <View style={styles.tabButton}>
          <QELButton
            kind="second"
            title={t('storeDetails.getDirections')}
            iconName="get-directions"
            containerStyle={styles.buttonView}
            titleStyle={styles.buttontitleStyle}
            onPress={openApp('storeDetails.getDirections', () => navigateGetDirection(store, position))}
            testID={tID('qelstoredetailsmodal/Get-Directions')}
          />
          {!!store.contactNumber && (
            <QELButton
              kind="second"
              title={t('storeDetails.callRestaurant')}
              iconName="calling-icon"
              containerStyle={styles.buttonView}
              titleStyle={styles.buttontitleStyle}
              onPress={openApp('storeDetails.callRestaurant', () => callToRestaurant(store))}
              testID={tID('qelstoredetailsmodal/callRestaurant')}
            />
          )}
        </View>
        <View style={styles.workingHours}>
          <QELWorkingHours store={store} status={view.status} now={now} />
        </View>
        <OrderTypes store={store} />
      </ScrollView>
      <View style={styles.selectLocationView} testID={tID('qelstoredmodal/select-location')}>
        <StoreOrderButtons store={store} view={view} />
      </View>
    </View>
  );
};

/** The handoffs that the restaurant offers. */
const OrderTypes = ({ store }: { store: StoreLocation }) => {
  const { theme } = useTheme();
  const styles = qelStoreDetailsModalStyles(theme);
  const { t } = useTranslation();
  // flat lets each of the two fields be a single value or a list. With orderTypes ['PickUp'] and
  // deliveryOptions 'Delivery', the result is ['PickUp', 'Delivery'].
  const offered: SearchHandoff[] = [store.orderTypes, store.deliveryOptions].flat();
  // The fixed table is filtered, not the restaurant's data. So the order on screen is always the
  // table's, a handoff named in both fields appears once, and values without an entry in the table
  // are ignored.
  const types = orderTypes.filter(({ name }) => offered.includes(name));
  // Leaves out the heading too when there is nothing to list below it.
  if (!types.length) return null;
  return (
    <View style={styles.orderTypeView}>
      <QELText style={styles.orderTypeLabel} testID={tID('qelstoredetailsmodal/Order-Type')}>
        {t('storeDetails.OrderType')}
      </QELText>
      <View style={styles.orderTypeButtonsView}>
        {types.map(({ name, icon, testID }) => (
          <View key={name} style={styles.orderButton}>
            <Icon name={icon} width={12} height={12} fill={look(theme).subtle} />
            <QELText style={styles.orderButtonText} testID={testID}>
              {t(`storeDetails.${name}`)}
            </QELText>
          </View>
        ))}
      </View>
    </View>
  );
};

/**
 * Each name does three jobs: it is compared with the restaurant's data, used as the key and
 * appended to "storeDetails." for the translation. A new entry therefore needs a matching
 * translation. The const assertion keeps the names as literals, so the composed translation key
 * can be type-checked.
 */
const orderTypes = [
  { name: 'PickUp', icon: 'pickup-icon', testID: tID('qelstoredetailsmodal/PickUp') },
  { name: 'Delivery', icon: 'delivery-icon', testID: tID('qelstoredetailsmodal/Delivery') },
] as const;

/**
 * The same three parts of StoreAddress have other ids in the list item, so tests can tell the
 * sheet from the list behind it.
 */
const testIDs = {
  address: tID('qelstoredetailsmodal/store-Address'),
  city: tID('qelstoredetailsmodal/address-Text'),
  distance: tID('qelstoredetailsmodal/miles'),
};
