/*
 * Feeds the favourites into the shared dish list, with its loading state passed on unchanged. The
 * favourites are cut to the default limit before rows are made of them, so later ones do not
 * appear here.
 */
import type { ToastOptions } from '@/components/QELToastMessage';
import { serviceConst } from '@/config/serviceConst';
import { useFavouriteDishList } from '@/hooks/useMenuLists';
import { tID } from '@/utils/testId';
import { DishList } from './DishList';
import { favouriteRows } from './dishRows';
import { QELEmptyContent } from './emptyLists';

/** The member's favourites at this restaurant. */
export const QELFavoritesTabs = ({ toast }: { toast: (toast: ToastOptions) => void }) => {
  const { favourites, ...list } = useFavouriteDishList();
  return (
    <DishList
      {...list}
      rows={favouriteRows(favourites.slice(0, serviceConst.defaultLimit))}
      from="favorites"
      empty={<QELEmptyContent />}
      toast={toast}
      testID={tID('qelmenu/flatlist-data')}
    />
  );
};
