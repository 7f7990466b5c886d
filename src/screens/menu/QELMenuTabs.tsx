/*
 * Builds the scrolling start page of the menu: a promotion if the home page content has one, then
 * a row for each category, then the product information. It holds no state, and presses go to the
 * caller through the two callbacks. The promotion sits in its own error boundary, so that an error
 * while it renders does not take the categories with it.
 */
import { ScrollView } from 'react-native';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { findMenuPromotion, type PromotionTarget } from '@/components/menu/promotion';
import { QELInformationProductCategory } from '@/components/menu/QELInformationProductCategory';
import { useAppSelector } from '@/hooks/store';
import { qelMenuCategoryStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuCategory } from '@/types/menu';
import { tID } from '@/utils/testId';
import { QELCategoryList } from './QELCategoryList';
import { QELMenuPromotion } from './QELMenuPromotion';

interface Props {
  /**
   * Shown in the given order. Only the first picture is used, and a category without pictures gets
   * no titleImage.
   */
  categories: readonly MenuCategory[];
  onOpen: (category: MenuCategory) => void;
  onUseDeal: (target: PromotionTarget) => void;
}

/** The promotion and the categories of the menu. */
export const QELMenuTabs = ({ categories, onOpen, onUseDeal }: Props) => {
  const { theme } = useTheme();
  // The promotion comes from the home page's modules in the store, not from the menu.
  const promotion = useAppSelector(({ homepageReducer }) => findMenuPromotion(homepageReducer.module.modules));
  const styles = qelMenuCategoryStyle(theme);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.listContent}
      testID={tID('qelmenu/flatlist-data')}
    >
      <ErrorBoundary>{promotion && <QELMenuPromotion promotion={promotion} onUseDeal={onUseDeal} />}</ErrorBoundary>
      {categories.map((category, index) => (
        <QELCategoryList
          key={category.id}
          titleMessage={category.name}
          titleImage={category.images[0]?.url}
          index={index}
          onPressItem={() => onOpen(category)}
        />
      ))}
      <QELInformationProductCategory />
    </ScrollView>
  );
};
