import { fpConsumerWalletFlag } from '@/config/flags';
import { t } from '@/i18n/translate';
import { boolFlag } from '@/platform/flags';
import { setGuestCardsList } from '@/store/guest/slice';
import { done, isAnswered, outcomeOf, type Thunk } from '@/store/operation';
import { addNewCardToConsumerWalletThunk } from '@/store/user/addCard';
import { getCardsThunk } from '@/store/user/cards';
import type { CardForm } from '@/types/customer';
import { inTurn } from '@/utils/inTurn';
import { cardKind, distinctCards, savedPrint } from '@/utils/payment';
import { getSelectedStore } from '@/utils/storeSelection';
import { savesCards } from './savesCards';

/** Attempts run one after another, so that the next one finds the card that the last one has saved. */
const turn = inTurn();

/** Cards that may be saved without the user knowing: the answer was lost, or the user had left the form. */
const unheard = new Set<string>();

interface Setting {
  /** The card is for the account, not for an order. */
  isForAccount: boolean;
  /** Whether the user is still at the form. */
  isWatched: () => boolean;
}

/** Saves a member's card, or keeps it for this order. Returns its id. */
export const takeCard =
  (card: CardForm, { isForAccount, isWatched }: Setting): Thunk<string> =>
  async (dispatch, getState) => {
    const isWalletOn = await boolFlag(fpConsumerWalletFlag, false);
    const { cartReducer } = getState();
    if (savesCards(cartReducer, isWalletOn, isForAccount)) return turn(() => dispatch(saveCard(card, isWatched)));
    if (isForAccount || !getSelectedStore(cartReducer)) return refused(t('addCard.technicalError'));
    dispatch(setGuestCardsList(card));
    return done(getState().guestReducer.cardsList[0]?.id ?? '');
  };

/** Saves a card once: if an earlier attempt has saved it without the user knowing, that is the result. */
const saveCard =
  (card: CardForm, isWatched: () => boolean): Thunk<string> =>
  async (dispatch, getState) => {
    const print = enteredPrint(card);
    const find = () =>
      distinctCards(getState().userReducer.profilePaymentList).find((saved) => savedPrint(saved) === print);
    const isRetry = unheard.has(print);
    if (isRetry && !find() && !(await outcomeOf(dispatch(getCardsThunk()))).ok)
      return refused(t('addCard.technicalError'));
    const known = find();
    if (known && !isRetry) return refused(t('addCard.cardAlreadySaved'));
    const added = known ? done(known) : await dispatch(addNewCardToConsumerWalletThunk(card));
    const isHeard = added.ok ? isWatched() : isAnswered(added);
    if (isHeard) unheard.delete(print);
    else unheard.add(print);
    if (added.ok) return done(added.value.id);
    return isAnswered(added) ? added : refused(t('addCard.technicalError'));
  };

const refused = (message: string) => ({ ok: false, code: '', message }) as const;

/** The same as `savedPrint`, for an entered card. */
const enteredPrint = ({ cardNumber, expiryDate }: CardForm) =>
  [cardKind(cardNumber)?.key, cardNumber.replace(/\s/g, '').slice(-4), ...expiryDate.split('/').map(Number)].join();
