import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELSuggestedCell } from '@/components/suggestions/QELSuggestedCell';
import { useCartContents } from '@/hooks/useCartContents';
import { useMenuSuggestions } from '@/hooks/useMenuSuggestions';
import { useTranslation } from '@/i18n/translate';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { getCartProduct } from '@/utils/cartLines';
import type { Teller } from './useTeller';

export const CartSuggestions = ({ teller }: { teller: Teller }) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { dishes } = useCartContents();
  const suggested = useMenuSuggestions('cartCarousal', getCartProduct(dishes));
  if (suggested?.length === 0) return null;
  const tell = (refusal?: string) =>
    refusal === undefined
      ? teller.succeed(t('orderinfooverlay.itemadded'))
      : teller.refuse({ code: '', message: refusal });
  return (
    <View style={cartstyles(theme).suggestions}>
      <Icon name="cart-wave-pattern-top" />
      <QELSuggestedCell
        headerText={t('suggestedCell.completeYourMeal')}
        products={suggested}
        page="CART"
        onAdded={tell}
      />
      <Icon name="cart-wave-pattern-bottom" />
    </View>
  );
};
