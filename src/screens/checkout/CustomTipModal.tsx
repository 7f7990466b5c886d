/*
 * Lets the guest type a tip and shows at once what it makes of the order. The text of the field is
 * the only state; the amount, the button and the line with the sum follow from it on each render.
 * The amount leaves the component only through onAdd, when the button is pressed.
 */
import { useEffect, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELText } from '@/components/QELText';
import { QELTextInput } from '@/components/QELTextInput';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { qeltipstyle } from '@/styles/checkout';
import { useTheme } from '@/theme/ThemeProvider';
import { calculatePercentage, formatPrice, sumPrices, toCents, toDollars } from '@/utils/money';
import { tID } from '@/utils/testId';
import { maskTip } from './maskTip';

interface Props {
  /** In dollars. */
  initialAmount: number;
  onAdd: (amount: number) => void;
  onClose: () => void;
}

/** Asks for a tip of any amount. */
export const CustomTipModal = ({ initialAmount, onAdd, onClose }: Props) => {
  const { theme } = useTheme();
  const styles = qeltipstyle(theme);
  const { t } = useTranslation();
  const subTotal = useAppSelector(({ cartReducer }) => cartReducer.Cart.subTotal);
  // The initial amount only fills the field at first. If it changes while the prompt is open, the
  // text stays.
  const [text, setText] = useState(formatPrice(initialAmount));
  const field = useRef<TextInputInstance>(null);
  useEffect(() => {
    // one frame later, because the closing sheet returns the focus to its button
    const frame = requestAnimationFrame(() => field.current?.focus());
    // If the prompt closes before that frame, the focus is no longer wanted.
    return () => cancelAnimationFrame(frame);
  }, []);
  // The first character is the currency sign, so "$2.50" is read as 2.50, becomes 250 cents and
  // then 2.5 dollars. The text must therefore keep exactly one character before the digits.
  const amount = toDollars(toCents(text.slice(1)));
  // The last line adds the tip to the subtotal alone. With a subtotal of 25 and a tip of 2.50 it
  // shows 27.50 and 10%: toFixed gives "10.0", and Number drops the needless zero.
  return (
    <Prompt
      iconName="add-tip-icon"
      title={t('customTip.enterTipAmount')}
      buttons={[
        {
          ...titleAndClickName('customTip.addTip'),
          // An amount of 0 disables the button, so this cannot add an empty tip.
          onPress: () => onAdd(amount),
          disabled: amount === 0,
          testID: tID('customTip/addTip'),
        },
      ]}
      onClose={onClose}
      screenName={eventsConstants.screenName.addTipModal}
      testID="customTip/component"
      testIDs={{ title: tID('customTip/enterTipAmount'), close: 'close' }}
    >
      <QELTextInput
        inputRef={field}
        label={t('accessiblityLabel.enterCustomTip')}
        value={text}
        mask={maskTip}
        onChangeText={setText}
        keyboardType="number-pad"
        testID={tID('customTip/enterCustomTip')}
      />
      <QELText style={styles.sheetText} testID={tID('customTip/yourordersubtotal')}>
        {`${t('customTip.yourordersubtotal')}: ${formatPrice(sumPrices([subTotal, amount]))}`}
        {` · ${Number(calculatePercentage(amount, subTotal).toFixed(1))}%`}
      </QELText>
    </Prompt>
  );
};
