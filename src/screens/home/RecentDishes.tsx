import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyEach } from '@/hooks/useBusyEach';
import { useUtensils } from '@/hooks/useUtensils';
import { addAgain } from '@/store/order/again';
import type { ReordersModule } from '@/types/content';
import type { TabParams } from '@/types/routes';
import { vxltId } from '@/utils/storeSelection';
import type { Before } from './links';
import { QELRecentReorderList } from './QELRecentReorderList';
import { type RecentDish, recentDishes } from './recents';

interface Props {
  orders: ReordersModule['entity'];
  before: Before;
  onAdded: (refusal?: string) => void;
}

/** The member's last dishes with their actions. */
export const RecentDishes = ({ orders, before, onAdded }: Props) => {
  const dispatch = useAppDispatch();
  const [busyIds, run] = useBusyEach();
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  // the menu lists only dishes from its own restaurant
  const hasMore = orders.some(({ products }) => products.some((product) => product.vxltId === locationId));
  const dishes = recentDishes(orders, useUtensils());
  if (dishes.length === 0) return null;

  const add = async (dish: RecentDish) => {
    const added = await dispatch(addAgain(dish));
    if (added.ok) onAdded();
    // a refusal without a message is already shown elsewhere
    else if (added.message) onAdded(added.message);
  };
  return (
    <QELRecentReorderList
      dishes={dishes}
      busyIds={busyIds}
      onViewAll={hasMore ? () => before(() => navigateToTab('menu', recentsPage)) : undefined}
      onAdd={(dish) => before(() => run(dish.chainproductId, () => add(dish)))}
    />
  );
};

const recentsPage: TabParams = { screen: 'QELMenu', params: { page: 'recents' }, pop: true };
