import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { passesBotCheck, withBotProof } from '@/services/botCheck';
import { orderingPlatformAPI } from '@/services/orderingPlatform';
import { walletAPI } from '@/services/payment';
import type { GiftCard, GiftCardEntry } from '@/types/customer';
import type { GiftCardBalanceRequest } from '@/types/payment';
import { isSameGiftCard } from '@/utils/giftCards';
import { createQueue } from '@/utils/queue';
import { giftCardSchemeId } from '../checkout/payments';
import { doneOrUndefined, resolveFailedListChange } from '../listChangeOperation';
import { operation, refusalOf, requestOperation, success, successOrRefusal, type Thunk } from '../operation';
import type { RootState } from '../state';
import { deselectRemovedPayment } from './deselectRemovedPayment';
import { setGiftCardBalance, setGiftCardsList } from './slice';

/** Requests run one after another, so no late list replaces a newer one. */
const inQueue = createQueue();

const { REMOVE_CARD, VALIDATE_GIFT_CARD_PIN, ADD_GIFT_CARD } = serviceConstants.reCAPTCHA;

export const getGiftCardsThunk = requestOperation<GiftCard[]>('user/getGiftCardsThunk', (_, getState) =>
  inQueue(() => walletAPI.getGiftCards(getState().cartReducer.cartId)),
);

/** Removes a gift card from the account, or without a request if it was only entered on this phone. */
export const removeGiftCardThunk = operation<void, GiftCardEntry>(
  'user/removeGiftCardThunk',
  (card) => async (dispatch) => {
    const { accountid } = card;
    if (accountid !== undefined) {
      const answer = successOrRefusal(
        await inQueue(() => withBotProof(REMOVE_CARD, (proof) => walletAPI.removeGiftCard(accountid, proof))),
      );
      const removed = await dispatch(
        resolveFailedListChange(answer, getGiftCardsThunk(), (cards) =>
          doneOrUndefined(cards.every(({ Id }) => Id !== accountid)),
        ),
      );
      if (!removed.ok) return removed;
    }
    dispatch(
      deselectRemovedPayment(
        (payment) => 'giftcardDetails' in payment && isSameGiftCard(payment.giftcardDetails, card),
      ),
    );
    return success(undefined);
  },
);

/** Asks the ordering platform whether the gift card needs a PIN. */
export const validateGiftCardPinThunk =
  (cardnumber: string): Thunk<boolean> =>
  async (_, getState) => {
    if (!(await passesBotCheck(VALIDATE_GIFT_CARD_PIN))) return refusalOf(undefined);
    const rule = await orderingPlatformAPI.validateGiftCardPin(schemeOf(getState()), { cardnumber });
    return 'ispinrequired' in rule ? success(rule.ispinrequired) : refusalOf(rule);
  };

/** Why a gift card is refused. Other failures have other codes. */
export const giftCardRefusalCodes = { NUMBER: 'number', PIN: 'pin', EMPTY: 'empty', KNOWN: 'known' } as const;

/** Adds a gift card by its number if at least a dollar is left on it, but does not choose it for the order. */
export const addGiftCard =
  (number: string, pin: string): Thunk<GiftCardEntry> =>
  async (dispatch, getState) => {
    if (!(await passesBotCheck(ADD_GIFT_CARD))) return refusalOf(undefined);
    const answer = await balanceOf(getState(), { cardnumber: number, pin });
    if (!('success' in answer) || !answer.success) return refusedCard(answer);

    const { balance } = answer;
    const lastfour = number.slice(-4);
    if (balance < 1) return refused('EMPTY', t('addGiftCard.zeroBalance'));
    const entry: GiftCardEntry = { number, pin, extra: { metadata: { lastfour, balance } } };
    const isKnown = getState().userReducer.giftCardsList.some(
      (card) => isSameGiftCard(card, entry) && card.extra.metadata.balance === balance,
    );
    if (isKnown) return refused('KNOWN', t('addCard.cardAlreadySaved'));
    dispatch(setGiftCardsList(entry));
    return success(entry);
  };

/**
 * Reads the balances of all gift cards again. Call it after a refused payment, because a card may have paid for
 * something else since it was entered. An entered card without money is removed.
 */
export const refreshGiftCardBalances = (): Thunk => async (dispatch, getState) => {
  const entered = getState().userReducer.giftCardsList.filter(({ number }) => number);
  if (entered.length && (await passesBotCheck(ADD_GIFT_CARD))) {
    for (const { number = '', pin } of entered) {
      const answer = await balanceOf(getState(), { cardnumber: number, pin: pin ?? '' });
      if ('success' in answer && answer.success) dispatch(setGiftCardBalance({ number, balance: answer.balance }));
    }
  }
  if (getState().cartReducer.user.token) await dispatch(getGiftCardsThunk());
  return success(undefined);
};

const balanceOf = (state: RootState, card: GiftCardBalanceRequest) =>
  orderingPlatformAPI.retriveGiftCardBalance(state.cartReducer.cartId, schemeOf(state), card);

const refused = (code: keyof typeof giftCardRefusalCodes, message: string) =>
  ({ ok: false, code: giftCardRefusalCodes[code], message }) as const;

/** The platform gives the reason only as text. */
const refusedCard = (answer: { message: string }) => {
  if (answer.message.includes('The gift card number you entered is either invalid')) {
    return refused('NUMBER', t('addGiftCard.giftCardInvalid'));
  }
  if (answer.message.includes('The card balance was not retrieved')) return refused('PIN', t('addGiftCard.pinInvalid'));
  return refusalOf(answer);
};

const schemeOf = ({ cartReducer }: RootState) => giftCardSchemeId(cartReducer.billingschemes);
