/*
 * Holds the parts of an order that more than one screen can show: its details, its receiver and
 * its payments. Each takes the order, or a piece of it, as props and keeps no state of its own.
 * The details section contains the receiver, which is exported separately so that the card of a
 * past order can show the same lines under other test ids.
 */
import { CollapsibleSection } from '@/components/CollapsibleSection';
import { priceAmountsOfOrder } from '@/components/price/priceRows';
import { QELPrice } from '@/components/price/QELPrice';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { qelconfirmstyle } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderDetail } from '@/types/order';
import { getAsapConfirmationDateFormat, getMonthDateTime } from '@/utils/dates';
import { maskPhone } from '@/utils/masks';
import { tID } from '@/utils/testId';
import { keepTimesTogether } from '@/utils/text';

/** The order's number, time and name, which the restaurant asks for. */
export const OrderDetails = ({ order }: { order: OrderDetail }) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { t } = useTranslation();
  const { externalId, timeMode, timePlaced, ready, receivingUser: user } = order;
  // An order without a ready time is treated as "as soon as possible", whatever its mode says. It
  // then shows when it was placed, and the scheduled branch can count on having a time to format.
  const isAsap = timeMode === 'asap' || !ready;
  return (
    <CollapsibleSection
      title="confirmation.orderDetails"
      testID={tID('qelconfirmation/orderdetailsaccord')}
      testIDs={{ content: tID('qelconfirmation/orderDetailsContainer') }}
      click={() => 'confirmation.orderDetails'}
    >
      <QELText style={styles.strong} testID={tID('qelconfirmation/orderId')}>
        Order #{externalId}
      </QELText>
      <QELText style={styles.text} testID={tID('qelconfirmation/created')}>
        {keepTimesTogether(
          isAsap
            ? getAsapConfirmationDateFormat(timePlaced)
            : `${t('orderinfooverlay.scheduledfor')} ${getMonthDateTime(ready)}`,
        )}
      </QELText>
      <Receiver
        user={user}
        testIDs={{
          name: tID('qelconfirmation/name'),
          email: tID('qelconfirmation/email'),
          phone: tID('qelconfirmation/contact'),
        }}
      />
    </CollapsibleSection>
  );
};

interface ReceiverProps {
  /**
   * Taken from the order type, so the two cannot drift apart.
   */
  user: OrderDetail['receivingUser'];
  testIDs: { name: string; email: string; phone: string };
}

/** The person who gets the order. */
export const Receiver = ({ user, testIDs }: ReceiverProps) => {
  // Each line stands alone and is left out when its value is empty, so a person with a phone
  // number but no email gets two lines. The last name depends on the first: without a first name,
  // neither is shown. The `!!` matters because React Native does not accept a bare string outside
  // a text element, and an empty one would otherwise be passed on as a child.
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  return (
    <>
      {!!user.firstName && (
        <QELText quantum privacy="mask" style={[styles.strong, styles.apart]} testID={testIDs.name}>
          {user.firstName} {user.lastName}
        </QELText>
      )}
      {!!user.emailAddress && (
        <QELText quantum privacy="encrypt" style={styles.text} testID={testIDs.email}>
          {user.emailAddress}
        </QELText>
      )}
      {!!user.contactNumber && (
        <QELText quantum privacy="mask" style={styles.text} testID={testIDs.phone}>
          {maskPhone(user.contactNumber)}
        </QELText>
      )}
    </>
  );
};

/** The price and the payments. */
export const PaymentInfo = ({ order, screenName }: { order: OrderDetail; screenName?: string }) => {
  // The section reports a different click name for opening and closing, chosen by the flag it
  // passes to `click`. Without a `screenName`, the choice of screen is left to the section.
  return (
    <CollapsibleSection
      title="orderHistory.paymentInfo"
      testID={tID('qelconfirmation/paymentInfo')}
      testIDs={{ content: tID('qelconfirmation/price-container') }}
      screenName={screenName}
      click={(isOpen) => (isOpen ? 'accessiblityLabel.paymentExpanded' : 'accessiblityLabel.paymentCollapsed')}
    >
      <QELPrice
        price={priceAmountsOfOrder(order)}
        payments={order.payments}
        testIDs={{ sheet: tID('qelconfirmation/tax-details-modal') }}
      />
    </CollapsibleSection>
  );
};
