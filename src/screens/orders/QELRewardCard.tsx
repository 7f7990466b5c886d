/*
 * Draws a card with the points of an order between two icons, an optional line about further
 * points, and one button. `isMember` picks the title, the button's label and the button's test id,
 * while the line about further points depends on the numbers alone. The card keeps no state and
 * leaves the effect of the button to `onPress`.
 */
import { View } from 'react-native';
import { BackgroundDrawing } from '@/components/BackgroundDrawing';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { rewardCardStyles } from '@/styles/confirmation';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  earnedpts: number;
  /** A guest reads what they would earn as a member. */
  isMember: boolean;
  /** The points missing for the next reward, and its name. */
  awayPoints?: number;
  /**
   * A leading "a " or "an " in upper or lower case is cut off before the name enters the text: "A
   * Taco" becomes "Taco". "Avocado" stays whole, because a space has to follow the article.
   */
  productName?: string;
  /**
   * Counts only while `awayPoints` is not above 0: with 40 points missing and 120 available, the
   * card mentions just the 40.
   */
  availablePoints?: number;
  onPress: () => void;
}

/** The points earned with an order. */
export const QELRewardCard = ({ earnedpts, isMember, onPress, ...progress }: Props) => {
  const { theme } = useTheme();
  const styles = rewardCardStyles(theme);
  const { t } = useTranslation();
  // The defaults let the comparisons and `replace` below work without checks for undefined. If
  // both numbers are left out, no line about further points appears.
  const { awayPoints = 0, productName = '', availablePoints = 0 } = progress;
  const rays = { width: 28, height: 32, fill: look(theme).ink };
  return (
    <View style={styles.container}>
      <BackgroundDrawing name="reward-container" />
      <QELText style={styles.title} testID={tID('rewardsCard/title')}>
        {t(isMember ? 'rewardsCard.title' : 'rewardsCard.earned')}
      </QELText>
      <View style={styles.points}>
        <Icon name="reward-left-icon" {...rays} />
        <QELText style={styles.number} testID={tID('rewardsCard/earnedpts')}>
          {Math.round(earnedpts)} {t('rewardsCard.pts')}
        </QELText>
        <Icon name="reward-right-icon" {...rays} />
      </View>
      {awayPoints > 0 ? (
        <QELText style={styles.summary} testID={tID('rewardsCard/youAreAwayFromProduct')}>
          {t('rewardsCard.youAreAwayFromProduct', { awayPoints, productName: productName.replace(/^an? /i, '') })}
        </QELText>
      ) : (
        availablePoints > 0 && (
          <QELText style={styles.summary} testID={tID('rewardsCard/youHavePtsToSpend')}>
            {t('rewardsCard.youHavePtsToSpend', { availablePoints })}
          </QELText>
        )
      )}
      <QELButton
        kind="second"
        title={t(isMember ? 'rewardsCard.viewRewards' : 'rewardsCard.signUpNow')}
        onPress={onPress}
        containerStyle={styles.button}
        testID={tID(isMember ? 'rewardsCard/viewRewards' : 'rewardsCard/sign-up-now-button')}
      />
    </View>
  );
};
