/*
 * Turns a payment into its logo, with the masked last digits beside it if the payment asks for
 * them, and draws nothing when there is no logo to show.
 */
import { View } from 'react-native';
import { cardLogo } from '@/art/cardLogo';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { qelpricestyles } from '@/styles/price';
import { useTheme } from '@/theme/ThemeProvider';
import type { ShownPayment } from '@/utils/payment';
import { tID } from '@/utils/testId';
import { QELText } from '../QELText';

/** The logo of a payment, and the last digits of a card. */
export const PaymentLogo = ({ payment }: { payment?: ShownPayment }) => {
  const { theme } = useTheme();
  const styles = qelpricestyles(theme);
  const { t } = useTranslation();
  const logo = cardLogo(payment?.cardType);
  // This comes after the hooks, which must run on every render. Without a known logo the digits
  // are left out as well, even if `showEnding` is set.
  if (!payment || !logo) return null;
  const image = <IconDrawing drawing={logo} width={42} height={23} accessibilityLabel={payment.cardType} />;
  if (!payment.showEnding) return image;
  return (
    <View style={styles.contentPaymentSelected}>
      {image}
      <QELText quantum privacy="mask" style={styles.textEndingIn} testID={tID('qelPrice/endingIn')}>
        {t('paymentDetails.endingIn')}
        {payment.lastFour?.slice(-4)}
      </QELText>
    </View>
  );
};
