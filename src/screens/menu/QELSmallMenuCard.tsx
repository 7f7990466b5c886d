/*
 * Draws a product as a pressable row and works out whether its price needs a "starting at" prefix.
 * The price is first shown without the prefix; for a customizable product the details are then
 * loaded after a short delay, and the answer renders the card again. The spoken label joins the
 * name, badge, price and calories and drops those that are missing.
 */
import { memo, useState } from 'react';
import { Pressable, View } from 'react-native';
import { GrayVerticalTexture } from '@/art/textures';
import {
  caloriesText,
  dishCardPriceText,
  offersPaidOptions,
  type ProductCardProps,
  productBadgeProps,
} from '@/components/menu/productCard';
import { Picture } from '@/components/Picture';
import { dishBadgeText, QELMenuBadge } from '@/components/QELMenuBadge';
import { QELText } from '@/components/QELText';
import { useMenuOperations } from '@/hooks/useMenuOperations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { thumbnailOf } from '@/store/menu/products';
import { qelMenuCard } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuProduct } from '@/types/menu';
import { tID } from '@/utils/testId';

/** A drink or side as a row with a small picture. */
export const QELSmallMenuCard = memo(({ product, categoryTitle, store, onOpen }: ProductCardProps) => {
  const { theme } = useTheme();
  const styles = qelMenuCard(theme);
  const { t } = useTranslation();
  const { name, isAvailable } = product;
  // The hook inside the call runs on every render, as React requires, and only its result selects
  // the prefix.
  const price = dishCardPriceText(product, useHasPaidOptions(product) ? t('productDetail.startingAt') : '');
  const calories = caloriesText(product);
  const badge = productBadgeProps(product, categoryTitle, store);
  return (
    <Pressable
      role="button"
      aria-label={[name, badge && dishBadgeText(badge), price, calories].filter(Boolean).join(', ')}
      onPress={() => onOpen(product)}
      style={({ pressed }) => [styles.container, pressed && styles.pressed]}
      testID={tID('qelsmallmenucard/button')}
    >
      <View style={styles.menuCardInfoContainer}>
        <QELText style={styles.menuCardTitle} testID={tID('qelsmallmenucard/itemName')}>
          {name}
        </QELText>
        <QELText style={styles.price}>{price}</QELText>
        <QELText style={styles.menuCardSubtitle} testID={tID('qelsmallmenucard/cost-calories')}>
          {calories}
        </QELText>
      </View>
      <View>
        <Picture uri={thumbnailOf(product.images)} isDish style={styles.menuCardImage} />
        <IconDrawing drawing={GrayVerticalTexture} style={styles.textureContainer} />
        {badge && <QELMenuBadge {...badge} />}
      </View>
      {!isAvailable && <View style={styles.unavailableCard} />}
    </Pressable>
  );
});

/** Milliseconds that a card must be visible before its product is loaded. */
const LOAD_DELAY = 250;

/** Whether choices can cost extra. The menu does not contain that, so the product is loaded. */
const useHasPaidOptions = ({ id, isCustomized }: MenuProduct) => {
  const { getMenuCategoryProductsByProductIDThunk: getProduct } = useMenuOperations();
  // Holds an id rather than a flag, so an answer cannot pass to another product. If the card
  // changes from product A to B, 'A' no longer equals the id and the prefix is gone at once.
  const [paidProductId, setPaidProductId] = useState('');
  useOnChange([id], () => {
    // A product that cannot be customized has no choices to pay for, so no request is made.
    if (!isCustomized) return;
    // Clearing the timer cannot stop a request that has started, so this flag discards its late
    // answer. If the cleanup runs after 100 ms, nothing is requested; after 300 ms the request is
    // under way and its result is ignored.
    let isShown = true;
    const timer = setTimeout(async () => {
      const detail = await getProduct(id);
      // A failed load counts as having paid options: the card then says "starting at" instead of
      // presenting a price that might be too low as final.
      if (isShown && (!detail.ok || offersPaidOptions(detail.value))) setPaidProductId(id);
    }, LOAD_DELAY);
    return () => {
      isShown = false;
      clearTimeout(timer);
    };
  });
  return paidProductId === id;
};
