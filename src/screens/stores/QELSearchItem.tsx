/*
 * Shows one restaurant with its name, address, status, favourite heart and order buttons. The
 * context supplies the time, canOrder and the function that opens the details;
 * storeStatusAndActions turns the first two and the restaurant into one view object. That object
 * decides which parts appear and is handed on to the order buttons, so the parts of one item agree
 * with each other.
 */
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { QELText } from '@/components/QELText';
import { QELStoreStatus } from '@/components/stores/QELStoreStatus';
import { StoreAddress } from '@/components/stores/StoreAddress';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { qelsearchitemstyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { tID } from '@/utils/testId';
import { ClosedBadge } from './ClosedBadge';
import { QELSaveButton } from './QELSaveButton';
import { useRestaurantActions } from './restaurantActionsContext';
import { StoreOrderButtons } from './StoreOrderButtons';
import { storeStatusAndActions } from './storeStatusAndActions';

interface Props {
  listItem: StoreLocation;
  /**
   * Applied after the item's own style, so it wins where both set the same property.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/** A restaurant in a list or on the map. It must be inside a `RestaurantActionsProvider`. */
export const QELSearchItem = ({ listItem: store, containerStyle }: Props) => {
  const { theme } = useTheme();
  const styles = qelsearchitemstyles(theme);
  const { t } = useTranslation();
  const { canOrder, now, showDetails } = useRestaurantActions();
  // The time comes from the context and not from a clock read here, so items rendered with the
  // same context value are judged by the same moment.
  const view = storeStatusAndActions(store, canOrder, now);
  // Shared by the name and the "more info" button. Without details, the name is disabled and the
  // row with the button is left out, so neither can open the sheet.
  const open = () => showDetails(store);

  return (
    <View style={[styles.rowItemView, containerStyle]}>
      <View style={styles.itemSubView}>
        <View style={styles.storeNameFavView}>
          <Pressable
            role="button"
            disabled={!view.hasDetails}
            onPress={open}
            style={({ pressed }) => [styles.storeName, pressed && styles.pressed]}
          >
            <QELText style={styles.storeNameText} testID={tID('qelstoresearchitem/location-name-txt')}>
              {store.locationName}
            </QELText>
          </Pressable>
          {view.isClosed && <ClosedBadge testID={tID('qelstoresearchitem/closed')} />}
        </View>
        <QELSaveButton store={store} canBeSaved={view.canBeSaved} />
      </View>
      <StoreAddress store={store} testIDs={testIDs} />
      {view.hasDetails && (
        <View style={styles.statusRow}>
          <View style={styles.hours}>
            {!!view.status.message && (
              <QELStoreStatus storeStatus={view.status.storeStatus} storeStatusMessage={view.status.message} />
            )}
          </View>
          <Pressable
            role="button"
            aria-label={`${t('accessiblityLabel.moreInfo')}, ${store.locationName}`}
            onPress={() => {
              // The details are requested before the click is reported, so the report cannot hold
              // up the sheet.
              open();
              analyticsClick(clickName('listItem.moreInfo'), clickName('listItem.selectLocation'));
            }}
            style={({ pressed }) => [styles.moreInfoView, pressed && styles.pressed]}
          >
            <QELText style={styles.moreInfoText} testID={tID('qelstoresearchitem/Linked-sandbox-moreInfo')}>
              {t('listItem.moreInfo')}
            </QELText>
          </Pressable>
        </View>
      )}
      <StoreOrderButtons store={store} view={view} />
    </View>
  );
};

/**
 * Created once when the module loads, so each item passes the same object to StoreAddress. The
 * component can use it although it is declared further down, because it renders only after the
 * module has run.
 */
const testIDs = {
  address: tID('qelstoresearchitem/addressText'),
  city: tID('qelstoresearchitem/zipcode'),
  distance: tID('qelstoresearchitem/distance'),
};
