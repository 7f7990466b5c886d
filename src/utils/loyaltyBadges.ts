import { featuresConstants } from '@/config/featuresConstants';
import { serviceConstants } from '@/config/serviceConstants';
import type { Badge } from '@/types/menu';
import type { Deal } from '@/types/rewards';
import { expiryTime } from './dates';
import { DAY_MINUTES, parseTime, timeAtStore, toTimestamp, type WithTimeZone, weekdayOf } from './storeClock';

/** The badge to show for a product. Monday badges are shown only on Mondays. */
export const getBadge = (badges: readonly Badge[], store: WithTimeZone = {}, now?: number) => {
  const lowest = Math.min(...badges.map(({ priority }) => priority));
  const text = badges.find(({ priority }) => priority === lowest)?.text;
  const isForToday = !text?.includes(featuresConstants.monday) || weekdayOf(timeAtStore(store, now)) === 'monday';
  return text && isForToday ? text : null;
};

/** The badge colours of a brand. */
export type BadgeColors = Record<
  'fanBadgeColor' | 'newBadgeColor' | 'limitedTimeBadgeColor' | 'itsBackBadgeColor',
  string
>;

const [white, black] = ['#FFFFFF', '#000'];

/** The background colour of a badge with this text. */
export const getBadgeStyle = (text: string, badges: BadgeColors) => {
  const colors = {
    fan: badges.fanBadgeColor,
    new: badges.newBadgeColor,
    limited: badges.limitedTimeBadgeColor,
    back: badges.itsBackBadgeColor,
    famous: badges.fanBadgeColor,
    unavailable: white,
    expiring: badges.limitedTimeBadgeColor,
  };
  const match = Object.entries(colors).find(([word]) => text.toLowerCase().includes(word));
  return match?.[1] ?? badges.fanBadgeColor;
};

export const getBadgeTextStyle = (text: string) => (/back|unavailable/i.test(text) ? black : white);

const { expiringSoon, new: newDeal } = serviceConstants.loyalty;

export type DealBadge = typeof expiringSoon | typeof newDeal | '';

type DealDates = Partial<Pick<Deal, 'created' | 'expires'>> & { entity?: readonly Pick<Deal, 'created' | 'expires'>[] };

/**
 * The badge of a deal. Until the member has visited the deals page, a new deal is marked as new even if it expires
 * soon.
 */
export const loyaltyDealsTabDealCardBadgeCalculation = (
  { created, expires, entity }: DealDates,
  hasVisited: boolean,
  now = Date.now(),
): DealBadge => {
  const badges: DealBadge[] = [
    isWithinTwoDays(expires || entity?.[0]?.expires, now) ? expiringSoon : '',
    isWithinTwoDays(created || entity?.[0]?.created, now) ? newDeal : '',
  ];
  return (hasVisited ? badges : badges.reverse()).find(Boolean) ?? '';
};

/** The badge of a deal on the home page. */
export const loyaltyDealsHomeDealCardBadgeCalculation = ({ entity }: Pick<DealDates, 'entity'>, now?: number) =>
  loyaltyDealsTabDealCardBadgeCalculation({ entity }, true, now);

export const getBadgeName = (badge: DealBadge) => {
  const names = { [newDeal]: 'New', [expiringSoon]: 'Expiring Soon', '': '' };
  return names[badge];
};

/** The last day of the deal on a home page card: "9/29/23". */
export const getExpiryDate = ({ entity }: Pick<DealDates, 'entity'>) => expiryTime(entity?.[0]?.expires ?? '');

/** At most two days before or after. */
const isWithinTwoDays = (time: string | undefined, now: number) =>
  Math.abs(now - toTimestamp(parseTime(time), {})) <= 2 * DAY_MINUTES * 60_000;
