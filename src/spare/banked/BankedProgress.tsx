/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { QELProgressBar } from '@/screens/rewards/QELProgressBar';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { useTranslation } from '../translate';

/** The member's points on the way to the next reward, which costs 100. */
export const BankedProgress = ({ barPercentage }: { barPercentage: number }) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  // The same number serves twice because a reward costs 100: with 40 points, the bar gets 40 and
  // the last line starts with 40. No space is put between the number and its text, so any space
  // has to come from the translation. The marks below the bar are hidden from screen readers.
  return (
    <View style={styles.rankCard} testID={tID('qelprogressbar/Container')}>
      <QELText
        style={[styles.goal, { textAlign: 'center' }]}
        testID={tID('qelprogressbar/progress-To-Your-Next-Reward')}
      >
        {t('progressBar.progressToYourNextReward')}
      </QELText>
      <QELProgressBar barPercentage={barPercentage} />
      <View aria-hidden style={styles.ends}>
        {marks.map((mark) => (
          <QELText key={mark} style={styles.count}>
            {t(mark)}
          </QELText>
        ))}
      </View>
      <QELText style={[styles.count, { textAlign: 'center' }]} testID={tID('qelprogressbar/reward-Points')}>
        {`${barPercentage}${t('progressBar.rewardPoints')}`}
      </QELText>
    </View>
  );
};

/**
 * Text keys, translated at each render. They are also the React keys of the marks, so they must
 * stay distinct.
 */
const marks = ['progressBar.zero', 'progressBar.fifty', 'progressBar.hundred'] as const;
