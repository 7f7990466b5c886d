/*
 * Builds the three tabs of the menu and decides which one opens first. The categories come from
 * the parent as a finished element, while favourites and recents depend on membership: guests get
 * the empty views, so the member lists are not mounted for them. The route's page parameter picks
 * the first tab and is cleared when the screen loses focus.
 */
import { type NavigationProp, type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { type ReactNode, useCallback } from 'react';
import { QELHorizontalScrollView } from '@/components/QELHorizontalScrollView';
import type { ToastOptions } from '@/components/QELToastMessage';
import { WhenIdle } from '@/components/WhenIdle';
import { useIsMember } from '@/hooks/useIsMember';
import { useTranslation } from '@/i18n/translate';
import type { MenuPageParams } from '@/types/routes';
import { QELEmptyContent, QELEmptyRecent } from './emptyLists';
import { QELFavoritesTabs } from './QELFavoritesTabs';
import { QELRecentsTabs } from './QELRecentsTabs';

interface Props {
  /** The categories. */
  menu: ReactNode;
  toast: (toast: ToastOptions) => void;
}

/** The menu's three tabs: all dishes, favourites and recent orders. */
export const MenuPages = ({ menu, toast }: Props) => {
  const { t } = useTranslation();
  const isMember = useIsMember();
  const initialPage = useInitialPage();
  // The order matters: useInitialPage returns an index into this array, so moving the recents
  // means changing the 2 there.
  const tabs = [
    {
      TabTitle: t('Tabs.Menu'),
      accessibilityLabel: t('accessiblityLabel.menu'),
      Component: <WhenIdle>{menu}</WhenIdle>,
    },
    {
      TabTitle: t('Tabs.Favorites'),
      accessibilityLabel: t('tIdAccessiblityLabel.favorites'),
      Component: <WhenIdle>{isMember ? <QELFavoritesTabs toast={toast} /> : <QELEmptyContent />}</WhenIdle>,
    },
    {
      TabTitle: t('Tabs.Recents'),
      accessibilityLabel: t('tIdAccessiblityLabel.recents'),
      Component: <WhenIdle>{isMember ? <QELRecentsTabs toast={toast} /> : <QELEmptyRecent />}</WhenIdle>,
    },
  ];
  return <QELHorizontalScrollView QELTabsName={tabs} initialPage={initialPage} />;
};

/** Another screen can open a certain page. On the next visit it is the menu again. */
const useInitialPage = () => {
  const { params } = useRoute<RouteProp<MenuParams, 'menu'>>();
  const navigation = useNavigation<NavigationProp<MenuParams, 'menu'>>();
  const page = params?.page;
  useFocusEffect(
    useCallback(() => {
      // Without a page there is nothing to clear, so no cleanup is registered. That also ends the
      // cycle, as clearing the page runs this effect again.
      if (!page) return;
      return () => {
        navigation.setParams({ page: undefined });
        // otherwise a press on the tab would open that page again
        navigation.getParent()?.setParams({ screen: undefined, params: undefined });
      };
    }, [page, navigation]),
  );
  // A page of "recents" gives 2, the third tab. Any other value, or none, gives 0, the categories.
  return page === 'recents' ? 2 : 0;
};

type MenuParams = { menu: MenuPageParams | undefined };
