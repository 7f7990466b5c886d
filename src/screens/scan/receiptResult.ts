import { type TextKey, t } from '@/i18n/translate';
import { isRefused } from '@/store/operation';
import type { Outcome } from '@/types/outcome';

export type ReceiptResult =
  | { kind: 'points'; points: number }
  /** No more receipts count for some hours. */
  | { kind: 'limit'; title: string; message: string }
  /** "unanswered": the receipt may be valid, and the user can send it again. */
  | { kind: 'failed' | 'unanswered'; title: string; message: string };

/** The service gives its reasons as texts, which the brand's table contains word for word. */
export const receiptResultOf = (outcome: Outcome<number>): ReceiptResult => {
  if (outcome.ok) return { kind: 'points', points: outcome.value };
  const { message } = outcome;
  if (!isRefused(outcome)) return { kind: 'unanswered', title: '', message };
  if (message === t('receiptErrorModal.canNotUseSameReceipt'))
    return { kind: 'limit', title: '', message: t('orderReceipt.reachedMaximumFooter') };
  if (message.includes(t('receiptErrorModal.tooLonger'))) return { kind: 'failed', title: '', message };
  const [, title, text] = reasons.find(([sentence]) => message === t(sentence)) ?? unknownReason;
  return { kind: 'failed', title: t(title), message: t(text) };
};

type Reason = readonly [sentence: TextKey | '', title: TextKey, message: TextKey];

const reasons = [
  ['receiptErrorModal.alreadyScannedError', 'receiptErrorModal.alreadyScannedTitle', 'receiptErrorModal.receiptDesc'],
  ['receiptErrorModal.expired', 'receiptErrorModal.expiredTitle', 'receiptErrorModal.expiredDescription'],
] as const;
const unknownReason: Reason = ['', 'receiptErrorModal.somethingWentWrong', 'receiptErrorModal.receiptDesc'];
