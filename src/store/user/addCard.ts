/*
 * Saving a card takes two requests. The form goes to the processor under a short session, and the
 * token it returns goes to the wallet service with a bot proof; two pure functions shape these
 * requests. The wallet's answer then decides how it ends: the card enters the state, is looked for
 * in a newly loaded list, or is deleted at the processor.
 */
import { serviceConstants } from '@/config/serviceConstants';
import { withBotProof } from '@/services/botCheck';
import { cardProcessorAPI, walletAPI } from '@/services/payment';
import type { ProcessorCardRequest, ProcessorCardToken } from '@/types/cardProcessor';
import type { CardForm, WalletCard, WalletCardRequest } from '@/types/customer';
import { findCardNetwork } from '@/utils/payment';
import { successOrUndefined } from '../listChangeOperation';
import { dataOf, isUnanswered, refusalOf, resolveLostAnswer, type Thunk } from '../operation';
import { getCardsThunk, inCardQueue } from './cards';
import { storeSavedCard } from './slice';

const { ADD_CARD_ACTION } = serviceConstants.reCAPTCHA;

/**
 * Saves a card. Its number goes only to the payment processor. This is no `operation`, because the arguments of
 * operations appear in actions. Our own service gets the processor's token for the card. If it does not save that, the
 * card is deleted at the processor.
 */
export const addNewCardToConsumerWalletThunk =
  (card: CardForm): Thunk<WalletCard> =>
  async (dispatch, getState) => {
    const session = dataOf(await cardProcessorAPI.getSession());
    if (!session.ok) return session;
    // Needed twice: to store the card, and to delete it again if the wallet refuses it.
    const { access_token } = session.value;
    const memberId = String(getState().cartReducer.user.userDetails?.user_id);
    const stored = await cardProcessorAPI.storeCard(processorRequest(card, memberId), access_token);
    if (!('token' in stored)) return refusalOf(stored);

    const sent = dataOf(
      await inCardQueue(() =>
        withBotProof(ADD_CARD_ACTION, (proof) => walletAPI.addCard(walletRequest(stored), proof)),
      ),
    );
    // This lookup must stay outside the queued call above: `getCardsThunk` takes a turn in the
    // same queue, so inside it each would wait for the other. The processor's token identifies the
    // card in the list.
    const saved = await resolveLostAnswer(sent, async () => {
      const cards = await dispatch(getCardsThunk());
      return cards.ok ? successOrUndefined(cards.value.find(({ token }) => token.value === stored.token)) : cards;
    });
    // `saved === sent` compares identity: it holds while the lookup has not replaced the wallet's
    // answer, so a card found in the list is not deleted.
    if (sent.ok) dispatch(storeSavedCard(sent.value));
    // without an answer the card may be saved, even a little later: keep it
    else if (saved === sent && !isUnanswered(sent)) await cardProcessorAPI.deleteCard(stored.token, access_token);
    return saved;
  };

const processorRequest = (card: CardForm, merchantReferenceCode: string): ProcessorCardRequest => {
  // Takes digits in pairs: '08/27' gives 8 and 27, sent as month 8 and year 2027. The month needs
  // its leading zero, and without any digits the result is month 0 and year 2000.
  const [month = 0, year = 0] = (card.expiryDate.match(/\d\d/g) ?? []).map(Number);
  return {
    nickname: `${card.cardName} ${findCardNetwork(card.cardNumber)?.key ?? ''}`,
    isPreferred: card.isDefault,
    expiryMonth: month,
    expiryYear: 2000 + year,
    nameOnCard: card.cardName,
    merchantReferenceCode,
    isZvavRequested: true,
    cvvVerificationRequired: false,
    avsVerificationRequired: false,
    cvv: card.cvv,
    billingAddress: { PostalCode: card.zipCode },
    cardNumber: card.cardNumber.replace(/\s/g, ''),
    saveOnFile: true,
  };
};

/**
 * `last4` is what follows the last character that is no digit: '****1234' gives '1234'.
 */
const walletRequest = (stored: ProcessorCardToken): WalletCardRequest => ({
  nickname: stored.nickname,
  ref: stored.merchantReferenceCode,
  default: stored.isPreferred,
  type: 'credit',
  metadata: {
    name: stored.nameOnCard,
    month: stored.expiryMonth,
    year: stored.expiryYear,
    last4: stored.maskedCardNumber.split(/\D/).at(-1) ?? '',
  },
  token: { value: stored.token, type: stored.cardType, expiration: stored.tokenExpirationDate },
  billing: { zip: stored.billingAddress.postalCode },
});
