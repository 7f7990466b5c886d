import { Pressable, View } from 'react-native';
import { useIsMember } from '@/hooks/useIsMember';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { offerlinestyles, qelpricestyles } from '@/styles/price';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { QELText } from '../QELText';
import { offerRow, type PricedOffer, savedText } from './offerRow';

interface Props {
  offer: PricedOffer;
  /** The order cannot be had with it. */
  isRefused?: boolean;
  /** New amounts are on their way. */
  isUpdating: boolean;
  /** Left out where it can no longer be taken off. */
  onRemove?: () => void;
}

/** The offer above all other rows of a price, and what it takes off. */
export const OfferLine = ({ offer, isRefused = false, isUpdating, onRemove }: Props) => {
  const { theme } = useTheme();
  const styles = offerlinestyles(theme);
  const { subTotalValue, updating, infoButton, pressed } = qelpricestyles(theme);
  const { t } = useTranslation();
  const { title, label, amount } = offerRow(isRefused ? { ...offer, saved: 0 } : offer);
  const wrong = isRefused && styles.refused;
  return (
    <View style={styles.container}>
      <View style={styles.titleRow}>
        <QELText style={[styles.title, wrong]} testID={tID('qelPrice/loyaltyName')}>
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
        <QELText style={[subTotalValue, isUpdating && updating, wrong]} testID={tID('qelPrice/discount')}>
          {amount}
        </QELText>
      </View>
      {!!label && (
        <QELText style={[styles.label, wrong]} testID={tID('qelPrice/taxes-And-Fee-deal-selected')}>
          {label}
        </QELText>
      )}
    </View>
  );
};

/** Below all rows: how much was saved. */
export const SavedLine = ({ offer }: Pick<Props, 'offer'>) => {
  const { theme } = useTheme();
  const styles = offerlinestyles(theme);
  const isGuest = !useIsMember();
  return (
    <View style={styles.saved}>
      <Icon name="badge-icon" width={18} height={19} fill={look(theme).ink} />
      <QELText style={styles.savedText} testID={tID('qelPrice/taxes-And-Fee')}>
        {savedText(offer, isGuest)}
      </QELText>
    </View>
  );
};
