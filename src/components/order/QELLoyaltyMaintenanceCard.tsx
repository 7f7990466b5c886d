import { View } from 'react-native';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { qelrewardcardstyles } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import { formatMaintenanceDateYear } from '@/utils/dates';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { QELText } from '../QELText';

/** How the points for an order are saved while the rewards programme is being rebuilt. */
export const QELLoyaltyMaintenanceCard = () => {
  const { theme } = useTheme();
  const styles = qelrewardcardstyles(theme);
  const { t } = useTranslation();
  const { maintenanceDate } = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.maintenanceLoyaltyDate);
  if (!maintenanceDate) return null;
  const date = formatMaintenanceDateYear(maintenanceDate).replace(/\/\d+$/, '');
  return (
    <View style={styles.container} testID={tID('qelloyaltyMaintenance/container')}>
      <Icon name="reward-container" style={styles.ground} />
      <QELText style={styles.summary} testID={tID('qelloyaltyMaintenance/title')}>
        {t('rewardsCard.loyaltyMaintenance', { date })}
      </QELText>
    </View>
  );
};
