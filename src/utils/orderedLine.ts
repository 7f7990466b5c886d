import type { CartProduct } from '@/types/cart';
import type { OrderProduct } from '@/types/order';

/** A line of a cart, as a placed order shows it. */
export const orderedLine = (line: CartProduct): OrderProduct => ({
  id: line.id,
  itemName: line.name,
  chainproductId: line.productId,
  vxltId: line.productId,
  itemQuantity: line.quantity,
  totalCost: line.totalcost,
  calories: '',
  isAvailable: line.isAvailable,
  images: line.images,
  selections: line.selections,
});
