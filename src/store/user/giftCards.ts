import { serviceConstants } from '@/config/serviceConstants';
import { t } from '@/i18n/translate';
import { asPerson, passesBotCheck } from '@/services/botCheck';
import { walletAPI } from '@/services/payment';
import { orderingPlatformAPI } from '@/services/platform';
import type { GiftCard, GiftCardEntry } from '@/types/customer';
import type { GiftCardBalanceRequest } from '@/types/payment';
import { isSameGiftCard } from '@/utils/giftCards';
import { inTurn } from '@/utils/inTurn';
import { done, operation, refusalOf, request, successOf, type Thunk } from '../operation';
import { asListed, ifMade, reading } from '../savedList';
import type { RootState } from '../state';
import { choosePaymentAgain } from './choosePaymentAgain';
import { setGiftCardBalance, setGiftCardsList } from './slice';

/** Requests run one after another, so no late list replaces a newer one. */
const turn = inTurn();

const { REMOVE_CARD, VALIDATE_GIFT_CARD_PIN, ADD_GIFT_CARD } = serviceConstants.reCAPTCHA;

export const getGiftCardsThunk = request<GiftCard[]>('user/getGiftCardsThunk', (_, getState) =>
  turn(() => walletAPI.getGiftCards(getState().cartReducer.cartId)),
);

/** A card that was only entered on this phone is removed without a request. */
export const removeGiftCardThunk = operation<void, GiftCardEntry>(
  'user/removeGiftCardThunk',
  async (card, { dispatch, rejectWithValue }) => {
    const { accountid } = card;
    if (accountid !== undefined) {
      const answer = successOf(
        await turn(() => asPerson(REMOVE_CARD, (proof) => walletAPI.removeGiftCard(accountid, proof))),
      );
      const removed = await dispatch(
        asListed(answer, reading(getGiftCardsThunk), (cards) => ifMade(cards.every(({ Id }) => Id !== accountid))),
      );
      if (!removed.ok) return rejectWithValue(removed);
    }
    dispatch(
      choosePaymentAgain((payment) => 'giftcardDetails' in payment && isSameGiftCard(payment.giftcardDetails, card)),
    );
  },
);

/** Asks the ordering platform whether the gift card needs a PIN. */
export const validateGiftCardPinThunk =
  (cardnumber: string): Thunk<boolean> =>
  async (_, getState) => {
    if (!(await passesBotCheck(VALIDATE_GIFT_CARD_PIN))) return refusalOf(undefined);
    const rule = await orderingPlatformAPI.validateGiftCardPin(schemeOf(getState()), { cardnumber });
    return 'ispinrequired' in rule ? done(rule.ispinrequired) : refusalOf(rule);
  };

/** Why a gift card is refused. Other failures have other codes. */
export const giftCardRefusals = { NUMBER: 'number', PIN: 'pin', EMPTY: 'empty', KNOWN: 'known' } as const;

/** Adds a gift card by its number if at least a dollar is left on it. */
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
    return done(entry);
  };

/**
 * Reads the balances of all gift cards again. Call it after a refused payment, because a card may have paid for
 * something else since it was entered. An entered card without money is removed.
 */
export const readBalances = (): Thunk => async (dispatch, getState) => {
  const entered = getState().userReducer.giftCardsList.filter(({ number }) => number);
  if (entered.length && (await passesBotCheck(ADD_GIFT_CARD))) {
    for (const { number = '', pin } of entered) {
      const answer = await balanceOf(getState(), { cardnumber: number, pin: pin ?? '' });
      if ('success' in answer && answer.success) dispatch(setGiftCardBalance({ number, balance: answer.balance }));
    }
  }
  if (getState().cartReducer.user.token) await dispatch(getGiftCardsThunk());
  return done(undefined);
};

const balanceOf = (state: RootState, card: GiftCardBalanceRequest) =>
  orderingPlatformAPI.retriveGiftCardBalance(state.cartReducer.cartId, schemeOf(state), card);

const refused = (code: keyof typeof giftCardRefusals, message: string) =>
  ({ ok: false, code: giftCardRefusals[code], message }) as const;

/** The platform gives the reason only as text. */
const refusedCard = (answer: { message: string }) => {
  if (answer.message.includes('The gift card number you entered is either invalid')) {
    return refused('NUMBER', t('addGiftCard.giftCardInvalid'));
  }
  if (answer.message.includes('The card balance was not retrieved')) return refused('PIN', t('addGiftCard.pinInvalid'));
  return refusalOf(answer);
};

const schemeOf = ({ cartReducer }: RootState) =>
  cartReducer.billingschemes.findLast(({ type }) => type === 'giftcard')?.id ?? '';
