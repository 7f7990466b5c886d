/*
 * Shows the foldable cards of an order: its details, its dishes and its payment. The three
 * exported components each take the same order and put their content into the shared Section,
 * which alone holds whether the card is open. A press of a heading therefore affects just that
 * card, and is reported to analytics where the card passes a click function. The prices come from
 * priceOfOrder, and nothing here changes the order.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { QELFoodOrderCard } from '@/components/order/QELFoodOrderCard';
import { priceOfOrder } from '@/components/price/priceRows';
import { QELPrice } from '@/components/price/QELPrice';
import { QELAccordian } from '@/components/QELAccordian';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { qelconfirmstyle } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderDetail } from '@/types/order';
import { getAsapConfirmationDateFormat, getMonthDateTime } from '@/utils/dates';
import { maskPhone } from '@/utils/masks';
import { tID } from '@/utils/testId';

interface SectionProps {
  title: string;
  subTitle?: string;
  testID: string;
  /** What a press of the heading is reported as. */
  click?: (isOpen: boolean) => string;
  children: ReactNode;
}

/** A card that opens and closes; it begins open. */
const Section = ({ click, children, ...heading }: SectionProps) => {
  // The rest object heading holds title, subTitle and testID, which go on to the accordion
  // unchanged. A new heading prop needs only an entry in SectionProps, while click and children
  // are taken out because Section uses them itself.
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const [isOpen, setOpen] = useState(true);
  // Both lines use the isOpen of the current render, so click receives the state after the press:
  // closing an open card calls click(false). Reading isOpen after setOpen would still give the old
  // value, as React changes it with the next render.
  const turn = () => {
    setOpen(!isOpen);
    if (click) analyticsClick(click(!isOpen), eventsConstants.screenName.confirmation);
  };
  return (
    <View style={styles.section}>
      <QELAccordian {...heading} expandAccordian={isOpen} handleExpandAccordian={turn}>
        <View style={styles.sectionContent}>{children}</View>
      </QELAccordian>
    </View>
  );
};

/** By what the restaurant finds the order: its number, its time and who ordered. */
export const OrderDetails = ({ order }: { order: OrderDetail }) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { t } = useTranslation();
  const { externalId, timeMode, timePlaced, ready, receivingUser: user } = order;
  // The title is also what a press is reported as, so opening and closing this card give the same
  // report.
  const title = t('confirmation.orderDetails');
  // An order without a ready time is shown like an asap order, whatever its timeMode. So
  // getMonthDateTime is reached only with a ready value that is set.
  const isAsap = timeMode === 'asap' || !ready;
  return (
    <Section title={title} testID={tID('qelconfirmation/orderdetailsaccord')} click={() => title}>
      <QELText style={styles.strong} testID={tID('qelconfirmation/orderId')}>
        Order #{externalId}
      </QELText>
      <QELText style={styles.text} testID={tID('qelconfirmation/created')}>
        {isAsap
          ? getAsapConfirmationDateFormat(timePlaced)
          : `${t('orderinfooverlay.scheduledfor')} ${getMonthDateTime(ready)}`}
      </QELText>
      {!!user.firstName && (
        <QELText quantum privacy="mask" style={[styles.strong, styles.apart]} testID={tID('qelconfirmation/name')}>
          {user.firstName} {user.lastName}
        </QELText>
      )}
      {!!user.emailAddress && (
        <QELText quantum privacy="encrypt" style={styles.text} testID={tID('qelconfirmation/email')}>
          {user.emailAddress}
        </QELText>
      )}
      {!!user.contactNumber && (
        <QELText quantum privacy="mask" style={styles.text} testID={tID('qelconfirmation/contact')}>
          {maskPhone(user.contactNumber)}
        </QELText>
      )}
    </Section>
  );
};

/** What was ordered; in a group order by whom. */
export const YourOrder = ({ order: { products, participants } }: { order: OrderDetail }) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { t } = useTranslation();
  // The first part has an empty name, which leaves out its heading, so an order without
  // participants shows as a plain list. Each participant adds a part: the host's begins with the
  // translated "your" text, another's with the name and 's, for example "Sam's" followed by the
  // translated items text.
  const parts = [
    { name: '', lines: products },
    ...participants.map(({ type, name, cartItems: lines }) => ({
      name: (type === 'HOST' ? t('groupOrder.your') : `${name}'s`) + t('cart.items'),
      lines,
    })),
  ];
  // Adds up quantities, not lines, over all parts. With quantities 2 and 1 in products and one
  // participant line of 3, the subtitle counts 6 and uses the plural text; a count of 1 uses the
  // singular.
  const count = parts.flatMap(({ lines }) => lines).reduce((sum, { itemQuantity }) => sum + itemQuantity, 0);
  const items = t(count > 1 ? 'orderHistory.items' : 'orderHistory.item');
  return (
    <Section
      title={t('orderHistory.yourOrder')}
      subTitle={`(${count} ${items})`}
      testID={tID('qelconfirmation/accordian')}
    >
      {parts.map(({ name, lines }) => (
        <View key={name}>
          {!!name && <QELText style={[styles.strong, styles.apart]}>{name}</QELText>}
          {lines.map((line, place) => (
            <QELFoodOrderCard key={line.id} product={line} isBelow={place > 0} />
          ))}
        </View>
      ))}
    </Section>
  );
};

/** What it cost, and what paid for it. */
export const PaymentInfo = ({ order }: { order: OrderDetail }) => {
  // Unlike in OrderDetails, the reported text depends on the new state, so expanding and
  // collapsing can be told apart.
  const { t } = useTranslation();
  return (
    <Section
      title={t('orderHistory.paymentInfo')}
      testID={tID('qelconfirmation/paymentInfo')}
      click={(isOpen) => t(isOpen ? 'accessiblityLabel.paymentExpanded' : 'accessiblityLabel.paymentCollapsed')}
    >
      <QELPrice price={priceOfOrder(order)} payments={order.payments} />
    </Section>
  );
};
