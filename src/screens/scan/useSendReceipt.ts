import { showToastOnCurrentScreen } from '@/components/QELToastMessage';
import { useIsFocusedRef } from '@/hooks/useIsFocusedRef';
import { useRewards } from '@/hooks/useRewards';
import { t } from '@/i18n/translate';
import { type ReceiptResult, receiptResultOf } from './receiptResult';

/**
 * Sends receipts for points. If the user has left when the answer comes, the result is shown on the current screen, and
 * undefined is returned.
 */
export const useSendReceipt = () => {
  const { getReceiptPoints } = useRewards();
  const isHere = useIsFocusedRef();

  return async (code: string, manual: boolean): Promise<ReceiptResult | undefined> => {
    const result = receiptResultOf(await getReceiptPoints(code, manual));
    if (isHere.current) return result;
    if (result.kind !== 'points')
      showToastOnCurrentScreen({ type: 'error', message: result.title || result.message, timeout: 6000 });
    else if (result.points)
      showToastOnCurrentScreen({
        message: t('rewardsConfirmationDrawer.rewardsConfirmationEarned1', { points: result.points }).trim(),
      });
    return undefined;
  };
};
