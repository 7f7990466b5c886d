/*
 * Shows the links below the choices and the modals they open. A combo gets an allergen text in
 * place of the nutrition link, and the reset link appears only if the parent passes `onReset`. A
 * link only sets which sheet is open; the modals follow from that value.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { QELInformationProductCategory } from '@/components/menu/QELInformationProductCategory';
import { QELModal } from '@/components/QELModal';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { LinkRow } from './LinkRow';
import type { ProductChoices } from './productChoices';
import { QELNutritionModal } from './QELNutritionModal';
import { ResetToOriginalModal } from './ResetToOriginalModal';

interface Props {
  selection: ProductChoices;
  /** Undefined if the product already follows its recipe. */
  onReset?: () => void;
}

/** Links to nutrition facts and to reset the product. */
export const ProductLinks = ({ selection, onReset }: Props) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  // One value instead of two flags, so that both modals cannot be open together. Undefined means
  // that neither is.
  const [sheet, setSheet] = useState<'nutrition' | 'reset'>();
  const { product } = selection.detail;
  const close = () => setSheet(undefined);
  return (
    <>
      {product.isComboPack && <QELInformationProductCategory text="allergens.allergensBottomText" />}
      <View style={styles.links}>
        {!product.isComboPack && (
          <LinkRow
            text="productDetail.nutritionalInfo"
            onPress={() => setSheet('nutrition')}
            testID={tID('qelproductchoice/nutritionalInfo')}
          />
        )}
        {onReset && (
          <LinkRow
            text="productDetail.resetToOriginal"
            onPress={() => setSheet('reset')}
            testID={tID('qelProductDetails/resetToOriginal')}
          />
        )}
      </View>
      <QELModal
        isVisible={sheet === 'nutrition'}
        onClose={close}
        Content={<QELNutritionModal selection={selection} onCloseModal={close} />}
      />
      <QELModal
        isVisible={sheet === 'reset'}
        onClose={close}
        Content={
          <ResetToOriginalModal
            onPressReset={() => {
              // The sheet has to be cleared here, because the modal's visibility does not depend
              // on `onReset`: if the reset takes the link away, the modal would otherwise stay
              // open.
              close();
              onReset?.();
            }}
            onCloseModal={close}
          />
        }
      />
    </>
  );
};
