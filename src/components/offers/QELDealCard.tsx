/*
 * Draws a deal as a card with one or two press areas. Without `onMore` the whole card is one
 * button with the chevron inside it. With `onMore` the chevron moves out into a button of its own
 * beside the main one, so that selecting a deal and reading about it are separate actions. The ink
 * colour is worked out once from the theme and the selection and then shared by the texts, the
 * chevron and the choice of badge style.
 */
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { inkOnOffer, offerCardStyles } from '@/styles/offers';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import type { DealCard } from '@/types/rewards';
import { expiryTime } from '@/utils/dates';
import { getBadgeName } from '@/utils/loyaltyBadges';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { Picture } from '../Picture';
import { QELPdpBadge } from '../QELPdpBadge';
import { QELText } from '../QELText';

interface Props {
  item: DealCard;
  /** It is on the cart. */
  isSelected?: boolean;
  /**
   * Blocks only the main press; the separate button for the details keeps working.
   */
  disabled?: boolean;
  /**
   * Handles the main area, which means the whole card if `onMore` is missing.
   */
  onPress: () => void;
  /** Opens the details, if a press on the card does something else. */
  onMore?: () => void;
  testIDs?: { button: string };
}

/** A deal with its expiry date. */
export const QELDealCard = ({ item, isSelected, disabled, onPress, onMore, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = offerCardStyles(theme);
  const { t } = useTranslation();
  // Also tells whether the card is dark: white ink gives the badge its style for dark backgrounds.
  const color = inkOnOffer(theme, isSelected);
  // Without an expiry date this holds the falsy date itself and no text. The label therefore
  // filters it out, and the line below tests `!!expires`, since React Native fails on a bare empty
  // string inside a view.
  const expires = item.expiryDate && t('dealsPage.expiryDate', { expirydate: expiryTime(item.expiryDate) });
  const badge = getBadgeName(item.badge);
  // One element for two possible places; `onMore` decides which, so it appears exactly once.
  const chevron = <Icon name="chevron-right" width={24} height={24} fill={color} />;
  const note = [styles.note, { color }];
  // The main button's label joins only the parts that exist: a selected deal without badge or date
  // is read as its title, a comma and the text for a selected deal.
  return (
    <View style={[styles.card, styles.deal, isSelected && styles.selected]} testID={tID('qeldeals/dealsItem')}>
      <Pressable
        role="button"
        aria-label={[item.dealTitle, badge, expires, isSelected && t('deals.dealSelected')].filter(Boolean).join(', ')}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => [styles.dealMain, pressed && styles.pressed]}
        testID={testIDs?.button}
      >
        <Picture uri={item.dealIcon} isDish style={styles.dealPicture} />
        <View style={styles.dealTexts}>
          <QELPdpBadge
            text={badge}
            viewStyle={color === colorConstants.white && styles.badgeOnDark}
            testIDs={{ text: tID('qelrewardstab/ExpiringSoon') }}
          />
          <QELText style={[styles.title, { color }]} numberOfLines={2} testID={tID('qelrewardstab/purchaseOrMore')}>
            {item.dealTitle}
          </QELText>
          {!!expires && <QELText style={note}>{expires}</QELText>}
          <QELText style={note} testID={tID('qeldeals/termsConditions')}>
            {t('dealsPage.termsConditions')}
          </QELText>
        </View>
        {!onMore && chevron}
      </Pressable>
      {onMore && (
        <Pressable
          role="button"
          aria-label={`${t('deals.moreDetails')}, ${item.dealTitle}`}
          onPress={onMore}
          style={({ pressed }) => [styles.more, pressed && styles.pressed]}
          testID={tID('qeldeals/dealsItem_touchable_chevron')}
        >
          {chevron}
        </Pressable>
      )}
    </View>
  );
};
