import { analyticsSubstitutionSave } from '@/services/analytics';
import type { ProductDetail } from '@/types/product';
import type { Swaps } from './swaps';

/** Reports what a guest takes for what. */
export const reportSwaps = ({ product, itemModifiers }: ProductDetail, swaps: Swaps) => {
  const namesOf = (ids: string[]) => ids.map((id) => itemModifiers[id]?.name).join();
  analyticsSubstitutionSave({
    ingredients_removed: namesOf(Object.keys(swaps)),
    ingredients_added: namesOf(Object.values(swaps)),
    item_id: product.id,
    item_name: product.name,
    item_list_name: '',
    quantity: Number(product.minQty) || 1,
    price: Number(product.cost),
  });
};
