import type {
  ProcessorCardRequest,
  ProcessorCardToken,
  ProcessorRefusal,
  ProcessorSession,
} from '@/types/cardProcessor';
import type { DefaultCardRequest, WalletCardRequest } from '@/types/customer';
import type { WalletToken, WalletTokenRequest } from '@/types/payment';
import { configuration } from './configuration';
import { endpoints } from './endpoints';
import { get, post, put, remove } from './ownServices';
import { giftCards, walletCard, walletCards } from './records/customer';
import { read } from './records/read';

/** The member's saved cards and gift cards. Changes need the proof of a bot check. */
export const walletAPI = {
  getCards: (token: string | undefined, limit: number, offset: number) =>
    read(walletCards, get(endpoints.getCards(limit, offset), token)),
  addCard: (card: WalletCardRequest, token?: string, botCheckToken?: string, botCheckAction?: string) =>
    read(walletCard, post(endpoints.addCard(), card, token, botCheckToken, botCheckAction)),
  setDefaultCard: (cardId: string, token?: string, botCheckToken?: string, botCheckAction?: string) => {
    const body: DefaultCardRequest = { isDefault: true };
    return put(endpoints.editWalletDefaultUser(cardId), body, token, botCheckToken, botCheckAction);
  },
  removeCard: (cardId: string, token?: string, botCheckToken?: string, botCheckAction?: string) =>
    remove(endpoints.removeCards(cardId), token, botCheckToken, botCheckAction),
  getGiftCards: (cartId?: string, token?: string) => read(giftCards, get(endpoints.getGiftCards(cartId), token)),
  removeGiftCard: (id: string | number, token?: string, botCheckToken?: string, botCheckAction?: string) =>
    remove(endpoints.removeGiftCard(id), token, botCheckToken, botCheckAction),
};

export const paymentAPI = {
  /** Exchanges what Apple Pay or Google Pay gave. */
  getPaymentToken: (request: WalletTokenRequest, token?: string) =>
    post<WalletToken>(endpoints.getPaymentTokenUrl(), request, token),
};

/** The payment processor, which alone sees a card's number. It knows only the token of `getSession`. */
export const cardProcessorAPI = {
  getSession: (token?: string) => get<ProcessorSession>(endpoints.addNewCard(), token),
  storeCard: (card: ProcessorCardRequest, sessionToken: string) =>
    configuration.postMethod<ProcessorCardToken | ProcessorRefusal>(endpoints.processorCards(), card, sessionToken),
  /** Whether the card is gone. */
  deleteCard: async (cardToken: string, sessionToken: string) => {
    const answer = await configuration.deleteMethod<ProcessorRefusal>(endpoints.processorCard(cardToken), sessionToken);
    return 'status' in answer && answer.status === 204;
  },
};
