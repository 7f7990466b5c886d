/*
 * Asks how many saved dollars to use, checks the amount against the balance in the store and then
 * takes one of two ways. For an order it sends the payment, then either opens the cart or shows
 * the failure; for the till it opens a sheet that creates a code. The text in the field is the
 * single source of the amount: the number is derived from it on every render, so the check, the
 * payment and the sheet work with the same value.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { QELTextInput } from '@/components/QELTextInput';
import { showToastOnCurrentScreen } from '@/components/QELToastMessage';
import { navigate, navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useIsFocusedRef } from '@/hooks/useIsFocusedRef';
import { usePointsBalance } from '@/hooks/usePointsBalance';
import { useRewards } from '@/hooks/useRewards';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { savedDollarsBalance } from '@/store/rewards/banked';
import { scanStyles } from '@/styles/scan';
import { useTheme } from '@/theme/ThemeProvider';
import { formatAmount, formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { amountError, maskDollars } from './amount';
import { QELBankedRewardsPayModal } from './QELBankedRewardsPayModal';

interface Props {
  /** Pays the order in the cart, or creates a code for the till. */
  pays: 'order' | 'atTill';
  /** Called when the dollars are on the order. */
  onPaid: () => void;
}

/** Asks how many saved dollars to use. */
export const QELBankedRewardsModal = ({ pays, onPaid }: Props) => {
  const { theme } = useTheme();
  const styles = scanStyles(theme);
  const { t } = useTranslation();
  const { payWithSavedDollars } = useRewards();
  const { hasFailed, reload } = usePointsBalance();
  const saved = useAppSelector(({ rewardReducer }) => savedDollarsBalance(rewardReducer));
  const [amount, setAmount] = useState('');
  const [error, setError] = useState('');
  const [isCodeOpen, setCodeOpen] = useState(false);
  const [isPaying, run] = useBusyButton();
  const isHere = useIsFocusedRef();
  // The first character of the field's text is dropped before the conversion: "$25" gives 25. An
  // empty field gives Number(''), which is 0 and not NaN, so the check gets a number even before
  // anything is typed.
  const dollars = Number(amount.slice(1));
  // A missing balance counts as unknown only after a failed load; until then an ellipsis stands
  // for it. A balance that is already in the store stays visible even if a later load fails.
  const isUnknown = saved === undefined && hasFailed;

  // The user may leave while the payment is under way, so the focus is read after the answer, not
  // before the request. Someone who has left gets a toast on the screen they are on; someone still
  // here sees the error at the field or goes on to the cart.
  const payOrder = async () => {
    const outcome = await payWithSavedDollars(dollars);
    if (!isHere.current)
      showToastOnCurrentScreen(
        outcome.ok ? { message: t('cart.bankedSuccess') } : { type: 'error', message: outcome.message },
      );
    else if (!outcome.ok) setError(outcome.message);
    else {
      // In QELScan this clears the pays param, so a user who comes back from the cart does not
      // find this form again.
      onPaid();
      navigate('QELCart', { isBanked: true });
    }
  };
  const apply = () => {
    const errorKey = amountError(dollars, saved);
    setError(errorKey ? t(errorKey) : '');
    if (!errorKey && pays === 'order') run(payOrder);
    else if (!errorKey) setCodeOpen(true);
    // Logged for each press, also when the amount was refused.
    analyticsClick(clickName('scan.applyButton'), SCREEN);
  };
  const cancel = () => {
    navigateToTab('rewards');
    analyticsClick(clickName('scan.cancelButton'), SCREEN);
  };
  const close = () => setCodeOpen(false);
  return (
    <View style={styles.body}>
      <QELText style={styles.hint} accessibilityRole="header" testID={tID('qelbankedrewards/pay-with-banked-rewards')}>
        {t('bankedRewards.title')}
      </QELText>
      <QELText style={styles.question} testID={tID('qelbankedrewards/available-rewards')}>
        {isUnknown
          ? t('loyaltyRewardsPage.rewardsPointsUnavailable')
          : `${t('bankedRewards.availableRewards1')}${saved === undefined ? '…' : formatAmount(saved)}${t('bankedRewards.availableRewards2')}`}
      </QELText>
      {isUnknown && <QELButton kind="link" title={t('networkError.tryAgain')} onPress={() => void reload()} />}
      <QELText style={styles.explanation}>{t('bankedRewards.enterAmountHint')}</QELText>
      <QELTextInput
        label={t('bankedRewards.enterAmount')}
        value={amount}
        mask={maskDollars}
        onChangeText={(text) => {
          setAmount(text);
          // The error belongs to the amount that was refused, so the first edit removes it.
          setError('');
        }}
        error={error}
        fieldBelowText={saved === undefined ? undefined : `${formatPrice(dollars)} / ${formatPrice(saved)}`}
        disableInput={isPaying}
        keyboardType="number-pad"
        onSubmitEditing={apply}
        testID={tID('qelbankedrewards/enter-amount-text-input')}
      />
      <QELButton title={t('scan.applyButton')} onPress={apply} busy={isPaying} testID={tID('qelbankedrewards/apply')} />
      <QELButton
        kind="second"
        title={t('scan.cancelButton')}
        onPress={cancel}
        testID={tID('qelbankedrewards/cancel')}
      />
      <QELModal
        isVisible={isCodeOpen}
        onClose={close}
        Content={<QELBankedRewardsPayModal dollars={dollars} onCloseRewardsPayModal={close} />}
      />
    </View>
  );
};

/**
 * Can stand below the component because only its press handlers read it, and they run after the
 * module has been evaluated.
 */
const SCREEN = eventsConstants.screenName.rewards;
