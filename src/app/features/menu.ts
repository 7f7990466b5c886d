/** The menu and product pages. */
export { QELMenu } from '@/screens/menu/QELMenu';
export { QELMenuCategory } from '@/screens/menu/QELMenuCategory';
export { QELProductDetails } from '@/screens/product/QELProductDetails';
export { QELAddOnProductModal } from '@/screens/product/suggestions/QELAddOnProductModal';
export { QELSubIngredientView } from '@/screens/product/swaps/QELSubIngredientView';
export { QELUpdateIngredientView } from '@/screens/product/swaps/QELUpdateIngredientView';
export { QELTacoReview } from '@/screens/product/tacos/QELTacoReview';
