import { limits } from '@/config/limits';
import { serviceConstants } from '@/config/serviceConstants';
import { withBotProof } from '@/services/botCheck';
import { hasJustChangedAccount } from '@/services/http';
import { walletAPI } from '@/services/payment';
import { userInfoAPI } from '@/services/user';
import type { PlatformCard, WalletCard } from '@/types/customer';
import { copiesOf } from '@/utils/payment';
import { createQueue } from '@/utils/queue';
import { doneOrUndefined, listChangeOperation, resolveFailedListChange } from '../listChangeOperation';
import { operation, requestOperation, success, successOrRefusal } from '../operation';
import type { AppDispatch, RootState } from '../state';
import { deselectRemovedPayment } from './deselectRemovedPayment';

/** Requests run one after another, so no late list replaces a newer one. */
export const inCardQueue = createQueue();

const { EDIT_CARD, REMOVE_CARD } = serviceConstants.reCAPTCHA;

/** Loads the cards kept by the payment processor. */
export const getCardsThunk = requestOperation('user/getCardsThunk', () =>
  inCardQueue(() => walletAPI.getCards(limits.cardLimit, 0)),
);

/** Loads the cards kept by the ordering platform, for restaurants without the processor. */
export const getOloSavedCardsThunk = requestOperation<PlatformCard[]>('user/getOloSavedCardsThunk', (_, getState) =>
  inCardQueue(() => userInfoAPI.getUserOloCreditCards(getState().cartReducer.cartId)),
);

/** Loads the list with the saved card that is to pay: it may have been removed on another phone. */
export const refreshChosenCard = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { selectedpaymentmethod } = getState().checkoutReducer;
  const card = selectedpaymentmethod.find((payment) => 'cardTokenDetail' in payment)?.cardTokenDetail;
  if (card && !hasJustChangedAccount('/wallet'))
    await (card.token.value ? dispatch(getCardsThunk()) : dispatch(getOloSavedCardsThunk()));
};

/** Makes a saved card the member's default card. */
export const editWalletDefaulterUserThunk = listChangeOperation<void, WalletCard, WalletCard>(
  'user/useDefaultWallet',
  async ({ tokenId }) =>
    successOrRefusal(
      await inCardQueue(() => withBotProof(EDIT_CARD, (proof) => walletAPI.setDefaultCard(tokenId, proof))),
    ),
  getCardsThunk,
  (cards, { tokenId }) => doneOrUndefined(cards.some((card) => card.default && card.tokenId === tokenId)),
);

/** Removes a card and its duplicates, and returns their ids. */
export const removeCardThunk = operation<string[], WalletCard>(
  'user/removeCardThunk',
  (removedCard) => async (dispatch, getState) => {
    const ids = copiesOf(removedCard, [removedCard, ...getState().userReducer.profilePaymentList]).map(
      ({ tokenId }) => tokenId,
    );
    for (const id of new Set(ids)) {
      const answer = successOrRefusal(
        await inCardQueue(() => withBotProof(REMOVE_CARD, (proof) => walletAPI.removeCard(id, proof))),
      );
      const removed = await dispatch(
        resolveFailedListChange(answer, getCardsThunk(), (cards) =>
          doneOrUndefined(cards.every(({ tokenId }) => tokenId !== id)),
        ),
      );
      if (!removed.ok) return removed;
    }
    dispatch(
      deselectRemovedPayment(
        (payment) => payment.paymentType === 'creditcardtoken' && ids.includes(payment.cardTokenDetail.tokenId),
      ),
    );
    return success(ids);
  },
);
