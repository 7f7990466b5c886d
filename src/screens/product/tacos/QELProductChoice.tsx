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
import { useWayToMissing } from '../useWayToMissing';
import { NutritionLink } from './NutritionLink';
import { isIn } from './pack';
import { QELTacoOptionDrawerModal } from './QELTacoOptionDrawerModal';
import { TacoTabs } from './TacoTabs';
import { useStepStart } from './useStepStart';
import { useSteps } from './useSteps';

/** The page of a pack of tacos, which are made one after another and ordered together. */
export const QELProductChoice = (props: ProductPageProps) => {
  const { t } = useTranslation();
  const page = useProductPage(props);
  const { selection, view, product, toggle, count } = page;
  const { tacos, steps, question, ...make } = useSteps(page);
  // the tabs change at once and the list follows; until then it ignores presses
  const listed = useDeferredValue(steps.taco);
  const taco = tacos[listed];
  const sections = taco ? (view?.sections.filter(({ key }) => isIn(taco, key)) ?? []) : [];
  // missing choices of other tacos are shown when the pack is ordered
  const refused = taco ? page.refused.filter((key) => isIn(taco, key)) : [];
  const { scroller, content, keepPlace } = useWayToMissing(refused[0]);
  const tabs = useStepStart(taco, { scroller, content }, refused.length > 0);
  const isWhole = steps.made === tacos.length - 1;
  return (
    <ProductFrame
      page={page}
      scroller={scroller}
      content={content}
      nameEnd={120}
      header={
        <QELPdpHeader isSmall product={product} price={page.price} calories={page.calories}>
          <ProductDescription product={product} />
        </QELPdpHeader>
      }
      footer={
        <>
          {selection && <NutritionLink selection={selection} taco={steps.taco} />}
          {!selection || isWhole ? (
            <OrderButton page={{ ...page, refused }} onPress={make.order} />
          ) : (
            <QELButton
              title={t('menuCategories.nextTaco')}
              disabled={refused.length > 0}
              onPress={() => {
                make.next();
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
            <TacoTabs tacos={tacos} steps={steps} onPress={make.show} />
          </View>
          <View style={{ pointerEvents: listed === steps.taco ? 'auto' : 'none' }}>
            <SectionList
              sections={sections}
              by={taco.key}
              page={{ isRefused: refused.length > 0, onToggle: toggle, onCount: count, onPlace: keepPlace }}
            />
          </View>
        </>
      )}
      <QELModal
        {...question.modal}
        Content={
          <QELTacoOptionDrawerModal
            taco={question.shown ?? 1}
            onAnswer={make.answer}
            onCloseModal={() => void question.close()}
          />
        }
      />
    </ProductFrame>
  );
};
