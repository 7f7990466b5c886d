import type { OrderProduct } from '@/types/order';
import { convertModifiers } from '@/utils/modifierTree';
import { quickAdd } from '../cart/operations';
import type { AnyCart } from '../cart/takeOver';
import { outcomeOf, type Thunk } from '../operation';

export type OrderedDish = Pick<OrderProduct, 'chainproductId' | 'selections' | 'itemName'>;

/** One more of a dish that was ordered or saved before, with its choices. */
export const addAgain =
  ({ chainproductId: productId, selections }: OrderedDish): Thunk<AnyCart> =>
  (dispatch) =>
    outcomeOf(dispatch(quickAdd({ productId, itemModifiers: convertModifiers(selections) })));
