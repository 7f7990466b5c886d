/*
 * Sends the wallet's encrypted data to the payment service and stores the returned token, card
 * type and last four digits in the chosen wallet payment. A digital wallet must already be among
 * the chosen payments, or the token is stored nowhere.
 */
import { type WalletPayment, walletKind } from '@/platform/walletPay';
import { paymentAPI } from '@/services/payment';
import { getSelectedStore } from '@/utils/storeSelection';
import { dataOf, success, type Thunk } from '../operation';
import { setSelectedPaymentMethod } from './slice';

/** Exchanges the wallet's payment data for a token that pays the order. */
export const generateWalletToken =
  ({ encryptedKey, cardType, lastFour }: WalletPayment): Thunk =>
  async (dispatch, getState) => {
    const { sId = '', terminalId = '' } = getSelectedStore(getState().cartReducer) ?? {};
    const configuration = { storeId: sId, terminalId };
    const token = dataOf(
      await paymentAPI.getPaymentToken({ type: walletKind, encryptedkey: encryptedKey, configuration }),
    );
    // A failed exchange leaves the chosen payments untouched.
    if (!token.ok) return token;
    const walletToken = { token: token.value.paymentToken, cardtype: cardType, cardlastfour: lastFour };
    // The payments are read only now, after the wait, so a choice made in the meantime is not
    // overwritten.
    dispatch(
      setSelectedPaymentMethod(
        getState().checkoutReducer.selectedpaymentmethod.map((payment) =>
          payment.paymentType === 'digitalwallet'
            ? { ...payment, walletDetail: { ...payment.walletDetail, ...walletToken } }
            : payment,
        ),
      ),
    );
    return success(undefined);
  };
