/*
 * Renders a product as a large card that opens it on a press. Price, calories, badge and allergens
 * are worked out first, because they are used twice: as visible parts and in one spoken label for
 * the whole card. The component is memoised, so a parent should pass the same onOpen, store and
 * allergen list between renders, or the cards render again.
 */
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { GrayHorizontalTexture } from '@/art/textures';
import { AllergenIcons } from '@/components/menu/AllergenIcons';
import {
  caloriesText,
  dishCardPriceText,
  findAvoidedAllergens,
  type ProductCardProps,
  productBadgeProps,
} from '@/components/menu/productCard';
import { Picture } from '@/components/Picture';
import { dishBadgeText, QELMenuBadge } from '@/components/QELMenuBadge';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { IconDrawing } from '@/icons/IconDrawing';
import { thumbnailOf } from '@/store/menu/products';
import { dishTint, qelLargeMenuCardStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { formatTextWithEllipsis } from '@/utils/text';

/** A product with a large picture. The card opens it, and a button adds it. */
export const QELLargeMenuCard = memo(
  ({ product, categoryTitle, avoidedAllergens, store, onOpen }: ProductCardProps) => {
    const { theme } = useTheme();
    const styles = qelLargeMenuCardStyle(theme);
    const { t } = useTranslation();
    const { name, isAvailable } = product;
    const price = dishCardPriceText(product);
    const calories = caloriesText(product);
    // Decides two things: this brand gets a texture over the picture, and it compares the product
    // with an empty allergen list.
    const isGrill = checkAppBrandName('doviks');
    // the grill brand shows no allergens here
    const allergens = findAvoidedAllergens(product, isGrill ? [] : avoidedAllergens);
    // May be empty, in which case the card has neither a badge nor a spoken part for it.
    const badge = productBadgeProps(product, categoryTitle, store);
    // Parts that do not apply are undefined, false or empty and are filtered out before joining. A
    // dish "Soup" with "$5" and "300 Cal" but no badge or allergens reads "Soup, $5, 300 Cal". The
    // name is spoken in full here, while the visible title is shortened by formatTextWithEllipsis
    // with a limit of 35.
    const spokenParts = [
      name,
      badge && dishBadgeText(badge),
      price,
      calories,
      ...allergens.avoided.map(({ title }) => title),
      allergens.canBeReplaced && t('productDetail.substitutionsAvailable'),
    ];
    // An unavailable product gets a cover over the card but can still be opened, as the press
    // handler does not look at availability.
    return (
      <View style={styles.cell}>
        <Pressable
          role="button"
          aria-label={spokenParts.filter(Boolean).join(', ')}
          onPress={() => onOpen(product)}
          style={({ pressed }) => [styles.cardContainer, pressed && styles.pressed]}
          testID={tID('qellargemenucard/view')}
        >
          <View>
            <Picture
              uri={thumbnailOf(product.images)}
              isDish
              isLarge
              style={[styles.imageLargeCard, dishTint(theme, product)]}
              testIDs={{ message: tID('qellargemenucard/imagenotAvaialabe') }}
            />
            <AllergenIcons allergens={allergens.avoided} style={styles.allergenView} />
            {isGrill && <IconDrawing drawing={GrayHorizontalTexture} style={styles.textureContainer} />}
          </View>
          <View style={styles.subTitleBox}>
            <QELText style={styles.title} testID={tID('qellargemenucard/itemName')}>
              {formatTextWithEllipsis(name, 35)}
            </QELText>
            <QELText style={styles.price}>{price}</QELText>
            <QELText style={styles.subTitle} testID={tID('qellargemenucard/calories')}>
              {calories}
            </QELText>
            {allergens.canBeReplaced && (
              <QELText style={styles.footerTxt} testID={tID('qellargemenucard/substitutionsAvailable')}>
                {t('productDetail.substitutionsAvailable')}
              </QELText>
            )}
          </View>
          {!isAvailable && <View style={styles.unavailableCard} />}
          {badge && <QELMenuBadge {...badge} />}
        </Pressable>
      </View>
    );
  },
);
