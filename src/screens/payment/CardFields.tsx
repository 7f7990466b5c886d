/*
 * Draws the inputs of a card form without keeping any state: `fieldProps` connects each input to
 * the form that the parent holds. The card itself is read only for its number, from which the
 * network is found. The network in turn decides the icon shown with the number and how many digits
 * the security code may have. Each input also gets a mask suited to its content.
 */
import { View } from 'react-native';
import { QELCardIcon } from '@/components/price/QELCardIcon';
import { QELTextInput } from '@/components/QELTextInput';
import { useTranslation } from '@/i18n/translate';
import { qelAddCardStyle } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import { maskCardNumber, maskExpiry, maskName } from '@/utils/masks';
import { findCardNetwork } from '@/utils/payment';
import { tID } from '@/utils/testId';
import type { useCardForm } from './useCardForm';

/**
 * Builds a mask that removes everything but digits first and cuts afterwards, so separators do not
 * use up the length. With a limit of 5, "12-345-678" becomes "12345678" and then "12345".
 */
const maskDigits = (maxLength: number) => (text: string) => text.replace(/\D/g, '').slice(0, maxLength);

/** The fields of a card, with the right keyboards and autofill. */
export const CardFields = ({ card, fieldProps }: Pick<ReturnType<typeof useCardForm>, 'card' | 'fieldProps'>) => {
  const { theme } = useTheme();
  const styles = qelAddCardStyle(theme);
  const { t } = useTranslation();
  // Found anew on each render, so the icon and the code's limit follow the number as it is typed.
  // As long as no network matches, there is no icon and the code may have up to 4 digits.
  const network = findCardNetwork(card.cardNumber);
  // `privacy` comes after the spread, so it wins over a value from `fieldProps`. Any new input
  // should get its props through this helper too, or it will lack the setting that the others
  // share. `as const` keeps the literal type 'mask' instead of widening it to string.
  const field = (name: Parameters<typeof fieldProps>[0]) => ({ ...fieldProps(name), privacy: 'mask' as const });
  // A fragment adds no view of its own, so these elements are laid out directly by the parent's
  // container.
  return (
    <>
      <QELTextInput
        {...field('cardName')}
        label={t('addCard.nameOnCard')}
        accessibilityHint={t('addCard.hintnameOnCard')}
        mask={maskName}
        autoComplete="cc-name"
        autoCapitalize="words"
        testID={tID('qeladdcard/name-on-card')}
      />
      <View>
        <QELTextInput
          {...field('cardNumber')}
          label={t('addCard.cardNumber')}
          accessibilityHint={t('addCard.hintcardNumber')}
          mask={maskCardNumber}
          keyboardType="number-pad"
          autoComplete="cc-number"
          testID={tID('qeladdcard/card-number')}
        />
        {network && (
          <View style={styles.cardKind} testID={tID('qeladdcard/card-kind')}>
            <QELCardIcon type={network.key} />
          </View>
        )}
      </View>
      <View style={styles.expiryCvvStyle}>
        <View style={styles.expiry}>
          <QELTextInput
            {...field('expiryDate')}
            label={`${t('addCard.expiryDate')} (MM/YY)`}
            accessibilityHint={t('addCard.hintexpiryDate')}
            mask={maskExpiry}
            keyboardType="number-pad"
            autoComplete="cc-exp"
            testID={tID('qeladdcard/expiry-date')}
          />
        </View>
        <View style={styles.cvv}>
          <QELTextInput
            {...field('cvv')}
            label={t('addCard.cvv')}
            accessibilityHint={t('addCard.hintcvv')}
            mask={maskDigits(network?.codeLength ?? 4)}
            keyboardType="number-pad"
            autoComplete="cc-csc"
            isPassword
            testID={tID('qeladdcard/cvv')}
          />
        </View>
      </View>
      <QELTextInput
        {...field('zipCode')}
        label={t('addCard.zipCode')}
        accessibilityHint={t('addCard.hintzipCode')}
        mask={maskDigits(5)}
        keyboardType="number-pad"
        autoComplete="postal-code"
        testID={tID('qeladdcard/zip-code')}
      />
    </>
  );
};
