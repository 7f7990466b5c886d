/*
 * Lets the user combine one main payment (wallet or card) with gift cards and confirm them for the
 * order. The selection is a draft: an initial one derived from earlier payments and defaults,
 * replaced as a whole by changedDraft after the first change. On every render the draft is reduced
 * to what is available and needed, and the payments are computed from it. Nothing reaches
 * usePayment until confirm has checked them. The forms for new cards report back through the route
 * params, which update the draft in the same way as a press.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELErrorBox } from '@/components/QELErrorBox';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { limits } from '@/config/limits';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { usePayment } from '@/hooks/usePayment';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { isTotalCovered } from '@/store/checkout/payments';
import { look } from '@/styles/look';
import { qelPaymentInfoStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { isSameGiftCard } from '@/utils/giftCards';
import { formatAmount } from '@/utils/money';
import { tID } from '@/utils/testId';
import { CardsPlaceholder, NoCards } from './CardPlaceholders';
import { GiftCardChoices } from './GiftCardChoices';
import { CardChoice, WalletChoice } from './PaymentChoice';
import {
  isPaidByGiftCards,
  isSelected,
  type PaymentDraft,
  paymentsOf,
  removeUnneeded,
  selectPayment,
  toggleGiftCard,
} from './paymentDraft';
import { useAvailablePayments } from './useAvailablePayments';

const { paymentInfo, paymentDetails } = eventsConstants.screenName;

/** Selects the payments: the phone's wallet, a card, and gift cards. */
export const QELPaymentInfo = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'QELPaymentInfo'>>();
  const { theme } = useTheme();
  const styles = qelPaymentInfoStyles(theme);
  const { t } = useTranslation();
  const { backHandler, navigateTo } = useNavigations();
  const total = useAppSelector(({ cartReducer }) => cartReducer.Cart.total);
  const { wallet, cards, giftCards, schemes, isLoaded, failure, reload } = useAvailablePayments();
  const { choice: previousChoice, payments: previousPayments, choose } = usePayment();
  // Undefined until the user changes something or returns with a new card. Until then the initial
  // draft is computed afresh on each render, so the preselection follows the cards as they load.
  const [changedDraft, setChangedDraft] = useState<PaymentDraft>();
  const [errorKind, setErrorKind] = useState<'missing' | 'notCovered'>();
  const toastRef = useRef<ToastHandle>(null);

  // The check for undefined matters when the phone has no wallet: without it, a missing id would
  // equal the missing wallet and count as available.
  const isAvailable = (id?: string) => id !== undefined && (id === wallet || cards.some((card) => card.id === id));
  // the initial selection: the previous one, otherwise the first available of these
  const firstAvailable = (...ids: (string | undefined)[]) => ids.find(isAvailable) ?? '';
  // With earlier payments, only the earlier choice is considered. An order paid by gift cards
  // alone therefore keeps an empty choice and does not suddenly gain the default card. Without
  // earlier payments the order is: card from the params, earlier choice, default card, wallet. If
  // the params name no card, the earlier choice is gone and card B is the default, B is selected.
  const initialDraft: PaymentDraft = {
    choice: previousPayments.length
      ? firstAvailable(previousChoice)
      : firstAvailable(params?.cardId, previousChoice, cards.find((card) => card.default)?.id, wallet),
    giftCards: previousPayments.flatMap((payment) => ('giftcardDetails' in payment ? payment.giftcardDetails : [])),
  };
  // The changed draft replaces the initial one completely; the two are never merged. An empty
  // choice means that no wallet or card is selected.
  const { choice, giftCards: selectedGiftCards } = changedDraft ?? initialDraft;
  // use the gift cards' current balances
  const availableDraft: PaymentDraft = {
    choice: isAvailable(choice) ? choice : '',
    giftCards: (giftCards ?? []).filter((card) => selectedGiftCards.some((one) => isSameGiftCard(one, card))),
  };
  // Done on each render and not only on a press, so a new total or a refreshed balance also
  // counts. Everything below uses this draft, not changedDraft, which may still name cards that
  // are gone.
  const draft = removeUnneeded(availableDraft, total);
  const payments = paymentsOf(draft, total, schemes, cards);
  // Requires a finished load, otherwise the empty notice would flash up at the start. Gift cards
  // that are undefined count as none; a single gift card is enough to make this false.
  const isEmpty = isLoaded && !wallet && cards.length === 0 && !giftCards?.length;

  // Every change of the selection goes through here, so an error about the old selection doesn't
  // linger beside the new one.
  const changeDraft = (next: PaymentDraft) => {
    setChangedDraft(next);
    setErrorKind(undefined);
  };
  // The form screens return to this one with new params, and this turns them into a selection and
  // a toast.
  useOnChange([params], () => {
    const { isNewCardSuccessfuly, isNewGiftCard, cardId = '' } = params ?? {};
    if (isNewCardSuccessfuly) changeDraft(selectPayment(draft, cardId, total));
    // An entry with a number is taken to be the one typed in on the gift card form; the first such
    // entry is used.
    const enteredCard = giftCards?.find(({ number }) => number);
    // The check for isSelected is needed because toggling a card that is already selected would
    // take it out.
    if (isNewGiftCard && enteredCard && !isSelected(draft, enteredCard))
      changeDraft(toggleGiftCard(draft, enteredCard, total));
    if (isNewCardSuccessfuly || isNewGiftCard)
      toastRef.current?.toast({
        message: t(isNewGiftCard ? 'addGiftCard.addGiftCardSuccess' : 'addCard.successAddNewCard'),
        timeout: 6000,
        testID: tID('qeladdcardmodal/toast'),
      });
  });

  // The amount comes from the one payment without gift card details, or is 0 if there is none.
  // Each row gets the same text, and the row shows it only while selected.
  const choiceProps = (id: string) => ({
    isSelected: id === draft.choice,
    charge: t('payment.charge', {
      total: formatAmount(payments.find((payment) => !('giftcardDetails' in payment))?.amount ?? 0),
    }),
    onPress: () => changeDraft(selectPayment(draft, id, total)),
  });
  // The order of the checks picks the message: no payments at all asks for a selection, while
  // payments that fall short ask for an additional one. Both return early, so the payments are
  // stored and the screen left only when the total is covered.
  const confirm = () => {
    analyticsClick(clickName('payment.useThisPayment'), paymentInfo);
    if (payments.length === 0) return setErrorKind('missing');
    if (!isTotalCovered(total, payments)) return setErrorKind('notCovered');
    choose(draft.choice, payments);
    backHandler();
  };
  // Shared by two places that exclude each other: the footer when there is nothing to pay with,
  // and the list otherwise. That way the button is not shown twice.
  const addCard = {
    title: t('payment.addNewCard'),
    onPress: () => {
      navigateTo('QELAddCardModal', { pageFrom: 'QELPaymentInfo' });
      analyticsClick(clickName('payment.addNewCard'), paymentDetails);
    },
    testID: tID('payment/addNewCard'),
  };

  // Loading swaps only the card rows for placeholders and disables the confirm button; the gift
  // cards wait for the load as well. A failure adds an error box with a retry button and leaves
  // the other sections in place.
  return (
    <View style={styles.container} testID={tID('qelpaymentinfo')}>
      <QELTopNavigation
        title={t('payment.paymentInfo')}
        primaryText={t('payment.totalDue', { total: formatAmount(total) })}
        leftIcon="arrow-left"
        onIconClick={backHandler}
        testIDs={{ back: tID('payment/back'), title: tID('payment.paymentInfo') }}
      />
      <QELToastMessage ref={toastRef} inFlow />
      <ScrollView contentContainerStyle={styles.body}>
        <View>
          <QELText accessibilityRole="header" style={styles.title} testID={tID('qelpaymentinfo/paymentTitle')}>
            {t('payment.creditDebitCards')}
          </QELText>
          {!isLoaded && <CardsPlaceholder />}
          {isLoaded && (
            <View role="radiogroup" testID={tID('qelpaymentinfo/radioButtons')}>
              {wallet && <WalletChoice wallet={wallet} {...choiceProps(wallet)} />}
              {cards.map((card) => (
                <CardChoice key={card.id} card={card} {...choiceProps(card.id)} />
              ))}
            </View>
          )}
        </View>
        {isEmpty && <NoCards />}
        {!!failure && (
          <View>
            <QELErrorBox message={failure} />
            <QELButton kind="link" title={t('networkError.tryAgain')} onPress={reload} />
          </View>
        )}
        {cards.length >= limits.cardLimit ? (
          <CardLimit />
        ) : (
          !isEmpty && <QELButton {...addCard} kind="second" iconName="add-button" containerStyle={styles.add} />
        )}
        {isLoaded && giftCards && (
          <GiftCardChoices
            cards={giftCards}
            isSelected={(card) => isSelected(draft, card)}
            isCovered={isPaidByGiftCards(draft.giftCards, total)}
            onPress={(card) => changeDraft(toggleGiftCard(draft, card, total))}
            onAdd={() => {
              navigateTo('QELAddGiftCard');
              analyticsClick(clickName('payment.addGiftCard'), paymentDetails);
            }}
          />
        )}
        {errorKind && (
          <QELErrorBox
            message={t(
              errorKind === 'notCovered' ? 'addGiftCard.additionalPaymentError' : 'payment.pleaseSelectPayment',
            )}
          />
        )}
      </ScrollView>
      <Footer>
        {isEmpty ? (
          <QELButton {...addCard} />
        ) : (
          <QELButton
            title={t('payment.useThisPayment')}
            onPress={confirm}
            disabled={!isLoaded}
            testID={tID('payment/useThisPayment')}
          />
        )}
      </Footer>
    </View>
  );
};

/**
 * Takes the place of the button for adding a card once the list has reached the limit.
 */
const CardLimit = () => {
  const { theme } = useTheme();
  const styles = qelPaymentInfoStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.maxLimitContainer} testID={tID('qelpaymentinfo/maxLimit')}>
      <Icon name="info-small-icon" width={16} height={16} fill={look(theme).subtle} />
      <QELText style={styles.maxLimitText}>{t('payment.maxReached')}</QELText>
    </View>
  );
};
