import { limits } from '@/config/limits';
import { serviceConstants } from '@/config/serviceConstants';
import { asPerson } from '@/services/botCheck';
import { walletAPI } from '@/services/payment';
import { userInfoAPI } from '@/services/user';
import type { PlatformCard, WalletCard } from '@/types/customer';
import { inTurn } from '@/utils/inTurn';
import { copiesOf } from '@/utils/payment';
import { operation, request, successOf } from '../operation';
import { asListed, ifMade, listChange, reading } from '../savedList';
import type { AppDispatch, RootState } from '../state';
import { choosePaymentAgain } from './choosePaymentAgain';

/** Requests run one after another, so no late list replaces a newer one. */
export const cardTurn = inTurn();

const { EDIT_CARD, REMOVE_CARD } = serviceConstants.reCAPTCHA;

/** Loads the cards kept by the payment processor. */
export const getCardsThunk = request('user/getCardsThunk', () =>
  cardTurn(() => walletAPI.getCards(limits.cardLimit, 0)),
);

/** Loads the cards kept by the ordering platform, for restaurants without the processor. */
export const getOloSavedCardsThunk = request<PlatformCard[]>('user/getOloSavedCardsThunk', (_, getState) =>
  cardTurn(() => userInfoAPI.getUserOloCreditCards(getState().cartReducer.cartId)),
);

/** Loads the list with the saved card that is to pay: it may have been removed on another phone. */
export const readChosenCard = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { selectedpaymentmethod } = getState().checkoutReducer;
  const card = selectedpaymentmethod.find((payment) => 'cardTokenDetail' in payment)?.cardTokenDetail;
  if (card) await (card.token.value ? dispatch(getCardsThunk()) : dispatch(getOloSavedCardsThunk()));
};

export const editWalletDefaulterUserThunk = listChange<void, WalletCard, WalletCard>(
  'user/useDefaultWallet',
  async ({ tokenId }) =>
    successOf(await cardTurn(() => asPerson(EDIT_CARD, (proof) => walletAPI.setDefaultCard(tokenId, proof)))),
  getCardsThunk,
  (cards, { tokenId }) => ifMade(cards.some((card) => card.default && card.tokenId === tokenId)),
);

/** Removes a card and its duplicates, and returns their ids. */
export const removeCardThunk = operation<string[], WalletCard>(
  'user/removeCardThunk',
  async (removedCard, { dispatch, getState, rejectWithValue }) => {
    const ids = copiesOf(removedCard, [removedCard, ...getState().userReducer.profilePaymentList]).map(
      ({ tokenId }) => tokenId,
    );
    for (const id of new Set(ids)) {
      const answer = successOf(await cardTurn(() => asPerson(REMOVE_CARD, (proof) => walletAPI.removeCard(id, proof))));
      const removed = await dispatch(
        asListed(answer, reading(getCardsThunk), (cards) => ifMade(cards.every(({ tokenId }) => tokenId !== id))),
      );
      if (!removed.ok) return rejectWithValue(removed);
    }
    dispatch(
      choosePaymentAgain(
        (payment) => payment.paymentType === 'creditcardtoken' && ids.includes(payment.cardTokenDetail.tokenId),
      ),
    );
    return ids;
  },
);
