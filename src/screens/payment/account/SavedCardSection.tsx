/*
 * Draws the saved-card part of the account page: a heading with a link to the default-card page,
 * one removable row per card, and the button to add another. The cards come from the store through
 * `useSavedCards`, while the props bring only the loading state and the removal handling. An empty
 * list shows a placeholder in place of the rows. The add button is shared with the default-card
 * page.
 */
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { limits } from '@/config/limits';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { accountCardStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import type { WalletCard } from '@/types/customer';
import { tID } from '@/utils/testId';
import { PaymentCardLabel } from '../PaymentCardLabel';
import { type ListLoading, ListPlaceholder } from './ListPlaceholder';
import { PaymentRow, type RemovalProps } from './PaymentRow';
import { useSavedCards } from './useSavedCards';

const { paymentInfo, paymentDetails } = eventsConstants.screenName;

/**
 * `list` collects the props that remain after the two for removal. They go unchanged to
 * `ListPlaceholder`, which is drawn only while there are no cards.
 */
export const SavedCardSection = ({ removing, onRemove, ...list }: ListLoading & RemovalProps<WalletCard>) => {
  const { theme } = useTheme();
  const styles = accountCardStyles(theme);
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  const cards = useSavedCards();
  // Undefined hides the whole section, the add button included, whereas an empty array still shows
  // the heading and the placeholder. The return has to stay below the hooks, which must run in the
  // same order in each render.
  if (!cards) return null;
  // An expired default counts here too. The link then says "change", although the next page marks
  // no card.
  const hasDefaultCard = cards.some((card) => card.default);
  const openDefaultCard = () => {
    navigateTo('QELUpdateCardModal', { hasDefaultCard });
    analyticsClick(clickName('paymentDetails.changeDefault'), paymentInfo);
    // A member without a default causes two events, one under each screen name.
    if (!hasDefaultCard) analyticsClick(clickName('paymentDetails.setDefault'), paymentDetails);
  };
  return (
    <>
      <View style={styles.heading}>
        <QELText
          accessibilityRole="header"
          style={styles.title}
          testID={tID(cards.length > 0 ? 'qelpayment/credit-debit-cards' : 'qelemptycardview/title')}
        >
          {t('paymentDetails.creditDebitCards')}
        </QELText>
        {cards.length > 0 && (
          <QELButton
            kind="link"
            title={t(hasDefaultCard ? 'paymentDetails.changeDefault' : 'paymentDetails.setDefault')}
            onPress={openDefaultCard}
            containerStyle={styles.change}
            testID={tID(hasDefaultCard ? 'qelpayment/change-default' : 'qelpayment/set-default-btn')}
          />
        )}
      </View>
      {cards.length === 0 && (
        <ListPlaceholder {...list} empty={t('paymentDetails.noCreditDebitCards')} testID="qelpayment/empty-card" />
      )}
      {cards.map((card) => (
        <PaymentRow
          key={card.tokenId}
          type={card.token.type}
          last4={card.metadata.last4}
          isRemoving={removing.includes(card.tokenId)}
          onRemove={() => onRemove(card)}
          testID={tID('qelcarddetail/card-list')}
          testIDs={{ remove: tID('qelcarddetail/remove-btn') }}
        >
          <PaymentCardLabel card={card} />
        </PaymentRow>
      ))}
      <AddCardButton count={cards.length} />
    </>
  );
};

/** The button to add a card, while the account accepts more. */
export const AddCardButton = ({ count }: { count: number }) => {
  const { theme } = useTheme();
  const styles = accountCardStyles(theme);
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  // At the limit the note replaces the button. The comparison also covers an account that already
  // holds more cards than that.
  if (count >= limits.cardLimit)
    return (
      <QELText style={styles.note} testID="qelpayment/card-list-max-limit">
        {t('paymentDetails.cardListMaxLimit')}
      </QELText>
    );
  return (
    <QELButton
      kind="second"
      iconName="add-button"
      title={t('paymentDetails.addNewCard')}
      onPress={() => {
        // The default-card page sends the same origin, since it uses this button as well.
        navigateTo('QELAddCardModal', { pageFrom: 'QELPayment' });
        analyticsClick(clickName('paymentDetails.addNewCard'), paymentInfo);
      }}
      containerStyle={styles.add}
      testID={tID('qelpayment/add-new-card')}
    />
  );
};
