/*
 * Draws one row of a saved-payment list: an icon, the label that the caller passes as children,
 * and a button that asks for removal. The row keeps no state of its own; while `isRemoving` is
 * set, the button is blocked and a spinner takes the place of its text.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, View } from 'react-native';
import { QELCardIcon } from '@/components/price/QELCardIcon';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { accountCardStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';

export interface RemovalProps<Card> {
  /** The keys of the cards that are being removed. */
  removing: readonly string[];
  /**
   * Gets the whole card, not its key. In `QELPayment` it only opens the confirmation sheet, so
   * pressing the button removes nothing by itself.
   */
  onRemove: (card: Card) => void;
}

interface Props {
  type: string;
  last4: string;
  children: ReactNode;
  isRemoving: boolean;
  onRemove: () => void;
  testID: string;
  testIDs: { remove: string };
}

/** A saved card or gift card with a "remove" button. */
export const PaymentRow = ({ type, last4, children, isRemoving, onRemove, testID, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = accountCardStyles(theme);
  const { t } = useTranslation();
  // Serves as the visible text and as the start of the spoken label, which adds the last digits to
  // tell rows apart and stays in place during the spinner.
  const remove = t('paymentDetails.remove');
  return (
    <View style={styles.row} testID={testID}>
      <QELCardIcon type={type} width={48} height={31} />
      <View style={styles.texts}>{children}</View>
      <Pressable
        role="button"
        aria-label={`${remove}, ${t('paymentDetails.endingIn')}${last4}`}
        aria-busy={isRemoving}
        disabled={isRemoving}
        onPress={onRemove}
        style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
        testID={testIDs.remove}
      >
        {isRemoving ? (
          <ActivityIndicator aria-hidden color={look(theme).ink} />
        ) : (
          <QELText style={styles.removeText}>{remove}</QELText>
        )}
      </Pressable>
    </View>
  );
};
