import { toastInFront } from '@/components/QELToastMessage';
import { useIsHere } from '@/hooks/useIsHere';
import { useRewards } from '@/hooks/useRewards';
import { t } from '@/i18n/translate';
import { type ReceiptEnd, receiptEnd } from './receiptEnd';

/**
 * Sends receipts for points. Whoever has gone elsewhere when the answer comes is told there, and nothing is given back.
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
