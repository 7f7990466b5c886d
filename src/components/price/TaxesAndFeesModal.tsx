import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { qeltaxesstyles } from '@/styles/price';
import { useTheme } from '@/theme/ThemeProvider';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { Prompt } from '../Prompt';
import { QELText } from '../QELText';
import { type PriceAmounts, taxAndFeeRows } from './priceRows';

/** Lists the taxes and fees and explains them. */
export const TaxesAndFeesModal = ({ price, onClose }: { price: PriceAmounts; onClose: () => void }) => {
  const { theme } = useTheme();
  const styles = qeltaxesstyles(theme);
  const { t } = useTranslation();
  return (
    <Prompt
      iconName="offer"
      title={t('priceList.fees')}
      buttons={[]}
      onClose={onClose}
      testIDs={{ title: tID('qeltaxesandfeesmodal/taxes-and-fee'), close: tID('qeltaxesandfeesmodal/close') }}
    >
      <View style={styles.rows}>
        {taxAndFeeRows(price).map(({ label, message, amounts }, index) => (
          <View key={label} style={[styles.taxtSubView, index > 0 && styles.separatorView]}>
            <View style={styles.leftSideView}>
              <QELText style={styles.feeText}>{t(label)}</QELText>
              {message && <QELText style={styles.feeSubText}>{t(message)}</QELText>}
            </View>
            <QELText style={styles.valueItemText}>{amounts.map(formatPrice).join('\n')}</QELText>
          </View>
        ))}
      </View>
    </Prompt>
  );
};
