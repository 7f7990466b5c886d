/*
 * Draws pulsing shapes in place of menu content: category rows under a banner, product cards, or a
 * plain list of dishes. Each of these three placeholders is a single accessible progress bar, so a
 * screen reader meets one loading label instead of a series of empty boxes. They hold no state and
 * fetch nothing; the theme and the app's brand decide how they look. The category and card
 * placeholders also start with a shared search field, which appears for one brand only.
 */
import { View } from 'react-native';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import {
  categoryListStyles,
  menuShimmerStyles,
  qelLargeMenuCardStyle,
  qelMenuCategoryStyle,
  qelmenupromotion,
} from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';

/** The placeholder of the categories. */
export const QELMenuShimmer = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const row = categoryListStyles(theme);
  const promotion = qelmenupromotion(theme);
  // In a style array the later entry wins, so picture overrides imageStyle wherever both set the
  // same property.
  const { title, picture, banner } = menuShimmerStyles(theme);
  return (
    <View accessible role="progressbar" aria-label={t('accessiblityLabel.loading')} testID="qelmenu/shimmer">
      <SearchPlaceholder />
      <View style={promotion.bannerContainer}>
        <QELShimmerPlaceholder shimmerStyle={banner} />
      </View>
      {[0, 1, 2, 3, 4].map((index) => (
        <View key={index} style={row.row}>
          <View style={row.rewardText}>
            <QELShimmerPlaceholder shimmerStyle={title} />
          </View>
          <QELShimmerPlaceholder shimmerStyle={[row.imageStyle, picture]} />
        </View>
      ))}
    </View>
  );
};

/** The placeholder of a category's products. */
export const CardsPlaceholder = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const card = qelLargeMenuCardStyle(theme);
  const { picture, name, price } = menuShimmerStyles(theme);
  // Three rows are drawn below, so two columns give 3 × 2 = 6 cards for pomelin and one column
  // gives 3 for other brands.
  const columns = checkAppBrandName('pomelin') ? [0, 1] : [0];
  return (
    <View accessible role="progressbar" aria-label={t('accessiblityLabel.loading')} testID="qelmenucategory/shimmer">
      <SearchPlaceholder />
      {[0, 1, 2].map((row) => (
        <View key={row} style={card.row}>
          {columns.map((column) => (
            <View key={column} style={card.cardContainer}>
              <QELShimmerPlaceholder shimmerStyle={[card.imageLargeCard, picture]} />
              <View style={card.subTitleBox}>
                <QELShimmerPlaceholder shimmerStyle={name} />
                <QELShimmerPlaceholder shimmerStyle={price} />
              </View>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
};

/** The placeholder of the member's dishes. */
export const DishesPlaceholder = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  return (
    <View accessible role="progressbar" aria-label={t('accessiblityLabel.loading')} testID="qelmenutabs/shimmer">
      {[0, 1, 2].map((index) => (
        <QELShimmerPlaceholder key={index} shimmerStyle={menuShimmerStyles(theme).dish} />
      ))}
    </View>
  );
};

const SearchPlaceholder = () => {
  const { theme } = useTheme();
  // The theme hook stands above this return because hooks must run in the same order on each
  // render. Null leaves no empty box at the top for other brands.
  if (!checkAppBrandName('pomelin')) return null;
  return (
    <View style={qelMenuCategoryStyle(theme).top}>
      <QELShimmerPlaceholder shimmerStyle={menuShimmerStyles(theme).field} />
    </View>
  );
};
