/*
 * Shows one category of the loaded menu, chosen by the id in the route, together with its tabs.
 * The selected tab id and the menu lead to a shown category, and the title, products, analytics
 * and list key are all derived from that on each render, so nothing is copied into state. A
 * placeholder stands in until there is a menu, and a message if the category is not in it.
 * MenuFrame receives the loading state and the title around all three cases.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { MessagePanel } from '@/components/MessagePanel';
import { openProduct, reportProductList } from '@/components/menu/productActions';
import { isGreatestHitsCategory } from '@/components/menu/productCard';
import { QELInformationProductCategory } from '@/components/menu/QELInformationProductCategory';
import type { ToastHandle } from '@/components/QELToastMessage';
import { screenNames } from '@/config/appConstants';
import { useAppDispatch } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { analyticsSubCategorySelect } from '@/services/analytics';
import { getCategoryProducts, subCategoriesOf } from '@/store/menu/products';
import type { MenuProduct, MenuSubCategory } from '@/types/menu';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { GreatestHits } from './GreatestHits';
import { MenuFrame } from './MenuFrame';
import { ProductList } from './ProductList';
import { CardsPlaceholder } from './placeholders';
import { SearchableMenu } from './SearchableMenu';
import { SubCategoryTabs } from './SubCategoryTabs';
import { useStoreMenu } from './useStoreMenu';

/** The products of a category or of one of its tabs. */
export const QELMenuCategory = () => {
  const { categoryId, categoryTitle } = useRoute<RouteProp<RouteParams, 'QELMenuCategory'>>().params;
  const dispatch = useAppDispatch();
  const { menu, state } = useStoreMenu();
  const [tabId, setTabId] = useState('');
  // Set only by the list that has a title drawing. The frame's title stays blank while the drawing
  // is visible, so the name does not appear twice: at offset 140 it is still blank, at 141 it is
  // shown.
  const [isScrolled, setScrolled] = useState(false);

  const category = menu?.categories.find(({ id }) => id === categoryId);
  const tabs = menu && category ? subCategoriesOf(menu, category) : [];
  // Falls back in steps, so an id that is not among the tabs does no harm. With tabs A and B,
  // pressing B shows B; if a later menu has only A, A is shown. A category without tabs is shown
  // itself.
  const shownCategory: MenuSubCategory | undefined = tabs.find(({ id }) => id === tabId) ?? tabs[0] ?? category;
  // With tabs this is the tab's name, not the category's. The title from the route fills in until
  // the menu is there.
  const title = shownCategory?.name ?? categoryTitle ?? '';
  const products = menu && shownCategory ? getCategoryProducts(menu, shownCategory) : [];
  const hasTitleDrawing = isGreatestHitsCategory(title);
  const toastRef = useRef<ToastHandle>(null);

  // The keys are the two ids and not the products, which are computed again on every render. An
  // empty list is not reported.
  useOnChange([menu?.locationId, shownCategory?.id], () => {
    if (products.length) dispatch(reportProductList(title, products));
  });

  const open = (product: MenuProduct) => dispatch(openProduct(product, title));
  // The new id also changes the key of ProductList, so React mounts a new list instead of reusing
  // the old one with its scroll position.
  const openTab = (tab: MenuSubCategory) => {
    setTabId(tab.id);
    analyticsSubCategorySelect(tab.name.toLowerCase());
  };

  return (
    <MenuFrame
      {...state}
      title={hasTitleDrawing && !isScrolled ? '' : title}
      toastRef={toastRef}
      testID={tID(hasTitleDrawing ? 'qelmenucategory/container-cat-001' : 'qelmenucategory/scrollview')}
      testIDs={{ orderBar: tID('qelmenucategory/qellastpickup') }}
    >
      {!menu ? (
        <CardsPlaceholder />
      ) : !shownCategory ? (
        <EmptyCategory />
      ) : (
        <SearchableMenu
          menu={menu}
          tabs={tabs.length > 0 && <SubCategoryTabs tabs={tabs} chosen={shownCategory} onTabChange={openTab} />}
        >
          <ProductList
            key={shownCategory.id}
            products={products}
            categoryTitle={title}
            onOpen={open}
            ListHeaderComponent={hasTitleDrawing ? <GreatestHits title={title} /> : undefined}
            onScroll={
              hasTitleDrawing
                ? ({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > TITLE_DRAWING_END)
                : undefined
            }
            ListEmptyComponent={EmptyCategory}
            ListFooterComponent={QELInformationProductCategory}
            testID={hasTitleDrawing ? tID('qelmenucategory/scrollview-cat-001') : undefined}
          />
        </SearchableMenu>
      )}
    </MenuFrame>
  );
};

/** The scroll position, in points, at which the title drawing is out of sight. */
const TITLE_DRAWING_END = 140;

/** The category does not exist in this menu or is empty, for example after following a link. */
const EmptyCategory = () => {
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  return (
    <MessagePanel
      iconName="tomato-splat"
      screen={screenNames.somethingWrong}
      title={t('menuSearch.noResults')}
      button={{ title: t('home.exploreMenu'), onPress: () => navigateTo('QELMenu') }}
    />
  );
};
