/*
 * Turns the recent orders into rows and hands them to the shared DishList with the rest of the
 * hook's result.
 */
import type { ToastOptions } from '@/components/QELToastMessage';
import { useFavouriteDishList, useRecentOrders } from '@/hooks/useMenuLists';
import { useMenuUtensils } from '@/hooks/useMenuUtensils';
import { tID } from '@/utils/testId';
import { DishList } from './DishList';
import { recentRows } from './dishRows';
import { QELEmptyRecent } from './emptyLists';

/** The member's recent orders at this restaurant. */
export const QELRecentsTabs = ({ toast }: { toast: (toast: ToastOptions) => void }) => {
  // The rest is spread first in DishList, so the props written after it win if a name occurs in
  // both.
  const { recents, ...list } = useRecentOrders();
  // loads the favourites for the hearts
  useFavouriteDishList();
  return (
    <DishList
      {...list}
      rows={recentRows(recents, useMenuUtensils())}
      from="recents"
      empty={<QELEmptyRecent />}
      toast={toast}
      testID={tID('qelrecentstab/flatlist-data')}
    />
  );
};
