/*
 * Puts the first menu screen together: it loads the store's menu, shows a shimmer until there is
 * one, and then the searchable categories, favourites and recents. Presses on categories and deals
 * end up in two functions here, which navigate or show a toast. The frame receives the loading
 * state and the toast's ref, so messages from the tabs and from this screen appear in the same
 * place.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import type { PromotionTarget } from '@/components/menu/promotion';
import type { ToastHandle } from '@/components/QELToastMessage';
import { useTabToast } from '@/components/useTabToast';
import { serviceConst } from '@/config/serviceConst';
import { goTo, navigateToTab } from '@/hooks/rootNavigation';
import { useMenuOperations } from '@/hooks/useMenuOperations';
import { useNavigations } from '@/hooks/useNavigations';
import { startTrace } from '@/platform/analyticsClient';
import { exitApp, onBackButton } from '@/platform/backButton';
import { openInApp } from '@/platform/browser';
import { analyticsSubCategorySelect } from '@/services/analytics';
import { subCategoriesOf } from '@/store/menu/products';
import type { MenuCategory } from '@/types/menu';
import { tID } from '@/utils/testId';
import { AllergenLink } from './AllergenLink';
import { MenuFrame } from './MenuFrame';
import { MenuPages } from './MenuPages';
import { QELMenuShimmer } from './placeholders';
import { QELMenuTabs } from './QELMenuTabs';
import { SearchableMenu } from './SearchableMenu';
import { useCurrentOrderNotice } from './useCurrentOrderNotice';
import { useStoreMenu } from './useStoreMenu';

/** The menu of the selected restaurant, with the member's favourites and recent orders. */
export const QELMenu = () => {
  const { getMenuTemplateData } = useMenuOperations();
  const { navigateTo } = useNavigations();
  const { menu, state } = useStoreMenu();
  const toastRef = useRef<ToastHandle>(null);
  const toast = useTabToast(toastRef);
  useCurrentOrderNotice(toastRef);
  // Runs once after the first render. The void makes the effect return undefined, as React would
  // take another value for a cleanup.
  useEffect(() => void startTrace('Menu_Screen').stop(), []);
  useFocusEffect(
    useCallback(() => {
      void getMenuTemplateData();
      // The returned value serves as the cleanup, so the back button leaves the app only while
      // this screen has the focus.
      return onBackButton(exitApp);
    }, [getMenuTemplateData]),
  );

  const open = (category: MenuCategory) => {
    // The first sub-category is reported, if there is one. Navigation follows either way.
    const [tab] = menu ? subCategoriesOf(menu, category) : [];
    if (tab) analyticsSubCategorySelect(tab.name);
    navigateTo('QELMenuCategory', { categoryId: category.id, categoryTitle: category.name });
  };
  // The checks run in order, and the first property found wins. What remains is a target with a
  // category id.
  const follow = (target: PromotionTarget) => {
    if ('page' in target) void openInApp(target.page);
    else if ('tab' in target) navigateToTab(target.tab, target.params);
    else if ('route' in target) goTo(target);
    else {
      // A deal can name a category that this restaurant's menu lacks; that ends in an error toast
      // instead of an empty screen.
      const category = menu?.categories.find(({ id }) => id === target.categoryId);
      if (category) open(category);
      else toastRef.current?.toast({ type: 'error', message: serviceConst.categoryIdNotAvailable });
    }
  };

  return (
    <MenuFrame
      {...state}
      toastRef={toastRef}
      testID={tID('qelmenu/view')}
      testIDs={{ orderBar: tID('qelmenu/qellastpickup') }}
    >
      {menu ? (
        <SearchableMenu menu={menu}>
          <AllergenLink />
          <MenuPages
            menu={<QELMenuTabs categories={menu.categories} onOpen={open} onUseDeal={follow} />}
            toast={toast}
          />
        </SearchableMenu>
      ) : (
        <QELMenuShimmer />
      )}
    </MenuFrame>
  );
};
