/*
 * Lists gift cards as checkboxes with their last digits and balance, followed by a button to add
 * another or a note that the limit is reached. It holds no selection of its own: the parent
 * answers isSelected for each card, says through isCovered whether more cards are needed, and
 * changes its draft when onPress reports a card. The new state then comes back through the props.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELCardIcon } from '@/components/price/QELCardIcon';
import { QELButton } from '@/components/QELButton';
import { QELCheckBox } from '@/components/QELCheckBox';
import { QELText } from '@/components/QELText';
import { cardName } from '@/config/featuresConstants';
import { limits } from '@/config/limits';
import { useIsMember } from '@/hooks/useIsMember';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { cardTextStyles, qelPaymentInfoStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import type { GiftCardEntry } from '@/types/customer';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';

interface Props {
  cards: readonly GiftCardEntry[];
  /**
   * Asked once per card on each render, so its answer must come from the parent's current draft.
   */
  isSelected: (card: GiftCardEntry) => boolean;
  /** The selected gift cards cover the total. */
  isCovered: boolean;
  /**
   * Called for checked and unchecked cards alike; the parent works out whether the press adds or
   * removes the card.
   */
  onPress: (card: GiftCardEntry) => void;
  onAdd: () => void;
}

/** The gift cards that can pay, and the button to add one. */
export const GiftCardChoices = ({ cards, isSelected, isCovered, onPress, onAdd }: Props) => {
  const { theme } = useTheme();
  const styles = qelPaymentInfoStyles(theme);
  const texts = cardTextStyles(theme);
  const { t } = useTranslation();
  // At the limit or above it the add button disappears. The note that explains this is for members
  // only, so others with a full list see neither button nor note.
  const isFull = cards.length >= limits.giftCardsLimit;
  const isMember = useIsMember();
  return (
    <View style={styles.section} testID={tID('qelpaymentinfo/giftCardSection')}>
      <QELText accessibilityRole="header" style={styles.title} testID={tID('qelpaymentinfo/giftCardTitle')}>
        {t('payment.giftCards')}
      </QELText>
      {cards.map((card) => {
        const { lastfour, balance } = card.extra.metadata;
        const isChecked = isSelected(card);
        // Only unchecked cards are disabled once the total is covered. A checked card must stay
        // pressable, otherwise the user could not take it out again. With cards A and B where A
        // alone covers the total, A is enabled and B is greyed out; unchecking A enables both.
        const isDisabled = isCovered && !isChecked;
        // The key prefers the card number and falls back to the account id, so an entry without a
        // number still has a key of its own.
        return (
          <View key={card.number ?? card.accountid} style={[styles.cardContainer, isDisabled && styles.notNeeded]}>
            <QELCheckBox
              isChecked={isChecked}
              disabled={isDisabled}
              onPress={() => onPress(card)}
              accessibilityLabel={`Gift card, ${t('paymentDetails.endingIn')}${lastfour}, ${formatPrice(balance)}`}
              style={styles.radioViewContainer}
              testID={tID('qeladdaddrmodal/checkbox')}
              testIDs={{ mark: tID(isChecked ? 'qelpaymentinfo/checked' : 'qelpaymentinfo/un-checked') }}
            >
              <QELCardIcon type={cardName.GIFTCARD} width={48} height={31} />
              <View style={styles.cardTextContainer}>
                <QELText quantum privacy="mask" style={texts.name}>
                  {t('paymentDetails.endingIn') + lastfour}
                </QELText>
              </View>
              <QELText style={texts.name}>{formatPrice(balance)}</QELText>
            </QELCheckBox>
          </View>
        );
      })}
      {isFull && isMember && (
        <View style={styles.maxLimitContainer} testID={tID('qelpaymentinfo/maxLimitGiftCard')}>
          <Icon name="info-small-icon" width={16} height={16} fill={look(theme).subtle} />
          <QELText style={styles.maxLimitText}>{t('payment.maxGiftCardReached')}</QELText>
        </View>
      )}
      {!isFull && (
        <QELButton
          kind="second"
          iconName="add-button"
          title={t('payment.addGiftCard')}
          onPress={onAdd}
          containerStyle={styles.add}
          testID={tID('payment/addGiftCard')}
        />
      )}
    </View>
  );
};
