/*
 * Renders the text part of a card row: the masked last digits on one line, the default mark and
 * expiry date below. Expiry is worked out once per render and then drives the colour of the texts,
 * the wording and a test id together.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { cardTextStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import type { WalletCard } from '@/types/customer';
import { isCardExpired } from '@/utils/payment';
import { tID } from '@/utils/testId';

interface Props {
  /**
   * Only these two fields are needed, which lets a saved card and one entered for this order share
   * the label.
   */
  card: Pick<WalletCard, 'default' | 'metadata'>;
  /**
   * Lets a screen give the default mark its own test id; without it the general one is used.
   */
  testIDs?: { default?: string };
}

/** A card's last digits, expiry date, and whether it is the default. */
export const PaymentCardLabel = ({ card, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = cardTextStyles(theme);
  const { t } = useTranslation();
  const isExpired = isCardExpired(card);
  // The default mark carries its own trailing dot, so no separator is left over when the card is
  // not the default. The date goes through shortDate, which keeps the last two digits of the year:
  // 2027 % 100 is 27.
  return (
    <View style={styles.texts}>
      <QELText
        quantum
        privacy="mask"
        style={[styles.name, isExpired && styles.expired]}
        testID={tID('qelcarddetail/ending-in')}
      >
        {t('paymentDetails.endingIn') + card.metadata.last4}
      </QELText>
      <View style={styles.facts}>
        {card.default && (
          <QELText
            style={[styles.fact, isExpired && styles.expired]}
            testID={testIDs?.default ?? tID('qelcarddetail/default')}
          >
            {`${t('payment.default')} · `}
          </QELText>
        )}
        <QELText
          style={[styles.fact, isExpired && styles.expired]}
          testID={tID(isExpired ? 'qelcarddetail/expired' : 'qelcarddetail/expires')}
        >
          {t(isExpired ? 'payment.expired' : 'payment.expires', shortDate(card))}
        </QELText>
      </View>
    </View>
  );
};

/** 3 and 27 for March 2027. */
const shortDate = ({ metadata: { month, year } }: Pick<WalletCard, 'metadata'>) => ({ month, year: year % 100 });
