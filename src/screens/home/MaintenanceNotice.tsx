import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { t } from '@/i18n/translate';
import { homeStyles } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';
import { formatMaintenanceDateYear } from '@/utils/dates';

/** Tells that rewards cannot be used for now. */
export const MaintenanceNotice = () => {
  const { theme } = useTheme();
  const { isMaintenanceLoyaltyFlag, maintenanceLoyaltyDate } = useAppSelector((state) => state.maintenanceReducer);
  if (!isMaintenanceLoyaltyFlag) return null;
  return <QELText style={homeStyles(theme).notice}>{noticeUntil(maintenanceLoyaltyDate.maintenanceDate)}</QELText>;
};

/** While nobody knows until when, the sentence that says so is left out. */
const noticeUntil = (date: string) => {
  const text = t('maintenanceMessage.homePageHeader', { date: formatMaintenanceDateYear(date) });
  return date ? text : text.slice(0, text.lastIndexOf('. ') + 1);
};
