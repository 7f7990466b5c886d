/*
 * Renders one dish row as a card with an optional day heading, the product with its heart, the
 * calories and an add button. The card keeps no state: the heart and the busy flag come from the
 * parent, and presses hand the whole row back to it. An unavailable dish loses its add button, and
 * its heart is told that it is off.
 */
import { View } from 'react-native';
import { QELProductsList } from '@/components/order/QELProductsList';
import { QELRecentsFavorites } from '@/components/order/QELRecentsFavorites';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qelMenuRecentsItemStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import { caloriesOfDish } from '@/utils/calories';
import { tID } from '@/utils/testId';
import type { DishRow } from './dishRows';

interface Props {
  row: DishRow;
  isFavourite: boolean;
  onHeart: (row: DishRow) => void;
  /** It is being added to the cart. */
  isBusy: boolean;
  onAdd: (row: DishRow) => void;
}

/** A past or favourite dish with an "add" button. */
export const DishCard = ({ row, isFavourite, onHeart, isBusy, onAdd }: Props) => {
  const { theme } = useTheme();
  const styles = qelMenuRecentsItemStyle(theme);
  const { t } = useTranslation();
  const { name, day, product } = row;
  const { isAvailable, chainproductId } = product;
  // The row's product does not say here whether it is a combo pack, so the loaded menu is asked. A
  // dish that is no longer in the menu gives undefined, which goes on to caloriesOfDish as it is.
  const isPack = useAppSelector(
    ({ menuReducer }) => menuReducer.categories.products[chainproductId]?.product.isComboPack,
  );
  // Serves as the visible title and, in lower case with the dish's name, as the spoken label: "Add
  // To Cart" and "Soup" become "add to cart Soup", which tells the buttons of several cards apart.
  const title = t('menuCategories.addtocart');
  const add = () => {
    // The click is reported without waiting for the cart, so it counts even if the dish is then
    // refused.
    onAdd(row);
    analyticsClick(clickName('menuCategories.addtocart'), eventsConstants.screenName.pdp);
  };
  return (
    <View style={styles.container}>
      {!!day && (
        <QELText accessibilityRole="header" style={styles.dateOrderText}>
          {day}
        </QELText>
      )}
      <View role="group" aria-label={name} style={styles.mainContainer}>
        <QELProductsList
          product={product}
          name={name}
          aside={
            <QELRecentsFavorites
              titleName={name}
              favorites={isFavourite}
              onFavePress={() => onHeart(row)}
              isOff={!isAvailable}
            />
          }
        />
        <View style={styles.foot}>
          <QELText style={styles.calorieView} testID={tID('qelrecentitem/caloriesValue')}>
            {t('productDetail.calories')} {caloriesOfDish(product, isPack)}
          </QELText>
          {isAvailable && (
            <QELButton
              kind="second"
              title={title}
              accessibilityLabel={`${title.toLowerCase()} ${name}`}
              busy={isBusy}
              onPress={add}
              containerStyle={styles.buttonStyle}
              titleStyle={styles.titleStyle}
              testID={tID('qelrecentitem/addToCartButton')}
            />
          )}
        </View>
      </View>
    </View>
  );
};
