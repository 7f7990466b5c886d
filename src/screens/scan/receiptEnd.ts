import { type TextKey, t } from '@/i18n/translate';
import { isAnswered } from '@/store/operation';
import type { Outcome } from '@/types/outcome';

/** The result of sending a receipt. */
export type ReceiptEnd =
  | { kind: 'points'; points: number }
  /** No more receipts count for some hours. */
  | { kind: 'limit'; title: string; message: string }
  | { kind: 'failed'; title: string; message: string };

/** The service gives its reasons as texts, which the brand's table contains word for word. */
export const receiptEnd = (sent: Outcome<number>): ReceiptEnd => {
  if (sent.ok) return { kind: 'points', points: sent.value };
  const { message } = sent;
  // the receipt may be valid
  if (!isAnswered(sent)) return { kind: 'failed', title: '', message };
  if (message === t('receiptErrorModal.canNotUseSameReceipt'))
    return { kind: 'limit', title: '', message: t('orderReceipt.reachedMaximumFooter') };
  if (message.includes(t('receiptErrorModal.tooLonger'))) return { kind: 'failed', title: '', message };
  const [, title, text] = reasons.find(([sentence]) => message === t(sentence)) ?? unknown;
  return { kind: 'failed', title: t(title), message: t(text) };
};

type Reason = readonly [sentence: TextKey | '', title: TextKey, message: TextKey];

const reasons = [
  ['receiptErrorModal.alreadyScannedError', 'receiptErrorModal.alreadyScannedTitle', 'receiptErrorModal.receiptDesc'],
  ['receiptErrorModal.expired', 'receiptErrorModal.expiredTitle', 'receiptErrorModal.expiredDescription'],
] as const;
const unknown: Reason = ['', 'receiptErrorModal.somethingWentWrong', 'receiptErrorModal.receiptDesc'];
