/*
 * Shows a prompt with one row for each entry that taxAndFeeRows derives from the price: the
 * translated label, an optional explanation and the amounts. Brand and delivery rules stay in that
 * function, so this component only lays out what it gets back. It passes an empty button list and
 * hands onClose to the prompt, leaving it to the caller to hide it. Several amounts in one row are
 * joined by line breaks, so taxes of 0.7 and 0.1 stand one below the other.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { qeltaxesstyles } from '@/styles/price';
import { useTheme } from '@/theme/ThemeProvider';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { Prompt } from '../Prompt';
import { QELText } from '../QELText';
import { type PriceAmounts, type TaxOrFeeValues, taxAndFeeRows } from './priceRows';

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
      testIDs={{ title: tID('qeltaxesandfeesmodal/taxes-and-fee'), close: tID('qeltaxesandfeesmodal/close') }}
    >
      <View style={styles.rows}>
        {taxAndFeeRows(price).map(({ label, message, amounts }, index) => (
          <View key={label} style={[styles.taxtSubView, index > 0 && styles.separatorView]}>
            <View style={styles.leftSideView}>
              <QELText style={styles.feeText} testID={rowTestIDs[label].label}>
                {t(label)}
              </QELText>
              {message && (
                <QELText style={styles.feeSubText} testID={rowTestIDs[label].message}>
                  {t(message)}
                </QELText>
              )}
            </View>
            <QELText style={styles.valueItemText} testID={rowTestIDs[label].amount}>
              {amounts.map(formatPrice).join('\n')}
            </QELText>
          </View>
        ))}
      </View>
    </Prompt>
  );
};

/**
 * Keyed by the label union, so a new label in TaxOrFeeValues does not compile until it gets an
 * entry here. Message and amount are optional; where one is left out, that text is rendered
 * without a test ID.
 */
const rowTestIDs: Record<TaxOrFeeValues['label'], { label: string; message?: string; amount?: string }> = {
  'priceList.taxes': { label: tID('qeltaxesandfeesmodal/taxes') },
  'priceList.convenienceFee': {
    label: tID('qeltaxesandfeesmodal/convenience-fee'),
    message: tID('qeltaxesandfeesmodal/convenience-fee-message'),
    amount: tID('qeltaxesandfeesmodal/convenience-fee-amount'),
  },
  'priceList.serviceFee': {
    label: tID('qeltaxesandfeesmodal/service-fee'),
    message: tID('qeltaxesandfeesmodal/service-fee-message'),
  },
};
