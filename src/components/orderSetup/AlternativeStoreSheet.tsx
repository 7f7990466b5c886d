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
import { tID } from '@/utils/testId';
import { MenuDependsOnSetupNote } from '../MenuDependsOnSetupNote';
import { Prompt, titleAndClickName } from '../Prompt';
import { QELButton } from '../QELButton';
import { QELText } from '../QELText';
import { QELStoreStatus } from '../stores/QELStoreStatus';
import { StoreAddress } from '../stores/StoreAddress';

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
  onSeeMore?: () => void;
  onClose?: () => void;
  testID?: string;
  /** They replace those that belong to the reason. */
  testIDs?: { title?: string; message?: string; close?: string; another?: string };
}

/** Offers another restaurant instead of the wanted one. */
export const AlternativeStoreSheet = ({ reason, closedType, store, onAccept, ...props }: AlternativeStoreProps) => {
  const { theme } = useTheme();
  const styles = alternativeStoreStyles(theme);
  const { t } = useTranslation();
  const [isBusy, run] = useBusyButton();
  const { height } = useWindowDimensions();
  const { iconName, title, offerText, offerTexts = {}, searchText, screenName, ids } = reasons[reason];
  const id = (name: string) => tID(`${ids.start}/${name}`);
  const testIDs = {
    title: id(ids.title),
    message: id(store ? ids.message : 'no-locations-found'),
    close: id('cancel-icon'),
    another: id(ids.another),
    ...props.testIDs,
  };
  const message = store
    ? ((closedType && offerTexts[closedType]) ?? offerText)
    : 'startOrderModals.noLocationsAvailable';
  const tryAnother = {
    ...titleAndClickName(searchText),
    onPress: props.onTryAnother,
    testID: testIDs.another,
  };
  const accept = {
    ...titleAndClickName('outOfDeliveryRange.Pickup'),
    onPress: () => run(async () => onAccept()),
    busy: isBusy,
    testID: id('pickup-here'),
  };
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
              testID={id('see-more-restaurants')}
            />
          )}
          <MenuDependsOnSetupNote testID={id('disclimer')} />
        </>
      }
      onClose={props.onClose}
      screenName={screenName}
      testID={props.testID}
      testIDs={testIDs}
    >
      {store && status && (
        <View style={styles.store}>
          <QELText style={styles.name}>{store.locationName}</QELText>
          <StoreAddress
            store={store}
            testIDs={{ address: id('address'), city: id('city'), distance: id('distance') }}
          />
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
  offerTexts?: Partial<Record<ClosedType, TextKey>>;
  searchText: ClickKey;
  screenName: string;
  /** How the test ids begin, and how some of them end. */
  ids: { start: string; title: string; message: string; another: string };
}

const { deliveryOutOfRange, storeClosePickup } = eventsConstants.screenName;

const reasons: Record<AlternativeStoreProps['reason'], Reason> = {
  outOfRange: {
    iconName: 'map-no-icon',
    title: 'outOfDeliveryRange.message',
    offerText: 'outOfDeliveryRange.subMessage',
    searchText: 'outOfDeliveryRange.tryAnotherAddress',
    screenName: deliveryOutOfRange,
    ids: {
      start: 'qeloutofdeliveryrange',
      title: 'SORRY-YOU-ARE-OUT-OF-THE-DELIVERY-RANGE',
      message: 'TryPickup-Instead',
      another: 'try-another-restaurant',
    },
  },
  notDelivering: {
    iconName: 'deliverytruck-unavailable',
    title: 'startOrderModals.noDeliveryRightNow',
    offerText: 'startOrderModals.tryPickupInstead',
    searchText: 'outOfDeliveryRange.tryAnotherAddress',
    screenName: deliveryOutOfRange,
    ids: {
      start: 'qeloutofrangewithpickupmodal',
      title: 'not-deliverying-right-now',
      message: 'try-pickup-instead',
      another: 'try-another-restaurant',
    },
  },
  storeClosed: {
    iconName: 'warning-modal',
    title: 'startOrderModals.tempPermanentClosed',
    offerText: 'startOrderModals.tryNewLoc',
    offerTexts: { 'UNAVAILABLE FOR ONLINE ORDERING': 'startOrderModals.tryPickupInstead' },
    searchText: 'outOfDeliveryRange.tryAnotherAddress',
    screenName: deliveryOutOfRange,
    ids: {
      start: 'qeloutofrangstoreclosedmodal',
      title: 'not-deliverying-right-now',
      message: 'try-pickup-instead',
      another: 'try-another-restaurant',
    },
  },
  storeClosedForPickup: {
    iconName: 'warning-modal',
    title: 'startOrderModals.lastSelectedClosed',
    offerText: 'startOrderModals.changePickupLocation',
    searchText: 'startOrderModals.findNewLocation',
    screenName: storeClosePickup,
    ids: {
      start: 'qeloutofrangstoreclosedmodalforpickup',
      title: 'no-pickup-right-now',
      message: 'change-pickup-location',
      another: 'find-new-location',
    },
  },
};
