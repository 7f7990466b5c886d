/*
 * Wraps a menu list and swaps it for whatever the search yields. Typed text goes to the field's
 * own state and to the search hook, whose result picks one of four contents, in this order:
 * results, the empty message, a failure with a retry button, or the list passed as children.
 * Opening a result or clearing the field resets both states, which brings the list back.
 */
import { type ReactNode, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { MessagePanel } from '@/components/MessagePanel';
import { QELDisclaimerPrice } from '@/components/price/QELDisclaimerPrice';
import { ScreenReaderText } from '@/components/ScreenReaderText';
import { WhenIdle } from '@/components/WhenIdle';
import { screenNames } from '@/config/appConstants';
import { checkAppBrandName } from '@/config/brand';
import { goTo } from '@/hooks/rootNavigation';
import { useMenuSearch } from '@/hooks/useMenuSearch';
import { useTranslation } from '@/i18n/translate';
import { analyticsSearchMenu } from '@/services/analytics';
import type { LoadedMenu } from '@/store/menu/slice';
import { qelMenuCategoryStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuSearchResult } from '@/types/menu';
import { tID } from '@/utils/testId';
import { MenuSearchBar } from './MenuSearchBar';
import { QELMenuSearchEmpty } from './QELMenuSearchEmpty';
import { QELMenuSearchList } from './QELMenuSearchList';

interface Props {
  menu: LoadedMenu;
  /** Above the list; hidden during a search. */
  tabs?: ReactNode;
  /** The list, replaced by search results. */
  children: ReactNode;
}

/** A list of the menu. The smoothie brand has a search field above it. */
export const SearchableMenu = ({ menu, tabs, children }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // What the field shows, and what a retry searches for. The hook's searchText is separate and is
  // the one quoted with the results.
  const [text, setText] = useState('');
  const { searchText, results, hasNoResults, failure, isSearching, search, clear } = useMenuSearch();

  // The field is updated without waiting for the search, so typing stays responsive.
  const changeText = (typed: string) => {
    setText(typed);
    void search(typed);
  };
  // Both must be reset together: otherwise the field would be empty above old results, or keep its
  // text above the full list.
  const clearSearch = () => {
    setText('');
    clear();
  };
  // The product is undefined if the menu has no entry for the id, so productId is passed as well.
  // The dish's own name serves as categoryTitle.
  const open = ({ productId, name: categoryTitle }: MenuSearchResult) => {
    const product = menu.products[productId]?.product;
    goTo({ route: 'QELProductDetails', params: { productId, product, categoryTitle } });
    analyticsSearchMenu(searchText);
    clearSearch();
  };

  // Serves as the heading and as the spoken text. One result takes the singular key and three take
  // the plural. With none there is no count, so the screen reader text falls through to the
  // failure.
  const resultCountText = results.length
    ? `${results.length}${t(results.length === 1 ? 'menuSearch.result' : 'menuSearch.results')}${searchText.trim()}${t('menuSearch.forMenu')}`
    : '';

  return (
    <>
      {checkAppBrandName('pomelin') && (
        <View style={qelMenuCategoryStyle(theme).top} testID={tID('qelmenusearchlist/list-view')}>
          <MenuSearchBar
            text={text}
            isSearching={isSearching}
            onSearchMenu={changeText}
            onClearMenu={() => {
              // The keyboard is closed here and not in clearSearch, which also runs when a result
              // is opened.
              Keyboard.dismiss();
              clearSearch();
            }}
          />
          <QELDisclaimerPrice />
          <ScreenReaderText text={hasNoResults ? t('menuSearch.noResults') : resultCountText || failure} />
        </View>
      )}
      {results.length === 0 && tabs}
      <WhenIdle>
        {results.length > 0 ? (
          <QELMenuSearchList products={menu.products} results={results} heading={resultCountText} onOpen={open} />
        ) : hasNoResults ? (
          <QELMenuSearchEmpty searchText={searchText} />
        ) : failure ? (
          <MessagePanel
            iconName="tomato-splat"
            screen={screenNames.somethingWrong}
            title={failure}
            button={{ title: t('networkError.tryAgain'), onPress: () => void search(text), busy: isSearching }}
          />
        ) : (
          children
        )}
      </WhenIdle>
    </>
  );
};
