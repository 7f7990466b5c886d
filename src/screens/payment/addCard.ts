import { fpConsumerWalletFlag } from '@/config/flags';
import { t } from '@/i18n/translate';
import { boolFlag } from '@/platform/flags';
import { setGuestCardsList } from '@/store/guest/slice';
import { isRefused, success, type Thunk } from '@/store/operation';
import { addNewCardToConsumerWalletThunk } from '@/store/user/addCard';
import { getCardsThunk } from '@/store/user/cards';
import type { CardForm } from '@/types/customer';
import { cardFingerprint, distinctCards, findCardNetwork } from '@/utils/payment';
import { createQueue } from '@/utils/queue';
import { getSelectedStore } from '@/utils/storeSelection';
import { canSaveCards } from './canSaveCards';

/** Attempts run one after another, so that the next one finds the card that the last one has saved. */
const inQueue = createQueue();

/** Cards that may be saved without the user knowing: the answer was lost, or the user had left the form. */
const possiblySaved = new Set<string>();

interface AddCardOptions {
  /** The card is for the account, not for an order. */
  isForAccount: boolean;
  /** Whether the user is still at the form. */
  isFormOpen: () => boolean;
}

/** Saves a member's card, or keeps it for this order. Returns its id. */
export const addCard =
  (card: CardForm, { isForAccount, isFormOpen }: AddCardOptions): Thunk<string> =>
  async (dispatch, getState) => {
    const isWalletOn = await boolFlag(fpConsumerWalletFlag, false);
    const { cartReducer } = getState();
    if (canSaveCards(cartReducer, isWalletOn, isForAccount)) return inQueue(() => dispatch(saveCard(card, isFormOpen)));
    if (isForAccount || !getSelectedStore(cartReducer)) return refusalWith(t('addCard.technicalError'));
    dispatch(setGuestCardsList(card));
    return success(getState().guestReducer.cardsList[0]?.id ?? '');
  };

/** Saves a card once: if an earlier attempt has saved it without the user knowing, that is the result. */
const saveCard =
  (card: CardForm, isFormOpen: () => boolean): Thunk<string> =>
  async (dispatch, getState) => {
    const fingerprint = enteredFingerprint(card);
    const findSavedCard = () =>
      distinctCards(getState().userReducer.profilePaymentList).find((saved) => cardFingerprint(saved) === fingerprint);
    const isRetry = possiblySaved.has(fingerprint);
    if (isRetry && !findSavedCard() && !(await dispatch(getCardsThunk())).ok)
      return refusalWith(t('addCard.technicalError'));
    const savedCard = findSavedCard();
    if (savedCard && !isRetry) return refusalWith(t('addCard.cardAlreadySaved'));
    const outcome = savedCard ? success(savedCard) : await dispatch(addNewCardToConsumerWalletThunk(card));
    const isResultKnown = outcome.ok ? isFormOpen() : isRefused(outcome);
    if (isResultKnown) possiblySaved.delete(fingerprint);
    else possiblySaved.add(fingerprint);
    if (outcome.ok) return success(outcome.value.id);
    return isRefused(outcome) ? outcome : refusalWith(t('addCard.technicalError'));
  };

const refusalWith = (message: string) => ({ ok: false, code: '', message }) as const;

/** The same as `cardFingerprint`, for an entered card. */
const enteredFingerprint = ({ cardNumber, expiryDate }: CardForm) =>
  [
    findCardNetwork(cardNumber)?.key,
    cardNumber.replace(/\s/g, '').slice(-4),
    ...expiryDate.split('/').map(Number),
  ].join();
