import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { qeltaxesstyles } from '@/styles/price';
import { useTheme } from '@/theme/ThemeProvider';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { Prompt } from '../Prompt';
import { QELText } from '../QELText';
import { type PriceAmounts, taxAndFeeRows } from './priceRows';

interface Props {
  price: PriceAmounts;
  onClose: () => void;
  testID?: string;
}

/** Lists the taxes and fees and explains them. */
export const TaxesAndFeesModal = ({ price, onClose, testID }: Props) => {
  const { theme } = useTheme();
  const styles = qeltaxesstyles(theme);
  const { t } = useTranslation();
  return (
    <Prompt
      iconName="offer"
      title={t('priceList.fees')}
      buttons={[]}
      onClose={onClose}
      testID={testID}
      testIDs={{ title: id('taxes-and-fee'), close: id('close') }}
    >
      <View style={styles.rows}>
        {taxAndFeeRows(price).map(({ label, message, amounts }, index) => (
          <View key={label} style={[styles.taxtSubView, index > 0 && styles.separatorView]}>
            <View style={styles.leftSideView}>
              <QELText style={styles.feeText} testID={id(names[label])}>
                {t(label)}
              </QELText>
              {message && (
                <QELText style={styles.feeSubText} testID={id(`${names[label]}-message`)}>
                  {t(message)}
                </QELText>
              )}
            </View>
            <QELText style={styles.valueItemText} testID={id(`${names[label]}-amount`)}>
              {amounts.map(formatPrice).join('\n')}
            </QELText>
          </View>
        ))}
      </View>
    </Prompt>
  );
};

const id = (name: string) => tID(`qeltaxesandfeesmodal/${name}`);

/** The rows in test ids. */
const names = {
  'priceList.taxes': 'taxes',
  'priceList.convenienceFee': 'convenience-fee',
  'priceList.serviceFee': 'service-fee',
};
