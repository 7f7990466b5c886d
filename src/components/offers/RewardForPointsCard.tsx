/*
 * Draws one reward as a pressable card with its points, title and picture. Two flags worked out
 * from the props decide its look: a locked reward costs more than the member has, and a selected
 * one is on the cart. Locked cards show plain points with a lock, the others a filled badge. The
 * card keeps no state, and a press only calls the handler of the parent.
 */
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { inkOnBadge, inkOnOffer, offerCardStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import type { RewardCard } from '@/types/rewards';
import { formatPoints } from '@/utils/money';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { Picture } from '../Picture';
import { QELText } from '../QELText';

interface Props {
  item: RewardCard;
  /** The member's points. Until they are known, every reward counts as available. */
  available?: number;
  /** It is on the cart. */
  isSelected?: boolean;
  /**
   * Comes on top of the lock: either one alone is enough to stop presses, but this one does not
   * change how the card is drawn.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** A reward for points. */
export const RewardForPointsCard = ({ item, available = Number.POSITIVE_INFINITY, isSelected, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = offerCardStyles(theme);
  const { t } = useTranslation();
  // Having exactly enough points is enough: 500 points with 500 available is open, with 499 it is
  // locked. A reward on the cart stays open whatever is left, so it can still be pressed. The
  // default of infinity makes the comparison false for any finite price.
  const isLocked = item.points > available && !isSelected;
  // Shared by the visible text and the spoken label, so that both give the same amount.
  const points = `${formatPoints(item.points)} ${t('accessiblityLabel.pts')}`;
  // For text directly on the card, which is the title and the points of a locked reward. Text and
  // icon inside the badge use inkOnBadge instead.
  const color = inkOnOffer(theme, isSelected);
  return (
    <Pressable
      role="button"
      aria-label={[item.dealTitle, points, isSelected && t('Rewards.redeemedReward')].filter(Boolean).join(', ')}
      disabled={isLocked || props.disabled}
      onPress={props.onPress}
      style={({ pressed }) => [
        styles.card,
        styles.reward,
        !isLocked && styles.framed,
        isSelected && styles.selected,
        pressed && styles.pressed,
      ]}
      testID={tID('qelrewardcard/rewardItem_touchable')}
    >
      <View style={styles.pointsRow}>
        {isLocked ? (
          <>
            <QELText style={[styles.badgeText, { color }]}>{points}</QELText>
            <Icon name="lock-outline" width={20} height={20} fill={color} />
          </>
        ) : (
          <View style={[styles.badge, isSelected && styles.badgeSelected]}>
            <Icon
              name={isSelected ? 'checkmark-circle' : 'deal'}
              width={14}
              height={14}
              fill={inkOnBadge(theme, isSelected)}
            />
            <QELText
              style={[styles.badgeText, { color: inkOnBadge(theme, isSelected) }]}
              testID={tID('qelrewardcard/points')}
            >
              {points}
            </QELText>
          </View>
        )}
      </View>
      <QELText style={[styles.title, { color }]} numberOfLines={4} testID={tID('qelrewardcard/title')}>
        {item.dealTitle}
      </QELText>
      <Picture uri={item.dealIcon} isDish style={[styles.rewardPicture, isLocked && styles.outOfReach]} />
    </Pressable>
  );
};
