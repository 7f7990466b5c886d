/*
 * Draws the bar that says where and when an order is handed over, and decides what a press on it
 * does. A guest of a group order sees only the limits. For others a recently placed order comes
 * before the one in the cart, unless the screen asks for the cart. The current time is read once
 * per branch and passed down, so the choice of order and its texts rest on the same moment. The
 * order sheet is mounted beside either content and opened through a ref.
 */
import { type RefObject, useRef } from 'react';
import { View } from 'react-native';
import { useAppSelector } from '@/hooks/store';
import { useCurrentTime } from '@/hooks/useCurrentTime';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { lastpickupstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { groupLimits } from '@/utils/groupLimits';
import { getSelectedStore } from '@/utils/storeSelection';
import { tID } from '@/utils/testId';
import { QELErrorContainer } from '../QELErrorContainer';
import { QELText } from '../QELText';
import { OrderBarButton } from './OrderBarButton';
import { openStoreSearch } from './openStoreSearch';
import { placedOrderTexts, setupTexts } from './orderBarTexts';
import { type OrderSetupHandle, QELOverlayTab } from './QELOverlayTab';
import { openPlacedOrder, useCurrentOrder } from './useCurrentOrder';

interface Props {
  /** Lets the screen open the order sheet from its other buttons. */
  ref?: RefObject<OrderSetupHandle | null>;
  /** A warning of the screen, such as that the restaurant is far away. */
  errorProp?: string;
  /** Shows the order in the cart, even if another order was just placed. */
  isForCart?: boolean;
  testID?: string;
}

/**
 * The order bar: where and when the order is handed over. A press opens the order sheet. In a group order only the host
 * can change it, and the bar shows the host's deadline.
 */
export const QELLastPickup = (props: Props) => {
  const isGuestOfGroup = useAppSelector(({ cartReducer }) => cartReducer.groupOrder.isGOMember);
  // Two components instead of one with conditions, so each calls its own hooks. For a guest of a
  // group the sheet is not mounted and `ref` is not attached, so a screen has to expect an empty
  // ref.
  return isGuestOfGroup ? <HostLimits testID={props.testID} /> : <OrderSetup {...props} />;
};

const HostLimits = ({ testID }: Pick<Props, 'testID'>) => {
  const { theme } = useTheme();
  const styles = lastpickupstyles(theme);
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  // Without a selected restaurant an empty object is passed instead.
  const { limits, isLate } = groupLimits(cart.groupOrder, getSelectedStore(cart) ?? {}, useCurrentTime());
  if (!limits) return null;
  return (
    <View style={styles.wrapperContainer} testID={testID}>
      <View style={[styles.mainContainer, styles.oneLine]}>
        <QELText style={[styles.pickupText, isLate && styles.errorText]} testID={tID('qellastpickup/order-by-time')}>
          {limits}
        </QELText>
      </View>
    </View>
  );
};

const OrderSetup = ({ ref, errorProp, isForCart = false, testID }: Props) => {
  const { theme } = useTheme();
  const now = useCurrentTime();
  const order = useCurrentOrder(now);
  const ownRef = useRef<OrderSetupHandle>(null);
  // The screen's ref is used if there is one, otherwise the bar's own, so the press below works in
  // both cases.
  const sheet = ref ?? ownRef;
  return (
    <View style={lastpickupstyles(theme).wrapperContainer} testID={testID}>
      {order && !isForCart ? (
        <CurrentOrder order={order} />
      ) : (
        <Setup now={now} errorProp={errorProp} onChange={() => void sheet.current?.openSheet()} />
      )}
      <QELOverlayTab ref={sheet} />
    </View>
  );
};

const Setup = ({ now, errorProp, onChange }: { now: number; errorProp?: string; onChange: () => void }) => {
  const { t } = useTranslation();
  const selection = useAppSelector(({ cartReducer }) => cartReducer.store);
  // `problem` is taken out because the remaining texts are spread onto the button as its props.
  const { problem, ...texts } = setupTexts(selection, now);
  // An empty place means that no restaurant is chosen yet. The label, the test id, the analytics
  // name and the target of the press all follow from this.
  const isChosen = texts.place !== '';
  const press = () => {
    analyticsClick(clickName(isChosen ? 'home.changeLocation' : 'home.selectLocation'), SCREEN);
    if (isChosen) onChange();
    else openStoreSearch();
  };
  return (
    <>
      <OrderBarButton
        {...texts}
        isPast={problem !== ''}
        buttonText={t(isChosen ? 'listItem.changeLocation' : 'listItem.selectLocation')}
        onPress={press}
        testID={tID(isChosen ? 'qelchange/change-order-details-button' : 'qellastpickup/selectLocations')}
      />
      {!!problem && <QELErrorContainer errorText={problem} />}
      {!!errorProp && <QELErrorContainer errorText={errorProp} testID={tID('qellastpickup/Last-pickup-Error-Text')} />}
    </>
  );
};

const CurrentOrder = ({ order }: { order: NonNullable<ReturnType<typeof useCurrentOrder>> }) => {
  const { theme } = useTheme();
  const styles = lastpickupstyles(theme);
  const { t } = useTranslation();
  // `steps` is how many of the four segments are highlighted: with 2, the first and second are.
  // With 0 the progress row is left out.
  const { title, when, steps } = placedOrderTexts(order);
  const view = () => {
    openPlacedOrder(order);
    analyticsClick(clickName('home.view'), SCREEN);
  };
  return (
    <>
      <OrderBarButton
        place={title}
        when={when}
        buttonText={t('home.view')}
        onPress={view}
        testID={tID('qellastpickup/view')}
      />
      {steps > 0 && (
        <View style={styles.progressMainView}>
          {[1, 2, 3, 4].map((step) => (
            <View key={step} style={[styles.grayMainView, step <= steps && styles.graySubView]} />
          ))}
        </View>
      )}
    </>
  );
};

/**
 * Declared last, which works because it is read only in press handlers, and these run after the
 * module has loaded.
 */
const SCREEN = eventsConstants.screenName.orderInfoBanner;
