/*
 * Draws the choices of one suggested dish in a scroll view, with a button below that shows the
 * price and saves. The choices live in `useAddOn`: presses in the section list go to its `toggle`
 * and `changeQuantity`, and the page is drawn again from the `view` it returns. Until there is a
 * view, the product from the menu supplies the picture, the texts and a price, and a shimmer
 * stands in for the sections. A failure replaces all of this with a panel that can reload.
 */
import { useDeferredValue } from 'react';
import { ScrollView, View } from 'react-native';
import { MessagePanel } from '@/components/MessagePanel';
import { priceWithDefaultChoices } from '@/components/menu/productCard';
import { Picture } from '@/components/Picture';
import { QELCheckoutButton } from '@/components/QELCheckoutButton';
import { QELText } from '@/components/QELText';
import { QELToastMessage } from '@/components/QELToastMessage';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { thumbnailOf } from '@/store/menu/products';
import { dishTint } from '@/styles/menu';
import { addOnStyles } from '@/styles/suggestions';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuProduct } from '@/types/menu';
import { formatCalories } from '@/utils/calories';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { SectionList } from '../QELPDPModifierSection';
import { QELProductDetailsShimmer } from '../QELProductDetailsShimmer';
import { SoldOut } from '../SoldOut';
import { type AddOnOptions, useAddOn } from './useAddOn';

/**
 * `productId` is left out because the component takes it from `product`, so the two cannot
 * disagree. The other options pass through to `useAddOn`.
 */
interface Props extends Omit<AddOnOptions, 'productId'> {
  product: MenuProduct;
  /** The screen names for analytics, for choices and for the button. */
  screens: { choice: string; button: string };
  /**
   * Only handed on to the sold-out message; the layout here is the same with or without it.
   */
  inSheet?: boolean;
}

/** The choices of a suggested dish and the button that adds it. */
export const AddOnChoices = ({ product: menuProduct, screens, inSheet, ...addOn }: Props) => {
  const { theme } = useTheme();
  const styles = addOnStyles(theme);
  const { t } = useTranslation();
  // render the title first and the rest right after it
  const isOpened = useDeferredValue(true, false);
  const { selection, view, toggle, changeQuantity, ...state } = useAddOn({ ...addOn, productId: menuProduct.id });
  // Once a selection exists, its loaded product wins over the one from the menu, so the
  // availability, the picture and the description can change after loading.
  const product = selection?.detail.product ?? menuProduct;
  const isSoldOut = state.isGone || !product.isAvailable;
  // The test is on `view` and not on its price, so a loaded price of 0 is shown as it is and does
  // not fall back to the price with default choices.
  const price = formatPrice(view ? view.price : priceWithDefaultChoices(menuProduct));
  const title = t('productDetail.saveSelection');
  // The click is reported before the save starts, so it counts whatever becomes of the save.
  const save = () => {
    analyticsClick(clickName('productDetail.saveSelection'), screens.button);
    state.save();
  };
  // This return has to stay below the hooks, because React needs the same hooks in every render.
  // `useAddOn` therefore already runs in the first, empty render.
  if (!isOpened) return null;
  // A dish that is gone skips this panel even if there is a failure, and gets the sold-out message
  // below, without a button to try again.
  if (state.failure && !state.isGone)
    return (
      <MessagePanel
        iconName="tomato-splat"
        title={t('networkError.wentRogue')}
        button={{ title: t('networkError.tryAgain'), onPress: state.reload }}
      />
    );
  // The toast and the foot are outside the scroll view, so they stay in place while the choices
  // scroll. Sold out is checked before `view`, so a loaded dish that is sold out shows no
  // sections. The button needs a view, no missing section and an available dish: with one of two
  // required options taken, that section is still in `view.missing` and the button stays disabled.
  // An empty calorie text is filtered out, so the price then stands without a separator.
  return (
    <>
      <QELToastMessage ref={state.toasts} inFlow />
      <ScrollView style={styles.list} contentContainerStyle={styles.listContent}>
        <View style={styles.header}>
          <Picture uri={thumbnailOf(product.images)} isDish style={[styles.picture, dishTint(theme, product)]} />
          <View style={styles.texts}>
            <QELText style={styles.description}>{product.desc}</QELText>
            <QELText style={styles.facts}>
              {[price, formatCalories(view?.calories ?? menuProduct.baseCal)].filter(Boolean).join(' · ')}
            </QELText>
          </View>
        </View>
        {isSoldOut ? (
          <SoldOut inSheet={inSheet} />
        ) : view ? (
          <SectionList
            sections={view.sections}
            shared={{
              isMissingMarked: false,
              onToggle: toggle,
              onQuantityChange: changeQuantity,
              onSectionView: ignoreView,
              screenName: screens.choice,
            }}
          />
        ) : (
          <QELProductDetailsShimmer isKnown />
        )}
      </ScrollView>
      <View style={styles.foot}>
        <QELCheckoutButton
          title={title}
          totalAmount={price}
          isDisabled={!view || view.missing.length > 0 || isSoldOut}
          busy={state.isSaving}
          onPress={save}
          accessibilityLabel={`${title}, ${price}`}
          testID={tID('qelmenusuggestedsellmodal/saveButton')}
        />
      </View>
    </>
  );
};

/** There is no need to scroll to missing choices, because the button is disabled until all are made. */
const ignoreView = () => {};
