import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELInformationProductCategory } from '@/components/menu/QELInformationProductCategory';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELNutritionModal } from './QELNutritionModal';
import { ResetToOriginalModal } from './ResetToOriginalModal';
import type { Selection } from './selection';

interface Props {
  selection: Selection;
  /** Undefined if the product already follows its recipe. */
  onReset?: () => void;
}

/** Links to nutrition facts and to reset the product. */
export const ProductLinks = ({ selection, onReset }: Props) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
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

/** A row that opens something. */
export const LinkRow = ({ text, onPress, testID }: { text: ClickKey; onPress: () => void; testID: string }) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  const { t } = useTranslation();
  const press = () => {
    onPress();
    analyticsClick(clickName(text), eventsConstants.screenName.pdp);
  };
  return (
    <Pressable
      role="button"
      onPress={press}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      testID={testID}
    >
      <QELText style={styles.nutritionalText}>{t(text)}</QELText>
      <Icon name="chevron-right-small" width={12} height={12} fill={look(theme).ink} />
    </Pressable>
  );
};
