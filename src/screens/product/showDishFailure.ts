import type { RefObject } from 'react';
import { globalToastArea, isInFront, showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { waitForOpenSheets } from '@/hooks/openSheets';

/** Says on a dish's page why a press failed. If the user has left the page, the message names the dish. */
export const showDishFailure = async (toasts: RefObject<ToastHandle | null>, dish: string, message: string) => {
  if (isInFront(toasts.current)) return toasts.current.toast({ type: 'error', message, staysOpen: true });
  await waitForOpenSheets();
  // above all pages, because the user may be opening another one
  const named = message && `${dish}: ${message}`;
  showToastInArea(globalToastArea, { type: 'error', message: named, timeout: 6000, mustBeRead: true });
};
