/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import type { Badge } from '@/types/menu';

/** The badge that wins: the one with the lowest priority, of equal ones the first. */
export const getPrioritizedBadge = <Ranked extends Pick<Badge, 'priority'>>(badges: readonly Ranked[]) =>
  badges.reduce<Ranked | undefined>(
    (best, badge) => (best && best.priority <= badge.priority ? best : badge),
    undefined,
  );
