/*
 * Connects the list of recent dishes to the cart, the selected restaurant and the navigation. The
 * orders are reduced to dishes by recentDishes, and both actions of the list are first handed to
 * confirmFirst as callbacks.
 */
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useBusyItems } from '@/hooks/useBusyItems';
import { useCart } from '@/hooks/useCart';
import { useMenuUtensils } from '@/hooks/useMenuUtensils';
import type { ReordersModule } from '@/types/content';
import type { TabParams } from '@/types/routes';
import { vxltId } from '@/utils/storeSelection';
import type { ConfirmFirst } from './links';
import { QELRecentReorderList } from './QELRecentReorderList';
import { type RecentDish, recentDishes } from './recents';

interface Props {
  orders: ReordersModule['entity'];
  confirmFirst: ConfirmFirst;
  /**
   * Called without an argument after a success and with the message after a refusal.
   */
  onAdded: (refusal?: string) => void;
}

/** The member's last dishes with their actions. */
export const RecentDishes = ({ orders, confirmFirst, onAdded }: Props) => {
  const { addPastOrFavouriteDish } = useCart();
  const [busyIds, run] = useBusyItems();
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  // the menu lists only dishes from its own restaurant
  const hasMore = orders.some(({ products }) => products.some((product) => product.vxltId === locationId));
  // The hook inside the call has to run on every render, so this line must stay above the early
  // return.
  const dishes = recentDishes(orders, useMenuUtensils());
  if (dishes.length === 0) return null;

  const add = async (dish: RecentDish) => {
    const outcome = await addPastOrFavouriteDish(dish);
    if (outcome.ok) onAdded();
    // a refusal without a message is already shown elsewhere
    else if (outcome.message) onAdded(outcome.message);
  };
  // Because run sits inside the callback, a dish turns busy once confirmFirst lets it go ahead,
  // not at the press. Its key is the same chainproductId that the list looks up in busyIds.
  return (
    <QELRecentReorderList
      dishes={dishes}
      busyIds={busyIds}
      onViewAll={hasMore ? () => confirmFirst(() => navigateToTab('menu', recentsPage)) : undefined}
      onAdd={(dish) => confirmFirst(() => run(dish.chainproductId, () => add(dish)))}
    />
  );
};

/**
 * Read when the link is pressed, long after the module was evaluated, so it may stand below its
 * use.
 */
const recentsPage: TabParams = { screen: 'QELMenu', params: { page: 'recents' }, pop: true };
