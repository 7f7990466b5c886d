/*
 * Builds the radio rows of the payment screen, one kind for the phone's wallet and one for a card.
 * Both fill in the shared Choice row with an icon type, a spoken label and their own content,
 * while selection, press handler and charge text pass through from the parent. An expired card
 * that is saved in the account also gets a button beside its row, which opens a tooltip about
 * where to remove it.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELCardIcon } from '@/components/price/QELCardIcon';
import { QELRadioBtn } from '@/components/QELRadioBtn';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { qelPaymentInfoStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import type { EnteredCard, WalletCard } from '@/types/customer';
import { isCardExpired } from '@/utils/payment';
import { tID } from '@/utils/testId';
import { useSavedCards } from './account/useSavedCards';
import { PaymentCardLabel } from './PaymentCardLabel';
import { QELToolTip } from './QELToolTip';

/**
 * The parent supplies these for every row; the rows themselves don't know which other one is
 * selected.
 */
interface ChoiceProps {
  isSelected: boolean;
  onPress: () => void;
  /** Its share of the total. */
  charge: string;
}

interface Props extends ChoiceProps {
  type: string;
  accessibilityLabel: string;
  testID: string;
  children: ReactNode;
  /** Beside the choice, with its own press. */
  beside?: ReactNode;
}

/**
 * What is left in props (selection, press, spoken label and test id) goes straight to the radio
 * button. The charge text is drawn only on the selected row, so the parent can give the same text
 * to all rows. The beside element sits outside the radio button, so that pressing it does not
 * select the row.
 */
const Choice = ({ type, charge, children, beside, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = qelPaymentInfoStyles(theme);
  return (
    <View style={styles.cardContainer}>
      <QELRadioBtn {...props} style={styles.radioViewContainer}>
        <QELCardIcon type={type} width={48} height={31} />
        <View style={styles.cardTextContainer}>{children}</View>
        {props.isSelected && <QELText style={styles.chargeText}>{charge}</QELText>}
      </QELRadioBtn>
      {beside}
    </View>
  );
};

/** The phone's wallet. */
export const WalletChoice = ({ wallet, ...props }: ChoiceProps & { wallet: 'Apple Pay' | 'Google Pay' }) => {
  const { theme } = useTheme();
  return (
    <Choice
      {...props}
      type={wallet}
      accessibilityLabel={wallet}
      testID={tID(wallet === 'Apple Pay' ? 'qelpaymentinfo/applePay' : 'qelpaymentinfo/googlePay')}
    >
      <QELText style={qelPaymentInfoStyles(theme).walletOptionText}>{wallet}</QELText>
    </Choice>
  );
};

/** A saved card, or one entered for this order. */
export const CardChoice = ({ card, ...props }: ChoiceProps & { card: WalletCard | EnteredCard }) => {
  const { t } = useTranslation();
  const isExpired = isCardExpired(card);
  // only cards saved in the account can be removed there
  const isInAccount = useSavedCards()?.some(({ id }) => id === card.id);
  // The spoken label gets the year as stored, while PaymentCardLabel shows it shortened: for March
  // 2027 the label is given 2027 and the visible text 27.
  const { last4, month, year } = card.metadata;
  const expiry = t(isExpired ? 'payment.expired' : 'payment.expires', { month, year });
  // The note needs both conditions. While the saved cards are undefined, isInAccount is undefined
  // too and nothing is drawn beside the row.
  return (
    <Choice
      {...props}
      type={card.token.type}
      accessibilityLabel={`${card.token.type} card, ${t('paymentDetails.endingIn')}${last4}, ${expiry}`}
      testID={tID('qelpaymentinfo/card')}
      beside={isExpired && isInAccount && <RemovalNote />}
    >
      <PaymentCardLabel card={card} testIDs={{ default: tID('qelpaymentinfo/default') }} />
    </Choice>
  );
};

/** Explains where to remove an expired card. */
const RemovalNote = () => {
  const { theme } = useTheme();
  const styles = qelPaymentInfoStyles(theme);
  const { t } = useTranslation();
  // Each note keeps its own open state, so opening one leaves those of other expired cards alone.
  const [isOpen, setOpen] = useState(false);
  // Pressing again while the tooltip is open leaves it open, as only the tooltip's onClose sets
  // the state back. Each press is reported to analytics.
  const open = () => {
    setOpen(true);
    analyticsClick('Tooltip', eventsConstants.screenName.paymentInfo);
  };
  return (
    <>
      <Pressable
        role="button"
        aria-label={t('accessiblityLabel.hintTooltip')}
        onPress={open}
        style={({ pressed }) => [styles.noteOpener, pressed && styles.pressed]}
        testID={tID('qelpaymentinfo/expiredTooltip')}
      >
        <Icon name="error" width={20} height={20} fill={look(theme).error} />
      </Pressable>
      {isOpen && <QELToolTip message={t('payment.goToAccount')} onClose={() => setOpen(false)} />}
    </>
  );
};
