import { t } from '@/i18n/translate';
import type { GroupOrder } from '@/types/groupOrder';
import { convertToGOMemberFormat } from './dates';
import { momentOf, type Place, readTime } from './storeClock';

/** The host's deadline and limit: "Order by 01/08 12:30pm · Order limit $12". */
export const groupLimits = (
  { suggestedTime = '', orderLimit = 0 }: Partial<Pick<GroupOrder, 'suggestedTime' | 'orderLimit'>>,
  place: Place,
  now: number,
) => {
  const orderBy = readTime(suggestedTime);
  const texts = [
    orderBy && `${t('groupOrder.orderBy')}${convertToGOMemberFormat(orderBy)}`,
    orderLimit && `${t('groupOrder.orderLimit')}${orderLimit}`,
  ];
  return { limits: texts.filter(Boolean).join(' · '), isLate: !!orderBy && momentOf(orderBy, place) < now };
};
