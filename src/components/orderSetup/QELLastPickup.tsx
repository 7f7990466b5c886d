import { type Ref, useImperativeHandle, useRef } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { isBuilt, navigate } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { lastpickupstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELErrorContainer } from '../QELErrorContainer';
import { QELText } from '../QELText';
import { useMinute } from '../stores/useMinute';
import { orderTexts, setupTexts } from './barTexts';
import { type OrderSetupHandle, QELOverlayTab } from './QELOverlayTab';
import { useCurrentOrder } from './useCurrentOrder';
import { findStore } from './ways';

interface Props {
  /** For a screen that has other buttons to change the order set-up. */
  ref?: Ref<OrderSetupHandle>;
  /** A warning of the screen's own, such as that the restaurant is far away. */
  errorProp?: string;
  style?: StyleProp<ViewStyle>;
}

/** Tells on every screen of an order where and when it is handed over, and lets the guest change that. */
export const QELLastPickup = ({ ref, errorProp, style }: Props) => {
  const { theme } = useTheme();
  const styles = lastpickupstyles(theme);
  const { t } = useTranslation();
  const now = useMinute();
  const selection = useAppSelector(({ cartReducer }) => cartReducer.store);
  const order = useCurrentOrder(now);
  const sheet = useRef<OrderSetupHandle>(null);
  useImperativeHandle(ref, () => ({ change: async () => (await sheet.current?.change()) ?? false }));

  const press = (title: TextKey, act: () => unknown) => () => {
    analyticsClick(t(title), eventsConstants.screenName.orderInfoBanner);
    void act();
  };
  const bar = () => {
    if (order) {
      const { title, when, steps } = orderTexts(order);
      const { confirmationOrderId: orderId, confirmationLocationId: locationId, isGroupOrder } = order;
      const view = () => navigate('QELConfirmation', { orderId, locationId, isGroupOrder, isFromViewOrder: true });
      return (
        <>
          <Lines
            place={title}
            when={when}
            button={isBuilt('QELConfirmation') ? t('home.view') : undefined}
            onPress={press('home.view', view)}
            testID="qellastpickup/view"
          />
          {steps > 0 && <Steps done={steps} />}
        </>
      );
    }
    const { place, problem, ...texts } = setupTexts(selection, now);
    const isChosen = place !== '';
    const canSearch = !isChosen && isBuilt('QELStoreSearch');
    return (
      <>
        <Lines
          {...texts}
          place={place}
          isPast={!!problem}
          button={t(isChosen ? 'listItem.changeLocation' : 'listItem.selectLocation')}
          onPress={press(
            isChosen ? 'home.changeLocation' : 'home.selectLocation',
            canSearch ? findStore : () => sheet.current?.change(),
          )}
          testID={isChosen ? 'qelchange/change-order-details-button' : 'qellastpickup/selectLocations'}
        />
        {!!problem && <QELErrorContainer errorText={problem} />}
        {!!errorProp && (
          <QELErrorContainer errorText={errorProp} testID={tID('qellastpickup/Last-pickup-Error-Text')} />
        )}
      </>
    );
  };
  return (
    <View style={[styles.wrapperContainer, style]}>
      {bar()}
      <QELOverlayTab ref={sheet} />
    </View>
  );
};

interface LinesProps {
  way?: string;
  place: string;
  when: string;
  isPast?: boolean;
  /** An address is nothing for session replay. */
  isDelivery?: boolean;
  /** Without it there is nothing to press. */
  button?: string;
  onPress: () => void;
  testID: string;
}

const Lines = ({ way, place, when, isPast, isDelivery, button, onPress, testID }: LinesProps) => {
  const { theme } = useTheme();
  const styles = lastpickupstyles(theme);
  const where = [way, place].filter(Boolean).join(' ');
  return (
    <Pressable
      role="button"
      aria-label={[where, when, button].filter(Boolean).join(', ')}
      disabled={!button}
      onPress={onPress}
      style={({ pressed }) => [styles.mainContainer, pressed && styles.pressed]}
      testID={tID(testID)}
    >
      <View style={styles.leftsideview}>
        <QELText
          quantum={isDelivery}
          privacy="mask"
          numberOfLines={1}
          style={styles.pickupText}
          testID={tID('qellastpickup/pickup-Locations')}
        >
          {way && `${way} `}
          <QELText style={styles.place}>{place}</QELText>
        </QELText>
        <QELText style={[styles.asapText, isPast && styles.errorText]} testID={tID('qellastpickup/Last-pickup-Timing')}>
          {when}
        </QELText>
      </View>
      {!!button && <QELText style={styles.selectLocationext}>{button}</QELText>}
    </Pressable>
  );
};

/** How far a delivery has come. */
const Steps = ({ done }: { done: number }) => {
  const { theme } = useTheme();
  const styles = lastpickupstyles(theme);
  return (
    <View style={styles.progressMainView}>
      {[1, 2, 3, 4].map((step) => (
        <View key={step} style={[styles.grayMainView, step <= done && styles.graySubView]} />
      ))}
    </View>
  );
};
