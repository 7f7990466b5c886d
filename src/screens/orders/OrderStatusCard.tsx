/*
 * Shows one past order as a card: status and time on top, then the receiver, then one or two
 * places. The receiver's lines come from the shared order sections, and the places from a local
 * component that is used twice for a delivery.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { qelconfirmstyle } from '@/styles/confirmation';
import { qelorderdetailsstyle } from '@/styles/history';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderDetail } from '@/types/order';
import { getAsapConfirmationDateFormat } from '@/utils/dates';
import { tID } from '@/utils/testId';
import { Receiver } from './OrderSections';

/** The result of a past order, with its time, person and place. */
export const OrderStatusCard = ({ order }: { order: OrderDetail }) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { t } = useTranslation();
  // A delivery gets two places, the guest's address and then the restaurant, and any other order
  // just the restaurant under a pickup heading. Empty parts of the address are dropped before
  // joining: "12 Alder Street" and "68001" give "12 Alder Street, 68001", while a missing postal
  // code gives "12 Alder Street" without a trailing comma. The time falls back to the creation
  // time when there is no ready time.
  const { status, ready, created, deliveryAddress: address, locationName } = order;
  return (
    <View style={styles.card} testID={tID('qelorderinfo/order-status')}>
      <QELText accessibilityRole="header" style={styles.locationTitle} testID={tID('qelorderinfo/order-status-text')}>
        {t('orderHistory.order')}
        {status}
      </QELText>
      <QELText style={styles.text} testID={tID('qelOrderInfo/date1')}>
        {getAsapConfirmationDateFormat(ready || created)}
      </QELText>
      <Receiver
        user={order.receivingUser}
        testIDs={{
          name: tID('qelorderinfo/location'),
          email: tID('qelorderinfo/contact-info3'),
          phone: tID('qelorderinfo/contact-info4'),
        }}
      />
      {address && (
        <Location
          header="orderHistory.deliveryAddress"
          title={address.locationName}
          subtitle={[address.streetAddress1, address.postalCode].filter(Boolean).join(', ')}
        />
      )}
      <Location
        header={address ? 'orderHistory.restaurantLocation' : 'orderHistory.pickupRestaurant'}
        title={locationName}
      />
    </View>
  );
};

interface LocationProps {
  /**
   * A translation key, not finished text; the component translates it.
   */
  header: TextKey;
  title: string;
  /** A guest's address. */
  subtitle?: string;
}

/**
 * On a delivery this is rendered twice with the same test ids, so a query by id finds two elements
 * there. An empty title or subtitle leaves out its line, but the header and the icon stay.
 */
const Location = ({ header, title, subtitle }: LocationProps) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { restaurant, restaurantTexts } = qelorderdetailsstyle(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.apart} testID={tID('qelOrderInfo/pick-up')}>
      <QELText accessibilityRole="header" style={styles.locationTitle} testID={tID('qelOrderInfo/pick-up-text')}>
        {t(header)}
      </QELText>
      <View style={restaurant}>
        <Icon name="location-solid" width={18} height={18} fill={look(theme).subtle} />
        <View style={restaurantTexts}>
          {!!title && (
            <QELText style={styles.strong} testID={tID('qelOrderInfo/location-text')}>
              {title}
            </QELText>
          )}
          {!!subtitle && (
            <QELText quantum privacy="mask" style={styles.text}>
              {subtitle}
            </QELText>
          )}
        </View>
      </View>
    </View>
  );
};
