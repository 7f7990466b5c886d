/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { View } from 'react-native';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import { QELText } from '@/components/QELText';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { useTextWithPauseDate } from '@/hooks/useTextWithPauseDate';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { t } from '../translate';

/** The rewards tab while the programme is paused. */
export const Paused = () => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  return (
    <View style={styles.page} testID={tID('qelloyalty/main')}>
      <TabScreenHeader logo title={t('bottomNavigationMenus.rewards')} testIDs={{ back: tID('qelloyalty/rewards') }} />
      <QELLastPickup />
      <View style={styles.head}>
        <QELText style={styles.text} testID={tID('qelloyaltyMaintenance/loyaltyUpdateText')}>
          {useTextWithPauseDate(t('Rewards.loyaltyMaintanceText'))}
        </QELText>
      </View>
    </View>
  );
};
