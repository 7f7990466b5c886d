/*
 * Explains why checkout is blocked and offers a button for the required change. The kind of change
 * selects one of three notices: a time opens the order sheet, a line opens its edit page, and an
 * offer is removed. Texts come from translations or from the check result, and the affected line
 * is looked up in the store's current products.
 */
import { Pressable, View } from 'react-native';
import { cartLineEditDestination } from '@/components/menu/productCard';
import type { OrderSheetOptions } from '@/components/orderSetup/QELOverlayTab';
import { QELErrorContainer } from '@/components/QELErrorContainer';
import { QELText } from '@/components/QELText';
import { serviceConstants } from '@/config/serviceConstants';
import { goTo } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { type CheckResult, hasError, type Reaction, reactionTo } from './reactions';

interface Props {
  checkResult: CheckResult;
  /**
   * Never empty here: the caller renders the notice only when there is something to change.
   */
  mustChange: NonNullable<Reaction['mustChange']>;
  openSetup: (options: OrderSheetOptions) => void;
  removeOffer: () => void;
}

/** Above a disabled checkout button: says what must be changed first, with a link to it. */
export const OrderNotice = ({ checkResult, mustChange, openSetup, removeOffer }: Props) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  const { products, store } = useAppSelector(({ cartReducer }) => cartReducer);
  // While no handoff is set, this is false and the pickup text is used.
  const isDelivery = store.handoff?.handoff === serviceConstants.cart.deliveryMode;
  // If several lines have errors, the first in cart order gets the link. If none matches, for
  // example because it has just been removed, editPage is undefined and the message appears
  // without a button.
  const line = products.find((product) => hasError(product, checkResult.errors));
  const editPage = line && cartLineEditDestination(line);
  // Used by the offer notice, which falls back to the message of the check result when the
  // reaction has no text of its own.
  const textKey = reactionTo(checkResult, products).text;
  // All three notices are built on each render and one is picked below, so every entry must cope
  // with data that belongs to another kind, such as a missing line.
  const notices = {
    time: {
      text: t(isDelivery ? 'orderinfooverlay.deliverytimeerror' : 'orderinfooverlay.pickuptimeerror'),
      button: { title: t('orderinfooverlay.changetime'), onPress: () => openSetup({ isTimeChange: true }) },
    },
    line: {
      text: checkResult.message,
      button: editPage && { title: t('cartItemError.editOrder'), onPress: () => goTo(editPage) },
    },
    offer: {
      text: textKey ? t(textKey) : checkResult.message,
      button: { title: t('cart.remove'), onPress: removeOffer },
    },
  };
  const { text, button } = notices[mustChange];
  return (
    <View style={styles.notice}>
      <QELErrorContainer errorText={text} errorViewContainer={styles.noticeText} />
      {button && (
        <Pressable
          role="button"
          aria-label={button.title}
          onPress={button.onPress}
          testID="qelcart/notice-button"
          style={({ pressed }) => [styles.actionButton, pressed && styles.pressed]}
        >
          <QELText style={styles.textStyle}>{button.title}</QELText>
        </Pressable>
      )}
    </View>
  );
};
