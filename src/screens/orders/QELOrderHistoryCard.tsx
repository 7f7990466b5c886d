/*
 * Sums up one past order in a pressable card: item count and price, a status tag, the place, and
 * the points earned or spent. The status is worked out by tagOf from the order and the current
 * time, and it also decides whether points appear. Opening the order is left to the parent, while
 * the card reports the click itself.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { useCurrentTime } from '@/hooks/useCurrentTime';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { qelorderdetailsstyle } from '@/styles/history';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderHistoryEntry } from '@/types/order';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { capitalizeFirstLetter } from '@/utils/text';
import { tagOf } from './historyEntry';

interface Props {
  order: OrderHistoryEntry;
  /**
   * Takes no argument, so the parent binds the order to it, as the history list does with
   * orderDestination.
   */
  onOpen: () => void;
}

/** A past order with its price, restaurant and status. */
export const QELOrderHistoryCard = ({ order, onOpen }: Props) => {
  const { theme } = useTheme();
  const styles = qelorderdetailsstyle(theme);
  const { t } = useTranslation();
  // This maintenance flag hides the points alone; the rest of the card stays as it is.
  const isPaused = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.isMaintenanceLoyaltyFlag);
  // Depends on the time as well as on the order, so the same entry can get another tag later. It
  // may be empty, and then no tag is drawn. A non-empty tag is used twice as a key, for the style
  // and for the translation, so a new tag needs an entry in both.
  const tag = tagOf(order, useCurrentTime());
  const { itemCount, totalAmount, handOff, locationName, deliveryAddress, earnedPoints, pointsSpent } = order;
  // For 'dispatch' the card shows the street of the delivery address and a translated label. Any
  // other mode shows the restaurant's name and the mode itself, capitalized.
  const isDelivery = handOff === 'dispatch';
  // A cancelled order shows no points in either direction. Where points are allowed, an amount of
  // zero is still left out, so an order that earned 40 and spent none shows just "+40".
  const hasPoints = !isPaused && tag !== 'canceled';
  // One item takes the singular text, two or more the plural.
  const items = t(itemCount > 1 ? 'orderHistory.items' : 'orderHistory.item');
  // Opens the order first and reports the click afterwards. The reporting does not wait for the
  // navigation to finish.
  const press = () => {
    onOpen();
    analyticsClick('Order History Card Clicked', eventsConstants.screenName.orderHistory);
  };
  return (
    <Pressable
      role="button"
      onPress={press}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      testID={tID('orderhistorycard/orderhistorycontainer')}
    >
      <View style={styles.cardTexts}>
        <View style={styles.row}>
          <QELText style={styles.strong}>
            {itemCount} {items} • {formatPrice(totalAmount)}
          </QELText>
          {tag && (
            <QELText style={[styles.tag, styles[tag]]} testID={tID('qelorderhistory/activestatus')}>
              {t(`orderHistory.${tag}`)}
            </QELText>
          )}
        </View>
        <QELText numberOfLines={1} style={styles.text}>
          {isDelivery ? deliveryAddress.streetAddress1 : locationName}
        </QELText>
        <View style={styles.row}>
          <QELText style={styles.note}>{isDelivery ? t('home.delivery') : capitalizeFirstLetter(handOff)}</QELText>
          {hasPoints && earnedPoints > 0 && (
            <QELText aria-label={`earned ${earnedPoints} reward points`} style={styles.tag}>
              +{earnedPoints} {t('rewardsCard.pts')}
            </QELText>
          )}
          {hasPoints && pointsSpent > 0 && (
            <QELText aria-label={`redeemed ${pointsSpent} points`} style={styles.tag}>
              -{pointsSpent} {t('rewardsCard.pts')}
            </QELText>
          )}
        </View>
      </View>
      <Icon name="chevron-right" width={24} height={24} fill={colorConstants.dealCardBtn} />
    </Pressable>
  );
};
