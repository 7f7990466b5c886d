/*
 * Explains in a prompt why an order can't go ahead as wanted and, if a store is given, offers that
 * one. The reasons table at the end supplies icon, texts and screen name for each reason, and the
 * component combines them with the closed type and the presence of a store. With a store there are
 * buttons to accept and to search; without one only the search is left, and the message says that
 * no location is available. What a press leads to is up to the callbacks.
 */
import { useWindowDimensions, View } from 'react-native';
import { useBusyButton } from '@/hooks/useBusyButton';
import { type TextKey, useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import type { ClickKey } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { alternativeStoreStyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import type { ClosedType } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { storeStatusOf } from '@/utils/storeAvailability';
import { Prompt, titleAndClickName } from '../Prompt';
import { QELButton } from '../QELButton';
import { QELText } from '../QELText';
import { QELStoreStatus } from '../stores/QELStoreStatus';
import { StoreAddress } from '../stores/StoreAddress';
import { alternativeStoreTestIDs } from './alternativeStoreTestIDs';
import { MenuDependsOnSetupNote } from './MenuDependsOnSetupNote';

export interface AlternativeStoreProps {
  /**
   * Why the order is not possible as wanted: the address is out of range, nobody delivers now, or the selected
   * restaurant takes no orders.
   */
  reason: 'outOfRange' | 'notDelivering' | 'storeClosed' | 'storeClosedForPickup';
  /** Why that restaurant takes no orders. */
  closedType?: ClosedType;
  /** The restaurant on offer instead, if there is one. */
  store?: StoreLocation;
  /** The button shows progress until the promise resolves. */
  onAccept: () => unknown;
  /** Searches for another address or restaurant. */
  onTryAnother: () => void;
  /**
   * The button for more restaurants appears only if this is given, whether or not there is a
   * store.
   */
  onSeeMore?: () => void;
  /**
   * Handed to the prompt; the handlers for accepting and searching here don't call it.
   */
  onClose?: () => void;
}

/** Offers another restaurant instead of the wanted one. */
export const AlternativeStoreSheet = ({ reason, closedType, store, onAccept, ...props }: AlternativeStoreProps) => {
  const { theme } = useTheme();
  const styles = alternativeStoreStyles(theme);
  const { t } = useTranslation();
  const [isBusy, run] = useBusyButton();
  // The hook renders again when the window changes, for example on rotation, so the icon can come
  // and go.
  const { height } = useWindowDimensions();
  // Only storeClosed has texts by closed type. The empty default lets the lookup below run for the
  // other reasons and end at offerText.
  const { iconName, title, offerText, offerTexts = {}, searchText, screenName } = reasons[reason];
  // Out of range without a store has test IDs of its own; the other reasons use the same set with
  // and without a store.
  const testIDs = alternativeStoreTestIDs[reason === 'outOfRange' && !store ? 'nothingInRange' : reason];
  const message = store
    ? ((closedType && offerTexts[closedType]) ?? offerText)
    : 'startOrderModals.noLocationsAvailable';
  // The wording follows the reason: a closed pickup restaurant leads to "findNewLocation", the
  // other reasons to "tryAnotherAddress".
  const tryAnother = {
    ...titleAndClickName(searchText),
    onPress: props.onTryAnother,
    testID: testIDs.another,
  };
  const accept = {
    ...titleAndClickName('outOfDeliveryRange.Pickup'),
    // The async wrapper makes a promise of whatever onAccept returns, and a rejection of anything
    // it throws, so run gets a promise even from a plain function.
    onPress: () => run(async () => onAccept()),
    busy: isBusy,
    testID: testIDs.accept,
  };
  // Undefined without a store, in which case the restaurant card is left out.
  const status = store && storeStatusOf(store);
  return (
    <Prompt
      // on a small phone the restaurant is more important than the icon
      iconName={height < 700 ? undefined : iconName}
      title={`${t(title)}${closedType ?? ''}`.trim()}
      message={t(message).trim()}
      buttons={store ? [accept, tryAnother] : [tryAnother]}
      below={
        <>
          {props.onSeeMore && (
            <QELButton
              kind="forward"
              title={t('outOfDeliveryRange.SeeMoreRestaurants')}
              onPress={props.onSeeMore}
              testID={testIDs.more}
            />
          )}
          <MenuDependsOnSetupNote testID={testIDs.note} />
        </>
      }
      onClose={props.onClose}
      screenName={screenName}
      testID={testIDs.view}
      testIDs={{ ...testIDs, message: store ? testIDs.message : testIDs.nothing }}
    >
      {store && status && (
        <View style={styles.store}>
          <QELText style={styles.name}>{store.locationName}</QELText>
          <StoreAddress store={store} testIDs={testIDs} />
          {!!status.message && <QELStoreStatus storeStatus={status.storeStatus} storeStatusMessage={status.message} />}
        </View>
      )}
    </Prompt>
  );
};

interface Reason {
  iconName: IconName;
  title: TextKey;
  /** Shown below the title if there is a restaurant to offer. */
  offerText: TextKey;
  /**
   * Replaces offerText for the closed types listed; a type that is missing here falls back to
   * offerText.
   */
  offerTexts?: Partial<Record<ClosedType, TextKey>>;
  /**
   * A ClickKey rather than any text key, because the button takes both its title and its click
   * name from it.
   */
  searchText: ClickKey;
  screenName: string;
}

/**
 * Only storeClosedForPickup reports the second name; the other three reasons share the first.
 */
const { deliveryOutOfRange, storeClosePickup } = eventsConstants.screenName;

/**
 * The Record type demands an entry for each reason, so a new reason without one does not compile.
 * The table can stand below the component because it is read only during a render, when the module
 * has been evaluated.
 */
const reasons: Record<AlternativeStoreProps['reason'], Reason> = {
  outOfRange: {
    iconName: 'map-no-icon',
    title: 'outOfDeliveryRange.message',
    offerText: 'outOfDeliveryRange.subMessage',
    searchText: 'outOfDeliveryRange.tryAnotherAddress',
    screenName: deliveryOutOfRange,
  },
  notDelivering: {
    iconName: 'deliverytruck-unavailable',
    title: 'startOrderModals.noDeliveryRightNow',
    offerText: 'startOrderModals.tryPickupInstead',
    searchText: 'outOfDeliveryRange.tryAnotherAddress',
    screenName: deliveryOutOfRange,
  },
  storeClosed: {
    iconName: 'warning-modal',
    title: 'startOrderModals.tempPermanentClosed',
    offerText: 'startOrderModals.tryNewLoc',
    offerTexts: { 'UNAVAILABLE FOR ONLINE ORDERING': 'startOrderModals.tryPickupInstead' },
    searchText: 'outOfDeliveryRange.tryAnotherAddress',
    screenName: deliveryOutOfRange,
  },
  storeClosedForPickup: {
    iconName: 'warning-modal',
    title: 'startOrderModals.lastSelectedClosed',
    offerText: 'startOrderModals.changePickupLocation',
    searchText: 'startOrderModals.findNewLocation',
    screenName: storeClosePickup,
  },
};
