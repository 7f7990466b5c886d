/*
 * Renders suggested dishes in the cart between two decorative wave icons. The dishes in the cart
 * pass through getCartProduct into the suggestion hook, and the outcome of each addition comes
 * back through onAdded to the cart's own messages.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELSuggestedCell } from '@/components/menu/QELSuggestedCell';
import { useCartContents } from '@/hooks/useCartContents';
import { useSuggestedDishes } from '@/hooks/useSuggestedDishes';
import { useTranslation } from '@/i18n/translate';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { getCartProduct } from '@/utils/cartLines';
import type { CartMessages } from './useCartMessages';

export const CartSuggestions = ({ messages }: { messages: CartMessages }) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { dishes } = useCartContents();
  const suggested = useSuggestedDishes('cartCarousal', getCartProduct(dishes));
  // Only a list known to be empty hides the block; while suggested is undefined the comparison is
  // false and the cell is still rendered. The return has to stay below the hooks, which must run
  // on every render.
  if (suggested?.length === 0) return null;
  // No argument means the dish was added. Any string, even an empty one, counts as a refusal,
  // because the test is for undefined and not for falsiness.
  const showOutcome = (refusal?: string) =>
    refusal === undefined
      ? messages.showSuccess(t('orderinfooverlay.itemadded'))
      : messages.showRefusal({ code: '', message: refusal });
  return (
    <View style={cartstyles(theme).suggestions}>
      <Icon name="cart-wave-pattern-top" />
      <QELSuggestedCell
        headerText={t('suggestedCell.completeYourMeal')}
        products={suggested}
        page="CART"
        onAdded={showOutcome}
      />
      <Icon name="cart-wave-pattern-bottom" />
    </View>
  );
};
