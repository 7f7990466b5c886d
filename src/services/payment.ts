import type {
  ProcessorCardRequest,
  ProcessorCardToken,
  ProcessorRefusal,
  ProcessorSession,
} from '@/types/cardProcessor';
import type { DefaultCardRequest, WalletCardRequest } from '@/types/customer';
import type { WalletToken, WalletTokenRequest } from '@/types/payment';
import type { BotProof } from './botCheck';
import { configuration } from './configuration';
import { endpoints } from './endpoints';
import { get, post, put, remove } from './ownServices';
import { giftCards, walletCard, walletCards } from './records/customer';
import { read } from './records/read';

/** The member's saved cards and gift cards. Changes need a bot check. */
export const walletAPI = {
  getCards: (limit: number, offset: number) => read(walletCards, get(endpoints.getCards(limit, offset))),
  addCard: (card: WalletCardRequest, proof: BotProof) => read(walletCard, post(endpoints.addCard(), card, proof)),
  setDefaultCard: (cardId: string, proof: BotProof) => {
    const body: DefaultCardRequest = { isDefault: true };
    return put(endpoints.editWalletDefaultUser(cardId), body, proof);
  },
  removeCard: (cardId: string, proof: BotProof) => remove(endpoints.removeCards(cardId), proof),
  getGiftCards: (cartId?: string) => read(giftCards, get(endpoints.getGiftCards(cartId))),
  removeGiftCard: (id: string | number, proof: BotProof) => remove(endpoints.removeGiftCard(id), proof),
};

export const paymentAPI = {
  /** Exchanges the payment data of Apple Pay or Google Pay for a token. */
  getPaymentToken: (request: WalletTokenRequest) => post<WalletToken>(endpoints.getPaymentTokenUrl(), request),
};

/**
 * The payment processor. It is the only service that receives card numbers, and it gets only the token of `getSession`.
 */
export const cardProcessorAPI = {
  getSession: () => get<ProcessorSession>(endpoints.addNewCard()),
  storeCard: (card: ProcessorCardRequest, sessionToken: string) =>
    configuration.postMethod<ProcessorCardToken | ProcessorRefusal>(endpoints.processorCards(), card, {
      token: sessionToken,
    }),
  /** Returns whether the card was deleted. */
  deleteCard: async (cardToken: string, sessionToken: string) => {
    const answer = await configuration.deleteMethod<ProcessorRefusal>(endpoints.processorCard(cardToken), {
      token: sessionToken,
    });
    return 'headers' in answer && answer.status === 204;
  },
};
