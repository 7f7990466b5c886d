import type { CartProduct } from '@/types/cart';
import type { OrderProduct } from '@/types/order';

/** A cart line in the form of a placed order's line. */
export const toOrderProduct = (line: CartProduct): OrderProduct => ({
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
