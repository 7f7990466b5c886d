import { serviceConst } from '@/config/serviceConst';
import type { CartProduct } from '@/types/cart';
import type { Destination } from '@/types/routes';

/** The page on which a line's choices are changed: tacos are built step by step. */
export const editPageOf = (line: CartProduct): Destination => {
  const isTaco = line.templateId === serviceConst.singleItems || line.templateId === serviceConst.multipleItems;
  const params = { productId: line.productId, editProduct: true, product: line } as const;
  return isTaco ? { route: 'QELMenuDetails', params } : { route: 'QELProductDetails', params };
};
