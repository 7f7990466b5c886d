/*
 * Explains why the wanted order is not possible and offers another restaurant if the caller has
 * one. The reason picks an entry from a table with icon, texts, screen name and prefix for test
 * ids, so the component itself hardly branches by reason. The second branch is the restaurant:
 * with it there are details and a button to take it, without it only the search for something else
 * remains. Taking, searching and closing are left to the caller's callbacks.
 */
import { useWindowDimensions, View } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { type TextKey, useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import type { ClickKey } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qelinsteadstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import type { ClosedType } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { statusOf } from '@/utils/obstacle';
import { tID } from '@/utils/testId';
import { Disclaimer } from '../Disclaimer';
import { Prompt, titled } from '../Prompt';
import { QELButton } from '../QELButton';
import { QELText } from '../QELText';
import { QELStoreStatus } from '../stores/QELStoreStatus';
import { StoreAddress } from '../stores/StoreAddress';

/**
 * The caller decides on the reason and looks for the restaurant beforehand; nothing is searched
 * for here.
 */
export interface InsteadProps {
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
  onTake: () => unknown;
  /** Searches for another address or restaurant. */
  onTryAnother: () => void;
  /**
   * Without this callback the button for more restaurants is left out.
   */
  onSeeMore?: () => void;
  onClose?: () => void;
}

/** Offers another restaurant instead of the wanted one. */
export const QELInstead = ({ reason, closedType, store, onTake, ...props }: InsteadProps) => {
  const { theme } = useTheme();
  const styles = qelinsteadstyles(theme);
  const { t } = useTranslation();
  const [isBusy, run] = useBusy();
  const { height } = useWindowDimensions();
  // Only some reasons have special offers, so the empty default lets the lookup below work for the
  // others.
  const { iconName, title, offer, offerOf = {}, another, screenName, testIDs } = reasons[reason];
  // Without a restaurant the message says so, whatever the reason. With one, an offer for the
  // closedType wins over the general one: "storeClosed" with "UNAVAILABLE FOR ONLINE ORDERING"
  // gives tryPickupInstead, with another type tryNewLoc, and "outOfRange" gives its subMessage.
  const message = store ? ((closedType && offerOf[closedType]) ?? offer) : 'startOrderModals.noLocationsAvailable';
  const tryAnother = {
    ...titled(another),
    onPress: props.onTryAnother,
    testID: tID(`${testIDs}/try-another-restaurant`),
  };
  // Built in any case, but put among the buttons only if there is a restaurant, and then before
  // the search for another one.
  const take = {
    ...titled('outOfDeliveryRange.Pickup'),
    // The async wrapper lets onTake return a promise or nothing; an exception in it becomes a
    // rejection of the promise given to run.
    onPress: () => run(async () => onTake()),
    busy: isBusy,
    testID: tID(`${testIDs}/pickup-here`),
  };
  // Stays undefined without a restaurant. The status line in the details is left out if the
  // message is empty.
  const day = store && statusOf(store);
  return (
    <Prompt
      // on a small phone the restaurant is more important than the icon
      iconName={height < 700 ? undefined : iconName}
      title={`${t(title)}${closedType ?? ''}`.trim()}
      message={t(message).trim()}
      buttons={store ? [take, tryAnother] : [tryAnother]}
      below={
        <>
          {props.onSeeMore && (
            <QELButton
              kind="way"
              title={t('outOfDeliveryRange.SeeMoreRestaurants')}
              onPress={props.onSeeMore}
              testID={tID(`${testIDs}/see-more-restaurants`)}
            />
          )}
          <Disclaimer testID={tID(`${testIDs}/disclimer`)} />
        </>
      }
      onClose={props.onClose}
      screenName={screenName}
      titleTestID={tID(`${testIDs}/title`)}
      messageTestID={tID(`${testIDs}/${store ? 'try-pickup-instead' : 'no-locations-found'}`)}
      closeTestID={tID(`${testIDs}/cancel-icon`)}
    >
      {store && day && (
        <View style={styles.store}>
          <QELText style={styles.name}>{store.locationName}</QELText>
          <StoreAddress
            store={store}
            testIDs={{
              address: `${testIDs}/address`,
              city: `${testIDs}/city`,
              distance: `${testIDs}/distance`,
            }}
          />
          {!!day.message && <QELStoreStatus storeStatus={day.storeStatus} storeStatusMessage={day.message} />}
        </View>
      )}
    </Prompt>
  );
};

/**
 * What differs between the reasons. Text fields hold translation keys, not finished texts.
 */
interface Reason {
  iconName: IconName;
  /**
   * The closedType is appended to the translated title without a space, so a separating space has
   * to be part of the translation. Trimming removes it again when there is no type.
   */
  title: TextKey;
  /** Shown below the title if there is a restaurant to offer. */
  offer: TextKey;
  /**
   * Exceptions to the offer for certain closed types; a type that is not listed falls back to
   * offer.
   */
  offerOf?: Partial<Record<ClosedType, TextKey>>;
  another: ClickKey;
  screenName: string;
  /**
   * Prefix of the test ids in the dialog: "qeloutofdeliveryrange" leads to
   * "qeloutofdeliveryrange/title" and so on.
   */
  testIDs: string;
}

/**
 * Must stand before the table, which reads both names as soon as the module loads. The component
 * reads the table only when it renders, so that may follow below it.
 */
const { deliveryOutOfRange, storeClosePickup } = eventsConstants.screenName;

/**
 * The type demands an entry for each reason, so a reason added to the props does not compile until
 * it has its texts here. Only the pickup case leads to another restaurant search and has its own
 * screen name; the other three offer another address and share one.
 */
const reasons: Record<InsteadProps['reason'], Reason> = {
  outOfRange: {
    iconName: 'map-no-icon',
    title: 'outOfDeliveryRange.message',
    offer: 'outOfDeliveryRange.subMessage',
    another: 'outOfDeliveryRange.tryAnotherAddress',
    screenName: deliveryOutOfRange,
    testIDs: 'qeloutofdeliveryrange',
  },
  notDelivering: {
    iconName: 'deliverytruck-unavailable',
    title: 'startOrderModals.noDeliveryRightNow',
    offer: 'startOrderModals.tryPickupInstead',
    another: 'outOfDeliveryRange.tryAnotherAddress',
    screenName: deliveryOutOfRange,
    testIDs: 'qeloutofrangewithpickupmodal',
  },
  storeClosed: {
    iconName: 'warning-modal',
    title: 'startOrderModals.tempPermanentClosed',
    offer: 'startOrderModals.tryNewLoc',
    offerOf: { 'UNAVAILABLE FOR ONLINE ORDERING': 'startOrderModals.tryPickupInstead' },
    another: 'outOfDeliveryRange.tryAnotherAddress',
    screenName: deliveryOutOfRange,
    testIDs: 'qeloutofrangstoreclosedmodal',
  },
  storeClosedForPickup: {
    iconName: 'warning-modal',
    title: 'startOrderModals.lastSelectedClosed',
    offer: 'startOrderModals.changePickupLocation',
    another: 'startOrderModals.findNewLocation',
    screenName: storeClosePickup,
    testIDs: 'qeloutofrangstoreclosedmodalforpickup',
  },
};
