import type { RootState } from '@/store/state';
import { hasFreedomPay } from '@/utils/payment';
import { getSelectedStore } from '@/utils/storeSelection';

/**
 * Whether a card that a member enters is saved at the payment processor, which knows members by a restaurant of its own.
 * Any other card pays one order.
 */
export const savesCards = (
  { user, billingschemes, store }: RootState['cartReducer'],
  isWalletOn: boolean,
  isForAccount = false,
) => {
  const chosen = getSelectedStore({ store });
  const isAtProcessor = isForAccount
    ? Boolean(chosen?.sId && chosen.terminalId)
    : hasFreedomPay(billingschemes, chosen);
  return isWalletOn && isAtProcessor && Boolean(user.token && user.userDetails);
};
