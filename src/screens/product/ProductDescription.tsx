/*
 * Shows the description, the ingredients or both, depending on the brand and on whether the
 * product is a combo. A combo never lists ingredients; the smoothie brand puts a note before its
 * description. For other products with known ingredients, the smoothie brand shows them under a
 * header in place of the description, while elsewhere they follow the description without a
 * header.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuProduct } from '@/types/menu';
import { tID } from '@/utils/testId';

interface Props {
  product: Partial<MenuProduct>;
  testIDs: { text: string };
}

/** The description of a product. For a smoothie this is the list of ingredients, if known. */
export const ProductDescription = ({ product, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  const { t } = useTranslation();
  const { desc, ingredients, isComboPack } = product;
  const isSmoothieBrand = checkAppBrandName('pomelin');
  // The `!!` turns a missing or empty text into false, so that the condition in the markup yields
  // nothing instead of a bare string, which React Native does not accept outside a text component.
  const isListed = !isComboPack && !!ingredients;
  return (
    <>
      {!!desc && !(isSmoothieBrand && isListed) && (
        <QELText style={styles.descriptionText} testID={testIDs.text}>
          {isSmoothieBrand && isComboPack && t('productDetail.note')}
          {desc}
        </QELText>
      )}
      {isListed && (
        <View>
          {isSmoothieBrand && (
            <QELText
              accessibilityRole="header"
              style={styles.ingredientHeader}
              testID={tID('qelProductDetails/ingredients')}
            >
              {t('productDetail.ingredientsHeader')}
            </QELText>
          )}
          <QELText style={styles.descriptionText} testID={tID('qelProductDetails/productcost')}>
            {ingredients}
          </QELText>
        </View>
      )}
    </>
  );
};
