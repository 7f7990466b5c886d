/** Putting a dish together. */
export { QELProductDetails } from '@/screens/product/QELProductDetails';
export { QELAddOnProductModal } from '@/screens/product/suggestions/QELAddOnProductModal';
export { QELSubIngredientView } from '@/screens/product/swaps/QELSubIngredientView';
export { QELUpdateIngredientView } from '@/screens/product/swaps/QELUpdateIngredientView';
export { QELTacoReview } from '@/screens/product/tacos/QELTacoReview';
