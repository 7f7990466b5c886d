/*
 * Loads the home page's template and draws each of its modules under the name of its kind. The
 * content is fetched once and kept in state, and `draw` chooses the component by the module's
 * `ui`. Two placeholders, one failed and one still loading, follow the modules and do not depend
 * on the request.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ModulesPlaceholder } from '@/screens/home/ModulesPlaceholder';
import { QELCampaignPromotional } from '@/screens/home/QELCampaignPromotional';
import { QELCardWrapperFooterPromotion } from '@/screens/home/QELCardWrapperFooterPromotion';
import { QELGroupOrder } from '@/screens/home/QELGroupOrder';
import { QELRecentReorderList } from '@/screens/home/QELRecentReorderList';
import { QELSingleCardModule } from '@/screens/home/QELSingleCardModule';
import { qelHomePageAPI } from '@/services/content';
import type { HomeModule } from '@/types/content';
import { Example } from './Example';

const nothing = () => {};

/** The home page's modules, with the content of the gateway. The suggestions also serve as recent dishes. */
export const HomePage = () => {
  // Empty until the answer arrives, so at first the page consists of the two placeholders.
  const [modules, setModules] = useState<HomeModule[]>([]);
  useEffect(() => {
    // A missing page, missing data or missing modules all end as an empty list, which keeps the
    // `map` below from failing.
    void qelHomePageAPI.getHomePageTemplate('').then((page) => setModules(page?.data?.modules ?? []));
  }, []);
  return (
    <>
      {modules.map((module) => (
        <Example key={module.id} name={module.ui}>
          {draw(module)}
        </Example>
      ))}
      <Example name="failed">
        <ModulesPlaceholder hasFailed reload={nothing} />
      </Example>
      <Example name="on its way">
        <ModulesPlaceholder hasFailed={false} reload={nothing} />
      </Example>
    </>
  );
};

/**
 * Declared after the component that uses it. This works because `HomePage` calls it while
 * rendering, when the whole file has already been evaluated.
 */
const draw = (module: HomeModule): ReactNode => {
  switch (module.ui) {
    case 'single_card_module':
      return <QELSingleCardModule module={module} onPress={nothing} onViewAll={nothing} />;
    case 'hero_shotGlasses':
      return <QELCardWrapperFooterPromotion module={module} onPress={nothing} />;
    case 'modal':
      return <QELCampaignPromotional module={module} onOpen={nothing} />;
    case 'articleModule':
      return <QELGroupOrder item={module} onClickArticleBtn={nothing} />;
    // The list expects dishes of an order, so the suggestions are reshaped: the entity's id
    // becomes `chainproductId`, and the cost becomes a number, '5.49' turning into 5.49. The
    // dishes all have `id` 1 and are told apart by `chainproductId`. Day and quantity are made up.
    case '2_up_carousel':
      return (
        <QELRecentReorderList
          onAdd={nothing}
          onViewAll={nothing}
          dishes={module.entity.map(({ id, name, image, isAvailable, cost }) => ({
            id: 1,
            day: '1/6',
            chainproductId: id,
            itemName: name,
            vxltId: '',
            itemQuantity: 1,
            totalCost: Number(cost),
            calories: '',
            isAvailable,
            images: image,
            selections: [],
          }))}
        />
      );
    // A kind without a case leaves its label on the page with nothing below it.
    default:
      return null;
  }
};
