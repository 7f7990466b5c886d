import { itemOf } from '@/components/menu/productActions';
import { pageOf } from '@/components/menu/productCard';
import { goTo } from '@/hooks/rootNavigation';
import { useAppDispatch } from '@/hooks/store';
import { useBusyEach } from '@/hooks/useBusyEach';
import { useCart } from '@/hooks/useCart';
import { analyticsAddToCart, analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import type { AppDispatch, RootState } from '@/store/state';
import type { MenuProduct } from '@/types/menu';
import type { SuggestedProduct } from '@/types/product';

const { screenName, addToCartMethods } = eventsConstants;

/** A dish with this many groups of choices opens its own page. */
const MANY = 3;

/** What a press on a suggestion does: add it, ask for a few choices, or open its page. */
export const stepFor = (product: Pick<MenuProduct, 'itmModGrps' | 'templateId'>): 'add' | 'choose' | 'open' => {
  const groups = product.itmModGrps.length;
  if (groups === 0) return 'add';
  // a taco has only one group, which contains all others
  return groups >= MANY || product.templateId ? 'open' : 'choose';
};

/** A suggestion in the form of the menu. */
export const productOf = ({ image, imgUrl: _, itemModifierGroups, itemModifiers, ...product }: SuggestedProduct) => ({
  ...product,
  images: image,
});

/** The names of the places in analytics. */
const places = {
  HOME: { page: screenName.home, method: addToCartMethods.popularPicksModuleQuickAdd },
  CART: { page: screenName.cartPage, method: addToCartMethods.cartQuickAdd },
  PRODUCT: { page: screenName.suggestedCell, method: addToCartMethods.cartQuickAdd },
} as const;

interface Options {
  place: keyof typeof places;
  /** Called when the dish is in the cart, or with the reason why it is not. */
  onAdded: (refusal?: string) => void;
  /** Asks for a few choices; by default the product's page does. */
  onChoose?: (product: MenuProduct) => void;
}

/** Handles presses on suggestions. */
export const useSuggestion = ({ place, onAdded, onChoose }: Options) => {
  const dispatch = useAppDispatch();
  const { quickAdd } = useCart();
  const [adding, run] = useBusyEach();

  const add = async (product: MenuProduct) => {
    const added = await quickAdd({
      productId: product.id,
      productPrice: Number(product.cost),
      specialInstructions: screenName.suggestedCell,
      screenName: places[place].page,
      fromSuggestedCell: true,
    });
    if (added.ok) {
      dispatch(reportAdded(product, place));
      onAdded();
    }
    // a refusal without a message is already shown elsewhere
    else if (added.message) onAdded(added.message);
  };

  const press = (suggested: SuggestedProduct) => {
    const product = productOf(suggested);
    const step = stepFor(product);
    analyticsClick(product.name, screenName.suggestedCell);
    if (place !== 'PRODUCT') analyticsClick('Add Product', screenName.suggestedCell);
    if (step === 'add') run(product.id, () => add(product));
    else if (step === 'choose' && onChoose) onChoose(product);
    else if (step === 'choose') goTo({ route: 'QELAddOnProductModal', params: { product } });
    else goTo(pageOf(product));
  };
  return { press, adding };
};

const reportAdded = (product: MenuProduct, place: keyof typeof places) => (_: AppDispatch, getState: () => RootState) =>
  analyticsAddToCart({
    ...itemOf(product, getState()),
    quantity: 1,
    screen_name: screenName.suggestedCell,
    item_category: '',
    add_to_cart_method: places[place].method,
  });
