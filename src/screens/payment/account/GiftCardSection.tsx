/*
 * Shows the account's gift cards with a remove button on each row, a placeholder when there are
 * none, and a note once the limit is reached. The cards come from the store, while loading
 * progress and removal come from the parent through props. A row is marked as being removed when
 * its key is in the parent's list, so both sides have to build keys with giftCardKeyOf.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { limits } from '@/config/limits';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { accountCardStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import type { GiftCardEntry } from '@/types/customer';
import { tID } from '@/utils/testId';
import { type ListLoading, ListPlaceholder } from './ListPlaceholder';
import { PaymentRow, type RemovalProps } from './PaymentRow';

/**
 * The account id comes first and the number is the fallback. The result is a string either way,
 * since includes compares strictly: an id of 512 becomes "512" and would not match as a number.
 */
export const giftCardKeyOf = ({ accountid, number }: GiftCardEntry) => String(accountid ?? number);

/**
 * The rest of the props, progress and reload, are needed only by the placeholder.
 */
export const GiftCardSection = ({ removing, onRemove, ...list }: ListLoading & RemovalProps<GiftCardEntry>) => {
  const { theme } = useTheme();
  const styles = accountCardStyles(theme);
  const { t } = useTranslation();
  const cards = useAppSelector(({ userReducer }) => userReducer.giftCardsList);
  // The placeholder depends on the list being empty, not on progress. Cards already in the store
  // therefore stay visible during a reload or after a failed one.
  return (
    <>
      <QELText
        accessibilityRole="header"
        style={[styles.title, styles.apart]}
        testID={tID(cards.length > 0 ? 'qelpayment/giftcards-title' : 'qelemptycardview/title')}
      >
        {t('giftCards.giftCardsTitle')}
      </QELText>
      {cards.length === 0 && (
        <ListPlaceholder {...list} empty={t('giftCards.noGiftCardsDesc')} testID="qelpayment/empty-giftcard" />
      )}
      {cards.map((card) => (
        <PaymentRow
          key={giftCardKeyOf(card)}
          type="giftcard"
          last4={card.extra.metadata.lastfour}
          isRemoving={removing.includes(giftCardKeyOf(card))}
          onRemove={() => onRemove(card)}
          testID={tID('qelgiftcarddetail/giftcard-component')}
          testIDs={{ remove: tID('qelgiftcarddetail/remove-btn') }}
        >
          <GiftCardLabel card={card} />
        </PaymentRow>
      ))}
      {cards.length >= limits.giftCardsLimit && (
        <QELText style={styles.note} testID="qelpayment/giftcards-maximum-limit">
          {t('giftCards.maximumGiftCardLimit')}
        </QELText>
      )}
    </>
  );
};

/** A gift card's last digits and balance. */
export const GiftCardLabel = ({ card }: { card: GiftCardEntry }) => {
  const { theme } = useTheme();
  const styles = accountCardStyles(theme);
  const { t } = useTranslation();
  // The balance must be a number, as toFixed is called on it below; 12.5 is shown as $12.50.
  const { lastfour, balance } = card.extra.metadata;
  return (
    <View>
      <QELText quantum privacy="mask" style={styles.name} testID={tID('qelgiftcarddetail/ending-in')}>
        {t('paymentDetails.endingIn') + lastfour}
      </QELText>
      <QELText style={styles.fact} testID={tID('qelgiftcarddetail/amount')}>{`$${balance.toFixed(2)}`}</QELText>
    </View>
  );
};
