/*
 * Shows a single notice, which `rewardsNotice` builds from a text key and the maintenance date in
 * the store.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import { rewardsNotice } from '@/utils/rewardsNotice';
import { tID } from '@/utils/testId';

/** Stands for all pages while the programme rests. */
export const Paused = () => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  // The store must hold an object here, since destructuring null or undefined throws. The date
  // inside is passed on as it is.
  const { maintenanceDate } = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.maintenanceLoyaltyDate);
  return (
    <View style={styles.head}>
      <QELText style={styles.text} testID={tID('qelloyaltyMaintenance/loyaltyUpdateText')}>
        {rewardsNotice('Rewards.loyaltyMaintanceText', maintenanceDate)}
      </QELText>
    </View>
  );
};
