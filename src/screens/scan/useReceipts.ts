import { toastInFront } from '@/components/QELToastMessage';
import { useIsHere } from '@/hooks/useIsHere';
import { useRewards } from '@/hooks/useRewards';
import { t } from '@/i18n/translate';
import { type ReceiptEnd, receiptEnd } from './receiptEnd';

/**
 * Sends receipts for points. If the user has left when the answer comes, the result is shown on the current screen, and
 * undefined is returned.
 */
export const useReceipts = () => {
  const { getReceiptPoints } = useRewards();
  const isHere = useIsHere();

  return async (code: string, manual: boolean): Promise<ReceiptEnd | undefined> => {
    const end = receiptEnd(await getReceiptPoints(code, manual));
    if (isHere.current) return end;
    if (end.kind !== 'points') toastInFront({ type: 'error', message: end.title || end.message, timeout: 6000 });
    else if (end.points)
      toastInFront({
        message: t('rewardsConfirmationDrawer.rewardsConfirmationEarned1', { points: end.points }).trim(),
      });
    return undefined;
  };
};
