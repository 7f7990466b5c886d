/** The cards and gift cards that a member can choose at the checkout. */
import type { CardType, WalletCard } from '../../src/types/customer.ts';
import { ApiError } from '../apiError.ts';
import { type Body, recordOf, textOf } from '../body.ts';
import type { Account, SavedPlatformCard } from './accounts.ts';
import { cardTypeOf, isDeclined } from './cardNumbers.ts';
import { checkLimit, newId, notFound } from './savedLists.ts';

export const MAX_GIFT_CARDS = 5;
const MAX_CARDS = 10;

/** Saves a card that the payment processor has already stored. */
export const saveCard = (account: Account, request: Body, now: number): WalletCard => {
  const [metadata, token] = [recordOf(request.metadata), recordOf(request.token)];
  const stored = account.processorCards.find((card) => card.token === token.value);
  const type = cardTypes.find((name) => name === token.type);
  if (!stored || stored.unsavable || !type) throw new ApiError('400', 'This card could not be saved.');
  checkLimit(account.cards, MAX_CARDS, 'cards');
  const stamp = new Date(now).toISOString();
  const card: WalletCard = {
    id: newId(),
    tokenId: newId(),
    ref: textOf(request.ref),
    nickname: textOf(request.nickname),
    default: false,
    type: 'credit',
    metadata: {
      name: textOf(metadata.name),
      month: Number(metadata.month),
      year: Number(metadata.year),
      last4: textOf(metadata.last4),
    },
    token: { value: stored.token, type, expiration: textOf(token.expiration) },
    billing: { zip: textOf(recordOf(request.billing).zip) },
    createdAt: stamp,
    updatedAt: stamp,
  };
  account.cards.push(card);
  if (request.default === true) makeDefaultCard(account, card.id);
  return card;
};

export const makeDefaultCard = ({ cards }: Account, id: string) => {
  const chosen = findCard(cards, id);
  if (!chosen) throw notFound();
  for (const card of cards) card.default = card === chosen;
};

/** Removes a card from the member's wallet or from the ordering platform. */
export const removeCard = (account: Account, id: string) => {
  const card = findCard(account.cards, id);
  const platformCard = account.platformCards.find(
    ({ billingAccountIdString, ref }) => billingAccountIdString === id || ref === id,
  );
  if (card) account.cards = account.cards.filter((other) => other !== card);
  else if (platformCard) account.platformCards = account.platformCards.filter((other) => other !== platformCard);
  else throw notFound();
};

interface PlatformCardSeed {
  cardnumber: string;
  expirymonth: number;
  /** Two or four digits. */
  expiryyear: number;
}

/** Saves a card on the ordering platform, unless it has the card already. */
export const savePlatformCard = (account: Account, { cardnumber, expirymonth, expiryyear }: PlatformCardSeed) => {
  const cardType = cardTypeOf(cardnumber);
  if (!cardType || account.platformCards.length >= MAX_CARDS) return;
  const card: SavedPlatformCard = {
    ref: newId(),
    billingAccountIdString: String(FIRST_BILLING_ACCOUNT + Number.parseInt(newId().slice(0, 7), 16)),
    month: expirymonth,
    year: expiryyear < 100 ? 2000 + expiryyear : expiryyear,
    last4: cardnumber.slice(-4),
    cardType,
    declined: isDeclined(cardnumber),
  };
  const isSaved = account.platformCards.some(
    ({ last4, month, year }) => last4 === card.last4 && month === card.month && year === card.year,
  );
  if (!isSaved) account.platformCards.push(card);
};

const FIRST_BILLING_ACCOUNT = 500_000_000;

const cardTypes: CardType[] = ['Visa', 'Mastercard', 'American Express', 'Discover', 'Diners Club', 'JCB'];

/** Finds a card by its ids, or else by its reference, which is the member's id and so the same for all their cards. */
const findCard = (cards: WalletCard[], id: string) =>
  cards.find((card) => card.tokenId === id || card.id === id) ?? cards.find(({ ref }) => ref === id);
