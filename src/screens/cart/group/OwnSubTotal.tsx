/*
 * Shows the subtotal of one's own dishes and, below it, an error box once it exceeds the spending
 * limit of the group order.
 */
import { View } from 'react-native';
import { QELErrorBox } from '@/components/QELErrorBox';
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import { formatPrice } from '@/utils/money';
import type { GroupView } from './groupView';

/** The price of the member's own dishes. The host pays. */
export const OwnSubTotal = ({ group: { subTotal, spendingLimit } }: { group: GroupView }) => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  // While this is set, an ellipsis takes the place of the amount.
  const isTotalDue = useAppSelector(({ cartReducer }) => cartReducer.isTotalDue);
  // A limit of 0 means that there is none, which is also what `groupView` gives when the order has
  // no limit. The comparison is strict: with a limit of 20, a subtotal of 20 passes and 20.01
  // shows the box.
  return (
    <View style={styles.texts}>
      <View style={styles.subTotal}>
        <QELText style={styles.strong}>{t('priceList.subTotal')}</QELText>
        <QELText style={styles.strong}>{isTotalDue ? '…' : formatPrice(subTotal)}</QELText>
      </View>
      {spendingLimit > 0 && subTotal > spendingLimit && (
        <QELErrorBox message={t('groupOrder.mineorderLimitMessage', { orderLimit: spendingLimit })} />
      )}
    </View>
  );
};
