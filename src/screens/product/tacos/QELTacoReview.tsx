/*
 * Lets the guest check and change a pack of identical tacos before ordering. It works on its own
 * selection, started from the choices in the route params, and derives from it a pack in which all
 * tacos are the same. The sections of the first taco stand for the others, while price and
 * calories are those of the pack. Results go back through params.reviewModifier, whose second
 * argument is true only when the guest orders.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { QELButton } from '@/components/QELButton';
import { QELCheckoutButton } from '@/components/QELCheckoutButton';
import { QELTopNavigationForCart } from '@/components/QELTopNavigationForCart';
import { navigate } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useCartContents } from '@/hooks/useCartContents';
import { useConfirmLeave } from '@/hooks/useConfirmLeave';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qeltacoreviewstyle } from '@/styles/tacos';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { formatCalories } from '@/utils/calories';
import { formatPrice } from '@/utils/money';
import { vxltId } from '@/utils/storeSelection';
import { tID } from '@/utils/testId';
import { viewOf } from '../productView';
import { SectionList } from '../QELPDPModifierSection';
import { useProductChoices } from '../useProductChoices';
import { useScrollToMissing } from '../useScrollToMissing';
import { NutritionLink } from './NutritionLink';
import { belongsTo, makeAllSame, tacosOf } from './pack';
import { QELTacoReviewHeader } from './QELTacoReviewHeader';

const { screenName } = eventsConstants;

/** Three identical tacos before they are ordered. Changes apply to all of them. */
export const QELTacoReview = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'QELTacoReview'>>();
  const { theme } = useTheme();
  const styles = qeltacoreviewstyle(theme);
  const { t } = useTranslation();
  const { backHandler, navigation } = useNavigations();
  const { count: itemLength } = useCartContents();
  // The product page keeps its own selection; changes made here reach it only through
  // reviewModifier.
  const selectionState = useProductChoices(params.item, undefined, params.selectedModifier);
  // Derived on every render instead of stored, so a change to the first taco is carried over to
  // the others before anything is shown, priced or handed back. The listener below is registered
  // again when the pack changes, so that it hands over the latest one.
  const pack = selectionState.selection && makeAllSame(selectionState.selection);
  const { markedMissing, markMissing } = selectionState;
  // Scrolls by the marked choices, not by all missing ones, so nothing is marked as a target until
  // the guest tries to order.
  const { scroller, content, setSectionView } = useScrollToMissing(markedMissing[0]);

  // however the guest leaves, the pack keeps the changes made here
  useEffect(
    () => navigation.addListener('beforeRemove', () => pack && params.reviewModifier?.(pack.chosen, false)),
    [navigation, pack, params],
  );

  // another restaurant has other prices, which the page below loads
  const { finish } = useConfirmLeave(false);
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  // State without a setter keeps the restaurant from the first render, as a fixed value to compare
  // later ones with.
  const [initialLocationId] = useState(locationId);
  useOnChange([locationId], () => {
    if (locationId !== initialLocationId) finish();
  });

  // One taco is enough for the list, since the pack is made uniform above.
  const [taco] = tacosOf(params.item);
  // Has to stay below the hooks, which must run in the same order on every render, including those
  // without a selection.
  if (!pack || !taco) return null;
  const view = viewOf(pack);
  const sections = view.sections.filter(({ key }) => belongsTo(taco, key));
  // The view covers the whole pack, so a choice missing in three equal tacos would otherwise count
  // three times, twice under keys that have no row here.
  const missing = view.missing.filter((key) => belongsTo(taco, key));
  const price = formatPrice(view.price);

  // With choices missing it marks them and stays on the screen; the marks also disable the button
  // until they are gone.
  const add = () => {
    analyticsClick(clickName('menuCategories.addtocart'), screenName.tacoReview);
    if (missing.length > 0) return markMissing(missing);
    backHandler();
    // When going back removes this screen, the listener above has already handed over the same
    // choices with false. This later call passes true, so the order request comes last.
    params.reviewModifier?.(pack.chosen, true);
  };
  // Just goes back. The changes aren't passed on here, because the beforeRemove listener does that
  // for every way of leaving.
  const edit = () => {
    analyticsClick(clickName('tacos.editTaco'), screenName.pdp);
    backHandler();
  };
  return (
    <View style={styles.container} testID="qeltacoreview/component">
      <QELTopNavigationForCart
        title={t('tacos.review')}
        leftIcon="arrow-left"
        itemLength={itemLength}
        testIDs={{ back: tID('qeltacoreview/back'), title: tID('qeltacoreview/review-title') }}
        onIconClick={(icon) => (icon === 'cart' ? navigate('QELCart') : edit())}
      />
      <ScrollView ref={scroller} style={styles.list} contentContainerStyle={styles.listContent}>
        <View ref={content}>
          <QELTacoReviewHeader
            product={params.item.product}
            price={price}
            calories={formatCalories(view.calories)}
            sections={sections}
          />
          <SectionList
            sections={sections}
            parentKey={taco.key}
            shared={{
              isMissingMarked: markedMissing.length > 0,
              onToggle: selectionState.toggle,
              onQuantityChange: selectionState.changeQuantity,
              onSectionView: setSectionView,
            }}
          />
        </View>
      </ScrollView>
      <Footer>
        <NutritionLink selection={pack} tacoIndex={0} testID={tID('qeltacoreview/nutrition-info-button')} />
        <QELButton kind="second" title={t('tacos.editTaco')} onPress={edit} testID={tID('qeltacoreview/edit-taco')} />
        <QELCheckoutButton
          title={t('menuCategories.addtocart')}
          totalAmount={price}
          isDisabled={markedMissing.length > 0}
          onPress={add}
          accessibilityLabel={`${t('menuCategories.addtocart')}, ${price}`}
          testID={tID('qeltacoreview/addtocart')}
        />
      </Footer>
    </View>
  );
};
