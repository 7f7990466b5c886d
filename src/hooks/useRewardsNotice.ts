import { loyaltyMaintenanceDate } from '@/config/flags';
import { type TextKey, t } from '@/i18n/translate';
import { formatMaintenanceDateYear } from '@/utils/dates';
import { useTextFlag } from './useFlag';

/** Why the rewards programme rests. As long as nobody knows until when, the sentences that say so are left out. */
export const useRewardsNotice = (text: TextKey) => {
  const until = useTextFlag(loyaltyMaintenanceDate);
  if (until) return t(text, { date: formatMaintenanceDateYear(until) });
  const sentences = t(text).split(/(?<=[.!]) /);
  return sentences.filter((sentence) => !sentence.includes('{{date}}')).join(' ');
};
