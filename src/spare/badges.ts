/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import type { Badge } from '@/types/menu';

/** The badge with the lowest `priority`, which is the most important one; the first of several. */
export const getPrioritizedBadge = <Ranked extends Pick<Badge, 'priority'>>(badges: readonly Ranked[]) =>
  badges.reduce<Ranked | undefined>(
    (best, badge) => (best && best.priority <= badge.priority ? best : badge),
    undefined,
  );
