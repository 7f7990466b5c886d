import type { Toast } from '@/components/QELToastMessage';
import { useMenuFavourites, useRecentOrders } from '@/hooks/useMenuLists';
import { useUtensils } from '@/hooks/useUtensils';
import { tID } from '@/utils/testId';
import { DishList } from './DishList';
import { recentRows } from './dishRows';
import { QELEmptyRecent } from './emptyLists';

/** The member's recent orders at this restaurant. */
export const QELRecentsTabs = ({ toast }: { toast: (toast: Toast) => void }) => {
  const { recents, ...list } = useRecentOrders();
  // loads the favourites for the hearts
  useMenuFavourites();
  return (
    <DishList
      {...list}
      rows={recentRows(recents, useUtensils())}
      from="recents"
      empty={<QELEmptyRecent />}
      toast={toast}
      testID={tID('qelrecentstab/flatlist-data')}
    />
  );
};
