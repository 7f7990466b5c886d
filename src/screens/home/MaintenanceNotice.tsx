import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { homeStyles } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';
import { rewardsNotice } from '@/utils/rewardsNotice';

/** Tells that rewards cannot be used for now. */
export const MaintenanceNotice = () => {
  const { theme } = useTheme();
  const { isMaintenanceLoyaltyFlag, maintenanceLoyaltyDate } = useAppSelector((state) => state.maintenanceReducer);
  if (!isMaintenanceLoyaltyFlag) return null;
  return (
    <QELText style={homeStyles(theme).notice}>
      {rewardsNotice('maintenanceMessage.homePageHeader', maintenanceLoyaltyDate.maintenanceDate)}
    </QELText>
  );
};
