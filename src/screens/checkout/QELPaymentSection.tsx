/*
 * Shows the payments chosen for an order, one row each with its amount, and leads to the payment
 * page to change them. The section gets the payments from usePayment for the given total, filters
 * them with paymentsWithAmount, and decides by their number between the empty row, the payment
 * rows and the extra edit link. PaymentRow turns one payment into texts and hands them to Row,
 * which draws the pressable line in both cases. The error flags come from the parent; no state is
 * kept here.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELCardIcon } from '@/components/price/QELCardIcon';
import { QELErrorContainer } from '@/components/QELErrorContainer';
import { QELText } from '@/components/QELText';
import { useNavigations } from '@/hooks/useNavigations';
import { usePayment } from '@/hooks/usePayment';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { paymentsWithAmount } from '@/store/checkout/payments';
import { look } from '@/styles/look';
import { qelpayment } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import type { SelectedPayment } from '@/types/payment';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { chosenPaymentView } from './chosenPaymentView';

/**
 * The defaults of the optional flags describe a section without errors, so a parent needs to pass
 * only what has gone wrong.
 */
interface Props {
  /** The total on the screen, which the cart may not have yet. */
  total?: number;
  /** Called before the payment page opens: earlier errors no longer apply. */
  onSelectPayment?: () => void;
  /** False after an attempt to order without a payment. */
  isPaymentSelected?: boolean;
  /** The chosen card has expired. */
  isExpired?: boolean;
  /** The chosen payments no longer cover the total. */
  exceededAmountStatus?: boolean;
  /** The last payment was refused. */
  isPaymentFailed?: boolean;
}

/** The chosen payments with their shares, and the link to change them. */
export const QELPaymentSection = ({
  total,
  onSelectPayment,
  isPaymentSelected = true,
  isExpired = false,
  exceededAmountStatus = false,
  isPaymentFailed = false,
}: Props) => {
  const { theme } = useTheme();
  const styles = qelpayment(theme);
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  // hides gift cards that are not needed
  const payments = paymentsWithAmount(usePayment(total).payments);
  // With an empty list the section already offers the row to select a payment, so the message
  // about the total is held back. With exceededAmountStatus set and one gift card listed, this is
  // true, and the card's row is marked as well.
  const isTotalUncovered = exceededAmountStatus && payments.length > 0;

  // The rows and the edit link lead to the same page; the click name passed in is what tells them
  // apart in analytics.
  const open = (element: ClickKey) => {
    onSelectPayment?.();
    navigateTo('QELPaymentInfo');
    analyticsClick(clickName(element), eventsConstants.screenName.paymentInfo);
  };
  // The wrapper takes no argument, so the press event that Pressable passes to its handler is not
  // mistaken for a click name.
  const select = () => open('payment.selectPayment');

  return (
    <View style={styles.qelPaymentWrapper} testID={tID('qelpayment/paymentSection')}>
      <View style={styles.heading}>
        <QELText accessibilityRole="header" style={styles.title} testID={tID('qelpayment/paymentTitle')}>
          {t('payment.payment')}
        </QELText>
        {payments.length > 1 && (
          <Pressable
            role="button"
            aria-label={t('payment.selectPayment')}
            onPress={() => open('payment.editLink')}
            style={({ pressed }) => [styles.edit, pressed && styles.pressed]}
            testID="remove"
          >
            <QELText style={styles.editLink}>{t('payment.editLink')}</QELText>
          </Pressable>
        )}
      </View>
      {payments.length === 0 && (
        <Row
          onPress={select}
          hasError={!isPaymentSelected}
          label={t('payment.selectPayment')}
          testID={tID('qelpayment/selectPayment')}
        >
          <QELText style={[styles.emptyText, !isPaymentSelected && styles.wrongText]}>
            {t('payment.selectPayment')}
          </QELText>
        </Row>
      )}
      {payments.map((payment) => (
        <PaymentRow
          key={chosenPaymentView(payment).id}
          payment={payment}
          onPress={select}
          hasError={isPaymentFailed || isTotalUncovered}
        />
      ))}
      {!isPaymentSelected && <QELErrorContainer errorText={t('payment.pleaseSelectPayment')} />}
      {isExpired && <QELErrorContainer errorText={t('payment.expiredCardErrorMessage')} />}
      {isTotalUncovered && <QELErrorContainer errorText={t('payment.exceedGiftCardTotalMessage')} />}
    </View>
  );
};

/**
 * PaymentRow forwards both to Row, and also reads hasError itself to colour its texts.
 */
interface RowProps {
  onPress: () => void;
  hasError: boolean;
}

const PaymentRow = ({ payment, ...props }: RowProps & { payment: SelectedPayment }) => {
  const { theme } = useTheme();
  const styles = qelpayment(theme);
  const { t } = useTranslation();
  const { type, last4 } = chosenPaymentView(payment);
  // With last4 "1234" the name is the translated "ending in" text followed by 1234, and the type
  // is left to the icon. The label for screen readers therefore puts the type in front. Without
  // last4 the type is the name itself, and the label has it only once.
  const name = last4 ? t('paymentDetails.endingIn') + last4 : type;
  const amount = formatPrice(payment.amount);
  // Without an error this is false, which React Native skips in a style array.
  const errorStyle = props.hasError && styles.wrongText;
  return (
    <Row
      {...props}
      label={`${last4 ? `${type}, ${name}` : name}, ${amount}`}
      testID={tID('giftcardDetails' in payment ? 'qelpayment/gift-card' : 'qelpayment/selectPayment')}
    >
      <QELCardIcon type={type} />
      <View style={styles.paymentDetailContainer}>
        <QELText
          quantum
          privacy="mask"
          style={[styles.paymentMethodText, errorStyle]}
          testID={tID('qelpayment/cardType')}
        >
          {name}
        </QELText>
      </View>
      <QELText style={[styles.paymentTotalText, errorStyle]} testID={tID('qelpayment/cardAmount')}>
        {amount}
      </QELText>
    </Row>
  );
};

/**
 * The label replaces the children for screen readers, so it has to say everything that the row
 * shows. The remaining props bring onPress and testID to the Pressable. In the style array the
 * later entries win, so the pressed style can override the error style.
 */
const Row = ({
  hasError,
  label,
  children,
  ...props
}: RowProps & { label: string; testID: string; children: ReactNode }) => {
  const { theme } = useTheme();
  const styles = qelpayment(theme);
  const { subtle, error } = look(theme);
  return (
    <Pressable
      {...props}
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.paymentView, hasError && styles.wrong, pressed && styles.pressed]}
    >
      {children}
      <Icon name="arrow-right" width={16} height={16} fill={hasError ? error : subtle} />
    </Pressable>
  );
};
