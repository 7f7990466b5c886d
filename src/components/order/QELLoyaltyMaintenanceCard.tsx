/*
 * Shows a themed card with one translated sentence, which useTextWithPauseDate completes, on top
 * of a drawing.
 */
import { View } from 'react-native';
import { useTextWithPauseDate } from '@/hooks/useTextWithPauseDate';
import { t } from '@/i18n/translate';
import { rewardCardStyles } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { BackgroundDrawing } from '../BackgroundDrawing';
import { QELText } from '../QELText';

/** Explains why there are no points while the rewards programme is paused. */
export const QELLoyaltyMaintenanceCard = () => {
  const { theme } = useTheme();
  const styles = rewardCardStyles(theme);
  // The drawing comes first so that the text is painted over it. The hook is called inside the
  // markup, so this text must not become conditional: React needs the same hooks on each render.
  return (
    <View style={styles.container} testID={tID('qelloyaltyMaintenance/container')}>
      <BackgroundDrawing name="reward-container" />
      <QELText style={styles.summary} testID={tID('qelloyaltyMaintenance/title')}>
        {useTextWithPauseDate(t('rewardsCard.loyaltyMaintenance'))}
      </QELText>
    </View>
  );
};
