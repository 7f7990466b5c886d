/*
 * Draws what stands in for a card list: shimmering rows while it loads, and card icons with a
 * short text when there is nothing to pay with. Neither component takes props or keeps state, so
 * the caller decides when each one is on screen.
 */
import { View } from 'react-native';
import { QELCardIcon } from '@/components/price/QELCardIcon';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELText } from '@/components/QELText';
import { cardName } from '@/config/featuresConstants';
import { useTranslation } from '@/i18n/translate';
import { qelPaymentInfoStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';

/** The placeholder while the cards load. */
export const CardsPlaceholder = () => {
  const { theme } = useTheme();
  const styles = qelPaymentInfoStyles(theme);
  // The strings serve only as React keys. The two rows come back as a bare array, so the caller's
  // own container lays them out.
  return ['one', 'other'].map((row) => (
    <View key={row} style={[styles.cardContainer, styles.radioViewContainer]}>
      <QELShimmerPlaceholder shimmerStyle={styles.radioPlaceholder} />
      <QELShimmerPlaceholder shimmerStyle={styles.logoPlaceholder} />
      <QELShimmerPlaceholder shimmerStyle={styles.textPlaceholder} />
    </View>
  ));
};

const { VISA, MASTER, AMERICAN, DISCOVER } = cardName;

/** Shown if there are no cards. */
export const NoCards = () => {
  const { theme } = useTheme();
  const styles = qelPaymentInfoStyles(theme);
  const { t } = useTranslation();
  // The icons are decoration and hidden from screen readers, which leaves the text as the one
  // thing read out.
  return (
    <View style={styles.noCards}>
      <View aria-hidden style={styles.takenCards}>
        {[VISA, MASTER, AMERICAN, DISCOVER].map((type) => (
          <QELCardIcon key={type} type={type} width={84} height={54} />
        ))}
      </View>
      <QELText style={styles.noCardsText}>{t('payment.firstCard')}</QELText>
    </View>
  );
};
