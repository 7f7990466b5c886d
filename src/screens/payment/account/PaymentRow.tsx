import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { QELCardIcon } from '@/components/payment/QELCardIcon';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { accountCardStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  type: string;
  last4: string;
  children: ReactNode;
  onRemove: () => void;
}

/** A saved card or gift card, which can be removed. */
export const PaymentRow = ({ type, last4, children, onRemove }: Props) => {
  const { theme } = useTheme();
  const styles = accountCardStyles(theme);
  const { t } = useTranslation();
  const remove = t('paymentDetails.remove');
  return (
    <View style={styles.row} testID={tID('qelcarddetail/card-list')}>
      <QELCardIcon type={type} width={48} height={31} />
      <View style={styles.texts}>{children}</View>
      <Pressable
        role="button"
        aria-label={`${remove}, ${t('paymentDetails.endingIn')}${last4}`}
        onPress={onRemove}
        style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
        testID={tID('qelcarddetail/remove-btn')}
      >
        <QELText style={styles.removeText}>{remove}</QELText>
      </Pressable>
    </View>
  );
};
