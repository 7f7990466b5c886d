import type { OrderProduct } from '@/types/order';
import { takesOrders } from '@/utils/obstacle';
import { vxltId } from '@/utils/storeSelection';
import { moveCart } from '../cart/moveCart';
import { findStore } from '../location/startingStore';
import { done, isAnswered, outcomeOf, refusalOf, type Thunk } from '../operation';
import { getLocationByIDThunk } from '../user/stores';
import { addAgain } from './again';

/** What has not come into the cart. */
interface Missing {
  /** The names of the dishes. */
  missing: string[];
  /** Why, where it is not that they cannot be had. */
  why?: string;
}

/**
 * Puts the products of a past order into the cart, as many as there were. They are made at the selected restaurant; a guest
 * without one orders at `locationId`. When nothing can be had there, that is a refusal.
 */
export const reorder =
  ({ locationId, products }: Ordered): Thunk<Missing> =>
  async (dispatch) => {
    const moved = locationId ? await dispatch(findPlace(locationId)) : done([]);
    if (!moved.ok) return moved;
    const missing: string[] = [];
    let last = refusalOf();
    let why: string | undefined;
    for (const product of products) {
      // after silence the others would wait as long, each of them
      const added = why === undefined ? await dispatch(addAgain(product, 'order', product.itemQuantity)) : last;
      if (added.ok) continue;
      missing.push(product.itemName);
      last = { ...last, ...added };
      if (!isAnswered(added)) why = added.message;
    }
    return missing.length === products.length ? last : done({ missing: [...moved.value, ...missing], why });
  };

interface Ordered {
  locationId?: string;
  products: readonly Pick<OrderProduct, 'chainproductId' | 'itemQuantity' | 'selections' | 'itemName'>[];
}

const findPlace =
  (locationId: string): Thunk<string[]> =>
  async (dispatch, getState) => {
    const hasPlace = () => vxltId(getState().cartReducer) !== '';
    if (hasPlace()) return done([]);
    const found = await dispatch(getLocationByIDThunk([locationId]));
    if (!found.ok) return found;
    const store = found.value.find(takesOrders);
    if (store) return outcomeOf(dispatch(moveCart(store)));
    await dispatch(findStore());
    return hasPlace() ? done([]) : refusalOf();
  };
