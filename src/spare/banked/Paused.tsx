/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useRewardsNotice } from '@/hooks/useRewardsNotice';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { t } from '../translate';

/** Shown instead of all pages while the rewards programme is paused. */
export const Paused = () => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  return (
    <View style={styles.head}>
      <QELText style={styles.text} testID={tID('qelloyaltyMaintenance/loyaltyUpdateText')}>
        {useRewardsNotice(t('Rewards.loyaltyMaintanceText'))}
      </QELText>
    </View>
  );
};
