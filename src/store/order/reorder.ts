import type { OrderProduct } from '@/types/order';
import { vxltId } from '@/utils/storeSelection';
import { moveCart } from '../cart/moveCart';
import { done, outcomeOf, refusalOf, type Thunk } from '../operation';
import { getLocationByIDThunk } from '../user/stores';
import { addAgain } from './again';

/**
 * Puts the products of a past order into the cart, as many as there were. With a restaurant the cart goes there first.
 * Gives the names of what cannot be had there; when nothing can, that is a refusal.
 */
export const reorder =
  ({ locationId, products }: Ordered): Thunk<string[]> =>
  async (dispatch) => {
    const moved = locationId ? await dispatch(goTo(locationId)) : done([]);
    if (!moved.ok) return moved;
    const missing: string[] = [];
    let last = refusalOf();
    for (const product of products) {
      const added = await dispatch(addAgain(product, 'order', product.itemQuantity));
      if (added.ok) continue;
      missing.push(product.itemName);
      last = { ...last, ...added };
    }
    return missing.length === products.length ? last : done([...moved.value, ...missing]);
  };

interface Ordered {
  locationId?: string;
  products: readonly Pick<OrderProduct, 'chainproductId' | 'itemQuantity' | 'selections' | 'itemName'>[];
}

const goTo =
  (locationId: string): Thunk<string[]> =>
  async (dispatch, getState) => {
    if (vxltId(getState().cartReducer) === locationId) return done([]);
    const found = await dispatch(getLocationByIDThunk([locationId]));
    if (!found.ok) return found;
    const [store] = found.value;
    return store ? outcomeOf(dispatch(moveCart(store))) : refusalOf();
  };
