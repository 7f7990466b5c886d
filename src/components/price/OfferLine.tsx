/*
 * Draws the two places where an offer appears in a price: its own row with title, discount and
 * optional remove button, and a separate line with the saved amount. Both take the same offer
 * values and leave the wording to `offerRow` and `savingsText`. `QELPrice` places them apart, one
 * above the price rows and one at the end, and leaves out the second for a refused offer.
 */
import { Pressable, View } from 'react-native';
import { useIsMember } from '@/hooks/useIsMember';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { offerLineStyles, qelpricestyles } from '@/styles/price';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { QELText } from '../QELText';
import { type OrderDiscountValues, offerRow, savingsText } from './offerRow';

interface Props {
  offer: OrderDiscountValues;
  /** The offer is not valid for this order. */
  isRefused?: boolean;
  /** New amounts are loading. */
  isUpdating: boolean;
  /** Missing if the offer cannot be removed any more. */
  onRemove?: () => void;
}

/** The offer and its discount, above the other rows. */
export const OfferLine = ({ offer, isRefused = false, isUpdating, onRemove }: Props) => {
  const { theme } = useTheme();
  const styles = offerLineStyles(theme);
  // `pressed` is a style here, which is why the button below calls its press state `press` and
  // reads `press.pressed` from it.
  const { subTotalValue, updating, infoButton, pressed } = qelpricestyles(theme);
  const { t } = useTranslation();
  // A refused offer saves nothing, so its row is worked out from a copy with zero cents. The title
  // still comes from the same offer, and the object that the caller passed stays unchanged.
  const { title, label, amount } = offerRow(isRefused ? { ...offer, savedCents: 0 } : offer);
  // This is `false` for a valid offer, and React Native skips such entries in a style array.
  const refusedStyle = isRefused && styles.refused;
  return (
    <View style={styles.container}>
      <View style={styles.titleRow}>
        <QELText style={[styles.title, refusedStyle]} testID={tID('qelPrice/loyaltyName')}>
          {title}
        </QELText>
        {onRemove && (
          <Pressable
            role="button"
            aria-label={`${t('accessiblityLabel.remove')}: ${title}`}
            onPress={onRemove}
            testID={tID('qelPrice/remove-offer')}
            style={(press) => [infoButton, press.pressed && pressed]}
          >
            <Icon name="close-circle" width={18} height={18} fill={isRefused ? look(theme).error : look(theme).ink} />
          </Pressable>
        )}
        <QELText style={[subTotalValue, isUpdating && updating, refusedStyle]} testID={tID('qelPrice/discount')}>
          {amount}
        </QELText>
      </View>
      {!!label && (
        <QELText style={[styles.label, refusedStyle]} testID={tID('qelPrice/taxes-And-Fee-deal-selected')}>
          {label}
        </QELText>
      )}
    </View>
  );
};

/** The saved amount, below all rows. */
export const SavingsLine = ({ offer }: Pick<Props, 'offer'>) => {
  const { theme } = useTheme();
  const styles = offerLineStyles(theme);
  // The text of the savings depends on whether the guest is signed in as a member, so the flag is
  // passed on to `savingsText`.
  const isGuest = !useIsMember();
  return (
    <View style={styles.saved}>
      <Icon name="badge-icon" width={18} height={19} fill={look(theme).ink} />
      <QELText style={styles.savedText} testID={tID('qelPrice/taxes-And-Fee')}>
        {savingsText(offer, isGuest)}
      </QELText>
    </View>
  );
};
