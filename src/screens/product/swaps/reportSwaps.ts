/*
 * Sends one analytics event for the swaps in a selection, with the names of removed and added
 * ingredients and the price from viewOf.
 */
import { analyticsSubstitutionSave } from '@/services/analytics';
import type { ProductChoices } from '../productChoices';
import { viewOf } from '../productView';
import { swapsOf } from './swaps';

/** Reports swapped ingredients to analytics. */
export const reportSwaps = (selection: ProductChoices, item_list_name = '') => {
  const { product, itemModifiers } = selection.detail;
  const swaps = swapsOf(selection);
  // Names are joined with commas, such as "Mango,Kale". An unknown id leaves an empty entry, so
  // removed and added names still match by position.
  const namesOf = (ids: string[]) => ids.map((id) => itemModifiers[id]?.name).join();
  analyticsSubstitutionSave({
    ingredients_removed: namesOf(Object.keys(swaps)),
    ingredients_added: namesOf(Object.values(swaps)),
    item_id: product.id,
    item_name: product.name,
    item_list_name,
    quantity: Number(product.minQty) || 1,
    price: viewOf(selection).price,
  });
};
