import type { Toast } from '@/components/QELToastMessage';
import { useMenuFavourites } from '@/hooks/useMenuLists';
import { tID } from '@/utils/testId';
import { DishList } from './DishList';
import { favouriteRows } from './dishRows';
import { QELEmptyContent } from './emptyLists';

/** What the member has saved at this restaurant. */
export const QELFavoritesTabs = ({ toast }: { toast: (toast: Toast) => void }) => {
  const { favourites, ...list } = useMenuFavourites();
  return (
    <DishList
      {...list}
      rows={favouriteRows(favourites)}
      from="favorites"
      empty={<QELEmptyContent />}
      toast={toast}
      testID={tID('qelmenu/flatlist-data')}
    />
  );
};
