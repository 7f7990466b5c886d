import { loyaltyMaintenanceDate } from '@/config/flags';
import { formatMaintenanceDateYear } from '@/utils/dates';
import { useFlagText } from './useFlag';

/**
 * A text about the pause of the rewards programme, with its end in place of `{{date}}`. Until the date is known,
 * sentences with it are left out.
 */
export const useTextWithPauseDate = (text: string) => {
  // the date alone, or a record with it as JSON
  const until = formatMaintenanceDateYear(useFlagText(loyaltyMaintenanceDate));
  if (until) return text.replaceAll('{{date}}', until);
  const sentences = text.split(/(?<=[.!]) /);
  return sentences.filter((sentence) => !sentence.includes('{{date}}')).join(' ');
};
