import { fpConsumerWalletFlag } from '@/config/flags';
import { t } from '@/i18n/translate';
import { boolFlag } from '@/platform/flags';
import { setGuestCardsList } from '@/store/guest/slice';
import { done, isAnswered, outcomeOf, type Thunk } from '@/store/operation';
import { addNewCardToConsumerWalletThunk } from '@/store/user/addCard';
import { getCardsThunk } from '@/store/user/cards';
import type { CardForm, WalletCard } from '@/types/customer';
import { cardKind } from '@/utils/payment';
import { getSelectedStore } from '@/utils/storeSelection';
import { savesCards } from './savesCards';

/** The last answer was lost, so the card may be saved: look for it before saving another one. */
let isUnheard = false;

/** Saves a member's card, or keeps it for this order. Returns its id. */
export const takeCard =
  (card: CardForm, isForAccount: boolean): Thunk<string> =>
  async (dispatch, getState) => {
    const isWalletOn = await boolFlag(fpConsumerWalletFlag, false);
    const { cartReducer } = getState();
    if (!savesCards(cartReducer, isWalletOn, isForAccount)) {
      if (isForAccount || !getSelectedStore(cartReducer)) return refused(t('addCard.technicalError'));
      dispatch(setGuestCardsList(card));
      return done(getState().guestReducer.cardsList[0]?.id ?? '');
    }
    const wasUnheard = isUnheard;
    if (wasUnheard && !(await outcomeOf(dispatch(getCardsThunk()))).ok) return refused(t('addCard.technicalError'));
    isUnheard = false;
    const known = getState().userReducer.profilePaymentList.find((saved) => isSame(saved, card));
    if (known) return wasUnheard ? done(known.id) : refused(t('addCard.cardAlreadySaved'));
    const added = await dispatch(addNewCardToConsumerWalletThunk(card));
    isUnheard = !added.ok && !isAnswered(added);
    if (added.ok) return done(added.value.id);
    return isAnswered(added) ? added : refused(t('addCard.technicalError'));
  };

const refused = (message: string) => ({ ok: false, code: '', message }) as const;

const isSame = ({ metadata, token }: WalletCard, { cardNumber, expiryDate }: CardForm) => {
  const [month, year] = expiryDate.split('/').map(Number);
  return (
    metadata.last4 === cardNumber.replace(/\s/g, '').slice(-4) &&
    metadata.month === month &&
    metadata.year % 100 === year &&
    token.type.toLowerCase().replace(' ', '-') === cardKind(cardNumber)?.key
  );
};
