import type { RootState } from '@/store/state';
import { hasFreedomPay } from '@/utils/payment';
import { getSelectedStore } from '@/utils/storeSelection';

/**
 * Whether a member's new card is saved at the payment processor, which needs a restaurant it knows. Other cards are
 * used for one order only.
 */
export const canSaveCards = (
  { user, billingschemes, store }: RootState['cartReducer'],
  isWalletOn: boolean,
  isForAccount = false,
) => {
  const selectedStore = getSelectedStore({ store });
  const isAtProcessor = isForAccount
    ? Boolean(selectedStore?.sId && selectedStore.terminalId)
    : hasFreedomPay(billingschemes, selectedStore);
  return isWalletOn && isAtProcessor && Boolean(user.token && user.userDetails);
};
