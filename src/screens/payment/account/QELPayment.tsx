/*
 * Shows the account's payment page and removes a saved card or gift card after a confirmation. A
 * row's button puts its item into the sheet, and the prompt is drawn from `sheet.shown`.
 * Confirming closes the sheet and then runs the matching thunk while the item's key is in
 * `removing`, which both sections receive. The outcome ends in a toast. The same toast reports a
 * newly added card when the route's params ask for it.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type RefObject, useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MembersOnly } from '@/components/account/MembersOnly';
import { Prompt } from '@/components/Prompt';
import { QELCardIcon } from '@/components/price/QELCardIcon';
import { QELModal } from '@/components/QELModal';
import { QELToastMessage, showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useBusyItems } from '@/hooks/useBusyItems';
import { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { useNavigations } from '@/hooks/useNavigations';
import { useSheet } from '@/hooks/useSheet';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { accountCardStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import type { GiftCardEntry, WalletCard } from '@/types/customer';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { PaymentCardLabel } from '../PaymentCardLabel';
import { GiftCardLabel, GiftCardSection, giftCardKeyOf } from './GiftCardSection';
import { SavedCardSection } from './SavedCardSection';

/**
 * The hooks that load the wallet sit in the inner component, so they run only once `MembersOnly`
 * renders its children.
 */
export const QELPayment = () => (
  <MembersOnly route="QELPayment">
    <PaymentMethods />
  </MembersOnly>
);

/** The member's saved cards and gift cards. */
const PaymentMethods = () => {
  const { theme } = useTheme();
  const styles = accountCardStyles(theme);
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { backHandler } = useNavigations();
  const {
    getCardsThunk: getCards,
    getGiftCardsThunk: getGiftCards,
    removeCardThunk: removeCard,
    removeGiftCardThunk: removeGiftCard,
  } = useUser();
  const toast = useRef<ToastHandle>(null);
  // Holds the item that waits for confirmation. The property name, `card` or `giftCard`, is what
  // the `in` checks below use to tell the two kinds apart.
  const sheet = useSheet<{ card: WalletCard } | { giftCard: GiftCardEntry }>();
  // Both sections get this one list, so token ids of cards and keys of gift cards share it.
  const [removing, run] = useBusyItems();
  // These two results are spread into the sections as their loading state. `SavedCardSection`
  // reads the cards themselves from the store.
  const cards = useLoadIfMember(getCards, 'wallet');
  const giftCards = useLoadIfMember(getGiftCards, 'wallet');
  useAddedToast(toast);
  // With nothing in the sheet this is false, so the test ids fall back to those of a saved card.
  const isGiftCard = !!sheet.shown && 'giftCard' in sheet.shown;
  const removalTestIDs = isGiftCard ? giftCardRemovalTestIDs : cardRemovalTestIDs;

  const remove = async () => {
    analyticsClick('Remove Card', eventsConstants.screenName.paymentDetails);
    // Taken before the sheet closes, so that the removal does not depend on what the sheet holds
    // afterwards.
    const { shown } = sheet;
    // The request starts only after the sheet has closed; from then on the spinner in the row
    // shows the progress.
    await sheet.close();
    if (!shown) return;
    // The key has to equal the one that the section looks up in `removing`, which is `tokenId` for
    // a saved card. With another key the row would stay enabled during the request.
    run('card' in shown ? shown.card.tokenId : giftCardKeyOf(shown.giftCard), async () => {
      const outcome = await ('card' in shown ? removeCard(shown.card) : removeGiftCard(shown.giftCard));
      // Comes from the same render as `shown`, so it still fits the removed item after the sheet
      // has closed.
      const testID = removalTestIDs.toast;
      // only this page shows it: the list says enough to a member who has gone on
      if (outcome.ok) toast.current?.toast({ message: t('paymentDetails.cardRemoved'), timeout: 6000, testID });
      else showToastInArea(toast, { type: 'error', message: outcome.message, testID });
    });
  };
  // Used by the "go back" button and by the prompt's own closing. Neither starts a request, since
  // only `remove` does.
  const close = () => void sheet.close();
  return (
    <View style={styles.page} testID={tID('qelpayment/payment-details')}>
      <QELTopNavigation
        title={t('paymentDetails.title')}
        leftIcon="arrow-left"
        onIconClick={backHandler}
        testIDs={{ back: tID('qelpayment/back'), title: tID('qelpayment/payment-methods') }}
      />
      <QELToastMessage ref={toast} inFlow />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
        <SavedCardSection {...cards} removing={removing} onRemove={(card) => void sheet.show({ card })} />
        <GiftCardSection {...giftCards} removing={removing} onRemove={(giftCard) => void sheet.show({ giftCard })} />
      </ScrollView>
      <QELModal
        {...sheet.modal}
        Content={
          <Prompt
            iconName="warning"
            title={t('paymentDetails.removeTitle')}
            // a removed gift card cannot be added here again
            message={isGiftCard ? t('giftCards.giftCardRemoveSubtitle') : undefined}
            buttons={[
              { title: t('paymentDetails.yesContinue'), onPress: () => void remove(), testID: removalTestIDs.confirm },
              { title: t('paymentDetails.goBack'), onPress: close, testID: removalTestIDs.cancel },
            ]}
            onClose={close}
            testIDs={removalTestIDs}
          >
            {sheet.shown && (
              <View style={styles.removed}>
                <QELCardIcon
                  type={'card' in sheet.shown ? sheet.shown.card.token.type : 'giftcard'}
                  width={48}
                  height={31}
                />
                {'card' in sheet.shown ? (
                  <PaymentCardLabel card={sheet.shown.card} />
                ) : (
                  <GiftCardLabel card={sheet.shown.giftCard} />
                )}
              </View>
            )}
          </Prompt>
        }
      />
    </View>
  );
};

/**
 * Has no `message` id, because the prompt shows a message for gift cards only. Being declared
 * below the component does no harm: the ids are read during rendering, after the module has run.
 */
const cardRemovalTestIDs = {
  title: tID('qelpayment/title'),
  confirm: tID('qelpayment/btn-title-1'),
  cancel: tID('qelpayment/btn-title-2'),
  toast: tID('qelpayment/toast'),
};
const giftCardRemovalTestIDs = {
  title: tID('qelpayment/giftcard-remove-title'),
  message: tID('qelpayment/giftcard-remove-subtitle'),
  confirm: tID('qelpayment/giftcard-yes-btn'),
  cancel: tID('qelpayment/giftcard-no-btn'),
  toast: tID('qelpayment/giftcard-toast'),
};

/** Shows once that a new card was saved. */
const useAddedToast = (toast: RefObject<ToastHandle | null>) => {
  const { t } = useTranslation();
  const { navigation } = useNavigations();
  const isAdded = useRoute<RouteProp<RouteParams, 'QELPayment'>>().params?.isNewCardSuccessfuly;
  // Effects run after the first commit, when the toast's ref is already set, so this also works if
  // the page opens with the flag.
  useEffect(() => {
    if (!isAdded) return;
    toast.current?.toast({ message: t('addCard.successAddNewCard'), timeout: 6000, testID: tID('qelpayment/toast') });
    // Clearing the flag keeps a later change of `t` or `navigation` from showing the toast again.
    // It also lets the next added card change the flag from undefined to true, which runs the
    // effect anew.
    navigation.setParams({ isNewCardSuccessfuly: undefined });
  }, [isAdded, navigation, t, toast]);
};
