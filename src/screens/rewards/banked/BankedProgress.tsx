/*
 * Shows a card with a heading, a bar, a scale and the number of points. One value serves as both
 * the width in percent and the points, which works because the scale ends at a hundred: 40 points
 * fill 40 percent. It is neither rounded nor limited here, so the caller must keep it from 0 to
 * 100.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELProgressBar } from '../QELProgressBar';

/** How many of the hundred points there are that become the next dollars. */
export const BankedProgress = ({ barPercentage }: { barPercentage: number }) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.rankCard} testID={tID('qelprogressbar/Container')}>
      <QELText style={[styles.goal, styles.middle]}>{t('progressBar.progressToYourNextReward')}</QELText>
      <QELProgressBar barPercentage={barPercentage} />
      <View aria-hidden style={styles.ends}>
        {marks.map((mark) => (
          <QELText key={mark} style={styles.count}>
            {t(mark)}
          </QELText>
        ))}
      </View>
      <QELText style={[styles.count, styles.middle]} testID={tID('qelprogressbar/reward-Points')}>
        {`${barPercentage}${t('progressBar.rewardPoints')}`}
      </QELText>
    </View>
  );
};

/**
 * Translated at each render rather than here. The entries also serve as React keys, so they must
 * differ.
 */
const marks = ['progressBar.zero', 'progressBar.fifty', 'progressBar.hundred'] as const;
