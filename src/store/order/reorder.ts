import type { OrderProduct } from '@/types/order';
import { dishesOf } from '@/utils/cartContents';
import { takesOrders } from '@/utils/storeAvailability';
import { vxltId } from '@/utils/storeSelection';
import { isCartChangedRefusal } from '../cart/cartRefusals';
import { moveCartToRestaurant } from '../cart/setUpOrder';
import { includeMoreUtensils } from '../cart/slice';
import { selectStartingStore } from '../location/startingStore';
import { utensilsAmong } from '../menu/products';
import { isRefused, refusalOf, success, type Thunk } from '../operation';
import { getLocationByIDThunk } from '../user/stores';
import { addPastOrFavouriteDish } from './addPastOrFavouriteDish';

/** What could not be added to the cart. */
interface ReorderResult {
  missing: string[];
  /** The reason, unless the dishes are simply not available. */
  why?: string;
}

/**
 * Adds the dishes of a past order to the cart, with their quantities, at the selected restaurant. If none is selected,
 * `locationId` is used. Refused if nothing could be added. The utensils of that order are chosen again.
 */
export const reorder =
  ({ locationId, products: lines }: Ordered): Thunk<ReorderResult> =>
  async (dispatch, getState) => {
    const moveOutcome = locationId ? await dispatch(selectStoreOf(locationId)) : success([]);
    if (!moveOutcome.ok) return moveOutcome;
    const products = dishesOf(lines, getState().menuReducer.categories.utensils);
    const missing: string[] = [];
    let last = refusalOf();
    let why: string | undefined;
    for (const product of products) {
      // After a lost answer the other dishes would time out too, one after another. If the order has changed, the user must
      // see it first.
      const added =
        why === undefined ? await dispatch(addPastOrFavouriteDish(product, 'order', product.itemQuantity)) : last;
      if (added.ok) continue;
      missing.push(product.itemName);
      last = { ...last, ...added };
      if (!isRefused(added) || isCartChangedRefusal(added)) why = added.message;
    }
    if (missing.length === products.length) return last;
    const cartLines = lines.map(({ chainproductId, itemQuantity }) => ({
      productId: chainproductId,
      quantity: itemQuantity,
    }));
    dispatch(includeMoreUtensils(utensilsAmong(cartLines, getState().menuReducer.categories)));
    return success({ missing: [...moveOutcome.value, ...missing], why });
  };

interface Ordered {
  locationId?: string;
  products: readonly Pick<OrderProduct, 'chainproductId' | 'itemQuantity' | 'selections' | 'itemName'>[];
}

const selectStoreOf =
  (locationId: string): Thunk<string[]> =>
  async (dispatch, getState) => {
    const isStoreSelected = () => vxltId(getState().cartReducer) !== '';
    if (isStoreSelected()) return success([]);
    const found = await dispatch(getLocationByIDThunk([locationId]));
    if (!found.ok) return found;
    const store = found.value.find(takesOrders);
    if (store) return dispatch(moveCartToRestaurant(store));
    await dispatch(selectStartingStore());
    return isStoreSelected() ? success([]) : refusalOf();
  };
