/*
 * Lets the guest pick a tip from fixed percentages or enter another amount in a sheet. The current
 * choice and the cart come from the parent's useTip result, and a new choice goes back through its
 * choose method; the only state kept here is whether the sheet is open. A choice without a
 * percentage counts as another amount, and that distinction drives the highlighting, the texts and
 * the amount the sheet starts with.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELModal } from '@/components/QELModal';
import { QELTabButton } from '@/components/QELTabButton';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { chosenTipPercentage, tipOptions } from '@/store/cart/tip';
import { qeltipstyle } from '@/styles/checkout';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { calculatePercentage, formatAmount, formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { CustomTipModal } from './CustomTipModal';
import type { useTip } from './useTip';

const { checkout } = eventsConstants.screenName;

/** The tip: a percentage of the subtotal, or any amount. */
export const QELTip = ({ tip }: { tip: ReturnType<typeof useTip> }) => {
  const { theme } = useTheme();
  const styles = qeltipstyle(theme);
  const { ink, onChosen } = look(theme);
  const { t } = useTranslation();
  const { subTotal, tip: tipAmount } = tip.cart;
  const [isOpen, setOpen] = useState(false);
  const percentage = chosenTipPercentage(tip.choice);
  // The comparison has to be with undefined: a plain falsy check would also take 0, which is
  // titled "No Tip", for another amount.
  const isOther = percentage === undefined;

  // The click is reported under the visible title of the button, for example "15%", not under a
  // name from clickName.
  const choose = (tipPercentage: number) => {
    tip.choose({ tipPercentage });
    analyticsClick(titleOf(tipPercentage), checkout);
  };
  const open = () => {
    setOpen(true);
    analyticsClick(clickName('checkout.otheramount'), checkout);
  };
  // Another amount is shown inside the button together with its share of the subtotal, rounded to
  // one decimal, so a share of 12.34 reads "12.3%". For a percentage the amount has its own line
  // below instead, in a different style while the tip is pending.
  return (
    <View style={styles.section} testID={tID('Tip')}>
      <View>
        <QELText accessibilityRole="header" style={styles.title} testID={tID('customTip/addTip')}>
          {t('customTip.addTip')}
        </QELText>
        <QELText style={styles.subTitle} testID={tID('customTip/subTitle')}>
          {t('customTip.subTitle')}
        </QELText>
      </View>
      <View role="radiogroup" aria-label={t('customTip.addTip')} style={styles.row}>
        {tipOptions.map((option) => (
          <QELTabButton
            key={option}
            title={titleOf(option)}
            isSelected={option === percentage}
            onPress={() => choose(option)}
            buttonStyle={styles.choice}
            testID={String(option)}
          />
        ))}
      </View>
      <Pressable
        role="button"
        onPress={open}
        style={({ pressed }) => [styles.other, isOther && styles.otherChosen, pressed && styles.pressed]}
      >
        <QELText style={[styles.otherText, isOther && styles.otherChosenText]} testID={tID('checkout/otheramount')}>
          {t('checkout.otheramount')}
          {isOther && `: ${formatPrice(tipAmount)} (${calculatePercentage(tipAmount, subTotal).toFixed(1)}%)`}
        </QELText>
        <Icon name="chevron-right" width={18} height={18} fill={isOther ? onChosen : ink} />
      </Pressable>
      {!isOther && (
        <QELText style={[styles.text, tip.isPending && styles.due]} testID={tID('checkout/tipAmount')}>
          {t('customTip.tipAmount')}
          {formatAmount(tipAmount)}
        </QELText>
      )}
      <QELModal
        isVisible={isOpen}
        onClose={() => setOpen(false)}
        Content={
          <CustomTipModal
            initialAmount={isOther ? tipAmount : 0}
            onAdd={(amount) => {
              // The amount goes out as a string together with isOtherTipSelected, whereas the
              // buttons send only tipPercentage.
              tip.choose({ tip: String(amount), isOtherTipSelected: true });
              setOpen(false);
            }}
            onClose={() => setOpen(false)}
          />
        }
      />
    </View>
  );
};

/**
 * 0 is falsy, so titleOf(0) gives "No Tip" while titleOf(18) gives "18%". Because choose reports
 * this text too, a new wording also changes the click name in analytics.
 */
const titleOf = (percentage: number) => (percentage ? `${percentage}%` : 'No Tip');
