/*
 * Shows a line of text on the home page while the store marks the loyalty programme as under
 * maintenance, and nothing otherwise.
 */
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { useTextWithPauseDate } from '@/hooks/useTextWithPauseDate';
import { t } from '@/i18n/translate';
import { homeStyles } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';

/** Says that the rewards programme is paused. */
export const MaintenanceNotice = () => {
  const { theme } = useTheme();
  const isPaused = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.isMaintenanceLoyaltyFlag);
  // Prepared even when nothing is paused, because hooks must run on every render.
  const notice = useTextWithPauseDate(t('maintenanceMessage.homePageHeader'));
  return isPaused && <QELText style={homeStyles(theme).notice}>{notice}</QELText>;
};
