/*
 * Builds the page on which the tacos of a pack are made in turn. useProductPage supplies the
 * selection of the whole pack, and usePackSteps adds the tacos, the progress through them and the
 * question asked in the drawer. The page narrows sections and missing choices to one taco, while
 * the order button at the end covers the pack. Tabs and list may briefly be on different tacos,
 * because the list follows a deferred index.
 */
import { useDeferredValue } from 'react';
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { ProductDescription } from '../ProductDescription';
import { OrderButton, ProductFrame } from '../ProductFrame';
import { SectionList } from '../QELPDPModifierSection';
import { QELPdpHeader } from '../QELPdpHeader';
import { type ProductPageProps, useProductPage } from '../useProductPage';
import { useScrollToMissing } from '../useScrollToMissing';
import { NutritionLink } from './NutritionLink';
import { belongsTo } from './pack';
import { QELTacoOptionDrawerModal } from './QELTacoOptionDrawerModal';
import { TacoTabs } from './TacoTabs';
import { usePackSteps } from './usePackSteps';
import { useScrollToTabs } from './useScrollToTabs';

/** The page of a pack of tacos, which are made one after another and ordered together. */
export const QELProductChoice = (props: ProductPageProps) => {
  const { t } = useTranslation();
  const page = useProductPage(props);
  // The selection and view can be absent, so the footer falls back to the order button and the
  // list of sections to an empty one.
  const { selection, view, product, toggle, changeQuantity } = page;
  // The question holds the props of the modal and the index of the taco it asks about. The drawer
  // gets index 1 while there is no such index.
  const { tacos, progress, question, ...actions } = usePackSteps(page);
  // the tabs change at once and the list follows; until then it ignores presses
  const shownIndex = useDeferredValue(progress.current);
  // Sections and marked choices are filtered by this taco, so they belong together even while the
  // tabs are ahead. After a press that moves from taco 0 to taco 2, progress.current is 2 while
  // this is still taco 0, and the list takes no presses until both agree.
  const taco = tacos[shownIndex];
  const sections = taco ? (view?.sections.filter(({ key }) => belongsTo(taco, key)) ?? []) : [];
  // missing choices of other tacos are shown when the pack is ordered
  const markedMissing = taco ? page.markedMissing.filter((key) => belongsTo(taco, key)) : [];
  // The target is the first marked choice of the shown taco. It is undefined when that taco has
  // none, even if another taco does.
  const { scroller, content, setSectionView } = useScrollToMissing(markedMissing[0]);
  const tabs = useScrollToTabs(taco, { scroller, content }, markedMissing.length > 0);
  // In a pack of three, lastStarted 1 still gives the button for the next taco and 2 gives the
  // order button. It doesn't depend on the tab shown, so going back to an earlier taco keeps the
  // order button.
  const isComplete = progress.lastStarted === tacos.length - 1;
  return (
    <ProductFrame
      page={page}
      scroller={scroller}
      content={content}
      nameEnd={120}
      testIDs={{ back: tID('qelproductchoice/topNavigationBackIcon') }}
      header={
        <QELPdpHeader
          isSmall
          product={product}
          price={page.price}
          calories={page.calories}
          testIDs={{ title: tID('qelproductchoice/productName'), badge: tID('qelproductchoice/badge') }}
        >
          <ProductDescription product={product} testIDs={{ text: tID('qelproductchoice/description') }} />
        </QELPdpHeader>
      }
      footer={
        <>
          {selection && (
            <NutritionLink
              selection={selection}
              tacoIndex={progress.current}
              testID={tID('qelproductchoice/nutritionalInfo')}
            />
          )}
          {!selection || isComplete ? (
            <OrderButton
              page={{ ...page, markedMissing }}
              onPress={actions.order}
              testID={tID(page.line ? 'qelProductDetails/edit-product' : 'qelProductDetails/addProduct')}
            />
          ) : (
            <QELButton
              title={t('menuCategories.nextTaco')}
              disabled={markedMissing.length > 0}
              onPress={() => {
                // The button is disabled while choices of the shown taco are marked as missing, so
                // this doesn't run until the marks are gone.
                actions.next();
                analyticsClick(clickName('menuCategories.nextTaco'), eventsConstants.screenName.pdp);
              }}
              testID={tID('qelproductchoice/nextTaco_button')}
            />
          )}
        </>
      }
    >
      {taco && (
        <>
          <View ref={tabs}>
            <TacoTabs tacos={tacos} progress={progress} onPress={actions.show} />
          </View>
          <View style={{ pointerEvents: shownIndex === progress.current ? 'auto' : 'none' }}>
            <SectionList
              sections={sections}
              parentKey={taco.key}
              shared={{
                isMissingMarked: markedMissing.length > 0,
                onToggle: toggle,
                onQuantityChange: changeQuantity,
                onSectionView: setSectionView,
              }}
            />
          </View>
        </>
      )}
      <QELModal
        {...question.modal}
        Content={
          <QELTacoOptionDrawerModal
            index={question.shown ?? 1}
            onAnswer={actions.answer}
            onCloseModal={() => void question.close()}
          />
        }
      />
    </ProductFrame>
  );
};
