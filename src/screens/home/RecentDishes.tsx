import { useAppDispatch } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { analyticsAddToCart } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { addAgain } from '@/store/order/again';
import type { AppDispatch, RootState } from '@/store/state';
import type { ReordersModule } from '@/types/content';
import { isProductFavorite } from '@/utils/cartLines';
import { vxltId } from '@/utils/storeSelection';
import type { Before } from './links';
import { QELRecentReorderList } from './QELRecentReorderList';
import { priceOfOne, type RecentDish, recentDishes } from './recents';

interface Props {
  orders: ReordersModule['entity'];
  before: Before;
  onAdded: (refusal?: string) => void;
}

/** What the member had last, and what a press of it does. */
export const RecentDishes = ({ orders, before, onAdded }: Props) => {
  const dispatch = useAppDispatch();
  const [, run, busyId] = useBusy();
  const dishes = recentDishes(orders);
  if (dishes.length === 0) return null;

  const add = async (dish: RecentDish) => {
    const added = await dispatch(addAgain(dish));
    onAdded(added.ok ? undefined : added.message);
    if (added.ok) dispatch(report(dish));
  };
  return (
    <QELRecentReorderList
      dishes={dishes}
      busyId={busyId}
      onAdd={(dish) => before(() => run(() => add(dish), dish.chainproductId))}
    />
  );
};

const report = (dish: RecentDish) => (_: AppDispatch, getState: () => RootState) => {
  const { cartReducer, cartFavouritesReducer } = getState();
  const { chainproductId, itemName } = dish;
  analyticsAddToCart({
    screen_name: eventsConstants.screenName.home,
    item_id: chainproductId,
    item_name: itemName,
    item_category: '',
    price: priceOfOne(dish),
    quantity: 1,
    add_to_cart_method: eventsConstants.addToCartMethods.recentsModuleQuickAdd,
    re_order: 'yes',
    favorite: isProductFavorite(chainproductId, cartFavouritesReducer.favouriteCartList) ? 'yes' : 'no',
    affiliation: vxltId(cartReducer),
  });
};
