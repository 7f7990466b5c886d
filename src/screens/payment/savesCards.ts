import type { RootState } from '@/store/state';
import { hasFreedomPay } from '@/utils/payment';
import { getSelectedStore } from '@/utils/storeSelection';

/**
 * Whether a member's new card is saved at the payment processor, which needs a restaurant it knows. Other cards are
 * used for one order only.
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
