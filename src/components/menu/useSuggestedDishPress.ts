import { goTo } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useBusyItems } from '@/hooks/useBusyItems';
import { useCart } from '@/hooks/useCart';
import { analyticsAddToCart, analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import type { AppDispatch, RootState } from '@/store/state';
import type { MenuProduct } from '@/types/menu';
import type { SuggestedProduct } from '@/types/product';
import { productAnalyticsItem } from './productActions';
import { productDestination } from './productCard';

const { screenName, addToCartMethods } = eventsConstants;

/** A dish with this many groups of choices opens its own page. */
const GROUPS_FOR_PAGE = 3;

/** What a press on a suggestion does: add it, ask for a few choices, or open its page. */
export const suggestedDishPressAction = (
  product: Pick<MenuProduct, 'itmModGrps' | 'templateId'>,
): 'add' | 'choose' | 'open' => {
  const groups = product.itmModGrps.length;
  if (groups === 0) return 'add';
  // a taco has only one group, which contains all others
  return groups >= GROUPS_FOR_PAGE || product.templateId ? 'open' : 'choose';
};

/** A suggestion in the form of the menu. */
export const menuProductFromSuggestion = ({
  image,
  imgUrl: _,
  itemModifierGroups,
  itemModifiers,
  ...product
}: SuggestedProduct) => ({
  ...product,
  images: image,
});

/** How analytics name the page, and the way a dish was added. */
const analyticsNames = {
  HOME: { page: screenName.home, method: addToCartMethods.popularPicksModuleQuickAdd },
  CART: { page: screenName.cartPage, method: addToCartMethods.cartQuickAdd },
  PRODUCT: { page: screenName.suggestedCell, method: addToCartMethods.cartQuickAdd },
} as const;

interface Options {
  source: keyof typeof analyticsNames;
  /** Called when the dish is in the cart, or with the reason why it is not. */
  onAdded: (refusal?: string) => void;
  /** Asks for a few choices; by default the product's page does. */
  onChoose?: (product: MenuProduct) => void;
}

/** Handles presses on suggestions. */
export const useSuggestedDishPress = ({ source, onAdded, onChoose }: Options) => {
  const dispatch = useAppDispatch();
  const { addDishToCart } = useCart();
  const [addingIds, run] = useBusyItems();

  const add = async (product: MenuProduct) => {
    const outcome = await addDishToCart({
      productId: product.id,
      productPrice: Number(product.cost),
      specialInstructions: screenName.suggestedCell,
      screenName: analyticsNames[source].page,
      fromSuggestedCell: true,
    });
    if (outcome.ok) {
      dispatch(reportAdded(product, source));
      onAdded();
    }
    // a refusal without a message is already shown elsewhere
    else if (outcome.message) onAdded(outcome.message);
  };

  const press = (suggested: SuggestedProduct) => {
    const product = menuProductFromSuggestion(suggested);
    const action = suggestedDishPressAction(product);
    analyticsClick(product.name, screenName.suggestedCell);
    if (source !== 'PRODUCT') analyticsClick('Add Product', screenName.suggestedCell);
    if (action === 'add') run(product.id, () => add(product));
    else if (action === 'choose' && onChoose) onChoose(product);
    else if (action === 'choose') goTo({ route: 'QELAddOnProductModal', params: { product } });
    else goTo(productDestination(product));
  };
  return { press, addingIds };
};

const reportAdded =
  (product: MenuProduct, source: keyof typeof analyticsNames) => (_: AppDispatch, getState: () => RootState) =>
    analyticsAddToCart({
      ...productAnalyticsItem(product, getState()),
      quantity: 1,
      screen_name: screenName.suggestedCell,
      item_category: '',
      add_to_cart_method: analyticsNames[source].method,
    });
